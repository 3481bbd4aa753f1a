#pragma once

#include <QString>

class BaseViewController;

// Asks for a past transaction behind the loading cover, and opens it over the screen. If none comes, nothing is said.
void openTransaction(BaseViewController& screen, const QString& traceId);
