#include "Backend/Services/Services.h"

#include "Backend/Services/Call.h"

QList<void (*)(Services&)>& Services::registered() {
    static QList<void (*)(Services&)> all;
    return all;
}

Services::Services(User user) : user(user) {
    for (const auto make : registered()) make(*this);
}

void Services::handle(Call& call) const {
    const auto name = call.operation.isEmpty() ? call.path : call.operation;
    for (const auto& handler : checks + handlers.value(name) + additions.value(name))
        if (!call.isRefused) handler(call);
}
