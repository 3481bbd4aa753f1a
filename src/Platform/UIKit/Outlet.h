#pragma once

#include "Platform/Foundation/NSObject.h"

#include <vector>

class OutletBase;

// A view or a controller whose members name views of its layout file.
class OutletOwner {
public:
    const std::vector<OutletBase*>& outlets() const { return ownOutlets; }

private:
    friend class OutletBase;
    std::vector<OutletBase*> ownOutlets;
};

class OutletBase {
public:
    OutletBase(OutletOwner* owner, const char* name) : name(name) { owner->ownOutlets.push_back(this); }
    OutletBase(const OutletBase&) = delete;
    OutletBase& operator=(const OutletBase&) = delete;

    virtual bool connect(const std::shared_ptr<NSObject>& object) = 0; // false: an object of another class

    virtual std::shared_ptr<NSObject> object() const = 0;

    const char* const name;

protected:
    ~OutletBase() = default;
};

// A weak reference to a view (or a constraint) of the layout file. Used when it is empty, it does nothing.
template <class T> class Outlet final : public OutletBase {
public:
    using OutletBase::OutletBase;

    bool connect(const std::shared_ptr<NSObject>& object) override {
        const auto view = std::dynamic_pointer_cast<T>(object);
        reference = view;
        return bool(view);
    }

    std::shared_ptr<NSObject> object() const override { return reference.lock(); }

    T* operator->() const { return get() ? get() : spare(); }
    T& operator*() const { return *operator->(); }
    T* get() const { return reference.lock().get(); }
    std::shared_ptr<T> lock() const { return reference.lock(); }
    operator std::shared_ptr<T>() const { return lock(); }
    explicit operator bool() const { return !reference.expired(); }
    Outlet& operator=(const std::shared_ptr<T>& view) {
        reference = view;
        return *this;
    }

private:
    static T* spare() {
        static std::shared_ptr<T> view;
        view = std::make_shared<T>();
        return view.get();
    }

    std::weak_ptr<T> reference;
};
