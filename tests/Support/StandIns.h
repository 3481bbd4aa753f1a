#pragma once

#include "Platform/UIKit/UIViewController.h"

// While it lives, the kit makes controllers of the class `T` under the given names.
template <class T> class StandIns {
public:
    explicit StandIns(const QStringList& names) {
        for (const auto& name : QSet(names.begin(), names.end()))
            replaced.insert(name, ClassRegistry::add(name, [name] {
                                auto controller = std::make_shared<T>();
                                controller->name = name;
                                return controller;
                            }));
    }
    ~StandIns() {
        for (const auto& [name, factory] : replaced.asKeyValueRange()) ClassRegistry::add(name, factory);
    }

private:
    QHash<QString, ClassRegistry::Factory> replaced;
};
