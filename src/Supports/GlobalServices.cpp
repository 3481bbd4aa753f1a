#include "Supports/GlobalServices.h"

#include "Cores/Networking/ServiceManager.h"
#include "Supports/Currency.h"
#include "Supports/Stores/KeychainServices.h"

Currency& GlobalServices::currency() {
    static Currency currency;
    return currency;
}

KeychainServices& GlobalServices::keychainServices() {
    static KeychainServices services;
    return services;
}

ServiceManager& GlobalServices::serviceManager() {
    static ServiceManager manager;
    return manager;
}
