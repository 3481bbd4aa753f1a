#include "Platform/UIKit/UIWindow.h"

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/UIKit/ScreenStack.h"
#include "Platform/UIKit/UIGestureRecognizer.h"
#include "Platform/UIKit/UITextInput.h"

#include <QApplication>
#include <QBasicTimer>
#include <QKeyEvent>
#include <QMouseEvent>
#include <QPainter>
#include <QWidget>

static constexpr double tapSlop = 10; // a finger that moves further does not tap

// Paints one subview of the window and passes on what the mouse does there.
class UIWindow::Surface : public QWidget {
public:
    Surface(UIWindow* window, UIView* view, QWidget* parent) : QWidget(parent), window(window), view(view) {
        setAttribute(Qt::WA_TranslucentBackground);
        setFocusPolicy(Qt::NoFocus);
        follow();
        show();
    }

    void follow() {
        const auto whole = window->frame().toAlignedRect();
        const auto area =
            view->drawnFrame().adjusted(-shadowMargin, -shadowMargin, shadowMargin, shadowMargin).toAlignedRect();
        if (geometry() != (whole & area)) setGeometry(whole & area);
        update();
        // Real widgets in here follow their views.
        if (!children().isEmpty()) QCoreApplication::postEvent(this, new QEvent(QEvent::LayoutRequest));
    }

    // Its view is gone, but this may be handling the event that took it away.
    void leave() {
        nextFrame.stop();
        hide();
        deleteLater();
    }

protected:
    void paintEvent(QPaintEvent*) override {
        window->layoutIfNeeded();
        QPainter painter(this);
        painter.setRenderHints(QPainter::Antialiasing | QPainter::SmoothPixmapTransform | QPainter::TextAntialiasing);
        painter.translate(-pos());
        view->paint(painter);
        if (takeFrameRequest()) nextFrame.start(16, this);
    }
    void timerEvent(QTimerEvent*) override {
        nextFrame.stop();
        follow();
    }
    void mousePressEvent(QMouseEvent* event) override {
        if (event->button() == Qt::LeftButton) window->touchBegan(event->position() + pos());
    }
    void mouseMoveEvent(QMouseEvent* event) override { window->touchMoved(event->position() + pos()); }
    void mouseReleaseEvent(QMouseEvent* event) override {
        if (event->button() == Qt::LeftButton) window->touchEnded(event->position() + pos());
    }
    void wheelEvent(QWheelEvent* event) override {
        const QPointF pixels =
            event->pixelDelta().isNull() ? QPointF(event->angleDelta()) / 2 : QPointF(event->pixelDelta());
        window->wheel(event->position() + pos(), pixels);
    }

private:
    UIWindow* window;
    UIView* view;
    QBasicTimer nextFrame;
};

class UIWindow::Container : public QWidget {
public:
    explicit Container(std::weak_ptr<UIWindow> window) : window(std::move(window)) {
        setFocusPolicy(Qt::StrongFocus);
        setAttribute(Qt::WA_InputMethodEnabled);
        setAttribute(Qt::WA_NoMousePropagation); // a right click would open a menu of the host's
        // When a web page gets the keys, those that it doesn't use come here, and must not get into a field.
        // The focus also changes while the widget is destroyed, when its own members are gone.
        const QWidget* widget = this;
        connect(qApp, &QApplication::focusChanged, this, [widget, weak = this->window](QWidget*, QWidget* focused) {
            const auto window = weak.lock();
            if (window && focused != widget && widget->isAncestorOf(focused)) window->setFirstResponder(nullptr);
        });
    }
    ~Container() override {
        if (const auto window = this->window.lock()) window->widgetWillGo();
    }

protected:
    bool event(QEvent* event) override {
        if (event->type() != QEvent::ShortcutOverride) return QWidget::event(event);
        const auto window = this->window.lock();
        const auto receiver = window ? window->keyReceiver() : nullptr;
        event->setAccepted(receiver && receiver->isTextInput() &&
                           UITextInput::comesBeforeShortcuts(static_cast<QKeyEvent&>(*event)));
        return true;
    }
    void resizeEvent(QResizeEvent*) override {
        if (const auto window = this->window.lock()) window->setFrame(rect());
    }
    // What nobody here uses ends here too: in a widget of the host's around this one, Tab would lead to a field under
    // the kit, and Escape would close a dialog.
    void keyPressEvent(QKeyEvent* event) override {
        if (const auto window = this->window.lock()) window->key(*event);
        event->accept();
    }
    void keyReleaseEvent(QKeyEvent* event) override { event->accept(); }
    void inputMethodEvent(QInputMethodEvent* event) override {
        const auto window = this->window.lock();
        if (const auto receiver = window ? window->keyReceiver() : nullptr) receiver->inputMethod(*event);
        event->accept();
    }
    QVariant inputMethodQuery(Qt::InputMethodQuery query) const override {
        const auto window = this->window.lock();
        const auto receiver = window ? window->keyReceiver() : nullptr;
        if (query == Qt::ImEnabled) return receiver && receiver->isTextInput();
        const auto answer = receiver ? receiver->inputMethodQuery(query) : QVariant();
        return answer.isValid() ? answer : QWidget::inputMethodQuery(query);
    }
    bool focusNextPrevChild(bool) override { return false; } // Tab belongs to the first responder

private:
    std::weak_ptr<UIWindow> window;
};

// Never destroyed: a host may end its process without ending its QApplication, and widgets can't go that late.
static auto& keyWindow = *new std::shared_ptr<UIWindow>;

UIWindow::UIWindow(const QSizeF& size) : stack(std::make_unique<ScreenStack>(*this)) { setFrame({QPointF(), size}); }

UIWindow::~UIWindow() {
    for (const auto& surface : surfaces) delete surface;
}

const std::shared_ptr<UIViewController>& UIWindow::rootViewController() const { return stack->root(); }
void UIWindow::setRootViewController(const std::shared_ptr<UIViewController>& controller) {
    stack->setRoot(controller);
}

std::shared_ptr<UIWindow> UIWindow::key() { return keyWindow; }
void UIWindow::setKey(const std::shared_ptr<UIWindow>& window) { keyWindow = window; }
QRectF UIWindow::mainBounds() { return {QPointF(), keyWindow ? keyWindow->frame().size() : QSizeF(375, 812)}; }

QWidget* UIWindow::widget() {
    if (!container) {
        container = new Container(std::static_pointer_cast<UIWindow>(shared_from_this()));
        container->resize(frame().size().toSize());
        subviewsChanged();
    }
    return container;
}

void UIWindow::widgetWillGo() {
    container = nullptr;
    surfaces.clear();
}

bool UIWindow::hasWidget() const { return container; }

double UIWindow::scale() const { return container ? container->devicePixelRatioF() : 1; }

QWidget* UIWindow::surface(const UIView* view) const {
    while (view && view->superview() != this) view = view->superview();
    return surfaces.value(view);
}

void UIWindow::subviewsChanged() {
    if (!container) return;
    auto old = std::exchange(surfaces, {});
    for (const auto& view : subviews()) {
        auto surface = old.take(view.get());
        if (!surface) surface = new Surface(this, view.get(), container);
        surface->raise();
        surfaces.insert(view.get(), surface);
    }
    for (const auto& surface : old)
        if (surface) surface->leave(); // none: it went with an earlier container
}

void UIWindow::layoutRequested() {
    if (std::exchange(isLayoutQueued, true)) return;
    DispatchQueue::main().async([weak = weak_from_this()] {
        const auto window = std::static_pointer_cast<UIWindow>(weak.lock());
        if (!window) return;
        window->isLayoutQueued = false;
        window->layoutIfNeeded();
    });
}

void UIWindow::displayRequested(UIView* subview) {
    if (const auto surface = surfaces.value(subview)) surface->follow();
}

bool UIWindow::setFirstResponder(UIView* view) {
    const auto old = responder.lock();
    if (old.get() == view) return true;
    // All fields share one widget, so that the input method wouldn't notice.
    const auto tellInputMethod = qScopeGuard([] { QGuiApplication::inputMethod()->update(Qt::ImQueryAll); });
    responder.reset();
    if (old) old->didResignFirstResponder();
    if (!view || responder.lock()) return true; // ending one edit may have begun another
    responder = view->weak_from_this().lock() ? std::static_pointer_cast<UIView>(view->shared_from_this()) : nullptr;
    if (container) container->setFocus(); // a web page may have the keys
    view->didBecomeFirstResponder();
    return true;
}

void UIWindow::screensChanged() {
    auto* input = dynamic_cast<UITextInput*>(responder.lock().get());
    if (!input) return;
    input->endComposing();
    QGuiApplication::inputMethod()->update(Qt::ImQueryAll);
}

bool UIWindow::key(const QKeyEvent& event) {
    const auto view = keyReceiver();
    return view && view->keyPressed(event);
}

// A field keeps the focus under an alert, but what is typed there is not meant for it.
std::shared_ptr<UIView> UIWindow::keyReceiver() const {
    const auto view = responder.lock();
    const auto* controller = view ? view->viewController() : nullptr;
    while (controller && controller->parent()) controller = controller->parent();
    return !controller || controller == stack->top() ? view : nullptr;
}

UIWindow::Path UIWindow::path(const QPointF& point) {
    Path path;
    for (auto* view = hitTest(point); view; view = view->superview()) path.push_back(shared(view));
    return path;
}

// The innermost view with a recogniser or a control gets the tap, and its ancestors do not.
void UIWindow::touchBegan(const QPointF& point) {
    touchCancelled();
    if (stack->isMoving()) return; // a second quick tap is meant for no other screen
    layoutIfNeeded();
    touched = path(point);
    touchStart = lastPoint = point;
    lastMove = DispatchQueue::main().now();
    speed = {};
    isTap = std::ranges::none_of(touched, [](const auto& view) { return view->stopMoving(); });
    if (!isTap) return;
    for (const auto& view : touched) {
        for (const auto& candidate : view->gestureRecognizers()) {
            const auto tap = std::dynamic_pointer_cast<UITapGestureRecognizer>(candidate);
            if (tap && tap->isEnabled && tap->cancelsTouchesInView) recognizer = tap; // the last one added counts
        }
        if (recognizer) return;
        if (!view->handlesTouches()) continue;
        target = view;
        return target->touchesBegan(UIView::convert(point, view.get()));
    }
}

void UIWindow::touchMoved(const QPointF& point) {
    if (touched.empty()) return;
    const auto keep = shared_from_this();
    const qint64 now = DispatchQueue::main().now();
    if (now > lastMove) speed = (point - lastPoint) * (1e9 / double(now - lastMove));
    lastPoint = point;
    lastMove = now;
    const QPointF distance = point - touchStart;
    if (dragged) return dragged->dragMoved(distance);
    if (distance.manhattanLength() <= tapSlop) return;
    isTap = false;
    for (const auto& view : touched) {
        if (!view->canDrag(distance)) continue;
        if (const auto cancelled = std::exchange(target, nullptr)) cancelled->touchesCancelled();
        dragged = view;
        dragged->dragBegan();
        return dragged->dragMoved(distance);
    }
    if (target) target->touchesMoved(UIView::convert(point, target.get()));
}

void UIWindow::touchEnded(const QPointF& point) {
    const auto keep = shared_from_this();
    const auto views = std::exchange(touched, {});
    const auto handler = std::exchange(target, nullptr);
    const auto dragging = std::exchange(dragged, nullptr);
    auto tap = std::exchange(recognizer, nullptr);
    if (dragging) return dragging->dragEnded(DispatchQueue::main().now() - lastMove > 100'000'000 ? QPointF() : speed);

    // A recogniser that lets touches through (every screen has one, to close the keyboard) runs beside the control's
    // action and before it, but not for a tap inside a text input.
    if (isTap && !tap && !(handler && handler->isTextInput())) {
        for (auto view = views.begin(); view != views.end() && !tap; ++view)
            for (const auto& candidate : (*view)->gestureRecognizers())
                if (candidate->isEnabled && !candidate->cancelsTouchesInView)
                    tap = std::dynamic_pointer_cast<UITapGestureRecognizer>(candidate);
    }
    if (isTap && tap && tap->action) {
        tap->windowPoint = point;
        const auto action = tap->action;
        action();
    }
    if (handler) handler->touchesEnded(UIView::convert(point, handler.get()));
}

void UIWindow::touchCancelled() {
    touched.clear();
    recognizer.reset();
    if (const auto view = std::exchange(target, nullptr)) view->touchesCancelled();
    if (const auto view = std::exchange(dragged, nullptr)) view->dragEnded({});
}

void UIWindow::wheel(const QPointF& point, const QPointF& distance) {
    for (const auto& view : path(point))
        if (view->scrolledByWheel(distance)) return;
}

QPointF UITapGestureRecognizer::location(const UIView* view) const {
    const auto* window = view ? view->window() : nullptr;
    return window ? static_cast<const UIView*>(window)->convert(windowPoint, view) : QPointF();
}
