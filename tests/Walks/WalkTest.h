#pragma once

#include "Backend/SampleCodes.h"
#include "Devices/StandInCamera.h"
#include "Support/PayingTest.h"

// A user on the way through several features: by taps and typing alone, with every screen real, the bank's page too,
// and a back end that answers from what it remembers.
class WalkTest : public PayingTest {
public:
    // --- Steps; each settles
    void enter(RouteExport flow, const Dictionary& order = {}) { start(flow, order); }
    void tapThrough(const QStringList& texts);
    void tapOutlets(std::initializer_list<const char*> names);
    void fill(const QString& placeholder, const QString& text);
    void scrollDown();
    void scan(SampleCode::Kind code);
    void confirmAtBank();

protected:
    WalkTest();
    ~WalkTest() override;

    void tapBackArrow();
    static void setBalance(qint64 balance);
    static QStringList ledger(); // all that the back end has accepted: "CASHIN SUCCESS"

private:
    void reach(qint64, Source) final {} // a walk finds its own way

    const decltype(AVCaptureDevice::find) ownFind = AVCaptureDevice::find;
    StandInCamera* camera = nullptr;
};
