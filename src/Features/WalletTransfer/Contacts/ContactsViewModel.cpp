/*
 * Each method sends one ApiService request and turns its answer into what the callback expects. An
 * upload yields only whether it succeeded, while the two lookups pass through `reading`, which
 * parses the raw body.
 */
#include "Features/WalletTransfer/Contacts/ContactsViewModel.h"

#include "Cores/Networking/API/Requests/RequestSearchPhone.h"
#include "Cores/Networking/ApiService.h"
#include "Supports/Extensions/JsonUtils.h"

template <class Data> static auto reading(const BaseViewModel::Callback<Data>& callback) {
    return [callback](const std::optional<QString>& body, const std::optional<AppError>& error) {
        // Without a body nothing is parsed. The error goes through as it came, so a callback
        // should look at both arguments.
        callback(body ? responseWith<Data>(*body) : std::nullopt, error);
    };
}

void ContactsViewModel::uploadContacts(const QList<RequestContactUpload>& contacts, DoneCallback callback) {
    ApiService::UPLOAD_CONTACT(contacts).requestRawBody(
        [callback](const auto& body, const auto& error) { callback(hasSucceeded(body, error), error); });
}

void ContactsViewModel::getContact(Callback<QList<ResponseGetContact>> callback) {
    ApiService::GET_CONTACT().request(reading(callback));
}

void ContactsViewModel::searchContact(const QString& phoneNumber, Callback<ResponseSearchPhone> callback) {
    ApiService::SEARCH_PHONE(RequestSearchPhone{phoneNumber}).request(reading(callback));
}
