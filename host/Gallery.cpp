#include "Gallery.h"

#include "Platform/UIKit/UIButton.h"
#include "Platform/UIKit/UIImageView.h"
#include "Platform/UIKit/UIStackView.h"
#include "Platform/UIKit/UITextField.h"
#include "Supports/Theme/ZPColor.h"
#include "ZuvelaPay.h"

#include <QDir>

namespace {

using View = std::shared_ptr<UIView>;
using Attributes = QList<std::pair<QString, QString>>;

template <class T> std::shared_ptr<T> make(const Attributes& attributes, const std::vector<View>& subviews = {}) {
    const auto view = std::make_shared<T>();
    view->setTranslatesAutoresizingMaskIntoConstraints(false);
    for (const auto& [name, value] : attributes) view->setAttribute(name, value);
    for (const auto& subview : subviews) view->addLoadedSubview(subview);
    return view;
}

View label(const QString& text, const QString& font = "regular 14", const QString& color = "#333333") {
    return make<UILabel>({{"text", text}, {"font", font}, {"color", color}, {"lines", "0"}});
}

View card(const QString& title, const std::vector<View>& content) {
    auto views = content;
    views.insert(views.begin(), label(title, "bold 16"));
    return make<UIStackView>({{"background", "white"}, {"radius", "12"}, {"padding", "16"}, {"gap", "12"}}, views);
}

QImage draw(const std::vector<View>& content, double width = 375) {
    const auto page = make<UIStackView>({{"background", "#F3F4F7"}, {"padding", "16"}, {"gap", "16"}}, content);
    page->layoutAtSize({width, 0});
    return page->image(2);
}

QImage drawControls() {
    const auto button = [](const QString& title, const QString& background, const QString& color) {
        return make<UIButton>({{"title", title},
                               {"font", "bold 16"},
                               {"color", color},
                               {"background", background},
                               {"radius", "24"},
                               {"height", "48"}});
    };
    const auto disabled = button("Không bấm được", "#EE3124", "white");
    disabled->setEnabled(false);
    const auto field = [](const QString& text) {
        const auto field = make<UITextField>({{"placeholder", "Nhập số điện thoại"},
                                              {"font", "regular 16"},
                                              {"height", "48"},
                                              {"paddingHorizontal", "12"},
                                              {"radius", "8"},
                                              {"borderWidth", "1"},
                                              {"borderColor", "#DFE1E8"}});
        field->setText(text);
        return field;
    };
    return draw({
        card("Chữ",
             {label("Số dư khả dụng", "regular 14", "#6A6D7A"), label("1.250.000đ", "bold 26"),
              label("Liên kết và nạp tiền từ tài khoản, thẻ ghi nợ nội địa của tất cả các ngân hàng. Miễn phí.")}),
        card("Nút", {button("Tiếp tục", "#EE3124", "white"), button("Để sau", "#F3F4F7", "#333333"), disabled}),
        card("Ô nhập", {field(""), field("0901 234 567")}),
    });
}

QImage drawColors(const QString& tenant) {
    ZPay::shared()->TENANT_ID = tenant;
    ZPColor::forgetTenant();
    std::vector<View> rows;
    for (const auto* role : ZPColor::roles()) {
        const auto swatch = make<UIView>(
            {{"width", "44"}, {"height", "28"}, {"radius", "6"}, {"borderWidth", "1"}, {"borderColor", "#DFE1E8"}});
        swatch->setBackgroundColor(role->color());
        rows.push_back(make<UIView>({{"direction", "row"}, {"align", "center"}, {"gap", "12"}},
                                    {swatch, label(role->name), label(role->colorString(), "regular 12", "#6A6D7A")}));
    }
    return draw({card(tenant, rows)});
}

QImage drawImages() {
    const auto grid = make<UIView>({{"direction", "row"}, {"wrap", "true"}, {"gap", "12"}});
    for (const auto& file : QDir(":/ZuvelaPaySDK/images").entryList({"*.svg", "*.png"})) {
        const auto name = file.chopped(4);
        const auto picture =
            make<UIImageView>({{"image", name}, {"height", "56"}, {"width", "100"}, {"background", "#D3D6E0"}});
        grid->addSubview(
            make<UIView>({{"width", "110"}, {"gap", "4"}, {"align", "center"}},
                         {picture, make<UILabel>({{"text", name}, {"font", "regular 10"}, {"lines", "2"}})}));
    }
    return draw({grid}, 812);
}

}

QList<GalleryPage> galleryPages() {
    QList<GalleryPage> pages{{"gallery controls", drawControls}, {"gallery pictures", drawImages}};
    for (const QString tenant : {"ZUVELAPAY", "PELTOPAY", "AELTRO_APP", "ZUVELAJOY", "PARTNER"})
        pages.append({"gallery colours " + tenant, [tenant] { return drawColors(tenant); }});
    return pages;
}
