#pragma once

#include "Cores/Networking/API/Responses/ResponseLinkBank.h"
#include "Features/Bases/Sources/Rows/SourceCell.h"

// A linked bank account or card as a source of funds.
class BankSelectCell : public SourceCell {
public:
    using CardData = BaseAPIResponse::ResponseLinkBank::CardData;

    void setupData(const CardData& card, const Theme& theme, double leading = 0,
                   const std::optional<QString>& exceedLimit = std::nullopt, bool showDefaultBg = false);
    // A bank that can be linked at once. No list has one.
    void setupDataForDirectLinkBank(const ResponseSupportBankList::BankData& bank, const Theme& theme,
                                    double leading = 0);
    // After the fill: an entry of the list of linked cards, over the bank's picture if it has one.
    void setTypeManageCard(const QString& bgUrl);

private:
    void showBank(const ResponseSupportBankList::BankData& bank);

    Outlet<UIImageView> imageBackgroundCard{this, "imageBackgroundCard"};
    Outlet<UILabel> lblBankName{this, "lblBankName"};
    Outlet<UILabel> lblCardNumber{this, "lblCardNumber"};
    Outlet<UIImageView> imvBank{this, "imvBank"};
};
