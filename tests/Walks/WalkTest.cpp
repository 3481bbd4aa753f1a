#include "Walks/WalkTest.h"

#include "Backend/Services/PaymentService.h"
#include "Backend/Services/WalletService.h"
#include "Platform/Devices/QRCode.h"
#include "Platform/UIKit/UITextField.h"
#include "Support/BankPage.h"

// Searches depth first and returns the first field whose placeholder begins with the given text,
// so a prefix is enough. A hidden subview is skipped with all it contains; null means no match.
static UITextField* fieldWith(UIView& view, const QString& placeholder) {
    auto* field = dynamic_cast<UITextField*>(&view);
    if (field && field->placeholder().startsWith(placeholder)) return field;
    for (const auto& subview : view.subviews())
        if (auto* found = subview->isHidden() ? nullptr : fieldWith(*subview, placeholder)) return found;
    return nullptr;
}

WalkTest::WalkTest() {
    bankPages.reset();
    AVCaptureDevice::find = [](auto position) { return std::make_shared<StandInCamera>(position); };
    StandInCamera::onRunning = [this](StandInCamera* running) { camera = running; };
}

WalkTest::~WalkTest() {
    // The hook captures this fixture and must not outlive it.
    StandInCamera::onRunning = nullptr;
    AVCaptureDevice::find = ownFind;
}

void WalkTest::tapThrough(const QStringList& texts) {
    for (const auto& text : texts) tapAndSettle(text);
}

void WalkTest::tapOutlets(std::initializer_list<const char*> names) {
    for (const auto* name : names) {
        SCOPED_TRACE(name);
        tap(outlet(name));
        settle();
    }
}

void WalkTest::tapBackArrow() {
    window->touchBegan({28, 28});
    window->touchEnded({28, 28});
    settle();
}

void WalkTest::fill(const QString& placeholder, const QString& text) {
    SCOPED_TRACE(placeholder.toStdString());
    tap(fieldWith(*window, placeholder));
    settle();
    type(text);
    wait(2); // for what is looked up once the typing has stopped
}

void WalkTest::scrollDown() {
    window->wheel(window->bounds().center(), {0, -2000});
    wait(1);
}

void WalkTest::scan(SampleCode::Kind code) {
    // Null until a camera runs, so the walk must have opened a scanner first.
    ASSERT_TRUE(camera);
    camera->holdUp(QRCode::draw(sampleCodes("0901234567")[code].text)->pixels(), StandInCamera::scanFrame);
    wait(1);
    settle();
}

void WalkTest::confirmAtBank() {
    pressOnBankPage(*this, "confirm");
    wait(1.5);
    settle();
}

void WalkTest::setBalance(qint64 balance) {
    backend().with<WalletService>([=](auto& wallet) { wallet.balance = balance; });
}

QStringList WalkTest::ledger() {
    QStringList lines;
    for (const auto& payment : backend().with<PaymentService>([](const auto& service) { return service.payments(); }))
        lines += payment.serviceCode + ' ' + payment.status;
    return lines;
}
