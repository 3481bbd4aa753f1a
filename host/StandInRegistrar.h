#pragma once

#include <zpsdk_flutter/ZpsdkFlutterPlugin.h>

// Stands in for a Flutter engine: it has the plug-in registered, and takes calls for it.
class StandInRegistrar : FlutterPluginRegistrar, FlutterBinaryMessenger {
public:
    StandInRegistrar() { ZpsdkFlutterPlugin::registerWithRegistrar(*this); }

    void call(const QString& method, const QVariant& arguments, FlutterResult result) {
        delegates.at("zpsdk_flutter")->handle({method, arguments}, std::move(result));
    }

private:
    FlutterBinaryMessenger& messenger() override { return *this; }
    void addMethodCallDelegate(std::shared_ptr<FlutterPlugin> delegate, const FlutterMethodChannel& channel) override {
        delegates[channel.name] = std::move(delegate);
    }

    std::map<QString, std::shared_ptr<FlutterPlugin>> delegates;
};
