#pragma once

#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Features/Bases/Inputs/MultilineInputView.h"
#include "Features/Bases/Photos/PhotoGridView.h"
#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/Support/RequestSupportViewModel.h"
#include "Platform/UIKit/UITableView.h"

// The form of a new ticket: an issue within the topic of the support context, a description and up to five photos.
// Opened with a transaction's detail, it sends that along.
class CreateSupportTicketViewController : public BaseViewController,
                                          public MultilineInputDelegate,
                                          public UITableViewDelegate {
public:
    void viewDidLoad() override;
    void onBackPress() override;
    void onTapViewHandler(UIView& mView) override;
    void handlerError400() override {} // the answer to the ticket brings its own alert

private:
    // --- The issue
    qsizetype numberOfRowsInSection(UITableView&, qsizetype) override { return issues.size(); }
    std::shared_ptr<UITableViewCell> cellForRowAt(UITableView& table, IndexPath at) override;
    void didSelectRowAt(UITableView&, IndexPath at) override;

    // --- The description
    void inputViewDidChanged(MultilineInputView*, const QString&) override { checkCanCreate(); }
    void checkCanCreate();

    // --- The photos
    void addPhoto(const UIImage& image);

    // --- Sending
    SupportTicketValue ticketValue() const;
    void performCreateTicket();

    RequestSupportViewModel viewModel;
    const std::shared_ptr<CustomButtonView> submitButton = loadView<CustomButtonView>();
    QStringList issues;
    std::optional<QString> issueString;
    bool isSending = false;

    Outlet<UIView> headerView{this, "headerView"};
    Outlet<UIView> submitView{this, "submitView"};
    Outlet<UIView> bgBellView{this, "bgBellView"};
    Outlet<UILabel> topicLabel{this, "topicLabel"};
    Outlet<UIView> problemMenu{this, "problemMenu"};
    Outlet<UILabel> problemLabel{this, "problemLabel"};
    Outlet<MultilineInputView> descriptionView{this, "descriptionView"};
    Outlet<PhotoGridView> photoGrid{this, "photoGrid"};
    Outlet<UIView> modal{this, "modal"};
    Outlet<UIView> modalDimBackground{this, "modalDimBackground"};
    Outlet<UIView> closeIcon{this, "closeIcon"};
    Outlet<UITableView> tbIssues{this, "tbIssues"};
};
