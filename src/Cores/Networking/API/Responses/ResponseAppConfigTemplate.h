#pragma once

#include "Platform/Foundation/JSON.h"

namespace BaseAPIResponse {

// Remote page texts: the interbank transfer service's page, and a page for each bank's linking form.
struct ResponseAppConfigTemplate {
    struct Content {
        std::optional<QString> en;
        std::optional<QString> vi;
        std::optional<QString> type;

        QString contentByLanguage() const;

        static void fields(auto& json, auto& content) {
            json("en", content.en);
            json("vi", content.vi);
            json("type", content.type);
        }
    };

    struct Title {
        std::optional<QString> en;
        std::optional<QString> vi;

        QString titleByLanguage() const;

        static void fields(auto& json, auto& title) {
            json("en", title.en);
            json("vi", title.vi);
        }
    };

    struct PageInfo {
        std::optional<Content> content;
        std::optional<bool> getBankSupport;
        std::optional<Title> title;

        static void fields(auto& json, auto& page) {
            json("content", page.content);
            json("getBankSupport", page.getBankSupport);
            json("title", page.title);
        }
    };

    struct TemplateDetails {
        std::optional<PageInfo> pageInfo;

        static void fields(auto& json, auto& details) { json("page_info", details.pageInfo); }
    };

    struct bankInfo {
        std::optional<PageInfo> HDB;
        std::optional<PageInfo> BIDV;
        std::optional<PageInfo> napas;

        static void fields(auto& json, auto& info) {
            json("HDB", info.HDB);
            json("BIDV", info.BIDV);
            json("napas", info.napas);
        }
    };

    struct Template {
        std::optional<TemplateDetails> ibft;
        std::optional<bankInfo> bankinfo;

        static void fields(auto& json, auto& page) {
            json("ibft", page.ibft);
            json("bankinfo", page.bankinfo);
        }
    };

    // "template" is a word of C++.
    std::optional<Template> template_;

    static void fields(auto& json, auto& config) { json("template", config.template_); }
};

}
