/*
 * Runs the form that links a bank account or card and shows how the link went. viewDidLoad takes
 * the bank from the screen's input, sets up the rows and the bank's limits, then builds the
 * button. Edits come in through inputFieldDidChanged, which updates the held values and lets
 * isComplete decide whether the button works. A press sends those held values, not the rows' text;
 * the answer leads to an OTP step, a result page or a toast.
 */
#include "Features/BankLinking/LinkHDBankAccountVC.h"

#include "Features/BankLinking/Texts.h"
#include "Features/Bases/Alerts/ErrorMessage.h"
#include "Features/Bases/Banks/BankInfo.h"
#include "Features/Bases/Inputs/CardNumber.h"
#include "Features/Bases/Linking/LinkForm.h"
#include "Supports/Extensions/Date+Format.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Extensions/String+Number.h"
#include "Supports/Stores/Preferences.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"
#include <QRegularExpression>

using CardNumber::entriesOf;
using InputType = InputInfomationView::InputType;

static const Registered<LinkHDBankAccountVC> registered;

static bool isPending(const std::optional<AppError>& error) { return error && error->errorCode == "900"; }

void LinkHDBankAccountVC::viewDidLoad() {
    using Bank = ResponseSupportBankList::BankData;
    LinkingViewController::viewDidLoad();
    bank = inputValue<Bank>("bank");
    // The opener may hand over the bank under the key "bank" or as the whole input. With neither,
    // bank stays empty and the title falls back to "Bank".
    if (!bank) bank = inputAs<Bank>();
    const auto openers = inputValue<Dictionary>("linkBankPayment").value_or(Dictionary());
    isLinkBankPayment = value<bool>(openers, "linkBankPayment") == true;
    addNavigationBar(*headerBox);
    setTitle(addTextParam(String::linkHDBankPageTitle(), bank ? bank->bankShortName : QString("Bank")));
    renderInputView();
    applyBank();
    // Edits reach linkNowBtn through inputFieldDidChanged without a null check, so the button has
    // to exist before the user can type.
    linkNowBtn = loadView<CustomButtonView>();
    linkNowBtn->addToParent(*btnLinkNow, String::lien_ket_ngay(), whileOpen([this] { sendLinkHDBank(); }));
    linkNowBtn->disableView();
}

// --- The form

void LinkHDBankAccountVC::renderInputView() {
    const auto& profile = ZPay::shared()->userProfile;
    fullName = LinkForm::verifiedName();
    if (profile && profile->kycInfo) cmnd = getString(profile->kycInfo->idNumber);
    const auto identityRow = [](auto& row, const QString& title, const QString& verified, InputType type, int length) {
        row->initView(title, title, verified, !verified.isEmpty());
        row->setInputType(type);
        row->maxLenght = length;
    };
    identityRow(cardNameInputView, String::ten_khach_hang(), fullName, InputType::name, 50);
    identityRow(cmndInputView, String::NIDNumberTitle(), cmnd, InputType::passport, 30);
    cmndInputView->setKeyBoardType(UIKeyboardType::ASCIICapable);

    const auto rules = bank.value_or(ResponseSupportBankList::BankData());
    const auto title = String::accountBankNumberTitle();
    bankCardInputView->initBankCardView(title, title, std::nullopt, false, entriesOf(rules.binCode),
                                        entriesOf(rules.binCodeBlacklist), entriesOf(rules.length),
                                        InputType::card_account);
    const bool takesDigits = rules.accFormat == rawValue(BankFormat::digits);
    bankCardInputView->setKeyBoardType(takesDigits ? UIKeyboardType::NumberPad : UIKeyboardType::ASCIICapable);
    bankCardInputView->setIsFocus(true);
    dateInputView->initView(String::card_issue(), "MM/YY");
    dateInputView->setInputType(InputType::issue_date);
    cardNameInputView->delegate = cmndInputView->delegate = shared(this);
    bankCardInputView->delegate = dateInputView->delegate = shared(this);

    expandableView->isHtml = true;
    expandableView->revealAtEndOf(*scrollView);
}

bool LinkHDBankAccountVC::isBIDV() const { return bank && bank->bankShortName == rawValue(SupportBanks::BIDV); }

void LinkHDBankAccountVC::applyBank() {
    // Other banks keep the row's own maximum and get no conditions here. Past this line bank is
    // set, since both tests need it.
    if (!isBIDV() && !isHDBank()) return;
    // The bank's own limits win; the fallbacks are 3 to 14 characters for BIDV and 6 to 15 for
    // HDBank.
    minAccountLength = bank->accMinLength.value_or(isBIDV() ? 3 : 6);
    bankCardInputView->maxCardAccountLenght = bank->accMaxLength.value_or(isBIDV() ? 14 : 15);
    expandableView->contentString = conditions();
}

// Takes the bank's remote text if every level of the template is there. Otherwise BIDV has a
// built-in text, while HDBank gets the not-found text.
QString LinkHDBankAccountVC::conditions() const {
    const auto& remote = ZPay::shared()->APP_CONFIG_TEMPLATE;
    const auto pages = remote && remote->template_ ? remote->template_->bankinfo : std::nullopt;
    const auto page = !pages ? std::nullopt : isBIDV() ? pages->BIDV : pages->HDB;
    if (page && page->content) return page->content->contentByLanguage();
    return isBIDV() ? BankInfo::defaultConditionLinkBIDV() : ExpandableView::dataNotFound();
}

void LinkHDBankAccountVC::inputFieldDidChanged(InputInfomationView* row, const QString& value) {
    if (row == cardNameInputView.get()) nameChanged(value);
    if (row == cmndInputView.get()) {
        cmnd = value;
        row->setErrorMsg(cmnd.isEmpty() ? String::error_input_cmnd_bank() : QString());
    }
    if (row == bankCardInputView.get()) accountChanged(value);
    if (row == dateInputView.get()) issueDate = LinkForm::checkDate(*row, value);
    // Comes last because isComplete reads the values the lines above have just changed.
    linkNowBtn->disableView(!isComplete());
}

void LinkHDBankAccountVC::nameChanged(const QString& typed) {
    static const QRegularExpression blanks("\\s+");
    fullName = LinkForm::asOnCard(typed);
    // Only the row's text loses its periods and repeated blanks here: "A.  B" is shown as "A B".
    // The copy is needed because remove and replace edit a string in place.
    LinkForm::rewrite(*cardNameInputView, QString(fullName).remove('.').replace(blanks, " "));
    cardNameInputView->setErrorMsg(fullName.isEmpty() ? String::error_input_name_bank() : QString());
}

void LinkHDBankAccountVC::accountChanged(const QString& typed) {
    const bool isCard = CardNumber::isCard(typed);
    if (!isCard) {
        // The length is checked before errorMsg is read below, so that a wrong length keeps
        // cardNumber empty.
        if (isBIDV() || isHDBank()) checkAccountLength(typed.size());
        // An account has no issue date; one left over from a card would otherwise be sent with the
        // request.
        dateInputView->setValue(std::nullopt);
        dateInputView->setErrorMsg(std::nullopt);
        issueDate.reset();
    }
    cardNumber.reset();
    // A card is kept as bare digits, an account as typed. A message on the row leaves cardNumber
    // empty, which keeps the form incomplete.
    if (bankCardInputView->errorMsg().trimmed().isEmpty()) cardNumber = isCard ? CardNumber::digits(typed) : typed;
    dateInputView->setHidden(!(isBIDV() && isCard && cardNumber));
}

// Sets a message only when the length is out of range and never clears one. With BIDV's fallbacks,
// 2 characters are too short, 3 to 14 return early and 15 are too long. The configured message for
// the bank wins over the built-in one.
void LinkHDBankAccountVC::checkAccountLength(qsizetype length) {
    const bool isShort = length < minAccountLength;
    if (!isShort && length <= bankCardInputView->maxCardAccountLenght) return;
    const auto& config = ZPay::shared()->APP_CONFIG;
    const auto rules = config ? config->bankAccountInline : std::nullopt;
    const auto rule = !rules ? std::nullopt : isShort ? rules->wrongMinCharacter : rules->maxCharacter;
    const auto configured = !rule ? std::nullopt : isBIDV() ? rule->bidv : rule->hdb;
    const auto tooShort = isBIDV() ? String::error_input_account_BIDV() : String::error_input_account_HDBank();
    const auto builtIn = isShort ? tooShort : String::error_input_card_number();
    bankCardInputView->setErrorMsg(configured ? configured->messageByLanguage() : builtIn);
}

bool LinkHDBankAccountVC::isComplete() const {
    if (fullName.isEmpty() || cmnd.isEmpty() || !cardNumber) return false;
    // Only a BIDV card needs the issue date; a BIDV account or another bank's number passes
    // without it.
    return !isBIDV() || !CardNumber::isCard(*cardNumber) || issueDate;
}

// --- Linking

void LinkHDBankAccountVC::sendLinkHDBank() {
    // isComplete is tested first, so a press on an unfinished form does not set isSending.
    // exchange returns the old value, so a second press before the answer stops here.
    if (!isComplete() || std::exchange(isSending, true)) return;
    const auto phone = Preferences::instance().getStringOrEmpty(PreferencesKey::USER_PHONE);
    RequestLinkHDBank request{
        bank ? bank->bankID : QString(), *cardNumber, fullName, cmnd, phone, getString(issueDate), {}};
    if (bank) request.details.bankShortName = bank->bankShortName;
    dismissKeyBoard();
    showLoading(true);
    const auto take = [this](const std::optional<ResponseLinkHDBank>& answer, const std::optional<AppError>& error) {
        isSending = false;
        showLoading(false);
        if (signalNoti) return;
        if (answer && answer->withOtp) return handleVerifyOtp(answer->cardId);
        if (answer) return showSuccess();
        // A pending link gets a page of its own; other errors only show a toast and leave the form
        // in place.
        isPending(error) ? showFailure(error) : showToast({"ic_close_white_bg", messageOf(error)});
    };
    viewModel->linkHDBank(request, whileOpen(take));
}

void LinkHDBankAccountVC::handleVerifyOtp(const QString& cardId) {
    const auto take = [this](bool verified, const std::any& data) {
        if (signalNoti) return;
        // The pointer form of any_cast gives null for other content instead of throwing; the
        // failure page then starts from no error and is recorded as FAIL.
        const auto* error = std::any_cast<AppError>(&data);
        verified ? showSuccess() : showFailure(error ? std::optional(*error) : std::nullopt);
    };
    verifyHDBankOTPModal(cardId, bank, whileOpen(take));
}

// The back end keeps no transaction for a link.
ResponseTransactionDetail LinkHDBankAccountVC::record(const QString& status, const QString& message) const {
    const QString zero = "0\u00A0\u20AB";
    return {.traceID = "",
            .resCode = "-1",
            .apiFee = zero,
            .date = getFormattedDate(Date::now(), FORMAT_HH_MM_YYYY_MM_DD_SLASH),
            .status = status,
            .serviceCode = "LINK_BANK",
            .type = "IN",
            .title = String::lien_ket_the(),
            .amt = zero,
            .apiSource = bank ? bank->bankShortName : QString(),
            .errMessage = message,
            .detail = QList<ResponseTransactionDetail::Detail>()};
}

void LinkHDBankAccountVC::showSuccess() { showLinkSuccess(record("SUCCESS", String::linkBankSuccessDesc())); }

void LinkHDBankAccountVC::showFailure(const std::optional<AppError>& error) {
    const auto waiting = String::giao_dich_cua_ban_dang_duoc_xu_ly_vui_long_doi_trong_it_phut();
    const auto data =
        isPending(error) ? record("PENDING", error->errMessage.value_or(waiting)) : record("FAIL", messageOf(error));
    showLinkFailure(data, true);
}
