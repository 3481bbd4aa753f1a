/*
 * Walks a paying screen through a table of outcomes and compares what the user, the back end and
 * the host get to know. `walk` has the fixture open its screen with the ending coded into the
 * amount, presses the button, leaves PIN, face and OTP to `prove`, and checks the result against
 * what the screen's description lets it expect. Requests count from a mark set just before the
 * button is pressed. The face sensor is shared by all tests, so the destructor takes it away.
 */
#include "Support/PayingTest.h"

#include "Backend/Services/PaymentService.h"
#include "Backend/Services/WalletService.h"
#include "Balances.h"
#include "Devices/StandInSensor.h"
#include "Features/Bases/ViewModels/BaseViewModel.h"
#include "Supports/Extensions/String+Color.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Stores/Preferences.h"
#include "Supports/Texts/String+Texts.h"

#include <nlohmann/json.hpp>

using enum PayingTest::Shown;
using enum PayingTest::Proof;
using enum PaymentService::Ending;

namespace {

// `usual` is empty: such a case joins every screen and pays from the first source there.
constexpr std::optional<PayingTest::Source> usual, bank = PayingTest::DirectBank, card = PayingTest::Card;

// clang-format off
const PayingTest::Outcome outcomes[]{
    // name                     ending          proof         source shown     detail paid
    {"ByPin",                   0,              Pin,          usual, Success,  true,  true},
    {"ByFaceId",                0,              FaceId,       usual, Success,  true,  true},
    {"ByPinAfterARefusedFace",  0,              RefusedFace,  usual, Success,  true,  true},
    {"FromABankAtTheSecondTry", 0,              WrongAtFirst, bank,  Success,  true,  true},
    {"FromACardByPin",          0,              Pin,          card,  BankPage, false, false},
    {"FromACardByFaceId",       0,              FaceId,       card,  BankPage, false, false},
    {"RefusedAtOnce",           RefusedAtOnce,  Pin,          usual, Failure,  false, false},
    {"RefusedAtLast",           RefusedAtLast,  Pin,          usual, Failure,  false, false},
    {"RefusedAtLastByFaceId",   RefusedAtLast,  FaceId,       bank,  Failure,  false, false},
    {"AcceptedButFailed",       Fails,          Pin,          usual, Failure,  true,  false},
    {"PendingTwice",            PendingTwice,   Pin,          usual, Pending,  true,  true},
    {"PendingForGood",          PendingForGood, Pin,          usual, Pending,  true,  false},
    {"TheLineBreaks",           LineBreaks,     Pin,          usual, Pending,  false, true},
    {"TheLineBreaksByFaceId",   LineBreaks,     FaceId,       usual, Pending,  false, true},
    {"BeingProcessed",          TimesOut,       Pin,          bank,  Pending,  false, true},
    {"UnknownAtFirst",          UnknownAtFirst, Pin,          usual, Pending,  false, true},
};
// clang-format on

// The requests that the road sends for an outcome, in their order.
QStringList expectedRequests(Payment::Order order, const PayingTest::PayingScreen::Requests& requests,
                             const PayingTest::Outcome& outcome) {
    // Refused at once, the first request is also the last, and no proof is asked for.
    if (outcome.ending == RefusedAtOnce) return {requests.first};
    const bool isByFace = outcome.proof == FaceId;
    const int tries = outcome.proof == WrongAtFirst ? 2 : 1;
    QStringList expected;
    // By PIN from a bank with an OTP, both wrong at first, this gives: first, PIN, PIN, OTP, OTP,
    // TransactionDetails. A refused face with NewCode and no OTP gives: first, first, PIN,
    // TransactionDetails, as the way back to the PIN needs a code of its own.
    if (!isByFace || order != Payment::Order::FaceIdFirst) expected += requests.first;
    if (outcome.proof == RefusedFace && order == Payment::Order::NewCode) expected += requests.first;
    expected += QStringList(tries, isByFace ? requests.faceId : "PIN");
    if (!requests.otp.isEmpty()) expected += QStringList(tries, requests.otp);
    // UnknownAtFirst asks for the detail too, though the record it shows is the screen's own.
    if (outcome.hasDetail || outcome.ending == UnknownAtFirst) expected += "TransactionDetails";
    return expected;
}

QStringList requestsOfTheRoad(const QList<Backend::Request>& all, const PayingTest::PayingScreen::Requests& own) {
    const QStringList names{own.first, own.faceId, own.otp, "TransactionDetails"};
    QStringList found;
    for (const auto& request : all) {
        // The PIN check is known by its path, and noted by the word that expectedRequests uses.
        if (request.path == "/auth/api/v1/verify") found += "PIN";
        // Without an OTP, `names` holds an empty text, which a request without an operation would
        // match.
        if (!request.operation.isEmpty() && names.contains(request.operation)) found += request.operation;
    }
    return found;
}

// What the last request of an operation says of the order: neither who pays nor what proves it.
std::map<std::string, std::string> orderIn(const QList<Backend::Request>& all, const QString& operation) {
    std::map<std::string, std::string> order;
    for (const auto& request : all) {
        if (request.operation != operation) continue;
        // Starts anew for each request, so that members of an earlier try don't stay behind.
        order.clear();
        const auto body = JSON::parse(request.body);
        // Only plain members are compared, not nested ones. The auditNumber has to go, since
        // `walk` wants a new one in each request and two would never be equal.
        for (const auto& [key, value] : body->items())
            if (value.is_primitive() && key != "auditNumber" && !key.starts_with("auth")) order[key] = value.dump();
    }
    return order;
}

TransactionStatus statusFor(PayingTest::Shown shown) {
    using enum TransactionStatus;
    // Whatever is neither success nor failure is in progress, so a user at the bank's page is too.
    return shown == Success ? SUCCESS : shown == Failure ? FAIL : INPROGRESS;
}

}

std::vector<PayingTest::Outcome> PayingTest::outcomesOf(const PayingScreen& screen) {
    std::vector<Outcome> own;
    // Drops the cases whose source the screen doesn't list. With Wallet and DirectBank, 14 of the
    // 16 cases stay, and the two from a card go.
    for (const auto& outcome : outcomes)
        if (!outcome.source || screen.requests.contains(*outcome.source)) own.push_back(outcome);
    return own;
}

PayingTest::PayingTest() { bankPages.emplace(QStringList{WireframeService::screenName(Route::LINK_WEB_BANK)}); }

PayingTest::~PayingTest() { LAContext::sensor = nullptr; }

// --- The table's walk

void PayingTest::walk(const PayingScreen& screen, const Outcome& outcome) {
    // A QMap is sorted by key, so the first source is the lowest in the enum, Wallet before
    // DirectBank before Card, in whatever order the screen lists them. The map must not be empty.
    const auto source = outcome.source.value_or(screen.requests.firstKey());
    const auto requests = screen.requests[source];
    // The back end reads the ending from the last two digits, so 100,000 itself takes the normal
    // course.
    reach(100'000 + outcome.ending, source);
    if (outcome.proof == FaceId || outcome.proof == RefusedFace) switchFaceIdOn();
    // Comes after Face ID is switched on, because that puts in a sensor that accepts the face.
    if (outcome.proof == RefusedFace) setFace(LAContext::authenticationFailed);
    // Taken last before the tap, so that nothing sent to open the screen or set up Face ID counts
    // as part of the payment.
    const auto earlier = backend().requests().size();

    tap(screen.button);
    if (shows(screen.button)) tap(screen.button); // a second tap starts nothing
    settle();
    prove(requests, outcome);

    SCOPED_TRACE(texts().join(" | ").toStdString());
    EXPECT_EQ(shown(), outcome.shown);
    EXPECT_EQ(requestsOfTheRoad(backend().requests().mid(earlier), requests),
              expectedRequests(screen.order, requests, outcome));
    // A number seen for the first time is still false here and turns true. Seen again, it fails
    // the test, since two requests must not share one.
    std::map<std::string, bool> auditNumbers;
    for (const auto& request : backend().requests().mid(earlier))
        if (const auto body = JSON::parse(request.body); body && body->contains("auditNumber"))
            EXPECT_FALSE(std::exchange(auditNumbers[body->at("auditNumber")], true)) << request.operation.toStdString();
    // Only a top-up's names no order, but the bank's transaction.
    const auto confirmed = orderIn(backend().requests().mid(earlier), requests.otp);
    if (confirmed.contains("amount")) {
        const auto& asked = outcome.proof == FaceId ? requests.faceId : requests.first;
        EXPECT_EQ(confirmed, orderIn(backend().requests().mid(earlier), asked)) << "the OTP confirms another order";
    }
    EXPECT_EQ(hostStatus(), int(screen.tellsHost ? statusFor(outcome.shown) : TransactionStatus::NEW));
    EXPECT_FALSE(isCovered());
    EXPECT_TRUE(outcome.hasDetail || outcome.shown == BankPage || shows(screen.title));
    // If heldBalance() has no value, the balance is compared with itself and the check passes.
    EXPECT_TRUE(outcome.shown != Success || heldBalance().value_or(balance()) == balance());

    if (outcome.shown == Pending) {
        EXPECT_FALSE(shows("thử lại")) << "the user is asked to pay again";
        // A record that shows "--" is expected to stay pending, even if the payment went through.
        // Any other that is paid in the end gets up to 20 seconds of the test's clock to turn into
        // a success.
        const bool hasNumber = !shows("--");
        for (int second = 0; hasNumber && outcome.isPaid && shown() == Pending && second < 20; ++second) wait(1);
        EXPECT_EQ(shown(), hasNumber && outcome.isPaid ? Success : Pending);
        EXPECT_EQ(hostStatus(), int(screen.tellsHost ? statusFor(shown()) : TransactionStatus::NEW));
    }
    // This counts all successes in the back end. It can be 0 or 1 only because each test finds the
    // back end as new.
    EXPECT_EQ(paid(), int(outcome.isPaid));
}

void PayingTest::prove(const PayingScreen::Requests& requests, const Outcome& outcome) {
    if (outcome.ending == RefusedAtOnce) return;
    if (outcome.proof == RefusedFace) {
        EXPECT_TRUE(shows(String::sai_khuon_mat_qua_so_lan_payment()));
    }
    // Types the wrong PIN and then the right one into the same sheet, which makes the two PIN
    // requests that expectedRequests counts. The OTP below goes the same way.
    if (outcome.proof == WrongAtFirst) enterPin("000000");
    // A refused face ends at the PIN as well, so only an accepted one skips it.
    if (outcome.proof != FaceId) enterPin();
    if (requests.otp.isEmpty()) return;
    if (outcome.proof == WrongAtFirst) enterOtp("000000");
    enterOtp();
}

PayingTest::Shown PayingTest::shown() const {
    if (bankPage()) return BankPage;
    const auto* band = outlet("bgMessageView");
    if (!band) return Nothing;
    // The result is known by the colour of its band. Any colour but the two named below counts as
    // a failure, so a change of theme has to be made here too.
    const auto is = [&](const char* hex) { return band->backgroundColor() == hex2UIColor(hex); };
    return is("E3F2E7") ? Success : is("FFF5E9") ? Pending : Failure;
}

// --- Steps

void PayingTest::choose(Source source) {
    tapAndSettle(MultiLangueString::text("Thay đổi"));
    tapAndSettle(source == Wallet ? Config::brandName() : source == DirectBank ? "****1234" : "****5678");
}

void PayingTest::enterPin(const QString& pin) {
    EXPECT_TRUE(outlet("inputPin")) << texts().join(" | ").toStdString();
    type(pin);
    settle();
}

void PayingTest::enterOtp(const QString& otp) {
    EXPECT_TRUE(outlet("otpInput")) << texts().join(" | ").toStdString();
    type(otp);
    // An OTP is sent by the button, while a PIN needs no more than its digits.
    tapAndSettle(String::tiep_tuc());
}

void PayingTest::closeSheet() {
    tap(outlet("btnClose"));
    settle();
}

void PayingTest::setFace(LAContext::Code answer) { LAContext::sensor = std::make_shared<StandInSensor>(answer); }

// As a tick beside the PIN of an earlier payment does.
void PayingTest::switchFaceIdOn() {
    setFace(LAContext::success);
    // Reads the state from the sensor that the line above has put in, so their order matters.
    Preferences::set(PreferencesKey::DOMAIN_BIOMETRIC, LAContext::sensor->enrolmentState());
    Preferences::instance().setBool(PreferencesKey::ACTIVE_FACE_ID_AFTER_PAYMENT, true);
    ZPay::shared()->userProfile.edit([](auto& profile) { profile->enableBiometric = true; });
    const auto screen = std::make_shared<BaseViewController>();
    // The proof is made from the PIN that enterPin types by default.
    screen->activeBiometricAfterPayment(BaseViewModel().proofOf("123456").value());
    settle();
    // Fails here if Face ID didn't take, before a payment goes by PIN and fails for a less obvious
    // reason.
    EXPECT_TRUE(screen->checkEnableBiometricPayment());
}

// --- What there is to see

PayingTest::BankPageStandIn* PayingTest::bankPage() const {
    return dynamic_cast<BankPageStandIn*>(getTopViewController());
}

bool PayingTest::isCovered() const {
    return KitScreenTest::isCovered() || !getTopViewController()->view()->isUserInteractionEnabled();
}

qint64 PayingTest::balance() {
    return backend().with<WalletService>([](const auto& wallet) { return wallet.balance; });
}

qsizetype PayingTest::paid() {
    return backend().with<PaymentService>(
        [](const auto& service) { return std::ranges::count(service.payments(), "SUCCESS", &PaymentEntry::status); });
}

int PayingTest::hostStatus() { return ZPay::shared()->flow->transactionStatus(); }

QString PayingTest::sent(const QString& operation, const char* path) {
    const auto requests = backend().requests(operation);
    const auto body = requests.isEmpty() ? nullptr : JSON::parse(requests.last().body);
    const Json::json_pointer pointer(path);
    // No request and no such member give the same answer, so a test can expect that something was
    // not sent.
    if (!body || !body->contains(pointer)) return "(absent)";
    const auto& member = body->at(pointer);
    // The text "100000" and the number 100000 look alike in the result.
    return QString::fromStdString(member.is_string() ? member.get<std::string>() : member.dump());
}
