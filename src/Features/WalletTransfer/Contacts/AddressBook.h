#pragma once

#include "Cores/Networking/API/Requests/RequestContactUpload.h"
#include "Cores/Networking/API/Responses/ResponseGetContact.h"

namespace AddressBook {

// Each contact with its first number, if that is a national one, as plain digits. None: the book can't be read.
std::optional<QList<RequestContactUpload>> read();

// What the back end knows of these entries, in their order and without the user.
QList<ResponseGetContact> merge(const QList<RequestContactUpload>& entries, const QList<ResponseGetContact>& known);

// Digits are looked for in the numbers, anything else in the names.
QList<ResponseGetContact> search(QList<ResponseGetContact> contacts, const QString& key);

}
