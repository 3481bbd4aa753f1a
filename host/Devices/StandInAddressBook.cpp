#include "Devices/StandInAddressBook.h"

void StandInAddressBook::plugIn() {
    if (CNContactStore::vCardFile.isEmpty()) CNContactStore::source = std::make_shared<StandInAddressBook>();
}

void StandInAddressBook::request(const CNContactStore::Answer& answer) {
    access = CNContactStore::AuthorizationStatus::authorized;
    answer(true, std::nullopt);
}

std::optional<QList<CNContact>> StandInAddressBook::contacts() const {
    return QList<CNContact>{
        {"An", "Nguyễn Văn", {"0901234567"}}, // the user
        {"Bình", "Trần Thị", {"0912 345 678"}}, {"Chi", "Lê Thị", {"+84 98-765-4321", "028 3822 0000"}},
        {"Dũng", "Phạm", {"(093) 555 0123"}},   {"Đức", "Hoàng Minh", {"0977000111"}},
        {"Hạnh", "Võ", {"0868 246 802"}},       {"Mark", "Ellis", {"+1 202 555 0143"}},
    };
}
