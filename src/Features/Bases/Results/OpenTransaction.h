#pragma once

#include <QString>

class BaseViewController;

// Asks for a past transaction behind the loading cover, and opens it over the screen or says why none has come.
void openTransaction(BaseViewController& screen, const QString& traceId);
