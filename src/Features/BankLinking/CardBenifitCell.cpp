/*
 * Shows top-ups as free, and withdrawals as free for a direct bank and unsupported for others.
 * Without card details only the top-up title is set and the fee labels stay as they were.
 */
#include "Features/BankLinking/CardBenifitCell.h"

#include "Features/BankLinking/Texts.h"
#include "Platform/UIKit/LayoutFile.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Texts/String+Texts.h"

static const Registered<CardBenifitCell> registered;

void CardBenifitCell::setData(const std::optional<ResponseCardIDDetail>& card) {
    labelCashIn->setText(addTextParam(String::topupZPayWalletTitle(), Config::brandName()));
    if (!card) return;
    labelCashInFee->setText(String::mien_phi());
    labelCashOutFee->setText(card->isDirectBank() ? String::mien_phi() : String::khong_ho_tro());
}
