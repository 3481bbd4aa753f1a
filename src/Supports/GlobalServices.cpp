#include "Supports/GlobalServices.h"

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
