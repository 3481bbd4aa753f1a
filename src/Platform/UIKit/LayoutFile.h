#pragma once

#include "Platform/UIKit/UIView.h"

// A layout file says how a view looks before any code runs. It has the name of its class and lies beside it:
//
//     <WalletView padding="16" gap="12" background="#F5F6F8">
//       <UILabel id="lblBalance" font="bold 26" color="#333333"/>
//       <UIView id="topupView" height="48" heightId="topupHeight" radius="8"/>
//     </WalletView>
//
// `id` names a view for an outlet, NAMEId the constraint of that size or distance. `size="375x200"` on the root is the
// size at which the file is first laid out. A hidden view keeps its place, except in a `UIStackView`. What is in a view
// with a file of its own is reached through that view's outlets, as `OUTLET.ATTRIBUTE`:
//
//     <DetailRow title.text="Phí giao dịch" value.id="feeLabel"/>
class LayoutFile {
public:
    static QStringList names();
    static bool exists(const QString& name);

    // Fills a new view from the file of its class, if there is one, and wakes it.
    static void load(UIView& view);
    // Fills the root view of a screen, and the screen's outlets, from the file NAME.
    static void load(const QString& name, UIView& root, OutletOwner& owner, const QSizeF& size);
    // Paints a file once for nobody, so that its fonts and pictures are ready when the screen comes.
    static void rehearse(const QString& name, const QSizeF& size, double scale);

    // Lets every view of a layout file have an attribute NAME="true", which does this once the view has its size.
    static void addAttribute(const QString& name, void (*apply)(UIView&));

    // Told of whatever a file lacks, with the file's name. By default one line on standard error.
    static std::function<void(const QString& error)> onError;
};

// A new view of exactly that class, with everything that its layout file gives it.
template <class T> std::shared_ptr<T> loadView() {
    auto view = std::make_shared<T>();
    LayoutFile::load(*view);
    return view;
}
