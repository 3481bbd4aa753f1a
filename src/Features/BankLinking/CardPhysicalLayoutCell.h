/*
 * Shows one linked card as a picture, with a dimmed state for a disabled one; injectData fills it
 * and decides which parts are hidden.
 */
#pragma once

#include "Cores/Networking/API/Responses/ResponseCardIDDetail.h"
#include "Cores/Networking/API/Responses/ResponseLinkBank.h"
#include "Features/Bases/Views/BaseTableViewCell.h"
#include "Platform/UIKit/UIImageView.h"
#include "Platform/UIKit/UILabel.h"

// A picture of a linked card.
class CardPhysicalLayoutCell : public BaseTableViewCell {
public:
    void injectData(const ResponseCardIDDetail& detail, const BaseAPIResponse::ResponseLinkBank::CardData& card);

private:
    Outlet<UIImageView> imageOvalCardDetail{this, "imageOvalCardDetail"};
    Outlet<UIImageView> imageBankIconCircle{this, "imageBankIconCircle"};
    Outlet<UILabel> labelBankName{this, "labelBankName"};
    Outlet<UILabel> labelCardNumber{this, "labelCardNumber"};
    Outlet<UILabel> labelCardName{this, "labelCardName"};
    // The caption of labelDate, hidden together with an empty date.
    Outlet<UILabel> createDateLabel{this, "createDateLabel"};
    Outlet<UILabel> labelDate{this, "labelDate"};
    Outlet<UIView> dimBackground{this, "dimBackground"};
    // Lies hidden unless the card is disabled and msgGTTT has text, so a disabled card without a
    // message is only dimmed.
    Outlet<UIView> errorView{this, "errorView"};
    Outlet<UILabel> msgGTTT{this, "msgGTTT"};
};
