#pragma once

class QString;

// Shows a message near the bottom of the window for two and a half seconds.
void displayToastMessage(const QString& message);
