/*
 * Passes a tap on the "view all" label to handleViewAll, if one is set.
 */
#include "Features/Support/Centre/RequestSupportHeader.h"

static const Registered<RequestSupportHeader> registered;

void RequestSupportHeader::awakeFromNib() {
    BaseTableViewCell::awakeFromNib();
    registerTapGesture(*viewAllLabel);
}

void RequestSupportHeader::onTapViewHandler(UIView&) {
    if (handleViewAll) handleViewAll();
}
