#pragma once

#include <QString>
#include <optional>

class BaseViewController;

// Opens what a pushed message is about: the transaction or ticket that its extra data names, else the service that has
// the action as its code. A message about the identity check is for `handleFlowKyc`.
void openSubject(BaseViewController& screen, const QString& action, const std::optional<QString>& extraData);
