/*
 * Rebuilds a stack of rows from a transaction's details: sorts them, drops the old rows and loads
 * one view for each known type. The list is taken by value, so sorting leaves the caller's copy
 * alone.
 */
#include "Features/Bases/Results/ExtraRows.h"

#include "Features/Bases/Results/TransactionExtraDataView.h"
#include "Features/Bases/Results/TransactionExtraNoteView.h"
#include "Platform/UIKit/LayoutFile.h"
#include "Platform/UIKit/UIStackView.h"
#include "Supports/Extensions/String+Number.h"
#include "Supports/Extensions/UIView+Subviews.h"
#include "Supports/Texts/MultiLangueString.h"

using Detail = ResponseTransactionDetail::Detail;

template <class Row> static void addRow(UIStackView& stack, const Detail& detail) {
    const auto row = loadView<Row>();
    stack.addArrangedSubview(row); // which translates what it holds by then: never the user's own message
    row->setData(MultiLangueString::text(detail.name), detail.value);
}

void showExtraRows(UIStackView& stack, QList<Detail> details) {
    // Orders compare as numbers, so 10 follows 9, and equal ones keep the sequence they came in.
    std::ranges::stable_sort(details, {}, [](const Detail& detail) { return toInt(detail.order); });
    stack.setHidden(details.isEmpty());
    // Without this a second call would add its rows below the first ones.
    clearSubviews(stack);
    for (const auto& detail : details) {
        // Details of another type get no row.
        if (detail.type == "NOTE") addRow<TransactionExtraNoteView>(stack, detail);
        if (detail.type == "DATA") addRow<TransactionExtraDataView>(stack, detail);
    }
}
