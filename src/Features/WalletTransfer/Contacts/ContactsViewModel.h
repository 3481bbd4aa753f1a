#pragma once

#include "Cores/Networking/API/Requests/RequestContactUpload.h"
#include "Cores/Networking/API/Responses/ResponseGetContact.h"
#include "Cores/Networking/API/Responses/ResponseSearchPhone.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"

// Who among the user's contacts has a wallet. What can't be read counts as nothing here.
class ContactsViewModel : public BaseViewModel {
public:
    void uploadContacts(const QList<RequestContactUpload>& contacts, DoneCallback callback);
    void getContact(Callback<QList<ResponseGetContact>> callback);
    void searchContact(const QString& phoneNumber, Callback<ResponseSearchPhone> callback);
};
