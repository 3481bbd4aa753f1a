#include "Cores/Networking/API/Responses/LinkedBank.h"

namespace LinkedBank {

QString last4Digits(const QString& number) { return number.right(4).replace('x', '*'); }

bool isDirect(const std::optional<QString>& channel) { return channel != "ZUVELAPAY" && channel != "NAPAS"; }

}
