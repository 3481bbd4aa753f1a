/*
 * Registers `TitleTableViewCell` by means of a static object.
 */
#include "Features/Bases/Views/TitleTableViewCell.h"

static const Registered<TitleTableViewCell> registered;
