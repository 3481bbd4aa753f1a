/*
 * Drives text fields through their window with keys, touches and input method events, and checks
 * the text, the caret and the order in which delegate and actions are called. Owner writes each
 * call into one log; takeLog() returns and empties it, so an expectation covers what happened
 * since the last look. Positions count UTF-16 units, as QString does. What an input method
 * composes counts as text at once, so many tests are about telling a new letter from one that was
 * sent before.
 */
#include "Platform/UIKit/UITextField.h"

#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/UIKit/UIKeyboard.h"
#include "Platform/UIKit/UIWindow.h"
#include "Support/TestCase.h"

#include <QClipboard>
#include <QGuiApplication>
#include <QInputMethodEvent>
#include <QKeyEvent>
#include <QPainter>

namespace {

// A zero width space: a box that holds it looks empty, yet Backspace has something to delete.
const QString marker(QChar(0x200B));

// Notes what a field asks and tells, and answers as the test wants.
struct Owner : NSObject, UITextFieldDelegate {
    bool textFieldShouldChangeCharacters(UITextField* field, const UITextRange& range, const QString& text) override {
        // Writes start, length and replacement, so change(4,1,) deletes one unit at 4.
        log += QStringLiteral("change(%1,%2,%3) ").arg(range.start).arg(range.length()).arg(text);
        // Without a rule of the test every change is allowed.
        return !onChange || onChange(field, range, text);
    }
    bool textFieldShouldClear(UITextField*) override {
        log += "clear ";
        return answer;
    }
    bool textFieldShouldReturn(UITextField*) override {
        log += "return ";
        return answer;
    }
    void textFieldDidBeginEditing(UITextField* field) override { log += QStringLiteral("begin%1 ").arg(field->tag()); }
    void textFieldDidEndEditingWithReason(UITextField*, EndReason) override { log += "reason "; }
    void textFieldDidEndEditing(UITextField* field) override { log += QStringLiteral("end%1 ").arg(field->tag()); }

    std::function<bool(UITextField*, const UITextRange&, const QString&)> onChange;
    bool answer = true;
    QString log;
};

class UITextFieldTest : public testing::Test {
protected:
    UITextFieldTest() {
        // These actions belong to field 0. Fields that a test adds itself log their delegate calls
        // but no "changed".
        field = add(0);
        field->addAction(UIControl::EditingChanged, [this] { owner->log += "changed "; });
        field->addAction(UIControl::EditingDidEndOnExit, [this] { owner->log += "exit "; });
    }

    // The tag sets the place, 50 further down for each number, and marks the field in the log.
    std::shared_ptr<UITextField> add(int tag) {
        const auto field = std::make_shared<UITextField>();
        field->setFrame({10, 10.0 + 50 * tag, 200, 40});
        field->setTag(tag);
        field->delegate = owner;
        window->addSubview(field);
        return field;
    }
    void key(int key, Qt::KeyboardModifiers modifiers = Qt::NoModifier, const QString& text = {}) {
        window->key(QKeyEvent(QEvent::KeyPress, key, modifiers, text));
    }
    void type(const QString& text) {
        // Sends one UTF-16 unit per key, so it suits text without surrogate pairs.
        for (const auto& letter : text) key(0, Qt::NoModifier, letter);
    }
    // A step holds the whole word composed so far, not just its latest letter, and an empty step
    // takes the word back.
    void compose(const QStringList& steps) {
        for (const auto& word : steps) sendToFirstResponder(QInputMethodEvent(word, {}));
    }
    void commit(const QString& word, int replacedBefore = 0) {
        QInputMethodEvent event;
        // A negative replacedBefore also replaces that many units in front of the caret: -1
        // becomes start -1 and length 1.
        event.setCommitString(word, replacedBefore, -replacedBefore);
        sendToFirstResponder(event);
    }
    void sendToFirstResponder(const QInputMethodEvent& event) { window->firstResponder()->inputMethod(event); }
    QString takeLog() { return std::exchange(owner->log, {}).trimmed(); }
    void begin(const QString& text = {}) {
        field->setText(text);
        field->becomeFirstResponder();
        // Forgets the calls that gaining focus caused, so a test starts with an empty log.
        owner->log.clear();
    }

    std::shared_ptr<UIWindow> window = std::make_shared<UIWindow>(QSizeF(375, 600));
    std::shared_ptr<Owner> owner = std::make_shared<Owner>();
    std::shared_ptr<UITextField> field;
};

}

TEST_F(UITextFieldTest, AsksBeforeEveryEditOfTheUser) {
    begin("a😀b");
    type("c");
    EXPECT_EQ(takeLog(), "change(4,0,c) changed");
    key(Qt::Key_Backspace);
    key(Qt::Key_Backspace);
    key(Qt::Key_Backspace); // a character of two units
    EXPECT_EQ(takeLog(), "change(4,1,) changed change(3,1,) changed change(1,2,) changed");
    // The field has a single line: the line feed inside becomes a space and the one at the end is
    // dropped.
    QGuiApplication::clipboard()->setText("1 2\n3\n");
    key(Qt::Key_V, Qt::ControlModifier);
    EXPECT_EQ(takeLog(), "change(1,0,1 2 3) changed");
    // The text is "a1 2 3" now, and a range is given by start and end, so 1 to 3 cuts "1 ".
    field->setSelectedTextRange({1, 3});
    key(Qt::Key_X, Qt::ControlModifier);
    EXPECT_EQ(takeLog(), "change(1,2,) changed");
    EXPECT_EQ(QGuiApplication::clipboard()->text(), "1 ");
    EXPECT_EQ(field->text(), "a2 3");
    // Deletes forward from the caret at 1, which takes the "2".
    key(Qt::Key_Delete);
    EXPECT_EQ(takeLog(), "change(1,1,) changed");

    owner->onChange = [](auto...) { return false; };
    type("x");
    EXPECT_EQ(takeLog(), "change(1,0,x)");
    EXPECT_EQ(field->text(), "a 3");
    // A refused edit leaves the caret alone too.
    EXPECT_EQ(field->selectedTextRange(), (UITextRange{1, 1}));
}

TEST_F(UITextFieldTest, WhatAnInputMethodComposesCountsAtOnce) {
    begin("a");
    compose({" ", " n", " nh", " nha", " nhà"});
    EXPECT_EQ(field->text(), "a nhà");
    // Against the step before, a letter at the end is reported alone. The accent changes a letter
    // already there, so the four units of " nha" are replaced as a whole.
    EXPECT_EQ(takeLog(), "change(1,0, ) changed change(2,0,n) changed change(3,0,h) changed change(4,0,a) changed "
                         "change(1,4, nhà) changed");
    owner->onChange = [](auto*, auto&, const QString& text) { return !text.contains('@'); };
    // " nhà" stands there already, so just the "@" is new. It is refused, and the word stays.
    commit(" nhà@");
    EXPECT_EQ(field->text(), "a nhà") << "as when it is typed";
    compose({"x", "xa"});
    // Takes back "xa", and the field reads "a nhà" again.
    compose({""});
    commit("á", -1); // corrects what stands there
    EXPECT_EQ(field->text(), "a nhá");
}

TEST_F(UITextFieldTest, AComposedWordStaysWhenItIsLeft) {
    const auto next = add(1);
    // For each way of leaving a word: the action, the two texts right after it, and the texts once
    // the word has been composed again.
    const std::tuple<std::function<void()>, const char*, const char*> ways[]{
        {[&] { next->becomeFirstResponder(); }, "nhà, ", "nhà, nhà"},
        {[&] {
             commit("nhà"); // by Qt, when the focus moves
             next->becomeFirstResponder();
         },
         "nhà, ", "nhà, nhà"},
        {[&] {
             field->setSelectedTextRange({0, 0});
         },
         "nhà, ", "nhànhà, "},
        {[&] { field->setText("my " + field->text()); }, "my nhà, ", "my nhànhà, "},
    };
    for (const auto& [leave, left, typedOn] : ways) {
        const auto texts = [&] { return field->text() + ", " + next->text(); };
        next->setText("");
        begin();
        compose({"n", "nh", "nhà"});
        leave();
        // The word is in the field already, so this must neither double it nor put it into the
        // next field.
        commit("nhà"); // some input methods send it once more
        EXPECT_EQ(texts(), left);
        // Composing afresh ends that: the same word now counts, at the new caret or in the field
        // that has the focus.
        compose({"n", "nhà"});
        commit("nhà");
        EXPECT_EQ(texts(), typedOn);
    }
}

// On-screen keyboards compose no digits. The last one of a code closes its field, and the next code may begin with it.
TEST_F(UITextFieldTest, TheSameLetterCountsInTheNextField) {
    const auto next = add(1);
    begin();
    field->addAction(UIControl::EditingChanged, [&] { next->becomeFirstResponder(); });
    // Nothing was composed before either commit, so the second cannot be a repeat of a word left
    // behind.
    commit("1");
    commit("1");
    EXPECT_EQ(field->text() + "|" + next->text(), "1|1");
}

// Accents are taken from the letters, and a field that is full or was emptied takes nothing of the word so far.
TEST_F(UITextFieldTest, AWordIsComposedUnderTheRulesOfItsField) {
    begin("");
    // Rewrites the field while the input method still holds its own version: after this the field
    // says "nha" where the next step says "nhàn".
    field->addAction(UIControl::EditingChanged, [this] {
        auto plain = QString(field->text()).replace(QChar(0xE0), 'a');
        if (plain != field->text()) field->setText(plain);
        if (plain.endsWith('#')) field->setText("");
    });
    compose({"n", "nh", "nha", "nhà", "nhàn"});
    EXPECT_EQ(field->text(), "nhan");
    // The "#" empties the field in the middle of a word. The step after it must bring "b" and none
    // of the letters before.
    compose({"nhàn#", "b"});
    EXPECT_EQ(field->text(), "b");
    owner->onChange = [](auto...) { return false; };
    // None of these letters gets in, and they must not come along later when the rule is gone and
    // "c" is composed.
    compose({"bi", "bin"});
    commit("bin ");
    EXPECT_EQ(field->text(), "b");
    owner->onChange = nullptr;
    compose({"c"});
    EXPECT_EQ(field->text(), "bc");
}

TEST_F(UITextFieldTest, ATextThatHasBecomeShortIsInSight) {
    QImage screen(400, 400, QImage::Format_ARGB32);
    const auto caret = [&] {
        QPainter painter(&screen);
        field->render(painter);
        // The caret's place after drawing shows how far the text is shifted sideways.
        return field->inputMethodQuery(Qt::ImCursorRectangle).toRectF().x();
    };
    begin("Lan");
    const double expected = caret();
    field->setText(QString("nguyen ").repeated(20));
    EXPECT_GT(caret(), expected);
    // Replaces the long text in one go. The shift it needed must be gone, or "Lan" would lie out
    // of sight to the left.
    key(Qt::Key_A, Qt::ControlModifier);
    type("Lan");
    EXPECT_DOUBLE_EQ(caret(), expected);
}

TEST_F(UITextFieldTest, CodeRaisesNothing) {
    begin("abc");
    // Setting a text and taking the focus leaves the caret at the end.
    EXPECT_EQ(field->selectedTextRange(), (UITextRange{3, 3}));
    field->setSelectedTextRange({1, 1});
    field->setText("defg");
    field->setText(std::nullopt);
    // Unlike a label, a field without text gives an empty string and not a null one.
    EXPECT_FALSE(field->text().isNull());
    EXPECT_EQ(takeLog(), "");
}

// A rule that groups digits: it writes the text, moves the caret and refuses the edit.
TEST_F(UITextFieldTest, LeavesAloneWhatTheDelegateWrote) {
    owner->onChange = [](UITextField* field, const UITextRange& range, const QString& replacement) {
        // Asked before the text changes, so it is measured against the old one. Typing "1" behind
        // "9704" asks for 5 in a text of 4 and gets nothing.
        const auto caret = field->position(0, range.start + replacement.size());
        auto text = QString(field->text()).replace(range.start, range.length(), replacement).remove(' ');
        if (text.size() > 4) text.insert(4, ' ');
        field->setText(text);
        if (caret) field->setSelectedTextRange({*caret, *caret});
        return false;
    };
    begin();
    type("97041");
    EXPECT_EQ(field->text(), "9704 1");
    EXPECT_EQ(field->selectedTextRange(), (UITextRange{6, 6})); // no position beyond the old end: it stays at the end
    field->setSelectedTextRange({1, 1});
    // "9704 1" becomes "957041" without its space and "9570 41" with the new one. The caret goes
    // to 1 + 1 = 2, where the delegate put it.
    type("5");
    EXPECT_EQ(field->text(), "9570 41");
    EXPECT_EQ(field->selectedTextRange(), (UITextRange{2, 2}));
    // The delegate refused the edit and wrote the text itself, so no change is announced.
    EXPECT_FALSE(owner->log.contains("changed"));
}

TEST_F(UITextFieldTest, BackspaceInAnEmptyBoxIsFoundByItsMarker) {
    begin();
    key(Qt::Key_Backspace);
    // With nothing to delete the delegate is not even asked.
    EXPECT_EQ(takeLog(), "");
    begin(marker);
    key(Qt::Key_Backspace);
    EXPECT_EQ(takeLog(), "change(0,1,) changed");
    EXPECT_EQ(field->text(), "");
}

TEST_F(UITextFieldTest, FocusMovesFromInsideAnEdit) {
    const auto second = add(1);
    // A hidden field can still take the focus, as boxes for a code need it.
    second->setHidden(true);
    begin();
    field->addAction(UIControl::EditingChanged, [&] {
        second->setText(marker);
        second->becomeFirstResponder();
    });
    type("12");
    // The first letter is announced before the focus moves. The second one already goes to the
    // other field, behind its marker at 1, and logs no "changed" because that field has no such
    // action.
    EXPECT_EQ(takeLog(), "change(0,0,1) changed reason end0 begin1 change(1,0,2)");
    EXPECT_EQ(second->text(), marker + "2");
    window->endEditing();
    EXPECT_EQ(takeLog(), "reason end1");
    second->becomeFirstResponder();
    // Leaving the window ends editing just as endEditing() does.
    second->removeFromSuperview();
    EXPECT_EQ(takeLog(), "begin1 reason end1");
    field->setEnabled(false);
    EXPECT_FALSE(field->becomeFirstResponder());
}

TEST_F(UITextFieldTest, KeyboardTypesFilterWhatIsTyped) {
    field->keyboardType = UIKeyboardType::NumberPad;
    begin();
    type("1a2,");
    // Pasted text is not filtered by the keyboard type, so the "x" stays while the typed "a" and
    // comma were dropped.
    field->paste("x3");
    EXPECT_EQ(field->text(), "12x3");
    field->keyboardType = UIKeyboardType::Default;
    field->autocapitalizationType = UITextAutocapitalizationType::AllCharacters;
    type("đỗ");
    EXPECT_EQ(field->text(), "12x3ĐỖ");
}

TEST_F(UITextFieldTest, ReturnAndClearAskFirst) {
    field->setClearButtonMode(UITextField::ViewMode::WhileEditing);
    const auto tapClear = [&] {
        // The field reaches from x 10 to 210, so 200 is at its right end, on the clear button.
        window->touchBegan({200, 30});
        window->touchEnded({200, 30});
    };
    for (const bool answer : {false, true}) {
        owner->answer = answer;
        begin("abc");
        key(Qt::Key_Return);
        // The exit action follows only if the delegate lets Return through.
        EXPECT_EQ(takeLog(), answer ? "return exit" : "return");
        tapClear();
        EXPECT_EQ(takeLog(), answer ? "clear changed" : "clear");
        EXPECT_EQ(field->text(), answer ? "" : "abc");
    }
}

TEST_F(UITextFieldTest, KeysMoveTheCaretAndSelect) {
    begin("một hai ba");
    // Each step continues from the selection before it. Words start at 0, 4 and 8, so Control and
    // Left goes from 9 to 8 and then to 4. Left without Shift closes the selection 4 to 10 at its
    // start, and Right closes 0 to 10 at its end.
    const std::tuple<int, Qt::KeyboardModifiers, UITextRange> steps[] = {
        {Qt::Key_Left, Qt::NoModifier, {9, 9}},      {Qt::Key_Left, Qt::ControlModifier, {8, 8}},
        {Qt::Key_Left, Qt::ControlModifier, {4, 4}}, {Qt::Key_Right, Qt::ShiftModifier, {4, 5}},
        {Qt::Key_End, Qt::ShiftModifier, {4, 10}},   {Qt::Key_Left, Qt::NoModifier, {4, 4}},
        {Qt::Key_Home, Qt::NoModifier, {0, 0}},      {Qt::Key_A, Qt::ControlModifier, {0, 10}},
        {Qt::Key_Right, Qt::NoModifier, {10, 10}},
    };
    for (const auto& [pressed, modifiers, selection] : steps) {
        key(pressed, modifiers);
        EXPECT_EQ(field->selectedTextRange(), selection) << pressed;
    }
    EXPECT_EQ(takeLog(), "");
}

TEST_F(UITextFieldTest, TouchesPutTheCaretAndTabGoesOn) {
    const auto second = add(1), third = add(2);
    second->setEnabled(false);
    field->setText("mmmmmmmm");
    // Just inside the left edge at 10, so the caret goes before the first letter.
    window->touchBegan({11, 30});
    window->touchEnded({11, 30});
    EXPECT_TRUE(field->isFirstResponder());
    EXPECT_EQ(field->selectedTextRange(), (UITextRange{0, 0}));
    // The field between is disabled, and Tab passes over it in both directions.
    key(Qt::Key_Tab);
    EXPECT_TRUE(third->isFirstResponder());
    key(Qt::Key_Backtab);
    EXPECT_TRUE(field->isFirstResponder());
}

TEST_F(UITextFieldTest, PlaceholderColour) {
    field->setPlaceholderColor(UIColor::systemRed);
    EXPECT_TRUE(field->attributedPlaceholder().isEmpty());
    // Without a placeholder there is no text to carry a colour, and asking for one at 0 must still
    // work.
    EXPECT_EQ(field->attributedPlaceholder().attributes(0).color.value_or(UIColor::clear), UIColor::clear);
    field->setPlaceholder("Nhập số tiền");
    field->setPlaceholderColor(UIColor::systemRed);
    // The new placeholder takes over the colour of the one it replaces.
    field->setPlaceholder("Enter amount");
    EXPECT_EQ(field->attributedPlaceholder().attributes(0).color.value_or(UIColor::clear), UIColor::systemRed);
}

TEST_F(UITextFieldTest, InputViewsShowInPlaceOfTheKeyboard) {
    QString log;
    const auto observer = std::make_shared<int>();
    for (const auto& name : {UIKeyboard::willShowNotification, UIKeyboard::willHideNotification})
        NotificationCenter::defaultCenter().addObserver(
            observer,
            [&](const Notification& notification) {
                const auto frame = std::any_cast<QRectF>(notification.userInfo[UIKeyboard::frameEndUserInfoKey]);
                log += QStringLiteral("%1 %2 ").arg(frame.y()).arg(frame.height());
            },
            name);
    begin();
    // A field without views of its own announces nothing here.
    EXPECT_EQ(log, "");
    const auto second = add(1);
    second->inputAccessoryView = std::make_shared<UIView>(QRectF(0, 0, 0, 44));
    second->inputView = std::make_shared<UIView>(QRectF(0, 0, 0, 216));
    second->becomeFirstResponder();
    window->layoutIfNeeded();
    // The view is stretched to the window's width and stands at its bottom: 600 - 216 = 384.
    EXPECT_EQ(second->inputView->convert(second->inputView->bounds(), nullptr), QRectF(0, 384, 375, 216));
    second->resignFirstResponder();
    // Accessory and input view count together: 44 + 216 = 260, shown from 600 - 260 = 340 and
    // hidden at 600, just below the window.
    EXPECT_EQ(log, "340 260 600 260 ");
    EXPECT_FALSE(second->inputView->window());
}
