/*
 * Checks what happens to fonts and texts given as attributes when a BaseUIView is placed in a
 * parent. The tests build a small tree with add(), set the language where it matters, call
 * place(), and then read the labels, buttons and fields. Attributes have to be set before place(),
 * as the result is read right after it.
 */
#include "Features/Bases/Views/BaseUIView.h"
#include "Platform/UIKit/UIButton.h"
#include "Platform/UIKit/UITextField.h"
#include "Platform/UIKit/UITextView.h"
#include "Support/SessionTest.h"

class ThemedTextsTest : public SessionTest {
protected:
    template <class T> std::shared_ptr<T> add(UIView& parent, const QString& attribute, const QString& value) {
        const auto view = std::make_shared<T>();
        view->setAttribute(attribute, value);
        parent.addSubview(view);
        return view;
    }
    // The parent is a temporary that is gone after this line, so each call places the view anew.
    void place() { std::make_shared<UIView>()->addSubview(view); }

    const std::shared_ptr<BaseUIView> view = std::make_shared<BaseUIView>();
};

TEST_F(ThemedTextsTest, LabelsGetTheThemesFaceOfTheirWeight) {
    // Weights without a face of their own go to a near one: SemiBold to Bold, Light to Regular.
    // MediumItalic and BoldItalic lose the slant, plain Italic keeps it.
    const std::pair<const char*, const char*> faces[] = {{"KoHo-MediumItalic 12", "KoHo-Medium"},
                                                         {"KoHo-SemiBold 14", "KoHo-Bold"},
                                                         {"KoHo-BoldItalic 14", "KoHo-Bold"},
                                                         {"KoHo-Italic 14.5", "KoHo-Italic"},
                                                         {"KoHo-Light 14", "KoHo-Regular"}};
    std::vector<std::shared_ptr<UILabel>> labels;
    const auto box = add<UIView>(*view, "gap", "0");
    for (const auto& [font, face] : faces) labels.push_back(add<UILabel>(*box, "font", font));
    const auto button = add<UIButton>(*box, "font", "KoHo-SemiBold 14");
    place();
    for (size_t i = 0; i < labels.size(); ++i) {
        EXPECT_EQ(labels[i]->font().fontName(), faces[i].second) << faces[i].first;
        // The size is kept, also a fractional one such as 14.5.
        EXPECT_EQ(labels[i]->font().pointSize(), UIFont::parse(faces[i].first)->pointSize());
    }
    EXPECT_EQ(button->titleLabel()->font().fontName(), "KoHo-Bold");
}

TEST_F(ThemedTextsTest, TextsOfTheLayoutFileAreTranslated) {
    const auto box = add<UIView>(*view, "gap", "0");
    const auto label = add<UILabel>(*box, "text", "Đóng");
    const auto unknown = add<UILabel>(*box, "text", "Không có trong bảng");
    const auto textView = add<UITextView>(*box, "text", "Đóng");
    const auto button = add<UIButton>(*box, "title", "Đóng");
    const auto field = add<UITextField>(*box, "placeholder", "Đóng");
    field->setText("Đóng");

    // Vietnamese comes first, so the English pass shows that a view placed before is translated at
    // its next placing.
    ZPay::shared()->language = Language::vi;
    place();
    EXPECT_EQ(label->text(), "Đóng");

    ZPay::shared()->language = Language::en;
    place();
    for (const auto& text : {label->text(), textView->text(), button->title(), field->placeholder()})
        EXPECT_EQ(text, "Close");
    EXPECT_EQ(field->text(), "Đóng") << "what the user typed";
    EXPECT_EQ(unknown->text(), "Không có trong bảng");
}
