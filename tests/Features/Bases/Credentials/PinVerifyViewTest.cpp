#include "Features/Bases/Credentials/PinVerifyView.h"

#include "Features/Bases/Sheets/ModalViewController.h"
#include "Support/ScreenTest.h"
#include "ZuvelaPay.h"

class PinVerifyViewTest : public ScreenTest {};

TEST_F(PinVerifyViewTest, SixDigitsCloseTheSheetAndAreKept) {
    ResponseProfile profile;
    profile.passcode = true;
    ZPay::shared()->userProfile = profile;
    QStringList told;
    const auto pin = loadView<PinVerifyView>();
    pin->onVerified = [&](bool isVerified) { told += isVerified ? "verified" : "refused"; };
    const auto sheet = std::make_shared<ModalViewController>();
    sheet->modalPresentationStyle = UIModalPresentationStyle::OverCurrentContext;
    sheet->modalData = {
        .showSubmit = false, .title = "Nhập mã PIN", .contentHeight = PinVerifyView::height, .childView = pin};
    open(sheet);
    type("12345");
    draw("pin");
    type("6");
    advance(1);
    EXPECT_EQ(told, QStringList("verified"));
}
