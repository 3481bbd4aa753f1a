#include "Supports/Stores/LastestTransferModel.h"

#include "Supports/Stores/Preferences.h"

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

void saveLatestTransfer(const LastestTransferModel& transfer,
                        const std::function<bool(const LastestTransferModel&)>& isSameRecipient) {
    constexpr qsizetype capacity = 20;
    auto transfers = Preferences::instance().getLatestTransfers();
    if (const auto earlier = std::ranges::find_if(transfers, isSameRecipient); earlier != transfers.end())
        transfers.erase(earlier);
    else if (transfers.size() >= capacity)
        transfers.removeAt(capacity - 1);
    transfers.prepend(transfer);
    Preferences::instance().setLatestTransfers(transfers);
}
