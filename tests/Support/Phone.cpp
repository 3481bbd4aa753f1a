/*
 * Holds a window over a plain root controller and plays the user before it: finds views, sends
 * touches and keys, and judges how a screen looks. Finding, reading and judging share `walk`,
 * which goes through the visible views from back to front, so a later match lies above an earlier
 * one. The window is the key window from constructor to destructor, so two phones at once would
 * get in each other's way.
 */
#include "Support/Phone.h"

#include "Platform/UIKit/ScreenStack.h"
#include "Platform/UIKit/UIControl.h"
#include "Platform/UIKit/UIGestureRecognizer.h"
#include "Platform/UIKit/UIImageView.h"
#include "Platform/UIKit/UIScrollView.h"
#include "Platform/UIKit/UITextField.h"

#include <QKeyEvent>

namespace {

// Calls `visit` for every view that can be seen, with the part of the window that it may show in.
void walk(const UIView& view, const QRectF& clip,
          const std::function<void(UIView&, const QRectF& frame, const QRectF& clip)>& visit) {
    for (const auto& child : view.subviews()) {
        // A hidden or nearly clear view takes all that is inside it along.
        if (child->isHidden() || child->alpha() < 0.01f) continue;
        const auto frame = child->convert(child->bounds(), nullptr);
        // Called even if the frame lies outside the clip. So texts() and withText() also find rows
        // that are scrolled out of view, and complaintsOf has to check for itself.
        visit(*child, frame, clip);
        // A view that doesn't clip lets its children show beyond its edges, so they keep the wider
        // clip.
        walk(*child, child->clipsToBounds() ? clip & frame : clip, visit);
    }
}

QString shownText(const UIView& view) {
    if (const auto* label = dynamic_cast<const UILabel*>(&view)) return label->text();
    if (const auto* field = dynamic_cast<const UITextField*>(&view)) return field->text();
    return {};
}

QString nameOf(const UIView& view) {
    const auto text = shownText(view);
    return text.isEmpty() ? view.className() : view.className() + " \"" + text.left(40) + "\"";
}

bool isTappable(const UIView& view) {
    if (!view.isUserInteractionEnabled()) return false;
    if (const auto* control = dynamic_cast<const UIControl*>(&view)) return control->isEnabled();
    // A recognizer that lets touches pass to the view doesn't make it a button.
    return std::any_of(view.gestureRecognizers().begin(), view.gestureRecognizers().end(),
                       [](const auto& recognizer) { return recognizer->cancelsTouchesInView; });
}

// 44 x 44 points. A view may take touches around itself, as a switch does.
bool isEasyToHit(const UIView& view) {
    const auto middle = view.bounds().center();
    // Just short of 22, to stay off the very edge. A view 44 wide is probed at 0.25 and 43.75 and
    // passes; one 40 wide is probed at -1.75 and fails, unless it takes touches around itself.
    const QPointF across(21.75, 0), down(0, 21.75);
    return view.pointInside(middle - across) && view.pointInside(middle + across) && view.pointInside(middle - down) &&
           view.pointInside(middle + down);
}

double luminance(const QColor& color) {
    // Undoes the sRGB curve, since light adds up only in linear values.
    const auto linear = [](double part) {
        return part <= 0.04045 ? part / 12.92 : std::pow((part + 0.055) / 1.055, 2.4);
    };
    return 0.2126 * linear(color.redF()) + 0.7152 * linear(color.greenF()) + 0.0722 * linear(color.blueF());
}

double contrast(const QColor& one, const QColor& other) {
    const double a = luminance(one), b = luminance(other);
    // Runs from 1 for equal colours to 21 for black and white, whichever comes first.
    return (std::max(a, b) + 0.05) / (std::min(a, b) + 0.05);
}

// A button that can't be pressed now may be pale.
bool isDisabled(const UIView& view) {
    if (!view.gestureRecognizers().empty() && !view.isUserInteractionEnabled()) return true;
    // The text is often a label inside the button, so the views around it are asked too.
    return view.superview() && isDisabled(*view.superview());
}

bool scrollsSideways(UIView& view) {
    auto* scroll = dynamic_cast<UIScrollView*>(&view);
    if (scroll && scroll->contentSize().width() > scroll->frame().width() + 1) return true;
    return view.superview() && scrollsSideways(*view.superview());
}

// What lies behind a text: the colour that covers most of its box beside the text's own. Of a gradient, one of many.
QColor colorBehind(const QColor& text, const QImage& picture, const QRect& box) {
    QHash<QRgb, int> counts;
    // The text's own colour is never counted and stays at 0, so the first other pixel takes its
    // place. A box with no other colour gives the text's own back, and so the lowest contrast.
    QRgb common = text.rgb();
    for (int y = box.top(); y <= box.bottom(); ++y)
        for (int x = box.left(); x <= box.right(); ++x)
            if (const auto pixel = picture.pixel(x, y); pixel != text.rgb() && ++counts[pixel] > counts[common])
                common = pixel;
    return common;
}

}

QStringList complaintsOf(UIWindow& window) {
    QStringList complaints;
    // Frames in the window serve below as pixel positions in this picture.
    const auto picture = window.image();
    const auto whole = window.bounds();
    std::vector<std::pair<UIView*, QRectF>> contents;
    walk(window, whole, [&](UIView& view, const QRectF& frame, const QRectF& clip) {
        const auto seen = frame & clip;
        if (seen.isEmpty()) return;
        // The dimmed backdrop of a sheet is enough for this, as long as it fills the window. What
        // lies under it is no longer judged.
        if (seen.contains(whole) && view.backgroundColor().color().alphaF() > 0.2) { // covers all that came before
            complaints.clear();
            contents.clear();
        }
        const auto* label = dynamic_cast<UILabel*>(&view);
        if (label && !label->text().trimmed().isEmpty()) {
            // The height is left open. A text that needs three lines at this width but has room
            // for two comes out taller than its frame.
            const auto needed = view.sizeThatFits({frame.width(), -1});
            const bool cut =
                label->isTruncated() || needed.height() > frame.height() + 1 || needed.width() > frame.width() + 1;
            if (cut) complaints += nameOf(view) + " is cut";
            if ((frame.left() < -0.5 || frame.right() > whole.right() + 0.5) && !scrollsSideways(view))
                complaints += nameOf(view) + " leaves the window";
            const auto color = label->textColor().color();
            // Rounding outward may pass the picture's edge, where there are no pixels to read.
            const auto behind = colorBehind(color, picture, seen.toAlignedRect() & picture.rect());
            // A label that is itself see-through is left out, as its textColor isn't the colour in
            // the picture. 4.5 is the usual least contrast for text of normal size.
            if (label->alpha() == 1 && !isDisabled(view) && contrast(color, behind) < 4.5)
                complaints += nameOf(view) + " in " + color.name() + " has weak contrast on " + behind.name();
        }
        if (isTappable(view) && !isEasyToHit(view))
            complaints +=
                QStringLiteral("%1 is hard to hit: %2 x %3").arg(nameOf(view)).arg(frame.width()).arg(frame.height());
        const auto* image = dynamic_cast<UIImageView*>(&view);
        if (image && !image->image())
            complaints += QStringLiteral("a picture is missing at %1, %2").arg(frame.x()).arg(frame.y());
        if ((label && !label->text().isEmpty()) || dynamic_cast<UITextField*>(&view)) contents.push_back({&view, seen});
    });
    for (size_t i = 0; i < contents.size(); ++i)
        for (size_t j = i + 1; j < contents.size(); ++j) {
            const auto& [one, oneFrame] = contents[i];
            const auto& [other, otherFrame] = contents[j];
            const auto shared = oneFrame & otherFrame;
            // Up to two points may be shared, as line boxes often touch. Only the seen parts
            // count, so a row scrolled under a bar is no overlap, nor is a label inside its own
            // field.
            if (shared.width() > 2 && shared.height() > 2 && !one->isDescendant(other) && !other->isDescendant(one))
                complaints += nameOf(*one) + " and " + nameOf(*other) + " overlap";
        }
    return complaints;
}

Phone::Phone(const QSizeF& size) : window(std::make_shared<UIWindow>(size)) {
    UIWindow::setKey(window);
    window->setBackgroundColor(UIColor::white);
    window->setRootViewController(std::make_shared<UIViewController>());
    advance(1);
}

Phone::~Phone() {
    window->setRootViewController(nullptr);
    // Lets what the removal has started run while the window is still the key one. What remains in
    // the queue is dropped below, or it would run in the next test.
    advance(1);
    UIWindow::setKey(nullptr);
    DispatchQueue::main().clear();
}

void Phone::present(const std::shared_ptr<UIViewController>& screen) {
    window->rootViewController()->present(screen, false);
    advance(1);
    window->layoutIfNeeded();
}

void Phone::showView(const std::shared_ptr<UIView>& view, const QSizeF& size) {
    window->addSubview(view);
    // A width or height of 0 is filled in: the window's width, and the height that the contents
    // need at that width.
    const double width = size.width() > 0 ? size.width() : window->frame().width();
    view->setFrame({QPointF(), QSizeF(width, size.height() > 0 ? size.height()
                                                               : view->systemLayoutSizeFitting({width, -1}).height())});
    window->layoutIfNeeded();
}

static UIView* findOutlet(const OutletOwner& owner, const char* name) {
    for (const auto* outlet : owner.outlets())
        if (!std::strcmp(outlet->name, name)) return dynamic_cast<UIView*>(outlet->object().get());
    return nullptr;
}

UIView* Phone::outlet(const char* name) const {
    UIView* found = nullptr; // the one on top wins
    // This first pass takes hidden screens too. The walk below comes later, so an outlet of a
    // visible owner wins over them.
    for (const auto& root : window->subviews())
        if (root->controller)
            if (auto* view = findOutlet(*root->controller, name)) found = view;
    walk(*window, window->bounds(), [&](UIView& view, const QRectF&, const QRectF&) {
        if (auto* inner = findOutlet(view, name)) found = inner;
        if (view.controller)
            if (auto* inner = findOutlet(*view.controller, name)) found = inner;
    });
    return found;
}

UIView* Phone::withText(const QString& text) const {
    window->layoutIfNeeded();
    // A view with just this text wins over one that only contains it, so "Thanh toán" finds the
    // button and not a longer sentence. Among equals the last, topmost one wins.
    UIView *whole = nullptr, *part = nullptr;
    walk(*window, window->bounds(), [&](UIView& view, const QRectF&, const QRectF&) {
        const auto shown = shownText(view);
        if (shown == text)
            whole = &view;
        else if (shown.contains(text))
            part = &view;
    });
    return whole ? whole : part;
}

QStringList Phone::texts() const {
    window->layoutIfNeeded();
    QStringList texts;
    walk(*window, window->bounds(), [&](UIView& view, const QRectF&, const QRectF&) {
        if (const auto text = shownText(view); !text.isEmpty()) texts += text;
    });
    return texts;
}

void Phone::tap(UIView* view, int times) {
    ASSERT_TRUE(view) << "nothing to tap";
    window->layoutIfNeeded();
    // Aims at the middle of the part inside the window. A row from 792 to 832 in a window 812 high
    // is touched at 802, as its own middle would lie on the edge.
    const auto point = (view->convert(view->bounds(), nullptr) & window->bounds()).center();
    for (; times > 0; --times) {
        // The touch goes to the window and not to the view, so a cover on top catches it as it
        // would a finger.
        window->touchBegan(point);
        window->touchEnded(point);
        advance();
    }
}

void Phone::type(const QString& text) {
    // The keys go to the window, so the test must have brought up the field that is to take them.
    for (const auto& letter : text) window->key(QKeyEvent(QEvent::KeyPress, 0, Qt::NoModifier, letter));
    advance();
}

void Phone::press(Qt::Key key) {
    window->key(QKeyEvent(QEvent::KeyPress, key, Qt::NoModifier));
    advance();
}

QStringList Phone::complaints() const { return complaintsOf(*window); }

void Phone::draw(const QString& name) const {
    const auto folder = qEnvironmentVariable("PICTURES");
    // The folder must exist, since saving doesn't make it. Without the variable nothing is drawn.
    if (!folder.isEmpty()) window->image(2).save(folder + "/" + name + ".png");
}
