/*
 * Registers the heading row's class; its one setter is in the header.
 */
#include "Features/Bases/Lists/TitleTableViewCell.h"

static const Registered<TitleTableViewCell> registered;
