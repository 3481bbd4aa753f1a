/*
 * Once loaded, the cell puts a button into its box and passes each press on to `requestCallback`.
 */
#include "Features/WalletTransfer/Contacts/RequestContactCell.h"

#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Features/WalletTransfer/Texts.h"
#include "Platform/UIKit/LayoutFile.h"

static const Registered<RequestContactCell> registered;

void RequestContactCell::awakeFromNib() {
    BaseTableViewCell::awakeFromNib();
    const auto request = weakly(this, [this] {
        // Checked at the press, so the callback may be set after loading.
        if (requestCallback) requestCallback();
    });
    loadView<CustomButtonView>()->addToParent(*buttonBox, String::allowGetContactTitle(), request);
}
