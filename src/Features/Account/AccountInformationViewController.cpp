/*
 * Fills a read-only page with the user's verified data. It shows the profile that the session
 * already holds and asks the back end just when there is none. The answer then either fills the
 * labels or leads to an alert whose action goes back.
 */
#include "Features/Account/AccountInformationViewController.h"

#include "Features/Account/Texts.h"
#include "Features/Bases/Alerts/ErrorMessage.h"
#include "Features/Bases/Navigation/NavigationBarView.h"
#include "Supports/Extensions/String+Words.h"
#include "ZuvelaPay.h"

static const Registered<AccountInformationViewController> registered;

void AccountInformationViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    loadView<NavigationBarView>()->addToParentView(*headerView, {.title = String::thong_tin_xac_thuc()}, shared(this));
    if (const auto& profile = ZPay::shared()->userProfile) return showData(*profile);
    showLoading(true);
    viewModel.getUserProfile(whileOpen([this](const auto& profile, const std::optional<AppError>& error) {
        showLoading(false);
        if (profile) return showData(*profile);
        // These failures also reach the screens as events, so an alert here would be a second one
        // for the same failure.
        if (isLeftToTheKit(error) || (error && (error->errorCode == "400" || error->errorCode == "500"))) return;
        showAlertTypeSystem(messageOf(error), weakly(this, [this] { onBackPress(); }));
    }));
}

void AccountInformationViewController::showData(const ResponseProfile& profile) {
    // Without identity data an empty record stands in, so the lines below need no test of their
    // own.
    const auto identity = profile.kycInfo.value_or(ResponseProfile::KycInfo{});
    tfFullName->setText(identity.fullName);
    tfBirthday->setText(reverseDateType(identity.birthDay.value_or("")));
    tfUserID->setText(identity.idNumber);
    tfIDIssuanceDate->setText(reverseDateType(identity.idIssueDate.value_or("")));
    labelIDIssuancePlace->setText(identity.idIssuePlace);
    tfEmail->setText(profile.email);
    tfPhone->setText(profile.phone);
}
