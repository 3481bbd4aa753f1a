/*
 * Tests the border between a window and the Qt widget that shows it: events enter through the
 * widget, or through the surface of a single view, and the views show what became of them. The two
 * have separate lives. Whoever asks for the widget owns it, so the tests hold it in a unique_ptr
 * declared after the window, which destroys it first. Focus from the desktop arrives only after a
 * while and has to be waited for.
 */
#include "Platform/UIKit/UIWindow.h"

#include "Platform/UIKit/UITextField.h"
#include "Platform/UIKit/UIViewController.h"
#include "Support/TestCase.h"

#include <QApplication>
#include <QInputMethodEvent>
#include <QKeyEvent>
#include <QMouseEvent>
#include <QWidget>

TEST(UIWindow, OutlivesItsWidget) {
    const auto window = std::make_shared<UIWindow>(QSizeF(100, 100));
    const auto first = std::make_shared<UIView>(), second = std::make_shared<UIView>();
    window->addSubview(first);
    window->addSubview(second);
    // The window has to forget its surfaces along with the widget, or the next lines would reach
    // deleted ones.
    delete window->widget();
    EXPECT_FALSE(window->surface(first.get()));
    first->removeFromSuperview();
    // A new widget is built from the views that are there now, so the one removed in between gets
    // no surface.
    const std::unique_ptr<QWidget> widget(window->widget());
    EXPECT_FALSE(window->surface(first.get()));
    EXPECT_TRUE(window->surface(second.get()));
}

TEST(UIWindow, OnlyTheLeftButtonTaps) {
    const auto window = std::make_shared<UIWindow>(QSizeF(100, 100));
    const auto control = std::make_shared<UIControl>();
    control->setFrame({0, 0, 100, 100});
    int taps = 0;
    control->addAction(UIControl::TouchUpInside, [&] { ++taps; });
    window->addSubview(control);
    const std::unique_ptr<QWidget> widget(window->widget());
    // Each button is pressed and released inside the control. If the right one counted too, there
    // would be two taps.
    for (const auto button : {Qt::RightButton, Qt::LeftButton})
        for (const auto type : {QEvent::MouseButtonPress, QEvent::MouseButtonRelease}) {
            QMouseEvent event(type, {50, 50}, {50, 50}, button, button, Qt::NoModifier);
            QCoreApplication::sendEvent(window->surface(control.get()), &event);
        }
    EXPECT_EQ(taps, 1);
}

TEST(UIWindow, KeysThatAWebPageLeavesReachNoField) {
    const auto window = std::make_shared<UIWindow>(QSizeF(100, 100));
    const auto field = std::make_shared<UITextField>();
    window->addSubview(field);
    const std::unique_ptr<QWidget> widget(window->widget());
    // Stands in for a web page inside the view. Its Qt parent owns and deletes it, hence the plain
    // pointer.
    auto* page = new QWidget(window->surface(field.get()));
    widget->show();
    widget->activateWindow();
    field->becomeFirstResponder();
    ASSERT_TRUE(waitUntil([&] { return widget->hasFocus(); }));
    QWidget other;
    other.show();
    other.activateWindow();
    ASSERT_TRUE(waitUntil([&] { return !widget->hasFocus(); }));
    widget->activateWindow();
    ASSERT_TRUE(waitUntil([&] { return widget->hasFocus(); }));
    EXPECT_TRUE(field->isFirstResponder()) << "a look at another window changes nothing";
    // Unlike the switch to another window, focus that moves to a child within the widget must end
    // the field's editing.
    page->setFocus();
    QKeyEvent key(QEvent::KeyPress, Qt::Key_1, Qt::NoModifier, "1");
    // A plain widget ignores the key, so Qt passes it on to the parents. The field would get the
    // "1" if it were still active.
    QCoreApplication::sendEvent(page, &key);
    EXPECT_FALSE(field->isFirstResponder());
    EXPECT_EQ(field->text(), "");
}

TEST(UIWindow, TheInputMethodHearsWhichFieldIsActive) {
    const auto window = std::make_shared<UIWindow>(QSizeF(100, 100));
    const auto root = std::make_shared<UIViewController>(), alert = std::make_shared<UIViewController>();
    alert->modalPresentationStyle = UIModalPresentationStyle::OverCurrentContext;
    window->setRootViewController(root);
    const auto note = std::make_shared<UITextField>(), amount = std::make_shared<UITextField>();
    amount->keyboardType = UIKeyboardType::NumberPad;
    for (const auto& field : {note, amount}) root->view()->addSubview(field);
    const std::unique_ptr<QWidget> widget(window->widget());
    const char* mode = nullptr;
    const auto ask = [&] {
        const auto hints = Qt::InputMethodHints(widget->inputMethodQuery(Qt::ImHints).toInt());
        mode = !widget->inputMethodQuery(Qt::ImEnabled).toBool() ? "off" : hints & Qt::ImhHiddenText ? "keys" : "words";
    };
    // The state is read at the moment the signal comes, as an input method would do. A window that
    // changed its state without telling would leave the old mode standing.
    QObject::connect(QGuiApplication::inputMethod(), &QInputMethod::inputItemClipRectangleChanged, widget.get(), ask);
    // The input method events carry unfinished text. The alert interrupts "nh", which must be
    // kept, so that the later "c" makes "nhc".
    const std::pair<std::function<void()>, const char*> steps[]{
        {[&] { amount->becomeFirstResponder(); }, "keys"}, {[&] { window->endEditing(); }, "off"},
        {[&] { note->becomeFirstResponder(); }, "words"},  {[&] { note->inputMethod({"nh", {}}); }, "words"},
        {[&] { root->present(alert, false); }, "off"},     {[&] { root->dismiss(false); }, "words"},
        {[&] { note->inputMethod({"c", {}}); }, "words"},
    };
    for (const auto& [step, expected] : steps) {
        step();
        // Checked before any time passes: the state must be right as soon as the call returns,
        // even if the alert has yet to appear.
        EXPECT_STREQ(mode, expected) << &step - &steps[0].first;
        advance(1);
    }
    EXPECT_EQ(note->text(), "nhc") << "a word that an alert has interrupted stays";
}

TEST(UIWindow, KeysForAFieldAreNoShortcutsOfTheHost) {
    const auto window = std::make_shared<UIWindow>(QSizeF(100, 100));
    const auto field = std::make_shared<UITextField>();
    window->addSubview(field);
    const std::unique_ptr<QWidget> widget(window->widget());
    const auto keeps = [&](int key, Qt::KeyboardModifiers modifiers) {
        // Qt sends this event before it looks for a shortcut. Accepting it claims the key as
        // ordinary input for the widget.
        QKeyEvent event(QEvent::ShortcutOverride, key, modifiers);
        // Clears the flag first, so that only the widget can have set it.
        event.ignore();
        QCoreApplication::sendEvent(widget.get(), &event);
        return event.isAccepted();
    };
    // Typing, deleting, pasting and moving the caret belong to the field; the other keys stay free
    // for the host's shortcuts.
    const std::tuple<int, Qt::KeyboardModifiers, bool> cases[]{
        {Qt::Key_1, Qt::NoModifier, true},       {Qt::Key_A, Qt::ShiftModifier, true},
        {Qt::Key_Delete, Qt::NoModifier, true},  {Qt::Key_V, Qt::ControlModifier, true},
        {Qt::Key_Home, Qt::NoModifier, true},    {Qt::Key_Right, Qt::ControlModifier, true},
        {Qt::Key_Q, Qt::ControlModifier, false}, {Qt::Key_N, Qt::AltModifier, false},
        {Qt::Key_F5, Qt::NoModifier, false},     {Qt::Key_Escape, Qt::NoModifier, false},
    };
    for (const auto& [key, modifiers, isForField] : cases) {
        // Without an active field even the keys for typing must be left to the host.
        window->endEditing();
        EXPECT_FALSE(keeps(key, modifiers)) << key;
        field->becomeFirstResponder();
        EXPECT_EQ(keeps(key, modifiers), isForField) << key;
    }
}
