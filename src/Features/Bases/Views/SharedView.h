#pragma once

#include "Platform/UIKit/LayoutFile.h"

// A view of which the kit shows one at a time. `shared` makes it when there is none; it is gone once it has left its
// parent, which owns it as soon as it has one.
template <class View, class Base = UIView> class SharedView : public Base {
public:
    static std::shared_ptr<View> shared() {
        auto view = current.lock();
        if (!view) current = unplaced = view = loadView<View>();
        return view;
    }

    void didMoveToSuperview() override {
        Base::didMoveToSuperview();
        if (isShared()) unplaced.reset();
    }

    void removeFromSuperview() override {
        const auto keep = this->shared_from_this();
        if (isShared()) {
            current.reset();
            unplaced.reset();
        }
        Base::removeFromSuperview();
    }

private:
    bool isShared() const { return current.lock().get() == this; }

    inline static std::weak_ptr<View> current;
    inline static std::shared_ptr<View> unplaced;
};
