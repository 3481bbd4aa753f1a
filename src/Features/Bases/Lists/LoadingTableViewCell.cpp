/*
 * Registers the loading row's class; its spinner is driven from the header.
 */
#include "Features/Bases/Lists/LoadingTableViewCell.h"

static const Registered<LoadingTableViewCell> registered;
