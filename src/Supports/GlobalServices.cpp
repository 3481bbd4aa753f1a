#include "Supports/GlobalServices.h"

#include "Cores/Networking/ServiceManager.h"
#include "Supports/Currency.h"
#include "Supports/Stores/KeychainServices.h"

namespace {

template <class Service> Service& shared() {
    static Service service;
    return service;
}

}

KeychainServices& GlobalServices::keychainServices() { return shared<KeychainServices>(); }
Currency& GlobalServices::currency() { return shared<Currency>(); }
ServiceManager& GlobalServices::serviceManager() { return shared<ServiceManager>(); }
