#pragma once

#include "Platform/UIKit/UIColor.h"

#include <QString>

// The colour written as RRGGBB or RRGGBBAA, with or without "#"; grey for texts of another length.
UIColor hex2UIColor(const QString& text);
