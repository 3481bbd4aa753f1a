/*
 * A static object registers the view, which needs no code here.
 */
#include "Features/Bases/Sheets/PopupFunctionInDevelop.h"

static const Registered<PopupFunctionInDevelop> registered;
