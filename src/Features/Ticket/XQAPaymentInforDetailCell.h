#pragma once

#include "Features/Bases/Views/BaseTableViewCell.h"

// A row for a ticket's details in a table. No screen has such a table.
class XQAPaymentInforDetailCell : public BaseTableViewCell {};
