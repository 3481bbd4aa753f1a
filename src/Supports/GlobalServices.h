#pragma once

class Currency;
class KeychainServices;
class ServiceManager;

// The services that the whole kit shares, each made at its first use.
namespace GlobalServices {

Currency& currency();
KeychainServices& keychainServices();
ServiceManager& serviceManager();

}
