/*
 * Counts the seconds left to pay down on a repeating one-second timer and ends the payment when
 * they run out. The shared state is expireTotalTime: a tick lowers it by one, and a return from
 * the background takes off the whole absence at once. Both paths lead to expire().
 */
#include "Features/Ticket/XQATicketPaymentViewController.h"

#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/UIKit/UIApplication.h"
#include "Supports/Extensions/TimeString.h"
#include "Supports/Services/NotificationNames.h"
#include "Supports/Texts/String+Texts.h"

XQATicketPaymentViewController::~XQATicketPaymentViewController() { stopExpireTimer(); }

void XQATicketPaymentViewController::startExpireTimer(qint64 seconds) {
    // A negative time becomes 0, because updateTimer() tests for exactly 0 and would otherwise
    // count on below it.
    expireTotalTime = std::max<qint64>(seconds, 0);
    expireTimer = Timer::scheduledTimer(1, true, weakly(this, [this] { updateTimer(); }));
    appDidEnterBackgroundDate = Date::now(); // the app may be there already

    const auto observe = [this](const QString& name, auto handler) {
        NotificationCenter::defaultCenter().addObserver(
            shared_from_this(), [handler](const Notification&) { handler(); }, name);
    };
    observe(UIApplication::didEnterBackgroundNotification, [this] { appDidEnterBackgroundDate = Date::now(); });
    observe(UIApplication::willEnterForegroundNotification, [this] { applicationWillEnterForeground(); });
    observe(NSNotificationName::resultNapas, [this] { stopExpireTimer(); });
}

void XQATicketPaymentViewController::stopExpireTimer() {
    // The member is emptied before the timer is invalidated, so a repeated stop does nothing.
    if (expireTimer) std::exchange(expireTimer, nullptr)->invalidate();
}

void XQATicketPaymentViewController::updateTimer() {
    if (hasClosed()) return stopExpireTimer();
    if (expireTotalTime == 0) return expire();
    // Shown before it is lowered: from 2, the ticks show 2, then 1, and the third one expires.
    showTimeLeft();
    --expireTotalTime;
}

// No timer has ticked meanwhile.
void XQATicketPaymentViewController::applicationWillEnterForeground() {
    // A countdown that has been stopped is not revived by coming back to the app.
    if (!expireTimer || hasClosed()) return;
    const auto away = qint64(Date::now().timeIntervalSince(appDidEnterBackgroundDate));
    // With 300 seconds left, 45 away leave 255, and 400 away leave 0. If the clock was set back,
    // away is negative, and the upper bound keeps the 300.
    expireTotalTime = std::clamp<qint64>(expireTotalTime - away, 0, expireTotalTime);
    expireTotalTime == 0 ? expire() : showTimeLeft();
}

void XQATicketPaymentViewController::showTimeLeft() { labelTimeCountdown->setText(timeString(expireTotalTime, true)); }

// While money may be moving, the timer runs on and comes back here: until there is a result, or nothing was paid.
void XQATicketPaymentViewController::expire() {
    isExpired = true;
    showTimeLeft();
    checkIfCanPayment();
    if (mayBePaid()) return;

    stopExpireTimer();
    cancelPayment();
    showLoading(false);
    const auto showModalExpired = whileOpen([this] {
        showLastNotice(ModalType::tokenInvalid, String::expired_payment_title(), String::expired_payment_content());
    });
    presentedViewController() ? dismiss(false, showModalExpired) : showModalExpired();
}
