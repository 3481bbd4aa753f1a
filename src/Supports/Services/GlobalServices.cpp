#include "Supports/Services/GlobalServices.h"

#include "Cores/Networking/ServiceManager.h"
#include "Supports/Stores/KeychainServices.h"
#include "Supports/Stores/LocalDatabaseServices.h"
#include "Supports/Texts/Currency.h"

namespace {

template <class Service> Service& shared() {
    static Service service;
    return service;
}

}

KeychainServices& GlobalServices::keychainServices() { return shared<KeychainServices>(); }
LocalDatabaseServices& GlobalServices::localDatabaseServices() { return shared<LocalDatabaseServices>(); }
Currency& GlobalServices::currency() { return shared<Currency>(); }
ServiceManager& GlobalServices::serviceManager() { return shared<ServiceManager>(); }
