#pragma once

class Currency;
class KeychainServices;

// The services that the whole kit shares, each made at its first use.
namespace GlobalServices {

Currency& currency();
KeychainServices& keychainServices();

}
