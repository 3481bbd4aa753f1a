/*
 * A row with a title label and a content label, both filled by one call.
 */
#pragma once

#include "Features/Bases/Views/BaseUIView.h"
#include "Platform/UIKit/UILabel.h"

// One further detail of a transaction.
class TransactionExtraDataView : public BaseUIView {
public:
    // Can be called again, as both texts are replaced.
    void setData(const QString& title, const QString& value);

private:
    Outlet<UILabel> labelTitle{this, "labelTitle"};
    Outlet<UILabel> labelContent{this, "labelContent"};
};
