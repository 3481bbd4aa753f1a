/*
 * Shows the operator's page on bank transfers, either as HTML, with the banks if wanted, or as a
 * web page. viewDidLoad fills the bank grid first, then draws the template that ZPay holds or has
 * binData request one. Both ways lead to renderBody, which chooses the view by the content's type.
 */
#include "Features/History/ServiceInfoViewController.h"

#include "Cores/Networking/KitWideError.h"
#include "Features/Bases/Banks/TransferSupportBankCell.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"
#include "Platform/Web/WKWebView.h"
#include "Supports/Configuration/Settings.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

static const Registered<ServiceInfoViewController> registered;

using BaseAPIResponse::ResponseAppConfigTemplate;
static constexpr int banksPerRow = 4;

void ServiceInfoViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    addNavigationBar(*headerView);
    setTitle(String::transfer_ibft_intro_service());
    const auto& held = ZPay::shared()->APP_CONFIG_TEMPLATE;
    setupBanks(held.has_value());
    held ? renderBody(*held) : binData();
}

void ServiceInfoViewController::binData() {
    showLoading(true);
    BaseViewModel::getAppConfigTemplate(whileOpen([this](const auto& appTemplate, const auto& error) {
        showLoading(false);
        if (appTemplate) return renderBody(*appTemplate);
        // Errors that isLeftToTheKit accepts get no text here. An error without a message shows
        // the default text.
        if (!isLeftToTheKit(error)) showNoData(error ? error->errMessage : std::nullopt);
    }));
}

void ServiceInfoViewController::renderBody(const ResponseAppConfigTemplate& appTemplate) {
    if (!appTemplate.template_ || !appTemplate.template_->ibft) return showNoData();
    const auto page = appTemplate.template_->ibft->pageInfo.value_or(ResponseAppConfigTemplate::PageInfo());
    setTitle(page.title ? page.title->titleByLanguage() : QString());
    if (!page.content) return;

    const auto content = page.content->contentByLanguage();
    // An empty address falls back to the home page from Settings, whereas empty HTML shows the
    // no-data text.
    if (page.content->type == "url") return showWebPage(content.isEmpty() ? Settings::shared().homePage : content);
    if (page.content->type != "html") return;
    content.isEmpty() ? showNoData() : showHTML(content);
    // Only an explicit true shows the banks; a missing flag hides them.
    bankView->setHidden(page.getBankSupport != true);
}

void ServiceInfoViewController::showHTML(const QString& html) {
    htmlLabel->setAttributedText(NSAttributedString::fromHTML(html, htmlLabel->font()));
}

void ServiceInfoViewController::showNoData(const std::optional<QString>& message) {
    // The message becomes part of an HTML text, so it is escaped: a "<" in it shows as a character
    // and starts no tag.
    showHTML(R"(<body><p style="color: #333333; font-size: 16px">)" +
             message.value_or(String::data_not_found()).toHtmlEscaped() + "</p></body>");
}

void ServiceInfoViewController::showWebPage(const QString& url) {
    htmlScrollView->setHidden(true);
    urlView->setHidden(false);
    if (!ResponseAppConfig::isAllowedUrl(url)) return;
    const auto webView = std::make_shared<WKWebView>();
    urlView->addSubview(webView);
    webView->fillSuperview();
    webView->load({.url = URL(url)});
}

void ServiceInfoViewController::setupBanks(bool isCached) {
    const auto& held = ZPay::shared()->IBFT_BANKS;
    const auto banks = held ? *held : QList<BankGridView::Bank>();
    const double rows = double(banks.size()) / banksPerRow;
    // With 9 banks rows is 2.25, so the grid gets room for 3.25 rows if the template was held,
    // else for 3. With 4 banks it is 1 row either way. Without banks the height is 1, not 0.
    const double room = isCached && rows > 1 ? rows + 1 : std::ceil(rows);
    supportBankCollectionView->setHeight(std::max(1.0, room * TransferSupportBankCell::height));
    supportBankCollectionView->setBanks(banks);
}
