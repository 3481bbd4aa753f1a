#pragma once

#include "Cores/Networking/API/Responses/ResponseLinkBank.h"

// Carriers and what they sell, with what the user chose.
namespace TopupMobileDataProvider {

struct Request {
    std::optional<QString> service;

    static void fields(auto& json, auto& request) { json("service", request.service); }
};

// One pack, or one group of data packs.
struct TopupInfo {
    std::optional<QString> pack;
    std::optional<QString> name;
    std::optional<QList<TopupInfo>> dataOrigin;
    std::optional<QString> code;
    std::optional<qint64> amount;
    std::optional<bool> active;
    std::optional<QString> parentName;

    // The name for the payment: a pack of a group goes by its own first part and the group's name.
    std::optional<QString> detailName() const {
        if (!name || parentName.value_or("").isEmpty()) return name;
        return name->section(" - ", 0, 0) + " - " + *parentName;
    }

    static void fields(auto& json, auto& info) {
        json("pack", info.pack);
        json("name", info.name);
        json("data", info.dataOrigin);
        json("code", info.code);
        json("amount", info.amount);
        json("active", info.active);
    }
};

struct TopupProvider {
    std::optional<QString> providerID;
    std::optional<QString> providerCode;
    std::optional<QString> providerName;
    std::optional<QString> view;
    std::optional<QString> service;
    std::optional<QList<TopupInfo>> topupOrigin;
    std::optional<QString> providerLogoURL;
    std::optional<TopupInfo> selectedPack;
    std::optional<BaseAPIResponse::ResponseLinkBank::CardData> selectedCard;
    QString selectedPhone;

    // The entries to show: groups without a pack identifier are left out.
    std::optional<QList<TopupInfo>> topup() const {
        auto shown = topupOrigin;
        if (shown) shown->removeIf([](const TopupInfo& info) { return info.dataOrigin && !info.pack; });
        return shown;
    }

    static void fields(auto& json, auto& provider) {
        json("providerId", provider.providerID);
        json("providerCode", provider.providerCode);
        json("providerName", provider.providerName);
        json("view", provider.view);
        json("service", provider.service);
        json("topup", provider.topupOrigin);
        json("providerLogoUrl", provider.providerLogoURL);
    }
};

}
