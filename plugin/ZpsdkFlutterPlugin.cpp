/*
 * Hands the registrar a new call handler for the channel, which the registrar then keeps alive.
 */
#include "zpsdk_flutter/ZpsdkFlutterPlugin.h"

#include "ZpsdkFlutterPluginHandler.h"

void ZpsdkFlutterPlugin::registerWithRegistrar(FlutterPluginRegistrar& registrar) {
    registrar.addMethodCallDelegate(std::make_shared<ZpsdkFlutterPluginHandler>(),
                                    {"zpsdk_flutter", registrar.messenger()});
}
