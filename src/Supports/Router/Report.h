#pragma once

// What a screen tells its opener of its end: the keys of `ViewControllerStateProtocol::onCloseController`. An opener
// may close on hearing one, and then passes it on, so that a flow unwinds screen by screen.
namespace Report {

// --- The way on, as a truth value. With most of them the key alone counts.
inline constexpr auto popTopHome = "popTopHome"; // to the home; false is the way back from support
inline constexpr auto exitSDK = "exitSDK";       // out of the kit
inline constexpr auto popTopHomeTokenExprire = "popTopHomeTokenExprire"; // the session has expired
inline constexpr auto updateLanguage = "updateLanguage";                 // all opens anew
inline constexpr auto openCashIn = "openCashIn";
inline constexpr auto openQR = "openQR";
inline constexpr auto onBackPress = "onBackPress";
inline constexpr auto reTopup = "reTopup";

// --- What has been done
inline constexpr auto linkBankSuccess = "linkBankSuccess"; // a truth value
inline constexpr auto topupSuccess = "topupSuccess";       // a TransactionStatus
inline constexpr auto topupState = "topupState";           // the same, of a top-up that a picker of sources has opened
inline constexpr auto unlink = "unlink";
inline constexpr auto paymentXQPending = "paymentXQPending"; // a truth value: the ticket's payment is pending

// --- What came of the flow
inline constexpr auto goToNotification = "goToNotification"; // the payload of a pushed message, for the home
inline constexpr auto isDataInvalid = "isDataInvalid";       // the host's, and
inline constexpr auto paymentInputData = "paymentInputData"; // why
inline constexpr auto endFlow = "endFlow";                   // to whoever answers the host

}
