#include "Features/History/ServiceInfoViewController.h"

#include "Features/Bases/Rows/TransferSupportBankCell.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"
#include "Platform/Web/WKWebView.h"
#include "Supports/Configuration/Settings.h"
#include "Supports/Texts/MultiLangueString.h"
#include "ZuvelaPay.h"

static const Registered<ServiceInfoViewController> registered;

using BaseAPIResponse::ResponseAppConfigTemplate;
using MultiLangueString::text;

static constexpr int banksPerRow = 4;

void ServiceInfoViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    addNavigationBar(*headerView);
    setTitle(text(StringVi::transfer_ibft_intro_service));
    const auto& held = ZPay::shared()->APP_CONFIG_TEMPLATE;
    setupBanks(held.has_value());
    held ? renderBody(*held) : binData();
}

void ServiceInfoViewController::binData() {
    showLoading(true);
    BaseViewModel::getAppConfigTemplate(retained(this, [this](const auto& appTemplate, const auto& error) {
        showLoading(false);
        if (appTemplate) return renderBody(*appTemplate);
        if (!error) return showNoData();
        if (error->errorCode != code_token_expire && error->errorCode != code_ssl_pinning)
            showNoData(error->errMessage);
    }));
}

void ServiceInfoViewController::renderBody(const ResponseAppConfigTemplate& appTemplate) {
    if (!appTemplate.template_ || !appTemplate.template_->ibft) return showNoData();
    const auto page = appTemplate.template_->ibft->pageInfo.value_or(ResponseAppConfigTemplate::PageInfo());
    setTitle(page.title ? page.title->titleByLanguage() : QString());
    if (!page.content) return;

    const auto content = page.content->contentByLanguage();
    if (page.content->type == "url") return showWebPage(content.isEmpty() ? Settings::shared().homePage : content);
    if (page.content->type != "html") return;
    content.isEmpty() ? showNoData() : showHTML(content);
    bankView->setHidden(page.getBankSupport != true);
}

void ServiceInfoViewController::showHTML(const QString& html) {
    htmlLabel->setAttributedText(NSAttributedString::fromHTML(html, htmlLabel->font()));
}

void ServiceInfoViewController::showNoData(const std::optional<QString>& message) {
    showHTML(R"(<body><p style="color: #333333; font-size: 16px">)" +
             message.value_or(text(StringVi::data_not_found)).toHtmlEscaped() + "</p></body>");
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

// --- The banks

void ServiceInfoViewController::setupBanks(bool isCached) {
    if (const auto& held = ZPay::shared()->IBFT_BANKS) banks = *held;
    const double rows = double(banks.size()) / banksPerRow;
    const double room = isCached && rows > 1 ? rows + 1 : std::ceil(rows);
    supportBankCollectionView->setHeight(std::max(1.0, room * TransferSupportBankCell::height));
    supportBankCollectionView->setDelegate(shared(this));
}

std::optional<QSizeF> ServiceInfoViewController::sizeForItemAt(UICollectionView& grid, qsizetype) {
    return QSizeF(grid.frame().width() / banksPerRow, TransferSupportBankCell::height);
}

std::shared_ptr<UICollectionViewCell> ServiceInfoViewController::cellForItemAt(UICollectionView& grid, qsizetype item) {
    const auto cell = grid.dequeueReusableCell<TransferSupportBankCell>();
    cell->setData(banks[item], false);
    cell->setUserInteractionEnabled(false);
    return cell;
}
