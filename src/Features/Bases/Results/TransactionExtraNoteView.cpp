/*
 * Puts a note's title and text into the row's two labels.
 */
#include "Features/Bases/Results/TransactionExtraNoteView.h"

static const Registered<TransactionExtraNoteView> registered;

void TransactionExtraNoteView::setData(const QString& title, const QString& value) {
    labelTitle->setText(title);
    labelContent->setText(value);
}
