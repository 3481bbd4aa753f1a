#pragma once

#include "Features/Bases/Views/BaseUIView.h"
#include "Platform/UIKit/UILabel.h"

// A note that goes with a transaction, under its title.
class TransactionExtraNoteView : public BaseUIView {
public:
    void setData(const QString& title, const QString& value);

private:
    Outlet<UILabel> labelTitle{this, "labelTitle"};
    Outlet<UILabel> labelContent{this, "labelContent"};
};
