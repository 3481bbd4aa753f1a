#pragma once

#include "Features/Bases/Views/BaseTableViewCell.h"
#include "Platform/UIKit/UIImageView.h"
#include "Platform/UIKit/UILabel.h"
#include "Supports/Theme/ColorName.h"

// A row to choose a source of funds by. Whoever fills it says whether it is the chosen one, and whether it can be.
class SourceCell : public BaseTableViewCell {
public:
    static constexpr double height = 84;

    struct Theme {
        UIColor borderSelectedColor = ColorName::baseSelectedCellColor.color();
        UIColor borderColor = ColorName::baseBorderCellColor.color();
        UIColor radioSelectedColor = ColorName::baseSelectedCellColor.color();
        double iconWalletWidth = 24;

        static Theme ofTenant();
    };

    void isSelectedMethod(bool selected);
    virtual void setDisable(bool disable);

protected:
    // Enabled, whatever the row was used for before.
    void startAfresh(const Theme& theme, double leading, const QString& statusAbility);

    Theme theme;
    QString statusAbilityString; // why it can't be chosen

    Outlet<UIView> contentBankView{this, "contentBankView"};
    Outlet<UIView> bodyView{this, "bodyView"}; // what fades
    Outlet<UIView> selectView{this, "selectView"};
    Outlet<UIImageView> imvSelected{this, "imvSelected"};
    Outlet<UILabel> lblStatusAbility{this, "lblStatusAbility"};
};
