#pragma once

#include "Backend/Services/PaymentEntry.h"
#include "Backend/Services/Service.h"

// The page on which the bank of a card lets its customer confirm or cancel: buttons "confirm" and "cancel".
class BankPageService : public Service {
public:
    explicit BankPageService(Services& services);

    // Adds to an answer the form that leads there.
    static void addForm(Call& call, const PaymentEntry& payment);

private:
    void showPage(Call& call);
    void takeAnswer(Call& call);
};
