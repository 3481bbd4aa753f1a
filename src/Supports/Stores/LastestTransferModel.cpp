#include "Supports/Stores/LastestTransferModel.h"

// An object whose one known key is the kind: {"wallet":{}}
bool readJson(const Json& json, LastestTransferType& type) {
    const auto* wallet = JSON::member(json, "wallet");
    const auto* bank = JSON::member(json, "bank");
    type = bank ? LastestTransferType::bank : LastestTransferType::wallet;
    return !wallet != !bank && JSON::isObject(bank ? *bank : *wallet);
}

void writeJson(Json& json, LastestTransferType type) {
    JSON::makeObject(json);
    JSON::makeObject(JSON::add(json, type == LastestTransferType::bank ? "bank" : "wallet"));
}
