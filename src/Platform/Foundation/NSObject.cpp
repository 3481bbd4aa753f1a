/*
 * Derives the plain name of a class from its type, and keeps the table of factories that make
 * objects from such names.
 */
#include "Platform/Foundation/NSObject.h"

#include <QHash>
#include <cxxabi.h>
#include <typeindex>

namespace {
QHash<QString, ClassRegistry::Factory>& factories() {
    // Created on first use, since static Registered objects elsewhere may call add before the
    // statics of this file are set up.
    static QHash<QString, ClassRegistry::Factory> factories;
    return factories;
}
}

QString className(const std::type_info& type) {
    static std::unordered_map<std::type_index, QString> names;
    QString& name = names[type];
    if (name.isEmpty()) {
        const std::unique_ptr<char, void (*)(void*)> whole{abi::__cxa_demangle(type.name(), nullptr, nullptr, nullptr),
                                                           std::free};
        // ns::Box<a::B> becomes ns::Box and then Box. Cutting the arguments first keeps a ::
        // inside them out of the search.
        name = QString::fromLatin1(whole.get()).section('<', 0, 0); // without template arguments
        name = name.mid(name.lastIndexOf("::") < 0 ? 0 : name.lastIndexOf("::") + 2);
    }
    return name;
}

ClassRegistry::Factory ClassRegistry::add(const QString& name, Factory factory) {
    return std::exchange(factories()[name], std::move(factory));
}

std::shared_ptr<NSObject> ClassRegistry::make(const QString& name) {
    const auto factory = factories().value(name);
    return factory ? factory() : nullptr;
}

QStringList ClassRegistry::names() { return factories().keys(); }
