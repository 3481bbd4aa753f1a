#pragma once

#include "Backend/User.h"

#include <QMap>
#include <QString>
#include <functional>
#include <map>
#include <memory>
#include <typeindex>

struct Call;
class Service;

// All services, with what they remember of one user. Another user, or a reset, makes them anew.
class Services {
public:
    using Handler = std::function<void(Call&)>;

    explicit Services(User user);

    template <class S> S& get() {
        auto& service = services[typeid(S)];
        if (!service) service = std::make_shared<S>(*this);
        return static_cast<S&>(*service);
    }

    bool serves(const QString& path) const { return handlers.contains(path); }
    void handle(Call& call) const;

    const User user;

private:
    friend class Service;

    static QList<void (*)(Services&)>& registered();

    std::map<std::type_index, std::shared_ptr<Service>> services;
    QList<Handler> checks;
    QMap<QString, QList<Handler>> handlers; // by operation or path
    QMap<QString, QList<Handler>> additions;
};
