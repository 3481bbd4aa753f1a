/*
 * Checks a countdown that hands the seconds left to a callback about once a second. The fixture
 * owns the countdown and gathers what the callback is told; the tests move the clock with
 * advance() and compare the list. They cover the floor at zero, time spent in the background and
 * the loss of the owner.
 */
#include "Features/Ticket/TimeToPay.h"

#include "Platform/UIKit/UIApplication.h"
#include "Support/TestCase.h"

#include <QList>

namespace {

class TimeToPayTest : public testing::Test {
protected:
    // What has been told since the last call.
    QList<qint64> toldAfter(double seconds) {
        advance(seconds);
        // Empties the list while returning it, so the next call sees new values alone.
        return std::exchange(told, {});
    }
    void start(qint64 seconds) {
        time->start(seconds, [this](qint64 left) { told += left; });
    }

    std::shared_ptr<TimeToPay> time = std::make_shared<TimeToPay>();
    QList<qint64> told;
};

}

TEST_F(TimeToPayTest, TellsEachSecondAndStaysAtNone) {
    EXPECT_FALSE(time->isOpen());
    start(2);
    // Started with 2, the first 2.5 seconds bring 2 and 1; the next two bring 0 twice, without
    // going below.
    EXPECT_EQ(toldAfter(2.5), QList<qint64>({2, 1}));
    EXPECT_TRUE(time->isOpen());
    EXPECT_EQ(toldAfter(2), QList<qint64>({0, 0}));
    EXPECT_FALSE(time->isOpen());
    time->stop();
    EXPECT_EQ(toldAfter(5), QList<qint64>());

    start(-1);
    EXPECT_EQ(toldAfter(1), QList<qint64>{0});
}

TEST_F(TimeToPayTest, RunsOnInTheBackground) {
    start(100);
    // 60 of 100 seconds away leave 40. The second absence of 1'000 exceeds that rest and must give
    // 0, not a negative number.
    for (const auto& [away, left] : {std::pair(60, 40), {1'000, 0}}) {
        UIApplication::shared().enterBackground();
        EXPECT_EQ(toldAfter(away), QList<qint64>());
        UIApplication::shared().enterForeground();
        EXPECT_EQ(told.value(0), left);
        told.clear();
    }
}

TEST_F(TimeToPayTest, EndsWithItsOwner) {
    start(10);
    // Drops the fixture's pointer without calling stop(), so the callback must fall silent by
    // itself.
    time.reset();
    EXPECT_EQ(toldAfter(5), QList<qint64>());
}
