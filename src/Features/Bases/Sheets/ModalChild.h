#pragma once

#include <functional>
#include <memory>

class ModalViewController;

// A view in a bottom sheet that has dealings with its sheet. For texts with a link to the terms, the sheet is also a
// text view's delegate.
class ModalChild {
public:
    virtual ~ModalChild() = default;

    std::weak_ptr<ModalViewController> parentVC; // set before the view is placed in it

    // The submit button was pressed. True: the child sees to it, and closes the sheet when it is done.
    virtual bool submitModal() { return false; }
    // The user, or a pushed message, has closed the sheet.
    virtual void modalClosed() {}
};

enum class InfoModalViewType { invalid, submit };

// A child that only says something. The sheet's button runs `onSubmit`, or else just closes the sheet; that happens by
// itself after five seconds if there is a counter.
class ModalInformation : public ModalChild {
public:
    InfoModalViewType viewType = InfoModalViewType::invalid;
    std::function<void()> onSubmit;
    bool isCounter = false;
};
