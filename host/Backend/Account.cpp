#include "Backend/Account.h"

#include <nlohmann/json.hpp>

void Account::update(const QString& operation, const Json& request, const QString& phone, Json& answer) {
    if (operation == "BALANCE") answer["resData"]["balance"] = balance;
    (void)request;
    (void)phone;
}
