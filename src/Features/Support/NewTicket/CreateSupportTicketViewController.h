#pragma once

#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Features/Bases/Photos/PhotoGridView.h"
#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/Support/RequestSupportViewModel.h"
#include "Platform/UIKit/UITableView.h"
#include "Platform/UIKit/UITextView.h"

// The form of a new ticket: an issue within the topic of the support context, a description and up to five photos.
// Opened with a transaction's detail, it sends that along.
class CreateSupportTicketViewController : public BaseViewController,
                                          public UITextViewDelegate,
                                          public UITableViewDelegate {
public:
    void viewDidLoad() override;
    void onBackPress() override;
    void onTapViewHandler(UIView& mView) override;
    void handlerError400() override {} // the answer to the ticket brings its own alert

private:
    static constexpr qsizetype noteMaxCount = 500;

    // --- The issue
    qsizetype numberOfRowsInSection(UITableView&, qsizetype) override { return issues.size(); }
    std::shared_ptr<UITableViewCell> cellForRowAt(UITableView& table, IndexPath at) override;
    void didSelectRowAt(UITableView&, IndexPath at) override;

    // --- The description
    bool textViewShouldChangeText(UITextView*, const UITextRange& range, const QString& replacement) override;
    void textViewDidChange(UITextView*) override { checkCanCreate(); }
    void checkCanCreate();

    // --- The photos
    void addPhoto(const UIImage& image);

    // --- Sending
    SupportTicketValue ticketValue() const;
    void perfromCreateTicket();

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
    Outlet<UITextView> noteInput{this, "noteInput"};
    Outlet<UILabel> placeHolderTextView{this, "placeHolderTextView"};
    Outlet<UILabel> noteInputCount{this, "noteInputCount"};
    Outlet<UILabel> noteInputMaxCount{this, "noteInputMaxCount"};
    Outlet<UIView> clearIcon{this, "clearIcon"};
    Outlet<PhotoGridView> photoGrid{this, "photoGrid"};
    Outlet<UIView> modal{this, "modal"};
    Outlet<UIView> modalDimBackground{this, "modalDimBackground"};
    Outlet<UIView> closeIcon{this, "closeIcon"};
    Outlet<UITableView> tbIssues{this, "tbIssues"};
};
