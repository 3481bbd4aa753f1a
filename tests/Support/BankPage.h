#pragma once

#include <memory>

class Phone;
class QString;
class WKWebView;

// Waits until the stand-in bank's page shows in the real web view.
std::shared_ptr<WKWebView> awaitBankPage(Phone& phone);

// Reaches the page where it has nothing to press.
void touchBankPage();

// Presses "confirm" or "cancel" there, and waits until the bank has sent the user back. The kit then asks for the
// status, and shows a success a second later.
void pressOnBankPage(Phone& phone, const QString& button);
