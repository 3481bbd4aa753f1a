#pragma once

#include "Platform/UIKit/UIImageView.h"
#include "Platform/UIKit/UILabel.h"

// A row of the account's pages: an icon, a caption, and an arrow or what the layout file puts in its place.
//
//     <AccountMenuRow id="viewSupport" icon="ic_chat_template" caption="Trung tâm hỗ trợ"/>
class AccountMenuRow : public UIView {
public:
    void setCaption(const QString& text) { caption->setText(text); }
    void setValue(const QString& text) { value->setText(text); }

    bool setAttribute(const QString& name, const QString& text) override;

private:
    Outlet<UIImageView> icon{this, "icon"};
    Outlet<UILabel> caption{this, "caption"};
    Outlet<UILabel> value{this, "value"};
    Outlet<UIView> arrow{this, "arrow"};
};
