#pragma once

#include "Platform/Foundation/NSObject.h"

#include <QVariant>
#include <optional>

class NSManagedObject;

// One stored member of an object. Every assignment, also of the value it has, is a change for the next save.
class NSAttribute {
public:
    NSAttribute(NSManagedObject* owner, const char* name);
    NSAttribute(const NSAttribute&) = delete;
    virtual ~NSAttribute() = default;

    virtual QVariant stored() const = 0;
    virtual void restore(const QVariant& stored) = 0;

    const char* const name;

protected:
    void didChange() const;

private:
    NSManagedObject* const owner;
};

// A text that may be absent, or a truth value.
template <class T> class Attribute : public NSAttribute {
public:
    using NSAttribute::NSAttribute;

    Attribute& operator=(const T& newValue) {
        current = newValue;
        didChange();
        return *this;
    }
    const T& value() const { return current; }
    operator const T&() const { return current; }

    QVariant stored() const override;
    void restore(const QVariant& stored) override;

private:
    T current{};
};

// An object that a database keeps. Its class lists what is stored:
//     Attribute<bool> isRead{this, "isRead"};
class NSManagedObject : public NSObject {
public:
    const QList<NSAttribute*>& attributes() const { return all; }

private:
    friend NSAttribute;
    friend class NSManagedObjectContext;

    void didChange();

    qint64 objectID = 0;
    QList<NSAttribute*> all;
    // Where the context that knows this object gathers what has changed.
    std::weak_ptr<QList<std::shared_ptr<NSManagedObject>>> changes;
};
