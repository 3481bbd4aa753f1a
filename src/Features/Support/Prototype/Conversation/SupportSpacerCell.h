#pragma once

#include "Features/Bases/Views/BaseTableViewCell.h"

class SupportSpacerCell : public BaseTableViewCell {};
