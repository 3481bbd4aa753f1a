/*
 * Runs the form from filling in to sending. viewDidLoad takes the topic and issues from the
 * support context, and the modal list, the description and the photo grid then collect the user's
 * part. checkCanCreate keeps the submit button in step with the description. performCreateTicket
 * gathers everything through ticketValue and the grid's photos, sends it, and opens the result
 * screen or shows an alert.
 */
#include "Features/Support/NewTicket/CreateSupportTicketViewController.h"

#include "Features/Bases/Alerts/ErrorMessage.h"
#include "Features/Bases/Navigation/NavigationBarView.h"
#include "Features/Support/NewTicket/IssuesTableViewCell.h"
#include "Features/Support/Texts.h"
#include "Supports/Extensions/Date+Format.h"
#include "Supports/Extensions/String+Search.h"
#include "Supports/Router/SupportRouter.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/ZPColor.h"
#include "ZuvelaPay.h"

static const Registered<CreateSupportTicketViewController> registered;

void CreateSupportTicketViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    loadView<NavigationBarView>()->addToParentView(*headerView, {.title = String::info_request_title()}, shared(this));
    submitButton->addToParent(*submitView, String::gui_ngay(), weakly(this, [this] { performCreateTicket(); }));
    bgBellView->setBackgroundColor(ZPColor::xqPrimaryBackground.color().withAlphaComponent(0.09f));
    for (auto* view : {&*problemMenu, &*closeIcon, &*modalDimBackground}) registerTapGesture(*view);

    const auto screen = ZPay::shared()->getSupportTicketScreen();
    topicLabel->setText(screen ? screen->topic : String::suport_topic_other());
    // Without a support context the list stays empty. It has to be filled before fitContent,
    // because the number of rows comes from it.
    if (screen) issues = screen->issues;
    tbIssues->setDelegate(shared(this));
    tbIssues->fitContent();

    constexpr qint64 longestDescription = 500;
    descriptionView->initView(String::decribe_issue_title(), std::nullopt, String::decribe_problem_detail(),
                              longestDescription);
    descriptionView->titleLabel->setFont(topicLabel->font()); // as the other titles here
    descriptionView->allowSpecialCharacterWithSpace = true;
    descriptionView->delegate = shared(this);
    // Sets the button's first state; from here on inputViewDidChanged repeats the check at each
    // change.
    checkCanCreate();

    photoGrid->onPicked = weakly(this, [this](const UIImage& image) { addPhoto(image); });
}

// A result screen that is told so lets its countdown go on.
void CreateSupportTicketViewController::onBackPress() {
    if (ZPay::shared()->flow->supportRouter == rawValue(SupportRouter::OTHER)) return BaseViewController::onBackPress();
    closeAndTell({{Report::popTopHome, false}});
}

void CreateSupportTicketViewController::onTapViewHandler(UIView& mView) {
    dismissKeyBoard();
    // One handler serves three views: the problem menu opens the modal, while the close icon and
    // the dimmed background hide it.
    modal->setHidden(&mView != &*problemMenu);
    tbIssues->reloadData(); // as configured: the screen has translated the rows that were there when it appeared
}

// --- The issue

std::shared_ptr<UITableViewCell> CreateSupportTicketViewController::cellForRowAt(UITableView& table, IndexPath at) {
    const auto cell = table.dequeueReusableCell<IssuesTableViewCell>();
    cell->setupCell(issues[at.row]);
    // The last row's separator is pushed out of sight: in a table 320 wide its inset is 420, past
    // the right edge. The other rows start theirs at 16.
    cell->separatorInset.left = at.row == issues.size() - 1 ? table.frame().width() + 100 : 16;
    return cell;
}

void CreateSupportTicketViewController::didSelectRowAt(UITableView&, IndexPath at) {
    modal->setHidden(true);
    // Kept apart from the label, whose text before a choice is not an issue. Until a row is
    // picked, issueString stays empty and the ticket goes without one.
    issueString = issues[at.row];
    problemLabel->setText(issueString);
    problemLabel->setTextColor(topicLabel->textColor());
}

// Only the topic and the description are required; an issue and photos may be missing.
void CreateSupportTicketViewController::checkCanCreate() {
    submitButton->disableView(descriptionView->noteInput->text().isEmpty() || topicLabel->text().isEmpty());
}

// --- The photos

static QString photoName() {
    // Both the profile and its KYC part may be absent. Their places are then left blank, but the
    // spaces between the parts remain.
    const auto& profile = ZPay::shared()->userProfile;
    const auto fullName = profile && profile->kycInfo ? profile->kycInfo->fullName.value_or("") : QString();
    return textKhongDau(fullName) + ' ' + (profile ? profile->userID : QString()) + ' ' +
           getFormattedDate(Date::now(), FORMAT_YYYY_MM_DD_HH_MM_DASH);
}

void CreateSupportTicketViewController::addPhoto(const UIImage& image) {
    // A refused photo leaves the form as it was, and the user is told.
    if (!photoGrid->add(image, photoName())) showAlertTypeSystem(String::da_co_loi_xay_ra_vui_long_thu_lai_sau());
}

// --- Sending

SupportTicketValue CreateSupportTicketViewController::ticketValue() const {
    SupportTicketValue value{.topic = topicLabel->text(),
                             .issue = issueString,
                             .desctiption = descriptionView->noteInput->text().trimmed(),
                             .service = "OTHER"};
    // Input of another type, or none, leaves service at "OTHER" and the transaction fields unset.
    if (const auto transaction = inputAs<ResponseTransactionDetail>()) {
        value.service = transaction->serviceCode;
        value.amount = transaction->amt;
        value.traceNumber = transaction->traceID;
        value.transTitle = transaction->title;
        value.transDate = transaction->date;
        value.source = transaction->apiSource;
        value.transMessage = transaction->errMessage;
    }
    return value;
}

void CreateSupportTicketViewController::performCreateTicket() {
    // A second press before the answer ends here, so one form can't send the same ticket twice at
    // once.
    if (std::exchange(isSending, true)) return;
    dismissKeyBoard();
    showLoading(true);
    const auto answered = [this](const auto& created, const std::optional<AppError>& error) {
        // Released on failure as well as success, so that the user can try again after an error.
        isSending = false;
        showLoading(false);
        if (created) return WireframeService::open(Route::RESULT_CREATE_SUPPORT_TICKET, {}, shared(this));
        // Errors that are left to the kit bring no alert from here.
        if (!isLeftToTheKit(error)) showAlertTypeSystem(messageOf(error));
    };
    RequestSupportViewModel::Photos photos;
    // The photos are copied into the request as they are at this moment, so a later change to the
    // grid doesn't reach a ticket under way.
    for (const auto& photo : photoGrid->photos())
        photos.append({.base64 = photo.base64, .name = photo.name, .extensions = "jpeg"});
    viewModel.createSupportTicket(ticketValue(), photos, whileOpen(answered));
}
