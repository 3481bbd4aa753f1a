#pragma once

#include "Backend/FormPart.h"
#include "Backend/Services/JsonTools.h"
#include "Platform/Foundation/URLRequest.h"

#include <functional>

// One request as a service sees it, and the answer that it is making.
struct Call {
    QString operation;            // none for a plain path
    QString path;                 // without its query
    QMap<QString, QString> query; // and the fields that a web page's form posted
    Json request;                 // the body
    HTTPHeaders headers;
    QMap<QString, FormPart> parts;
    QString url;    // the back end's own address
    QString serial; // a new number for each call: the "{n}" of the files
    // What an operation's file says, envelope and all.
    std::function<Json(const QString& operation)> usual;

    Json answer{};      // starts as the operation's file
    bool isCut = false; // the line breaks before the answer
    QString page{};     // HTML, sent in place of the answer
    QString redirect{}; // where the caller is sent in place of an answer
    bool isRefused = false;

    QString header(const QString& name) const { return headers.value(name).value_or(QString()); }
    QString phone() const { return header("X-Phone"); }
    // The reference is good until a member is added to the answer itself.
    Json& data() { return answer["resData"]; }

    // No further handler sees the call.
    void refuse(const QString& resCode, const QString& errMessage) {
        answer = {{"resCode", resCode}, {"errMessage", errMessage}};
        isRefused = true;
    }
};
