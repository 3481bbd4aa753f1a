#pragma once

// The flows that a host can ask for.
enum class RouteExport { OTHER, HOME, QR_PAYMENT, XQ_PAYMENT, ZJ_PAYMENT, ZP_LINKBANK, ZP_TOPUP, ZP_HOME };
