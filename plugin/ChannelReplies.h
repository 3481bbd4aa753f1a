#pragma once

#include "ZuvelaPaySDK/ZPay.h"
#include "zpsdk_flutter/FlutterPlugin.h"

// Callbacks that answer a call with the flags of its flow.
ZPay::FlowCallback flowReply(const FlutterResult& result);
ZPay::NotiFlowCallback notiFlowReply(const FlutterResult& result);

QString jsonText(const ResponseMerchantSof& sources);
