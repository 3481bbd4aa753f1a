#pragma once

#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/Support/Prototype/Conversation/SupportMessage.h"
#include "Features/Support/Prototype/PhotoSource.h"
#include "Features/Support/Prototype/PlaceholderText.h"
#include "Features/Support/Prototype/SupportSummaryView.h"
#include "Platform/UIKit/UITableView.h"

// The prototype's conversation. What the user sends is only added to the sample, on a side that chance decides.
class SupportRequestedViewController : public BaseViewController, public UITableViewDelegate {
public:
    void viewDidLoad() override;
    void onTapViewHandler(UIView& mView) override;

private:
    void sendReply();
    void sendPhoto(const UIImage& image);
    void showSending(bool show);
    void scrollToBottom();

    qsizetype numberOfRowsInSection(UITableView&, qsizetype) override { return messages.size(); }
    double heightForRowAt(UITableView&, IndexPath at) override;
    std::shared_ptr<UITableViewCell> cellForRowAt(UITableView& table, IndexPath at) override;

    const std::shared_ptr<PhotoSource> photoSource = std::make_shared<PhotoSource>();
    std::shared_ptr<PlaceholderText> placeholder;
    QList<SupportMessage> messages = sampleConversation();

    Outlet<UIView> headerBox{this, "headerBox"};
    Outlet<SupportSummaryView> boxStatusRequestModelView{this, "boxStatusRequestModelView"};
    Outlet<UITableView> tableBody{this, "tableBody"};
    Outlet<UIView> imagePickImage{this, "imagePickImage"};
    Outlet<UITextView> inputContentRequest{this, "inputContentRequest"};
    Outlet<UIView> viewSendMessage{this, "viewSendMessage"};
    Outlet<UIView> imageIconSend{this, "imageIconSend"};
    Outlet<UIView> viewSending{this, "viewSending"};
    Outlet<UIView> buttonSubmitNewRequestView{this, "buttonSubmitNewRequestView"};
};
