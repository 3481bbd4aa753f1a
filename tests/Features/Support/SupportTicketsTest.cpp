/*
 * Tests the support tickets from the form through sending to the history and a single ticket,
 * mostly by tapping through the screens against a test back end. The fixture fills in the form,
 * picks photos from a fake library and reads back the last ticket sent. The paging of the history
 * is also tested on its view model alone, where calls can overlap. SupportLooks reuses the fixture
 * to show the same screens in both languages.
 */
#include "Backend/Services/SupportService.h"
#include "Features/Support/Centre/ContactInfoCell.h"
#include "Features/Support/RequestSupportViewModel.h"
#include "Features/Support/Rows/HistoryRequestSupportCell.h"
#include "Features/Support/Texts.h"
#include "Platform/UIKit/UIApplication.h"
#include "Platform/UIKit/UICollectionView.h"
#include "Platform/UIKit/UIRefreshControl.h"
#include "Platform/UIKit/UITableView.h"
#include "Platform/UIKit/UITextView.h"
#include "Support/FakePhotoLibrary.h"
#include "Support/LooksTest.h"
#include "Supports/Extensions/UIImage+Base64.h"
#include "Supports/Texts/String+Texts.h"

namespace {

class SupportTicketsTest : public FlowTest {
protected:
    void describe(const QString& description) {
        tap(outlet("noteInput"));
        type(description);
    }
    // Searches the outlets of one cell, since every tile has outlets of the same names. Gives null
    // if the cell has none of that name.
    UIView* tile(qsizetype index, const char* name) {
        window->layoutIfNeeded();
        auto& grid = dynamic_cast<UICollectionView&>(*outlet("photoCollection"));
        // Relies on the scroll view being three levels above the grid; with another nesting the
        // cast throws.
        auto& page = dynamic_cast<UIScrollView&>(*outlet("photoGrid")->superview()->superview()->superview());
        // Scrolls to the end so that the grid is in view. The lower bound of 0 matters when the
        // page is shorter than its frame: 500 - 700 would give an offset of -200.
        page.setContentOffset({0, qMax(page.contentSize().height() - page.frame().height(), 0.0)});
        window->layoutIfNeeded();
        for (const auto* outlet : grid.cellForItem(index)->outlets())
            if (!std::strcmp(outlet->name, name)) return dynamic_cast<UIView*>(outlet->object().get());
        return nullptr;
    }
    // Expects a form without photos: picture i goes into tile i, the next free one. The wait lets
    // each photo arrive before the following tile is tapped.
    void attach(const QList<QColor>& colors) {
        for (qsizetype i = 0; i < colors.size(); ++i) {
            library.willPick(colors[i]);
            tap(tile(i, "addPhotoView"));
            wait(1);
        }
    }
    // Needs at least one ticket to have been sent, as last() must not be called on an empty list.
    static Json sent() { return *JSON::parse(backend().requests("CREATE_SUPPORT_TICKET").last().body); }
    UITableView& history() { return dynamic_cast<UITableView&>(*outlet("tblContent")); }
    void scrollToEnd() {
        history().setContentOffset({0, history().contentSize().height() - history().frame().height()});
        window->layoutIfNeeded();
    }

    FakePhotoLibrary library;
};

TEST_F(SupportTicketsTest, ATicketGoesOutWithItsPhotosAndLeadsTheList) {
    openRoute(Route::SUPPORT);
    tapAndSettle("Tạo yêu cầu");
    // Nothing has been filled in yet, so this tap must not send anything.
    tapAndSettle("Gửi ngay");
    EXPECT_TRUE(backend().requests("CREATE_SUPPORT_TICKET").isEmpty());

    tapAndSettle("Chọn nhóm vấn đề");
    tapAndSettle("Bảo mật");
    describe("  Mất máy ");
    attach({Qt::red, Qt::green, Qt::blue, Qt::black, Qt::white});
    EXPECT_TRUE(shows("(5/5)"));
    // Takes out green, the second photo. Red, blue, black and white remain, so four images go out
    // and the one at index 1 is blue.
    tap(tile(1, "removeImgButton"));
    // Two taps with no settling in between, as from an impatient user; the ticket must go out
    // once.
    tap("Gửi ngay");
    tapAndSettle("Gửi ngay");

    ASSERT_EQ(backend().requests("CREATE_SUPPORT_TICKET").size(), 1);
    const auto ticket = sent();
    EXPECT_EQ(ticket["topic"], "Hỗ trợ khác");
    EXPECT_EQ(ticket["issue"], "Bảo mật");
    EXPECT_EQ(ticket["description"], "Mất máy");
    EXPECT_EQ(JSON::text(ticket["details"]), R"({"amount":"","traceNumber":"","serviceCode":"OTHER","title":"",)"
                                             R"("transDate":"","source":"","transMessage":""})");
    ASSERT_EQ(ticket["images"].size(), 4u);
    // A threshold and not an exact colour, because JPEG does not keep pixel values exactly.
    EXPECT_GT(convertBase64ToImage(text(ticket["images"][1], "base64"))->pixels().pixelColor(9, 9).blue(), 200);
    EXPECT_EQ(ticket["images"][1]["extension"], "jpeg");
    EXPECT_TRUE(text(ticket["images"][1], "name").contains(" 0901234567 20"));

    tapAndSettle("Đóng");
    EXPECT_EQ(topScreen(), "");
    EXPECT_EQ(std::any_cast<bool>(reports.last()["popTopHome"]), false);
    openRoute(Route::SUPPORT);
    EXPECT_LT(texts().indexOf("Mất máy"), texts().indexOf("Giao dịch"));
    // Needed beside the comparison above: indexOf() gives -1 for a missing text, which would also
    // be less.
    EXPECT_TRUE(shows("Mất máy"));
}

TEST_F(SupportTicketsTest, AFailureKeepsTheFormForTheNextTry) {
    signIn();
    ZPay::shared()->flow->supportRouter = "CASHIN";
    ResponseTransactionDetail transaction;
    transaction.traceID = "777";
    transaction.serviceCode = "CASHIN";
    openRoute(Route::CREATE_SUPPORT_TICKET, transaction);
    describe("Chưa nhận");
    backend().refuse("CREATE_SUPPORT_TICKET", "028", "Quá nhiều yêu cầu");
    tapAndSettle("Gửi ngay");
    EXPECT_TRUE(shows("Quá nhiều yêu cầu"));
    tapAndSettle("Đóng");

    // Drops the refusal, so the second try succeeds with the description still in the form.
    backend().reset();
    tapAndSettle("Gửi ngay");
    EXPECT_EQ(topScreen(), "SupportTicketResultViewController");
    EXPECT_EQ(sent()["topic"], "Giao dịch");
    EXPECT_EQ(sent()["details"]["traceNumber"], "777");
    EXPECT_EQ(sent()["images"], Json::array());
    // A ticket about a transaction carries no issue at all, while its empty list of photos is
    // still sent.
    EXPECT_FALSE(sent().contains("issue"));
    tapAndSettle("Trang chủ");
    EXPECT_EQ(std::any_cast<bool>(reports.last()["popTopHome"]), true);
}

TEST_F(SupportTicketsTest, APictureThatCannotBeEncodedIsNotAttached) {
    openRoute(Route::CREATE_SUPPORT_TICKET);
    // A null image has no pixels to encode. The message closes, but the form stays, with its count
    // at 0 and the first tile still free.
    library.next = UIImage(QImage());
    tap(tile(0, "addPhotoView"));
    wait(2);
    tapAndSettle("Đóng");
    EXPECT_EQ(topScreen(), "CreateSupportTicketViewController");
    EXPECT_TRUE(shows("(0/5)") && !tile(0, "addPhotoView")->isHidden());
}

TEST_F(SupportTicketsTest, BackTellsAResultToGoOn) {
    for (const QString context : {"OTHER", "KYC", "CASHIN"}) {
        ZPay::shared()->flow->supportRouter = context;
        openRoute(Route::CREATE_SUPPORT_TICKET);
        back();
        // Going back from a result such as KYC or CASHIN has to carry popTopHome; in the context
        // OTHER the key must be absent, not just false.
        EXPECT_EQ(reports.last().contains("popTopHome"), context != "OTHER") << qPrintable(context);
    }
}

TEST_F(SupportTicketsTest, TheDescriptionHolds500CharactersAsTheUserSeesThem) {
    openRoute(Route::CREATE_SUPPORT_TICKET);
    auto& note = dynamic_cast<UITextView&>(*outlet("noteInput"));
    tap(&note);
    note.insertText("\n");
    // One character too many: the paste is refused as a whole and not cut to 500.
    note.paste(QString(501, 'a'));
    EXPECT_EQ(note.text(), "");
    // Each emoji takes two UTF-16 units, so the string's size is 1000 although the user sees 500
    // characters. These fit, and the "a" after them does not.
    note.paste(QString("😀").repeated(500));
    type("a");
    EXPECT_TRUE(texts().contains("500"));
    tap(outlet("clearIcon"));
    EXPECT_TRUE(texts().contains("0") && shows("Mô tả chi tiết vấn đề của bạn"));
}

TEST_F(SupportTicketsTest, TheHistoryLoadsToItsLastPage) {
    openRoute(Route::HISTORY_SUPPORT_TICKET);
    // Five scrolls for three pages: 34 tickets come as 15 + 15 + 4, and the scrolls past the end
    // must not ask for a fourth.
    for (int i = 0; i < 5; ++i) {
        scrollToEnd();
        wait(1.5);
    }
    EXPECT_EQ(backend().requests("GET_SUPPORT_TICKETS").size(), 3);
    EXPECT_EQ(qRound(history().contentSize().height() / HistoryRequestSupportCell::height), 34);
    tapAndSettle("TK0034");
    EXPECT_TRUE(shows("Giao dịch - Đã trừ tiền nhưng chưa nhận") && shows("TK0034"));
}

TEST_F(SupportTicketsTest, AFailedRefreshKeepsTheTicketsAndWaitsForNoMore) {
    openRoute(Route::HISTORY_SUPPORT_TICKET);
    backend().refuse("GET_SUPPORT_TICKETS", "028");
    history().refreshControl()->sendActions(UIControl::ValueChanged);
    settle();
    // Exactly 15 rows high: the first page is still there, and no loading row is left below it.
    EXPECT_EQ(history().contentSize().height(), 15 * HistoryRequestSupportCell::height);
}

TEST_F(SupportTicketsTest, ARestartDropsThePageUnderWay) {
    const auto model = std::make_shared<RequestSupportViewModel>();
    QList<qsizetype> sizes;
    // Notes how many tickets a call reports, or -1 for a failure.
    const auto note = [&](const auto& tickets, const auto&) { sizes += tickets ? tickets->size() : -1; };
    model->fetchRequestTickets(false, note);
    model->fetchRequestTickets(false, note);
    settle();
    model->fetchRequestTickets(false, note);
    model->fetchRequestTickets(true, note);
    settle();
    setOnline(false);
    model->fetchRequestTickets(false, note);
    setOnline(true);
    model->fetchRequestTickets(false, note);
    settle();
    // Six calls give four answers. The second call is dropped because a page is under way; the
    // restart replaces the next page and reports 15 again; the offline call fails with -1; the
    // last adds the second page to make 30, so the failure cost no page.
    EXPECT_EQ(sizes, (QList<qsizetype>{15, 15, -1, 30}));
    EXPECT_EQ(model->totalItems(), 34);
}

// Two kinds of bad input: an id that the back end doesn't know, and a number where a text is
// expected.
TEST_F(SupportTicketsTest, ATicketThatCannotBeShownSaysWhyAndCloses) {
    for (const auto& [data, message] :
         {std::pair<std::any, QString>{QString("TK9999"), "Không tìm thấy yêu cầu"}, {7, "Lỗi dữ liệu đầu vào"}}) {
        openRoute(Route::SUPPORT_TICKET_INFO, data);
        EXPECT_TRUE(shows(message));
        wait(2);
        EXPECT_EQ(topScreen(), "");
    }
}

TEST_F(SupportTicketsTest, TheUsersOwnMessagesStandOnTheRight) {
    openRoute(Route::SUPPORT_TICKET_INFO, QString("TK0001"));
    const auto isOnTheRight = [this](const QString& message) {
        // The bubble is the label's superview. It is on the right when the gap on its left is
        // wider than the one on its right: from 100 to 360 on a screen 375 wide, the gaps are 100
        // and 15.
        const auto frame = withText(message)->superview()->frame();
        return frame.left() > 375 - frame.right();
    };
    EXPECT_TRUE(isOnTheRight("Tôi nạp từ HDBank."));
    EXPECT_FALSE(isOnTheRight("Chúng tôi đang kiểm tra"));
}

TEST_F(SupportTicketsTest, ASubjectCannotAddRecipients) {
    QByteArray link;
    auto& opener = UIApplication::shared().opener;
    const auto former = std::exchange(opener, [&](const URL& url) { link = url.qurl().toEncoded(); });
    ContactInfoCell::sendMail("a@b.example", "x&cc=c@d", "y z?");
    // Put back at once, since the opener is shared and the lambda refers to a local variable.
    opener = former;
    // The & and = of the subject are escaped, so "cc" stays part of the subject and does not
    // become a field of its own.
    EXPECT_EQ(link, "mailto:a@b.example?subject=x%26cc%3Dc%40d&body=y%20z%3F");
}

using SupportLooks = LooksTest<SupportTicketsTest>;
IN_BOTH_LANGUAGES(SupportLooks);

TEST_P(SupportLooks, Tickets) {
    openRoute(Route::SUPPORT);
    look("support-centre");
    tapAndSettle("TK0001");
    look("support-ticket");
    back();
    tapAndSettle(String::xem_tat_ca());
    look("support-history");
    // Emptied while the history is open, so the centre has to load again on the way back to show
    // that there are none.
    backend().with<SupportService>([](auto& support) { support.tickets.clear(); });
    back();
    look("support-centre-empty");
    tapAndSettle(String::xem_tat_ca());
    look("support-history-empty");
    back();

    tapAndSettle(String::new_request_button());
    look("support-form");
    tapAndSettle(String::problems_group_button_title());
    look("support-form-issues");
    tapAndSettle("Bảo mật");
    describe("Tôi bị mất điện thoại và muốn khoá ví.");
    attach({Qt::darkCyan, Qt::darkMagenta});
    look("support-form-filled");
    tapAndSettle(String::gui_ngay());
    look("support-sent");
}

}
