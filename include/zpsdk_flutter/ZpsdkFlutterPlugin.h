#pragma once

#include "zpsdk_flutter/FlutterPlugin.h"

// Opens the kit's flows for the calls on the method channel "zpsdk_flutter".
struct Q_DECL_EXPORT ZpsdkFlutterPlugin {
    static void registerWithRegistrar(FlutterPluginRegistrar& registrar);
};
