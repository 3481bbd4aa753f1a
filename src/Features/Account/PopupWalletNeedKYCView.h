#pragma once

#include "Features/Bases/Sheets/ModalChild.h"
#include "Features/Bases/Views/BaseUIView.h"
#include "Supports/Controls/LinkTextView.h"

// Asks in a sheet for the identity check. The sheet opens the terms that it links to.
//
//     openModal(noticeWith<PopupWalletNeedKYCView>(buttonTitle));
class PopupWalletNeedKYCView : public BaseUIView, public ModalChild {
public:
    static constexpr double height = 470;

    void didMoveToSuperview() override;

private:
    void setLinkActiveMore();

    Outlet<LinkTextView> linkTerms{this, "linkTerms"};
};
