#pragma once

#include "zpsdk_flutter/FlutterPlugin.h"

// Turns each call on the channel into one call of the facade, and its callback into the answer.
class ZpsdkFlutterPluginHandler : public FlutterPlugin {
public:
    void handle(const FlutterMethodCall& call, FlutterResult result) override;
};
