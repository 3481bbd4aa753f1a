/*
 * Fills one reusable row for three kinds of item. Each setter first calls show, which writes the
 * name and clears the icon, arrow, indent and disabled look of the last use, and then switches on
 * what its own item needs. Calling show later would wipe those additions.
 */
#include "Features/Bases/Providers/PickProviderCell.h"

#include "Platform/UIKit/LayoutFile.h"
#include "Supports/Extensions/String+Color.h"
#include "Supports/Extensions/String+Money.h"
#include "Supports/Extensions/UIImageView+LoadUrl.h"
#include "Supports/Texts/String+Texts.h"
#include "ZuvelaPay.h"

static const Registered<PickProviderCell> registered;

static constexpr double leadingLevel1 = 12, leadingLevel2 = 72;

QString packageName(const ResponseMyBill::PackageList& package) {
    // A missing ID or month count leaves its place empty, while the dash and the month word stay.
    const auto months = package.numberOfMonth ? QString::number(*package.numberOfMonth) : QString();
    return package.packageID.value_or("") + " - " + months + ' ' + String::thang();
}

void showProviderLogo(UIImageView& view, const QString& address) {
    // Set before loading starts, so that a reused view doesn't show the previous provider's logo
    // in the meantime.
    view.setImage(UIImage::named("v2_icon_invoice_32_32"));
    loadUrl(view, address);
}

void PickProviderCell::setData(const ResponseBillProvider& parent, const std::optional<ResponseBillProvider>& child,
                               bool isLast, bool showProviderIcon) {
    // Takes the child's value if there is a child and it has one, otherwise the parent's. A text
    // that is present but empty counts as the child's own.
    const auto own = [&](auto member) { return child && (*child).*member ? (*child).*member : parent.*member; };
    show(MultiLangueString::text(own(&ResponseBillProvider::name).value_or("")), isLast);
    if (showProviderIcon) showLogo(own(&ResponseBillProvider::providerLogoURL));
    // Only a child with an icon is indented; without icons parent and child start at the same
    // edge.
    if (showProviderIcon && child) consLeadingImage->setConstant(leadingLevel2);

    const auto view = own(&ResponseBillProvider::view);
    // The arrow's direction comes from the parent even when the row shows a child, as the parent
    // holds the expanded state.
    if (view == "expand") showArrow(parent.isExpanded ? "caret_up" : "caret_down");
    // Points onward only from a parent that has children to list.
    if (view == "list" && !child && parent.child && !parent.child->isEmpty()) showArrow("v2_icon_right_template_24_24");
    // A child's own state decides alone, so an inactive parent doesn't disable its active child.
    disableCell(!child.value_or(parent).active);
}

void PickProviderCell::setDataPackage(const ResponseMyBill::PackageList& package, bool isLast) {
    const auto amount = package.amount ? currency(*package.amount) : QString();
    show(packageName(package) + " - " + amount + ZPay::shared()->unit, isLast);
}

void PickProviderCell::setDataIfTopupMobile(const TopupMobileDataProvider::TopupProvider& provider, bool isLast) {
    show(MultiLangueString::text(provider.providerName.value_or("")), isLast);
    showLogo(provider.providerLogoURL);
}

// The name alone; nothing of the row's last use stays.
void PickProviderCell::show(const QString& name, bool isLast) {
    labelProvider->setText(name);
    // The last row's line is painted white rather than hidden, and every fill sets the colour
    // again because rows are reused.
    lineView->setBackgroundColor(hex2UIColor(isLast ? "FFFFFF" : "EDEDEE"));
    consLeadingImage->setConstant(leadingLevel1);
    iconImage->setHidden(true);
    imageExpand->setHidden(true);
    disableCell(false);
}

void PickProviderCell::showLogo(const std::optional<QString>& url) {
    iconImage->setHidden(false);
    showProviderLogo(*iconImage, url.value_or(""));
}

void PickProviderCell::showArrow(const QString& image) {
    imageExpand->setHidden(false);
    imageExpand->setImage(UIImage::named(image));
}

void PickProviderCell::disableCell(bool disable) {
    // Runs both ways, since a row that was disabled may next hold an active provider.
    setUserInteractionEnabled(!disable);
    rowView->setAlpha(disable ? 0.3f : 1);
    labelProviderDes->setText(String::maintain_title());
    labelProviderDes->setHidden(!disable);
}
