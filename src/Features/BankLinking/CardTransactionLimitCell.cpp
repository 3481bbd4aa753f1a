/*
 * Shows the largest and smallest amount for one direction, with the unit from the shared ZPay
 * object.
 */
#include "Features/BankLinking/CardTransactionLimitCell.h"

#include "Features/BankLinking/Texts.h"
#include "Platform/UIKit/LayoutFile.h"
#include "Supports/Extensions/String+Money.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

static const Registered<CardTransactionLimitCell> registered;

void CardTransactionLimitCell::injectData(const ResponseCardIDDetail& card, TransactionLimitType type) {
    // A missing amount gives an empty label instead of a lone unit.
    const auto money = [](std::optional<qint64> amount) {
        return amount ? currency(*amount) + ' ' + ZPay::shared()->unit : QString();
    };
    // Picks the title and both amounts together, so they can't mix directions.
    const bool isIn = type == TransactionLimitType::cashIn;
    labelTitleCell->setText(isIn ? String::topup_limit_title() : String::withdraw_limit_title());
    labelTransMax->setText(money(isIn ? card.cashinMax() : card.cashoutMax()));
    labelTranMin->setText(money(isIn ? card.cashinMin() : card.cashoutMin()));
}
