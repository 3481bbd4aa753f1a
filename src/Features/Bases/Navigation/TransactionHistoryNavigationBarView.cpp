/*
 * Wires the back button to the delegate. A press that is released inside the button ends in
 * onBackPress, which does nothing once the delegate is gone.
 */
#include "Features/Bases/Navigation/TransactionHistoryNavigationBarView.h"

static const Registered<TransactionHistoryNavigationBarView> registered;

void TransactionHistoryNavigationBarView::awakeFromNib() {
    buttonBack->addTarget(this, &TransactionHistoryNavigationBarView::onBackPress, UIControl::TouchUpInside);
}

void TransactionHistoryNavigationBarView::onBackPress() {
    if (const auto delegate = this->delegate.lock()) delegate->onBackPress();
}
