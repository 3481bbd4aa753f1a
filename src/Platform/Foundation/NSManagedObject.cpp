/*
 * Links attributes to their object and the object to a context. Attributes list themselves with
 * their owner in order of declaration, and an assignment queues the owner once for the next save.
 */
#include "Platform/Foundation/NSManagedObject.h"

NSAttribute::NSAttribute(NSManagedObject* owner, const char* name) : name(name), owner(owner) {
    owner->all.append(this);
}

void NSAttribute::didChange() const { owner->didChange(); }

void NSManagedObject::didChange() {
    // Null when no context holds the object or the context is gone; the change is then not
    // recorded.
    const auto list = changes.lock();
    if (list && !list->contains(shared(this))) list->append(shared(this));
}

template <> QVariant Attribute<bool>::stored() const { return current; }
template <> void Attribute<bool>::restore(const QVariant& stored) { current = stored.toBool(); }

template <> QVariant Attribute<std::optional<QString>>::stored() const { return current ? *current : QVariant(); }
template <> void Attribute<std::optional<QString>>::restore(const QVariant& stored) {
    current = stored.isNull() ? std::nullopt : std::optional(stored.toString());
}
