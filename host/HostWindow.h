#pragma once

#include "ZuvelaPaySDK/ZPay.h"

#include <QWidget>

class QComboBox;
class QLabel;

// The screen of an app that embeds the kit: a button for each of the facade's entry points, and what the kit answered.
class HostWindow : public QWidget {
public:
    struct Entry {
        QString name;
        std::function<void(HostWindow&)> open;
    };
    static const QList<Entry>& entries();

    static const QStringList& tenants();

    // The key and the address that the back end has given to this app.
    HostWindow(const QString& clientKey, const QString& baseUrl);

    void setTenant(const QString& tenantId);
    void setLanguage(const QString& language);

private:
    ZPay::Texts session() const;
    ZPay::Dictionary dictionary(const ZPay::Dictionary& order = {}) const;
    void report(const QString& text);
    ZPay::FlowCallback flowEnd();
    ZPay::NotiFlowCallback notiFlowEnd();

    const QString clientKey, baseUrl;
    QComboBox* tenant;
    QComboBox* language;
    QLabel* answer;
};
