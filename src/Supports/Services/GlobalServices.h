#pragma once

class Currency;
class KeychainServices;
class LocalDatabaseServices;
class ServiceManager;

// The services that the whole kit shares, each made at its first use.
namespace GlobalServices {

KeychainServices& keychainServices();
LocalDatabaseServices& localDatabaseServices();
Currency& currency();
ServiceManager& serviceManager();

}
