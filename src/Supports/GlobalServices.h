#pragma once

class Currency;
class KeychainServices;
class ServiceManager;

// The services that the whole kit shares, each made at its first use.
namespace GlobalServices {

KeychainServices& keychainServices();
Currency& currency();
ServiceManager& serviceManager();

}
