/*
 * Walks through the support prototype in both languages, from the list of questions to a
 * conversation, and from an incident to a reply with a photo. The photo library and the camera are
 * fakes, and each stage is handed to look(). The first test also checks that the prototype sends
 * nothing.
 */
#include "Features/Support/Texts.h"
#include "Platform/UIKit/UITextView.h"
#include "Support/FakeCamera.h"
#include "Support/FakePhotoLibrary.h"
#include "Support/LooksTest.h"
#include "Supports/Texts/String+Texts.h"

namespace {

using SupportPrototypeLooks = LooksTest<>;
IN_BOTH_LANGUAGES(SupportPrototypeLooks);

TEST_P(SupportPrototypeLooks, FromAQuestionToTheConversationNothingIsSent) {
    FakePhotoLibrary library;
    library.willPick(Qt::darkCyan);
    signIn();
    ZPay::shared()->showVC("SupportVCViewController", {}, {});
    settle();
    look("support-prototype");
    // The question is hidden until the list is unfolded, and the button that unfolds it then goes
    // away.
    EXPECT_FALSE(shows(String::chuyen_tien()));
    tapAndSettle(String::xem_them());
    EXPECT_FALSE(shows(String::xem_them()));

    tapAndSettle(String::chuyen_tien());
    look("support-prototype-question");
    tapAndSettle(String::yeu_cau_ho_tro());
    tap(outlet("buttonPickImage"));
    wait(1);
    look("support-prototype-form", {"#b8b6be"});
    EXPECT_TRUE(outlet("boxNoteImages")->isHidden());
    tap(String::gui_ngay());
    wait(4.5);

    auto& reply = dynamic_cast<UITextView&>(*outlet("inputContentRequest"));
    tap(&reply);
    type("  hello ");
    tap(outlet("viewSendMessage"));
    wait(4);
    // Typed with blanks on both sides, which the sent message must have lost.
    EXPECT_TRUE(texts().contains("hello"));
    // After sending, the field holds its prompt as its text, so an empty string would be wrong
    // here.
    EXPECT_EQ(reply.text(), String::nhap_thong_tin());
    look("support-prototype-conversation");
    // Loading data with GET is allowed; a ticket or message that really went out would use another
    // method.
    for (const auto& request : backend().requests()) EXPECT_EQ(request.method, "GET");
}

TEST_P(SupportPrototypeLooks, AnIncidentOpensWithItsSummary) {
    ZPay::shared()->showVC("SupportVCViewController", {}, {});
    settle();
    tapAndSettle("Nạp 500.000đ");
    EXPECT_EQ(topScreen(), "SupportRequestedViewController");
    EXPECT_TRUE(shows("18:30 - 23/10/2021 | ID:09000000") && shows(String::da_xu_ly()));

    const auto camera = FakeCamera::plugIn();
    FakePhotoLibrary library;
    library.willPick(Qt::darkCyan);
    tap(outlet("imagePickImage"));
    settle();
    look("support-prototype-photo-source");
    tap(String::them_anh_tu_album());
    wait(4);
    auto& reply = *outlet("inputContentRequest");
    // Measured while the field is still empty, to prove that the long text makes it grow.
    const auto oneLine = reply.frame().height();
    tap(&reply);
    type("Tôi gửi kèm ảnh chụp biên lai của ngân hàng, nhờ các bạn kiểm tra giúp.");
    look("support-prototype-incident");
    EXPECT_GT(reply.frame().height(), oneLine);
}

}
