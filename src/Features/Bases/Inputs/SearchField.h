#pragma once

#include "Platform/UIKit/UIImageView.h"
#include "Platform/UIKit/UITextField.h"

// A field to search with. While it holds text its magnifier is a cross, which empties it.
//
//     <SearchField id="searchField" placeholder="Nhập tên ngân hàng cần tìm"/>
class SearchField : public UIView {
public:
    const QString& text() const { return txtSearch->text(); }
    bool isSearching() const { return !text().isEmpty(); }
    void onClearSearch(); // as the cross does

    std::function<void()> onSearchChange; // by a key or by the cross
    std::function<void()> onPressIcon;    // the magnifier or the cross
    Outlet<UITextField> txtSearch{this, "txtSearch"};

    void awakeFromNib() override;
    bool setAttribute(const QString& name, const QString& value) override; // "placeholder" is that of the field

private:
    void changed();

    Outlet<UIControl> searchIconView{this, "searchIconView"};
    Outlet<UIImageView> imageSearchIcon{this, "imageSearchIcon"};
};
