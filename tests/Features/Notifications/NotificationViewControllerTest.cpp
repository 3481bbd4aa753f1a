#include "Features/Notifications/NotificationViewController.h"

#include "Features/Bases/Sheets/ModalServiceType.h"
#include "Features/Notifications/NotificationItemCell.h"
#include "Support/LooksTest.h"
#include "Supports/Extensions/Date+Format.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"

namespace {

QString ago(qint64 seconds, const QString& format = "yyyyMMddHHmmss") {
    return getFormattedDate({Date::now().seconds - seconds}, format);
}

class NotificationViewControllerTest : public FlowTest {
protected:
    void store(const QString& title, const QString& action, const Dictionary& more = {}) {
        if (!ZPay::shared()->userProfile) signIn();
        Dictionary message{{"id", title},
                           {"title", title},
                           {"action", action},
                           {"category", QString("PERSONAL")},
                           {"phone", QString("+84901234567")}};
        message.insert(more);
        inbox.createNotification(message, [](bool isSaved) { EXPECT_TRUE(isSaved); });
    }
    qsizetype unread() {
        qsizetype count = 0;
        inbox.fetchListNotification({}, [&](const auto& items) {
            count = std::ranges::count_if(items, [](const auto& item) { return !item->isRead.value(); });
        });
        return count;
    }

    NotificationViewModel inbox;
};

TEST_F(NotificationViewControllerTest, ChipsChooseTheCategory) {
    store("Tin riêng", "");
    store("Tin tiền", "", {{"category", QString("TRANSACTION")}});
    openRoute(Route::NOTIFICATION, Dictionary{{"errMsg", QString("Lỗi")}});
    EXPECT_TRUE(shows("Lỗi"));
    tapAndSettle("Giao dịch");
    EXPECT_EQ(texts().filter("Tin "), QStringList("Tin tiền"));
    tapAndSettle("Khuyến mãi");
    tapAndSettle("Hiện tại bạn không có thông báo nào");
    EXPECT_EQ(unread(), 2);
}

TEST_F(NotificationViewControllerTest, AMessageIsReadAndLeadsToItsSubject) {
    const std::tuple<QString, QString, QString> cases[] = {
        {"TRANS_DETAIL", R"({"traceId": "900005"})", "TransactionHistoryInformationViewController"},
        {"TRANS_DETAIL", R"({"traceId": "unknown"})", "UIAlertController"},
        {"SUPPORT_DETAILS", R"({"ticketID": 7})", "NotificationViewController"},
        {"KYC_START", "", "BaseModalViewController"}, // it has been done since
        {"", "", "NotificationViewController"},
    };
    for (const auto& [action, extra, opened] : cases) {
        const auto title = "Tin " + action + extra;
        store(title, action, {{"extra_data", extra}});
        openRoute(Route::NOTIFICATION);
        tapAndSettle(title);
        EXPECT_EQ(topScreen(), opened) << qPrintable(title);
        EXPECT_EQ(unread(), 0);
        window->rootViewController()->dismiss(false);
        settle();
    }
}

TEST_F(NotificationViewControllerTest, AUserUnderReviewIsNotToldRejectedAndKeepsTheInboxWithoutANetwork) {
    backend().setUser(User::UnderReview);
    store("Định danh", "KYC_FAIL");
    openRoute(Route::NOTIFICATION);
    setOnline(false);
    tapAndSettle("Định danh");
    while (shows("Đóng")) tapAndSettle("Đóng");
    EXPECT_EQ(ZPay::shared()->currentSessionPhone, "0901234567");

    setOnline(true);
    tapAndSettle("Định danh");
    const auto* state = dynamic_cast<ModalServiceType::fullModal*>(getTopViewController());
    ASSERT_TRUE(state);
    EXPECT_EQ(state->childView, BaseModalViewType::KYC_PROCESSING);
}

TEST_F(NotificationViewControllerTest, TimesAreRelativeForADay) {
    const std::tuple<qint64, QString, QString> cases[] = {
        {0, "0 giây trước", "0 seconds"},      {1, "1 giây trước", "1 second"},  {119, "1 phút trước", "1 minute"},
        {3599, "59 phút trước", "59 minutes"}, {7800, "2 giờ trước", "2 hours"}, {89999, "1 ngày trước", "1 day"},
    };
    for (const auto& [seconds, vi, en] : cases)
        for (const auto& [language, expected] : {std::pair{Language::vi, vi}, {Language::en, en}}) {
            ZPay::shared()->language = language;
            EXPECT_EQ(NotificationItemCell::timeText(ago(seconds)), expected);
        }
    for (const auto seconds : {90000, -10})
        EXPECT_EQ(NotificationItemCell::timeText(ago(seconds)), ago(seconds, "HH:mm - dd/MM/yyyy"));
    EXPECT_EQ(NotificationItemCell::timeText("2026-12-26"), "2026-12-26");
}

using NotificationLooks = LooksTest<NotificationViewControllerTest>;
IN_BOTH_LANGUAGES(NotificationLooks);

TEST_P(NotificationLooks, MessagesAndNone) {
    const auto message = [&](const QString& title, const QString& subTitle, const QString& body, qint64 age) {
        const auto icon = backend().url() + "/images/80x80/2F80ED/" + subTitle.left(1);
        store(title, "", {{"subTitle", subTitle}, {"body", body}, {"time", ago(age)}, {"icon", icon}});
    };
    message("Xác thực thành công", "Tài khoản", "Bạn có thể sử dụng đầy đủ các dịch vụ của ví.", 200000);
    message("Yêu cầu của bạn đã được trả lời", "Chăm sóc", "Chạm để xem câu trả lời cho yêu cầu 1042.", 7800);
    message("Nạp tiền thành công", "Ví của bạn", "Bạn đã nạp 500.000đ từ HDBank vào ví.", 150);
    openRoute(Route::NOTIFICATION);
    tapAndSettle("Xác thực thành công");
    look("inbox", {"leaves the window"}); // the chips scroll
    tapAndSettle(displayTitle(NotificationFilter::TRANSACTION));
    look("inbox-empty", {"leaves the window"});
}

}
