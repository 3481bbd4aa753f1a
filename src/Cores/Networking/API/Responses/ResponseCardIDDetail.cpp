#include "Cores/Networking/API/Responses/ResponseCardIDDetail.h"

#include "Cores/Networking/API/Responses/LinkedBank.h"
#include "ZuvelaPay.h"

using BankData = ResponseSupportBankList::BankData;

static std::optional<qint64> limit(const ResponseCardIDDetail& card, std::optional<qint64> BankData::*which) {
    const auto bank = ZPay::shared()->getSupportBank(card.bankId.value_or(""), card.bankShortName.value_or(""));
    return bank ? (*bank).*which : std::nullopt;
}

bool ResponseCardIDDetail::isDirectBank() const { return bankId && LinkedBank::isDirectBank(*bankId); }

std::optional<qint64> ResponseCardIDDetail::cashinMin() const { return limit(*this, &BankData::cashinMin); }
std::optional<qint64> ResponseCardIDDetail::cashinMax() const { return limit(*this, &BankData::cashinMax); }
std::optional<qint64> ResponseCardIDDetail::cashoutMin() const { return limit(*this, &BankData::cashoutMin); }
std::optional<qint64> ResponseCardIDDetail::cashoutMax() const { return limit(*this, &BankData::cashoutMax); }
