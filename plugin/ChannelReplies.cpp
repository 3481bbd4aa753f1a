/*
 * Turns what the facade calls back with into the text that answers a channel call. One sender
 * serves flows with and without the notification flag, while the list of banks and cards is
 * written field by field, each bank by a writer of its own.
 */
#include "ChannelReplies.h"

#include <nlohmann/json.hpp>

namespace {

using Json = nlohmann::ordered_json;

// Hosts rely on this text to the byte: the order of its keys, and one blank before each.
auto sender(const FlutterResult& result, bool hasNotiFlag) {
    // Copies `result`, since the flow ends long after the call. The default for the last flag lets
    // the same lambda serve callbacks of five and of six values.
    return [=](bool isInValidData, int transactionStatus, bool isBackFromHomePage, bool isFlowComplete,
               bool isTokenExpired, bool isEndFlowForNoti = false) {
        Json flags{{"isInValidData", isInValidData},
                   {"isBackFromHomePage", isBackFromHomePage},
                   {"isFlowComplete", isFlowComplete},
                   {"transactionStatus", transactionStatus},
                   {"isTokenExpired", isTokenExpired}};
        if (hasNotiFlag) flags["isEndFlowForNoti"] = isEndFlowForNoti;
        result(QString::fromStdString(flags.dump(1)));
    };
}

// Writes a record's `fields`.
struct Writer {
    Json object;

    template <class Record> static Json of(const Record& record) {
        Writer writer;
        Record::fields(writer, record);
        return writer.object;
    }
    void operator()(const char* key, bool value) { object[key] = value; }
    void operator()(const char* key, const QString& value) { object[key] = value.toStdString(); }
    void operator()(const char* key, const std::optional<QString>& value) {
        // A missing text leaves its key out instead of writing null.
        if (value) (*this)(key, *value);
    }
    void operator()(const char* key, const QList<BaseBankObjectValue>& banks) {
        // Set first, so that an empty list is written as [] and not as null.
        object[key] = Json::array();
        for (const auto& bank : banks) object[key].push_back(of(bank));
    }
};

}

ZPay::FlowCallback flowReply(const FlutterResult& result) { return sender(result, false); }
ZPay::NotiFlowCallback notiFlowReply(const FlutterResult& result) { return sender(result, true); }

QString jsonText(const ResponseMerchantSof& sources) { return QString::fromStdString(Writer::of(sources).dump()); }
