/*
 * Shows a transaction's icon, texts and coloured status, and reports taps. The owner calls `show`
 * with the data and sets `onTap`; neither depends on the other.
 */
#pragma once

#include "Cores/Networking/API/Responses/ResponseTransactionDetail.h"
#include "Platform/UIKit/UIImageView.h"
#include "Platform/UIKit/UILabel.h"

// One of the latest transactions on the home.
class HomeHistoryRow : public UIView {
public:
    void show(const ResponseTransactionDetail& transaction);

    // Carries no transaction, so the owner has to capture the one it means.
    std::function<void()> onTap;

    void awakeFromNib() override;
    void onTapViewHandler(UIView&);

private:
    Outlet<UIView> content{this, "content"};
    Outlet<UIImageView> icon{this, "icon"};
    Outlet<UILabel> titleLabel{this, "titleLabel"};
    Outlet<UILabel> dateLabel{this, "dateLabel"};
    Outlet<UILabel> amountLabel{this, "amountLabel"};
    Outlet<UILabel> statusLabel{this, "statusLabel"};
};
