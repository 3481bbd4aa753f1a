#include "Supports/GlobalServices.h"

#include "Supports/Stores/KeychainServices.h"

KeychainServices& GlobalServices::keychainServices() {
    static KeychainServices services;
    return services;
}
