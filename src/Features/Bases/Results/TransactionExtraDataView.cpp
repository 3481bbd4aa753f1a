/*
 * Puts a detail's name and value into the row's two labels.
 */
#include "Features/Bases/Results/TransactionExtraDataView.h"

static const Registered<TransactionExtraDataView> registered;

void TransactionExtraDataView::setData(const QString& title, const QString& value) {
    labelTitle->setText(title);
    labelContent->setText(value);
}
