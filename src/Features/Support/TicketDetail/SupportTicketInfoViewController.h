/*
 * A list screen that keeps the loaded ticket and answers the list's questions from it.
 */
#pragma once

#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/Support/RequestSupportViewModel.h"
#include "Platform/UIKit/UICollectionView.h"

// One ticket and its messages, to read. Opened with the ticket's code.
class SupportTicketInfoViewController : public BaseViewController, public UICollectionViewDelegate {
public:
    void viewDidLoad() override;
    void handlerError400() override {}

private:
    void bindData();
    void closeAfter(const ToastMessageViewData& toast);

    // One item more than there are messages, for the summary: three messages make four items.
    qsizetype numberOfItems(UICollectionView&) override {
        return supportTicket ? 1 + supportTicket->messages.size() : 0;
    }
    std::shared_ptr<UICollectionViewCell> cellForItemAt(UICollectionView& list, qsizetype item) override;

    RequestSupportViewModel viewModel;
    // Empty until the ticket has arrived. cellForItemAt() reads it unchecked and relies on
    // numberOfItems() being 0 until then.
    std::optional<RequestSupport::SupportTicket> supportTicket;

    Outlet<UIView> naviBox{this, "naviBox"};
    Outlet<UICollectionView> collectionView{this, "collectionView"};
};
