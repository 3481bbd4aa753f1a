#pragma once

#include "Features/Bases/Views/DetailRow.h"

// The same in the larger type of the bills.
class BillDetailRow : public DetailRow {};
