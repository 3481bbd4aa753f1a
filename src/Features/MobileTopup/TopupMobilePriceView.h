#pragma once

#include "Cores/Networking/API/Responses/TopupMobileDataProvider.h"
#include "Features/Bases/Views/BaseUIView.h"
#include "Platform/UIKit/UILabel.h"

// A row of two packs. A tile tells of a tap, and looks chosen only when its owner says so.
class TopupMobilePriceView : public BaseUIView {
public:
    using Pack = TopupMobileDataProvider::TopupInfo;
    using OnPress = std::function<void(const Pack&)>;

    // Once for each row.
    void setData(const Pack& price1, const std::optional<Pack>& price2, bool isData, const OnPress& onPress);
    // Marks the first tile of that name and amount, and no other.
    void activePack(const std::optional<Pack>& pack);

private:
    struct Tile {
        Outlet<UIView> box, content;
        Outlet<UILabel> label;
        Outlet<UIView> maintainView;
        std::optional<Pack> pack{};

        void show(const Pack& shown, bool isData, const OnPress& onPress);
        bool holds(const std::optional<Pack>& other) const;
        void setChosen(bool isChosen);
    };

    Tile first{{this, "viewBox1"}, {this, "viewContent1"}, {this, "labelText1"}, {this, "maintainView1"}};
    Tile second{{this, "viewBox2"}, {this, "viewContent2"}, {this, "labelText2"}, {this, "maintainView2"}};
};
