#pragma once

#include "Platform/Foundation/JSON.h"
#include "Platform/Foundation/URLRequest.h"

// An operation of the back end, as the back end itself describes it.
struct Operation {
    const char* name;
    const char* method;
    const char* path; // "*" stands for one last piece
    const char* otherPath = "";
    const char* query = ""; // the names in their order, optional ones in brackets
    const char* marks = ""; // members of the body that only this one has

    static const Operation* find(const QString& method, const QString& path, const Json& body);

    // What is wrong with a request, or nothing.
    QString fault(const QString& query, const HTTPHeaders& headers, const QString& clientKey,
                  const QString& sdkKey) const;
};
