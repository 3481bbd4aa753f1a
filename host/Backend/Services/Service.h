#pragma once

#include "Backend/Services/Call.h"
#include "Backend/Services/Services.h"

// A part of the back end with a small state of its own. It makes the answers of the files follow from what was asked
// and done before. A new one is a pair of files in this folder, and touches no other:
//
//     static const Service::Registered<ParcelService> registered;
//
//     ParcelService::ParcelService(Services& services) : Service(services) {
//         on("PARCEL_LIST", &ParcelService::list);
//         on("PARCEL_REMOVE", [this](Call& call) { removed.append(call.query["id"]); });
//         on("/parcel/map", [](Call& call) { call.page = "<html>…"; });
//     }
//
//     void ParcelService::list(Call& call) {
//         if (!service<IdentityService>().isVerified()) return call.refuse("403", "Chưa xác thực");
//         removeItems(call.data(), "id", removed);
//     }
//
// Calls come one at a time. Two services must not ask for each other in their constructors.
class Service {
public:
    template <class S> struct Registered {
        Registered() {
            Services::registered().append([](Services& services) { services.get<S>(); });
        }
    };

    explicit Service(Services& services) : services(services) {}
    Service(const Service&) = delete;
    virtual ~Service() = default;

protected:
    using Handler = Services::Handler;

    // Handles an operation, or a plain path such as "/bank/page".
    void on(const QString& name, Handler handler) { services.handlers[name].append(std::move(handler)); }
    template <class S> void on(const QString& name, void (S::*handler)(Call&)) { on(name, bound(handler)); }
    // Adds to the answer that another service has made.
    void after(const QString& name, Handler handler) { services.additions[name].append(std::move(handler)); }
    template <class S> void after(const QString& name, void (S::*handler)(Call&)) { after(name, bound(handler)); }
    // Sees every call first, to refuse it.
    template <class S> void beforeAll(void (S::*check)(Call&)) { services.checks.append(bound(check)); }

    template <class S> S& service() const { return services.get<S>(); }
    User user() const { return services.user; }

private:
    template <class S> Handler bound(void (S::*handler)(Call&)) {
        return std::bind_front(handler, static_cast<S*>(this));
    }

    Services& services;
};
