#pragma once

#include <QString>
#include <functional>
#include <memory>
#include <typeinfo>

// The name of a class without its namespace: the key of its layout file, of its cells and of the router.
QString className(const std::type_info& type);

template <class T> QString className() {
    static const QString name = className(typeid(T));
    return name;
}

class NSObject : public std::enable_shared_from_this<NSObject> {
public:
    NSObject() = default;
    NSObject(const NSObject&) = delete;
    NSObject& operator=(const NSObject&) = delete;
    virtual ~NSObject() = default;

    QString className() const { return ::className(typeid(*this)); }
};

template <class T> std::shared_ptr<T> shared(T* object) {
    return object ? std::static_pointer_cast<T>(object->shared_from_this()) : nullptr;
}

// A closure that keeps its object alive until it is gone itself.
template <class T, class F> auto retained(T* object, F function) {
    return [keep = object->shared_from_this(), function = std::move(function)](auto&&... values) {
        return function(std::forward<decltype(values)>(values)...);
    };
}

// A closure that does nothing once its object is gone.
template <class T, class F> auto weakly(T* object, F function) {
    return [weak = object->weak_from_this(), function = std::move(function)](auto&&... values) {
        if (const auto keep = weak.lock()) function(std::forward<decltype(values)>(values)...);
    };
}

// Classes that can be made by name. A class registers itself with one line in its .cpp:
//     static const Registered<WalletView> registered;
class ClassRegistry {
public:
    using Factory = std::function<std::shared_ptr<NSObject>()>;

    // Gives back what was there before, for a test that stands in for it.
    static Factory add(const QString& name, Factory factory);
    static std::shared_ptr<NSObject> make(const QString& name);
    static QStringList names();
};

template <class T> struct Registered {
    Registered() {
        ClassRegistry::add(className<T>(), [] { return std::make_shared<T>(); });
    }
};
