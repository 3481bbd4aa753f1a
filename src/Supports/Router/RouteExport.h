#pragma once

#include "Platform/Foundation/RawValue.h"

// The flows that a host can ask for.
enum class RouteExport { OTHER, HOME, QR_PAYMENT, XQ_PAYMENT, ZJ_PAYMENT, ZP_LINKBANK, ZP_TOPUP, ZP_HOME };
constexpr auto rawValues(RouteExport) {
    return std::array{"OTHER", "HOME", "QR_PAYMENT", "XQ_PAYMENT", "ZJ_PAYMENT", "ZP_LINKBANK", "ZP_TOPUP", "ZP_HOME"};
}
