/*
 * Turns keys, touches and input method events into changes of one text with its caret and
 * selection. Typing, pasting, deleting and composing all end in edit(), which asks shouldChange(),
 * replaces the text, moves the caret and reports, in that order; write() is the way for code and
 * skips the question and the report. Each object has its own anchor, caret and composed length,
 * while the word under way and the word last ended are shared by all of them, so composing has to
 * end when the focus leaves.
 */
#include "Platform/UIKit/UITextInput.h"

#include "Platform/UIKit/UIKeyboard.h"

#include <QClipboard>
#include <QGuiApplication>
#include <QInputMethodEvent>
#include <QKeyEvent>
#include <QPainter>
#include <QTextBoundaryFinder>

void UITextInput::setFont(const std::optional<UIFont>& font) {
    const auto next = font.value_or(UIFont::systemFont(17));
    // An equal font stops here, which spares the view a new layout.
    if (next == textStyle.font) return;
    textStyle.font = next;
    contentChanged();
    refresh();
}

void UITextInput::setTextColor(const std::optional<UIColor>& color) {
    this->color = color.value_or(UIColor::black);
    refresh();
}

void UITextInput::setTextAlignment(NSTextAlignment alignment) {
    textStyle.alignment = alignment;
    refresh();
}

void UITextInput::refresh() {
    view.setNeedsDisplay();
    // Makes Qt query the caret rectangle, the text and the positions again. Only the view with the
    // focus may do so, since the input method serves that one.
    if (view.isFirstResponder()) QGuiApplication::inputMethod()->update(Qt::ImQueryInput);
}

// --- Text and selection

void UITextInput::write(const NSAttributedString& text) {
    const bool isNew = content != text;
    // Only a different text ends the word here. Writing the same text back with the caret already
    // at the end leaves the composing alone.
    if (isNew && composed) endComposing();
    content = text;
    if (isNew) contentChanged();
    select(content.length(), content.length());
}

std::optional<qsizetype> UITextInput::position(qsizetype from, qsizetype offset) const {
    const qsizetype position = from + offset;
    // The place after the last character counts as inside: in a text of length 5, from 3 an offset
    // of 2 gives 5, and an offset of 3 gives none.
    return position < 0 || position > content.length() ? std::nullopt : std::optional(position);
}

void UITextInput::select(qsizetype anchor, qsizetype caret) {
    const auto clamped = [&](qsizetype position) { return std::clamp<qsizetype>(position, 0, content.length()); };
    // Compared after clamping, so with a text of length 5 and the caret at its end, asking for 9
    // is no move.
    const bool moves = this->anchor != clamped(anchor) || this->caret != clamped(caret);
    this->anchor = clamped(anchor);
    this->caret = clamped(caret);
    refresh();
    // The refresh above is needed even without a move, as the text may have changed around the
    // same caret. Only a move ends composing and is reported.
    if (!moves) return;
    if (composed) endComposing();
    selectionChanged();
}

// --- Edits

// The delegate may write the text and move the caret itself while it is asked.
void UITextInput::edit(const UITextRange& range, const QString& replacement) {
    // Backspace at the very start ends up here with an empty range, and the delegate isn't
    // bothered with it.
    if (range.length() == 0 && replacement.isEmpty()) return;
    // Holds the view until the end, since the delegate or a listener may drop the last other
    // reference to it. The view must therefore be owned by a shared pointer.
    const auto keep = view.shared_from_this();
    if (!shouldChange(range, replacement)) return;
    content.replace(range.start, range.length(), replacement);
    contentChanged();
    // The caret goes behind the new text: replacing 2 to 5 with "ab" puts it at 4. changed() comes
    // last, so listeners see text and caret in their final state.
    select(range.start + replacement.size(), range.start + replacement.size());
    changed();
}

void UITextInput::type(const UITextRange& range, const QString& typed) {
    auto text = typed;
    if (keyboardType == UIKeyboardType::NumberPad) text.removeIf([](QChar c) { return c < '0' || c > '9'; });
    if (autocapitalizationType == UITextAutocapitalizationType::AllCharacters) text = text.toUpper();
    // When the filter leaves nothing, no edit happens, so a letter typed on a number pad doesn't
    // delete the selection. "1a2" still gets in as "12". Pasted text goes straight to edit() and
    // isn't filtered.
    if (!text.isEmpty()) edit(range, text);
}

enum class UITextInput::Step {
    NextCharacter,
    PreviousCharacter,
    NextWord,
    PreviousWord,
    LineStart,
    LineEnd,
    LineUp,
    LineDown,
    Start,
    End,
};

qsizetype UITextInput::destination(Step step) const {
    const auto boundary = [&](QTextBoundaryFinder::BoundaryType type, bool forward) {
        QTextBoundaryFinder finder(type, text());
        finder.setPosition(caret);
        // Word boundaries lie at the ends of words too, so the search goes on to the next start of
        // a word: in "one two" it passes 3 and stops at 4. Characters go by graphemes, so an emoji
        // of several units is crossed in one step.
        do {
            if ((forward ? finder.toNextBoundary() : finder.toPreviousBoundary()) < 0)
                return forward ? content.length() : qsizetype(0);
        } while (type == QTextBoundaryFinder::Word && !(finder.boundaryReasons() & QTextBoundaryFinder::StartOfItem));
        return finder.position();
    };
    const auto inLine = [&](double x, double lines) {
        const auto layout = textLayout();
        const auto rect = layout.caretRect(caret);
        const double y = rect.center().y() + lines * rect.height();
        if (y < 0) return qsizetype(0);
        return y > layout.size().height() ? content.length() : layout.positionAt({x, y});
    };
    constexpr double farAway = 1e6;
    switch (step) {
    case Step::NextCharacter:
        return boundary(QTextBoundaryFinder::Grapheme, true);
    case Step::PreviousCharacter:
        return boundary(QTextBoundaryFinder::Grapheme, false);
    case Step::NextWord:
        return boundary(QTextBoundaryFinder::Word, true);
    case Step::PreviousWord:
        return boundary(QTextBoundaryFinder::Word, false);
    case Step::LineStart:
        return inLine(-farAway, 0);
    case Step::LineEnd:
        return inLine(farAway, 0);
    case Step::LineUp:
        return inLine(textLayout().caretRect(caret).x(), -1);
    case Step::LineDown:
        return inLine(textLayout().caretRect(caret).x(), 1);
    case Step::Start:
        return 0;
    case Step::End:
        return content.length();
    }
    return caret;
}

void UITextInput::deleteBackward() {
    const auto range = selectedTextRange();
    // Without a selection this takes the whole grapheme before the caret. At the start both ends
    // are 0 and edit() does nothing.
    edit(range.length() ? range : UITextRange{destination(Step::PreviousCharacter), caret}, {});
}

// --- Keyboard and input method

// The keys that lead somewhere in the text.
struct UITextInput::Stroke {
    QKeySequence::StandardKey key;
    Step step;
    enum Effect { Moves, Selects, Deletes } effect;
};

// Matches against the platform's own key bindings. The result points into a static table, so it
// stays valid, and null means that the key has no such meaning.
const UITextInput::Stroke* UITextInput::stroke(const QKeyEvent& event) {
    using enum Stroke::Effect;
    static constexpr Stroke strokes[] = {
        {QKeySequence::MoveToNextChar, Step::NextCharacter, Moves},
        {QKeySequence::MoveToPreviousChar, Step::PreviousCharacter, Moves},
        {QKeySequence::MoveToNextWord, Step::NextWord, Moves},
        {QKeySequence::MoveToPreviousWord, Step::PreviousWord, Moves},
        {QKeySequence::MoveToStartOfLine, Step::LineStart, Moves},
        {QKeySequence::MoveToEndOfLine, Step::LineEnd, Moves},
        {QKeySequence::MoveToPreviousLine, Step::LineUp, Moves},
        {QKeySequence::MoveToNextLine, Step::LineDown, Moves},
        {QKeySequence::MoveToStartOfDocument, Step::Start, Moves},
        {QKeySequence::MoveToEndOfDocument, Step::End, Moves},
        {QKeySequence::SelectNextChar, Step::NextCharacter, Selects},
        {QKeySequence::SelectPreviousChar, Step::PreviousCharacter, Selects},
        {QKeySequence::SelectNextWord, Step::NextWord, Selects},
        {QKeySequence::SelectPreviousWord, Step::PreviousWord, Selects},
        {QKeySequence::SelectStartOfLine, Step::LineStart, Selects},
        {QKeySequence::SelectEndOfLine, Step::LineEnd, Selects},
        {QKeySequence::SelectPreviousLine, Step::LineUp, Selects},
        {QKeySequence::SelectNextLine, Step::LineDown, Selects},
        {QKeySequence::SelectStartOfDocument, Step::Start, Selects},
        {QKeySequence::SelectEndOfDocument, Step::End, Selects},
        {QKeySequence::Delete, Step::NextCharacter, Deletes},
        {QKeySequence::DeleteEndOfWord, Step::NextWord, Deletes},
        {QKeySequence::DeleteStartOfWord, Step::PreviousWord, Deletes},
    };
    for (const auto& stroke : strokes)
        if (event.matches(stroke.key)) return &stroke;
    return nullptr;
}

bool UITextInput::comesBeforeShortcuts(const QKeyEvent& event) {
    for (const auto key : {QKeySequence::Cut, QKeySequence::Copy, QKeySequence::Paste, QKeySequence::SelectAll})
        if (event.matches(key)) return true;
    const bool isCommand = event.modifiers() & (Qt::ControlModifier | Qt::AltModifier | Qt::MetaModifier);
    // Qt gives printable keys codes below Key_Escape, so this covers plain typing. Shift isn't
    // among the command modifiers, or capitals would be left to the shortcuts.
    return stroke(event) || (!isCommand && (event.key() < Qt::Key_Escape || event.key() == Qt::Key_Backspace));
}

bool UITextInput::handleKey(const QKeyEvent& event) {
    const auto keep = view.shared_from_this();
    const auto range = selectedTextRange();
    if (const auto* found = stroke(event)) {
        const auto& [key, step, effect] = *found;
        // An arrow key with a selection only drops it and goes to its edge: with 2 to 5 selected,
        // right gives 5 and left gives 2. Other moves start from the caret.
        const bool collapses = effect == Stroke::Moves && range.length();
        const qsizetype target = collapses && step == Step::NextCharacter       ? range.end
                                 : collapses && step == Step::PreviousCharacter ? range.start
                                                                                : destination(step);
        // The target may lie on either side of the caret, hence the ordering: deleting the
        // previous word from 7 with a target of 4 gives the range 4 to 7. A selection is deleted
        // as it is, whatever the key's step.
        if (effect == Stroke::Deletes)
            edit(range.length() ? range : UITextRange{std::min(caret, target), std::max(caret, target)}, {});
        else
            select(effect == Stroke::Selects ? anchor : target, target);
        return true;
    }
    auto* clipboard = QGuiApplication::clipboard();
    const bool cuts = event.matches(QKeySequence::Cut);
    if (cuts || event.matches(QKeySequence::Copy)) {
        // Copying without a selection leaves the clipboard as it was.
        if (range.length()) clipboard->setText(text().mid(range.start, range.length()));
        if (cuts) edit(range, {});
    } else if (event.matches(QKeySequence::Paste)) {
        paste(clipboard->text());
    } else if (event.matches(QKeySequence::SelectAll)) {
        select(0, content.length());
    } else if (event.key() == Qt::Key_Backspace) {
        deleteBackward();
    } else if (event.key() == Qt::Key_Return || event.key() == Qt::Key_Enter) {
        returnPressed();
    } else if (event.key() == Qt::Key_Tab || event.key() == Qt::Key_Backtab) {
        return UIKeyboard::moveFocus(view, event.key() == Qt::Key_Tab ? 1 : -1);
    } else {
        const auto typed = event.text();
        // Control together with Alt is not counted as a command, since Windows reports AltGr that
        // way and it types characters.
        const bool isCommand = (event.modifiers() & ~Qt::ShiftModifier) == Qt::ControlModifier;
        // The first half of a surrogate pair isn't printable by itself, so it is let through
        // separately; otherwise emoji could not be typed.
        if (isCommand || typed.isEmpty() || !(typed[0].isPrint() || typed[0].isSurrogate())) return false;
        insertText(typed);
    }
    return true;
}

// The input method is the same for all fields. It knows nothing of what a field's rules have made of its word.
static QString underWay;
static QString ended; // by the kit or by Qt: some input methods send the word once more, maybe to the next field

// What is being composed counts at once, as on a phone: a search finds it, a button wakes, and the last word isn't
// lost. What is committed may also replace what stands before that.
void UITextInput::handleInputMethod(const QInputMethodEvent& event) {
    const auto keep = view.shared_from_this();
    const auto& word = event.preeditString();
    const auto& committed = event.commitString();
    if (!word.isEmpty()) ended.clear();
    // Such a repeat is dropped once only. The exchange forgets the word, so the same word
    // committed again later gets in.
    if (!committed.isEmpty() && underWay.isEmpty() && committed == std::exchange(ended, {})) return;

    if (event.replacementLength() > 0) {
        // The word under way is taken out first, so that the offset counts from the text before
        // it. With the caret then at 5, a start of -3 and a length of 3 give the range 2 to 5.
        compose({});
        const auto start = std::clamp<qsizetype>(caret + event.replacementStart(), 0, content.length());
        const UITextRange range{start, std::min<qsizetype>(start + event.replacementLength(), content.length())};
        committed.isEmpty() ? edit(range, {}) : type(range, committed);
    } else if (!committed.isEmpty()) {
        // Has to be read before compose(), which overwrites underWay. If the commit equals the
        // word under way, compose() returns at once and the text simply stays.
        const bool isWhole = committed == underWay;
        compose(committed);
        ended = isWhole ? committed : QString();
        // Cleared directly, as endComposing() would also reset the input method in the middle of
        // its own event.
        underWay.clear();
        composed = 0;
    }
    compose(word);
    if (!composed && !underWay.isEmpty()) endComposing(); // it was refused, or the field has been emptied
    refresh();
}

// Goes on from the word so far. As with keys, only what comes after that is typed, since rules look at single letters.
// Where one refuses it, what was there stays.
void UITextInput::compose(const QString& word) {
    if (word == underWay) return;
    const auto before = text();
    const auto former = std::exchange(underWay, word);
    // With composed still set, the caret's move in select() would take the edit for a foreign one
    // and end the word.
    const auto length = std::exchange(composed, 0); // the edit doesn't end it
    const auto start = selectedTextRange().start - length;
    // After "ka", the word "kan" only types "n" at the caret; a word that doesn't begin with the
    // former one replaces everything from start to the caret. The first word of all counts as
    // longer than an empty one, so it replaces the selection.
    const bool isLonger = word.startsWith(former);
    const auto range = isLonger ? selectedTextRange() : UITextRange{start, caret};
    word.isEmpty() ? edit(range, {}) : type(range, isLonger ? word.mid(former.size()) : word);
    // Measured by the caret, since filters and the delegate may have let in more or less than the
    // word: start 4 and caret 7 give 3. An unchanged text means a refusal and keeps the old
    // length. If the edit ended the composing, underWay is empty and composed stays 0.
    if (!underWay.isEmpty()) composed = text() == before ? length : std::max<qsizetype>(0, caret - start);
}

void UITextInput::endComposing() {
    composed = 0;
    // Remembered before the reset below, which may make the input method commit the word again;
    // handleInputMethod() then recognises it. The text already contains the word and isn't
    // touched.
    if (!underWay.isEmpty()) ended = std::exchange(underWay, {});
    QGuiApplication::inputMethod()->reset();
    view.setNeedsDisplay();
}

// Numbers and codes are not composed: with hidden text a desktop's input method leaves the keys alone.
Qt::InputMethodHints UITextInput::inputMethodHints() const {
    static const QHash<UIKeyboardType, Qt::InputMethodHints> keyboards{
        {UIKeyboardType::NumberPad, Qt::ImhDigitsOnly | Qt::ImhHiddenText},
        {UIKeyboardType::ASCIICapable, Qt::ImhLatinOnly | Qt::ImhNoPredictiveText | Qt::ImhHiddenText}};
    const auto hints = keyboards.value(keyboardType);
    return isSecret ? hints | Qt::ImhHiddenText | Qt::ImhSensitiveData | Qt::ImhNoPredictiveText : hints;
}

QVariant UITextInput::answerInputMethod(Qt::InputMethodQuery query) const {
    // Qt expects the surrounding text without the word being composed, and the positions below are
    // lowered to match. For "abkan" with "kan" under way and the caret at 5, it is told "ab" and
    // 2.
    const auto told = isSecret ? QString() : QString(text()).remove(caret - composed, composed);
    switch (query) {
    case Qt::ImHints:
        return int(inputMethodHints());
    case Qt::ImCursorRectangle:
        return view.convert(caretRect(), nullptr);
    case Qt::ImFont:
        return textStyle.font.font();
    case Qt::ImCursorPosition:
        return int(caret - composed);
    case Qt::ImAnchorPosition:
        return int(anchor - composed);
    case Qt::ImSurroundingText:
        return told;
    case Qt::ImCurrentSelection:
        return told.mid(selectedTextRange().start, selectedTextRange().length());
    default:
        return {};
    }
}

void UITextInput::beganEditing() {
    underWay.clear(); // a window that closes with a word leaves it behind
    if (inputView || inputAccessoryView) UIKeyboard::show(*view.window(), inputAccessoryView, inputView);
    refresh();
}

void UITextInput::endedEditing() {
    endComposing();
    if (inputView || inputAccessoryView) UIKeyboard::hide();
}

// --- Drawing and touch

NSAttributedString UITextInput::shownText() const {
    auto shown = content;
    // The underline goes on a copy, so content doesn't have to be cleaned of it when the composing
    // ends.
    if (composed) shown.addAttributes({.underline = true}, caret - composed, composed);
    return shown;
}

QRectF UITextInput::caretRect() const { return textLayout().caretRect(caret).translated(textOrigin()); }

void UITextInput::drawText(QPainter& painter) {
    const auto layout = textLayout();
    const auto range = selectedTextRange();
    const auto tint = view.tintColor();
    const bool isActive = view.isFirstResponder();
    // The selection is filled before the text is drawn, so it lies beneath the letters. The caret
    // comes last, and only where nothing is selected.
    if (isActive && range.length())
        for (const auto& rect : layout.selectionRects(range.start, range.end))
            painter.fillRect(rect.translated(textOrigin()), tint.withAlphaComponent(tint.alpha * 0.25f).color());
    layout.draw(painter, textOrigin(), color);
    if (!isActive || range.length()) return;
    auto rect = caretRect();
    rect.setWidth(2);
    painter.fillRect(rect, tint.color());
}

void UITextInput::placeCaret(const QPointF& point, bool extendsSelection) {
    // Subtracting the same origin that drawing adds brings the point into the layout's
    // coordinates, scrolled or padded as the text may be.
    const auto position = textLayout().positionAt(point - textOrigin());
    select(extendsSelection ? anchor : position, position);
}

bool UITextInput::setTextAttribute(const QString& name, const QString& value) {
    static const QHash<QString, UIKeyboardType> keyboards{{"default", UIKeyboardType::Default},
                                                          {"numberPad", UIKeyboardType::NumberPad},
                                                          {"ascii", UIKeyboardType::ASCIICapable}};
    static const QHash<QString, void (*)(UITextInput&, const QString&)> setters{
        {"text", [](auto& input, auto& value) { input.setText(value); }},
        {"color", [](auto& input, auto& value) { input.setTextColor(UIColor::named(value)); }},
        {"keyboard", [](auto& input, auto& value) { input.keyboardType = keyboards.value(value); }},
        {"capitals",
         [](auto& input, auto& value) {
             using enum UITextAutocapitalizationType;
             input.autocapitalizationType = value == "all" ? AllCharacters : None;
         }},
    };
    if (const auto set = setters.value(name)) {
        set(*this, value);
        return true;
    }
    // Attributes whose names begin with "line" are left to the caller, so they can't alter the
    // style here. False tells it to try its own tables.
    if (name.startsWith("line") || !textStyle.setAttribute(name, value)) return false;
    contentChanged();
    refresh();
    return true;
}
