#pragma once

#include <QString>
#include <functional>

class BaseViewController;
class WalletViewModel;

// Runs `then` once the user's status is known, so that nobody who is under review is asked to verify again. Asks for it
// if need be, and says why when it doesn't come.
void withKycStatus(BaseViewController& screen, std::function<void()> then);

// The sheet that says the identity check is under review.
void showModalWaitKyc(BaseViewController& screen);

// The same over the whole screen, in place of the scanner. Closing it leaves the kit.
void showKycReviewAndLeave(BaseViewController& screen);

// Answers a message about the identity check with the state that the check has now, or with the prompt to begin it.
// The profile and, unless that is verified, `kycStatus` are the caller's to load first.
void handleFlowKyc(BaseViewController& screen, const WalletViewModel& model, const QString& action);
bool isKycAction(const QString& action); // one that `handleFlowKyc` answers
