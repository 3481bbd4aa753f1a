#pragma once

#include "ZuvelaPaySDK/ZPay.h"
#include "zpsdk_flutter/FlutterPlugin.h"

// Callbacks that answer a call with the flags of its flow, exactly once: also when the facade drops them for a newer
// flow, then as a flow in which nothing was done.
ZPay::FlowCallback flowReply(const FlutterResult& result);
ZPay::NotiFlowCallback notiFlowReply(const FlutterResult& result);

QString jsonText(const ResponseMerchantSof& sources);
