#pragma once

#include "Platform/Foundation/JSON.h"

// One biller, with its sub-providers.
struct ResponseBillProvider {
    std::optional<QString> id;
    std::optional<QString> name;
    std::optional<QString> title;
    std::optional<QString> view;
    std::optional<QList<ResponseBillProvider>> child;
    std::optional<QString> service;
    bool isExpanded = false;
    std::optional<QString> providerLogoURL;
    std::optional<QString> providerSampleURL;
    bool active = false;

    static void fields(auto& json, auto& provider) {
        json("id", provider.id);
        json("name", provider.name);
        json("title", provider.title);
        json("view", provider.view);
        json("child", provider.child);
        json("service", provider.service);
        json("providerLogoUrl", provider.providerLogoURL);
        json("providerSampleUrl", provider.providerSampleURL);
        json("active", provider.active);
    }
};
