#pragma once

#include <QVariant>
#include <functional>
#include <memory>
#include <variant>

// What the plug-in needs of a Flutter engine. A host's adapter implements the registrar, and passes the calls that
// arrive on the channel to its delegate, on the main thread.

// The engine's side of all channels. The plug-in only hands it back.
struct FlutterBinaryMessenger {
    virtual ~FlutterBinaryMessenger() = default;
};

struct FlutterMethodChannel {
    QString name;
    FlutterBinaryMessenger& messenger;
};

struct FlutterMethodCall {
    QString method;
    QVariant arguments; // a QVariantMap of texts
};

// A call is answered once: with no value, a text, or `FlutterMethodNotImplemented`.
struct FlutterMethodNotImplemented {};
using FlutterValue = std::variant<std::monostate, QString, FlutterMethodNotImplemented>;
using FlutterResult = std::function<void(const FlutterValue&)>;

struct FlutterPlugin {
    virtual ~FlutterPlugin() = default;
    virtual void handle(const FlutterMethodCall& call, FlutterResult result) = 0;
};

struct FlutterPluginRegistrar {
    virtual ~FlutterPluginRegistrar() = default;
    virtual FlutterBinaryMessenger& messenger() = 0;
    // Keeps the delegate alive.
    virtual void addMethodCallDelegate(std::shared_ptr<FlutterPlugin> delegate,
                                       const FlutterMethodChannel& channel) = 0;
};
