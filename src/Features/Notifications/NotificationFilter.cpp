/*
 * Gives each inbox filter the title of its chip.
 */
#include "Features/Notifications/NotificationFilter.h"

#include "Features/Notifications/Texts.h"
#include "Supports/Texts/MultiLangueString.h"
#include "Supports/Texts/String+Texts.h"

QString displayTitle(NotificationFilter filter) {
    using namespace StringVi;
    // Indexed by the enum's value, so the order must be that of NotificationFilter: PROMOTION is 2
    // and takes khuyen_mai. A new filter needs its title at the same place.
    static const QString titles[] = {allTitle,
                                     notification_filter_transaction,
                                     khuyen_mai,
                                     notification_filter_support,
                                     notification_filter_personal,
                                     notification_filter_system};
    return MultiLangueString::text(titles[int(filter)]);
}
