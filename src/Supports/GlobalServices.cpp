/*
 * Hands out one shared instance for each service type, made on first request and kept until the
 * program ends.
 */
#include "Supports/GlobalServices.h"

#include "Cores/Networking/ServiceManager.h"
#include "Supports/Currency.h"
#include "Supports/Stores/KeychainServices.h"
#include "Supports/Stores/LocalDatabaseServices.h"

namespace {

// Each type has its own instantiation and so its own static, which C++ initialises once even when
// threads race for it.
template <class Service> Service& shared() {
    static Service service;
    return service;
}

}

KeychainServices& GlobalServices::keychainServices() { return shared<KeychainServices>(); }
LocalDatabaseServices& GlobalServices::localDatabaseServices() { return shared<LocalDatabaseServices>(); }
Currency& GlobalServices::currency() { return shared<Currency>(); }
ServiceManager& GlobalServices::serviceManager() { return shared<ServiceManager>(); }
