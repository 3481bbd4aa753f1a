#pragma once

#include "Cores/Networking/API/Requests/RequestSupport.h"
#include "Platform/UIKit/UILabel.h"

// A ticket in short: topic, status, description, time and code.
class TicketCardView : public UIView {
public:
    void show(const RequestSupport::SupportTicket& ticket);
    void showWhole(const RequestSupport::SupportTicket& ticket); // with its issue, and nothing cut off

private:
    Outlet<UILabel> titleLabel{this, "titleLabel"};
    Outlet<UILabel> contentLabel{this, "contentLabel"};
    Outlet<UILabel> timeCodeLabel{this, "timeCodeLabel"};
    Outlet<UIView> statusView{this, "statusView"};
    Outlet<UILabel> statusLabel{this, "statusLabel"};
};
