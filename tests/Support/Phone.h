#pragma once

#include "Platform/UIKit/LayoutFile.h"
#include "Platform/UIKit/UILabel.h"
#include "Platform/UIKit/UIViewController.h"
#include "Platform/UIKit/UIWindow.h"
#include "Support/TestCase.h"

// A phone without a display, used as a person would: open a screen, look for a text, tap, type, let time pass.
//
//     TEST_F(ScreenTest, Example) {
//         const auto screen = open(std::make_shared<WalletViewController>());
//         tap("Nạp tiền");
//         EXPECT_TRUE(shows("Số tiền cần nạp"));
//         EXPECT_EQ(complaints(), QStringList());
//     }
class Phone {
public:
    explicit Phone(const QSizeF& size = {375, 812});
    ~Phone();

    // Over an empty host screen, with all transitions done.
    template <class Screen> std::shared_ptr<Screen> open(const std::shared_ptr<Screen>& screen) {
        present(screen);
        return screen;
    }
    // A view alone in the window, at the top, as wide as the window unless `size` says otherwise.
    template <class View> std::shared_ptr<View> show(const std::shared_ptr<View>& view, const QSizeF& size = {}) {
        showView(view, size);
        return view;
    }

    // By the outlet of the top screen or of any view in it; by a text that is shown (whole, else part of it).
    UIView* outlet(const char* name) const;
    UIView* withText(const QString& text) const;
    bool shows(const QString& text) const { return withText(text); }
    template <class View> View* find() const { return findIn<View>(*window); } // the first of that class that is shown
    QStringList texts() const; // all that is shown, from top to bottom

    void tap(UIView* view, int times = 1); // in its middle, as far as it can be seen; then quickly there again
    void tap(const QString& text) { tap(withText(text)); }
    void type(const QString& text);
    void press(Qt::Key key);

    // What a user would trip over: cut or overlapping texts, texts outside the window, things to tap that are smaller
    // than 44 x 44 points, weak contrast, missing pictures.
    QStringList complaints() const;
    // Writes the window as NAME.png to the folder in the environment variable PICTURES, if that is set.
    void draw(const QString& name) const;

    std::shared_ptr<UIWindow> window;

private:
    template <class View> static View* findIn(UIView& view) {
        if (view.isHidden()) return nullptr;
        if (auto* found = dynamic_cast<View*>(&view)) return found;
        for (const auto& subview : view.subviews())
            if (auto* found = findIn<View>(*subview)) return found;
        return nullptr;
    }
    void present(const std::shared_ptr<UIViewController>& screen);
    void showView(const std::shared_ptr<UIView>& view, const QSizeF& size);
};

// Also of use where no test runs: the host app checks the pictures that it draws.
QStringList complaintsOf(UIWindow& window);
