/*
 * Brings the controller's state to the screen: user name, notices, welcome, balances and latest
 * transactions. updateView is the entry after loading and may run more than once in a pass, so its
 * steps either set the same state again or, like the welcome and the pending message, use
 * themselves up. Balances and history have their own answers and are shown apart from it.
 */
#include "Features/Home/Texts.h"
#include "Features/Home/Wallet/HomeWalletViewController.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Extensions/UIView+Subviews.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

// Full name from the identity data first, then the phone, then a general wallet title.
static QString userName() {
    const auto& profile = ZPay::shared()->userProfile;
    if (profile && profile->kycInfo && profile->kycInfo->fullName) return *profile->kycInfo->fullName;
    return profile && profile->phone ? *profile->phone : String::balanceWallet();
}

void HomeWalletViewController::updateView() {
    walletNormalMain->setUsername(userName());
    allFunctionsIcon->setAlpha(viewModel->kycSuccess() ? 1 : 0.3f);
    updateNotices();
    showWellcomePopup();
    showPendingNotification();
}

void HomeWalletViewController::updateNotices() {
    // An unknown status matches nothing, because getKycStatus would otherwise report it as one of
    // the known ones.
    const auto isStatus = [this](KycStatus status) { return !kycStatusNotFound && getKycStatus() == status; };
    viewErrorKycStatus->setHidden(!kycStatusNotFound);
    viewKycReview->setHidden(!isStatus(KycStatus::InReview));
    viewNotKyc->setHidden(!isStatus(KycStatus::Unverified));
    // Left as it was while the status is unknown: a failed request says nothing about the bank.
    if (!kycStatusNotFound) viewNotLinkBank->setHidden(!viewModel->kycSuccess() || linkBankViewModel->hasLinkCard());
}

// --- The welcome

static std::optional<qint64> welcomeValue(const std::any& input) {
    const auto key = "isFirstInitZPApp";
    // The input comes in one of two types. A cast by pointer gives null for the wrong type instead
    // of throwing, so empty input simply ends in no value.
    if (const auto* values = std::any_cast<QMap<QString, std::optional<qint64>>>(&input)) return values->value(key);
    const auto* dictionary = std::any_cast<ZPay::Dictionary>(&input);
    return dictionary ? value<qint64>(*dictionary, key) : std::nullopt;
}

void HomeWalletViewController::showWellcomePopup() {
    // The order matters: for another merchant the flag is not touched, for this one the first call
    // clears it, even if no popup follows.
    if (Config::merchant() != MERCHANT::ZuvelaPay || !std::exchange(showWelcomePopup, false)) return;
    const auto kind = welcomeValue(inputData);
    // An empty optional equals no number, so input without the key fails both comparisons. 11
    // gives the text for a new user, 10 the one for a returning user.
    const bool isNew = kind == qint64(WelcomePopupType::REGISTER);
    if (!isNew && kind != qint64(WelcomePopupType::WELCOME_BACK)) return;
    // A new user is asked to verify without a look at the status; a returning one just when the
    // status is known to be unverified.
    const bool needsKyc = isNew || (!kycStatusNotFound && getKycStatus() == KycStatus::Unverified);
    showModalAlertV2({.image = "welcome_back_image",
                      .title = isNew ? String::wellcome_register_title() : String::wellcome_back_title(),
                      .message = isNew ? String::wellcome_register_message() : String::wellcome_back_message(),
                      .textSubmit = needsKyc ? String::kyc_now_button_title() : String::tiep_tuc(),
                      .onSubmit = needsKyc ? Action(whileOpen([this] { showKycPrompt(); })) : nullptr});
}

// --- Balances

// Only an open eye gets an amount: the one that is known since the last reload, else a new one.
void HomeWalletViewController::showBalance(Balances::Wallet wallet) {
    auto& header = *walletNormalMain;
    // The bonus has the right box. The main balance takes the left one beside it, or the top one
    // when there is no bonus wallet.
    MaskedBalance* box = wallet == Balances::Bonus ? header.rightWalletBox.get()
                         : hasBonusWallet          ? header.leftWalletBox.get()
                                                   : header.balanceTop.get();
    if (!box->isRevealed()) return;
    const auto show = whileOpen([box](const auto& balance, const auto&) {
        box->showLoading(false);
        box->showWarningIcon(false);
        balance ? box->setBalance(balance) : box->showError();
    });
    // Switched on before the request, so that even an immediate answer is what switches it off.
    box->showLoading(true);
    balances().need(show, wallet);
}

// --- The latest transactions

// After a failure nobody knows whether there are any.
void HomeWalletViewController::updateHistoryView(bool isLoaded) {
    // `mid` stops at the end of the list: a limit of 5 with 3 transactions gives 3 rows.
    const auto latest =
        historyViewModel->transactionHistoryWallet().mid(0, historyViewModel->countHistoryTransactionWallet());
    noHistoryView->setHidden(!isLoaded || !latest.isEmpty());
    // The rows are built anew each time; without this the old ones would stay above the new.
    clearSubviews(*historyRows);
    for (const auto& transaction : latest) {
        const auto row = loadView<TransactionHistoryCashinCell>();
        row->delegate = shared(this);
        row->injectCellData(transaction);
        historyRows->addArrangedSubview(row);
    }
}
