#include "Features/Bases/Rows/LoadingTableViewCell.h"

static const Registered<LoadingTableViewCell> registered;
