/*
 * Draws one inbox message as a card, with its age worked out from its time stamp. setCell()
 * overwrites whatever differs between messages, so a reused cell carries nothing over. Selecting
 * the cell dims it at once, without waiting for its data to be set again.
 */
#include "Features/Notifications/NotificationItemCell.h"

#include "Features/Notifications/Texts.h"
#include "Platform/Foundation/DateFormatter.h"
#include "Platform/UIKit/CALayer.h"
#include "Supports/Extensions/Date+Format.h"
#include "Supports/Extensions/String+Number.h"
#include "Supports/Extensions/UIImageView+LoadUrl.h"
#include "Supports/Stores/NotificationItem.h"
#include "Supports/Texts/String+Texts.h"

static const Registered<NotificationItemCell> registered;

void NotificationItemCell::awakeFromNib() {
    BaseTableViewCell::awakeFromNib();
    auto& card = container->layer();
    card.setShadowColor(UIColor(0.f, 0.f, 0.f, 0.6f));
    card.setShadowOpacity(0.2f);
    card.setShadowOffset({1, 1});
    card.setShadowRadius(4);
}

void NotificationItemCell::setCell(const NotificationItem& data) {
    dimBackground->setHidden(!data.isRead.value());
    // The old picture goes first, or a reused cell could show another message's icon while its own
    // loads.
    icon->setImage(std::nullopt);
    loadUrl(*icon, getString(data.icon.value()));
    subTitle->setText(data.subTitle.value());
    title->setText(data.title.value());
    bodyLabel->setText(data.body.value());
    timeLabel->setText(timeText(getString(data.time.value())));
}

void NotificationItemCell::setSelected(bool selected, bool animated) {
    BaseTableViewCell::setSelected(selected, animated);
    // Deselecting doesn't lift the dimming, since a read message stays read.
    if (selected) updateReadCell();
}

QString NotificationItemCell::timeText(const QString& time) {
    constexpr qint64 minute = 60, hour = 60 * minute, day = 24 * hour;
    // The first span whose limit lies above the age wins, so the rows must ascend. The day row
    // ends at 25 hours, so its count can only be 1.
    static const struct {
        qint64 below, unit;
        const QString &one, &many;
    } spans[] = {
        {minute, 1, StringVi::notification_time_second_single, StringEn::notification_time_second_many},
        {hour, minute, StringVi::notification_time_minute_single, StringEn::notification_time_minute_many},
        {day, hour, StringVi::notification_time_hour_single, StringEn::notification_time_hour_many},
        {day + hour, day, StringVi::notification_time_day_single, StringEn::notification_time_day_single},
    };
    const auto sent = DateFormatter("yyyyMMddHHmmss").date(time);
    if (!sent) return time;
    const auto seconds = Date::now().seconds - sent->seconds;
    for (const auto& [below, unit, one, many] : spans) {
        // A time in the future fits no span and is shown as a date. An age of 7199 seconds passes
        // the minute row and gives 7199 / 3600 = 1 hour, as whole units are cut off, not rounded.
        if (seconds < 0 || seconds >= below) continue;
        const auto count = seconds / unit;
        return addTextParam(count == 1 ? MultiLangueString::text(one) : MultiLangueString::textEn(many), string(count));
    }
    return getFormattedDate(*sent, FORMAT_HH_MM_YYYY_MM_DD_SLASH);
}
