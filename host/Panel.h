#pragma once

#include "Backend/User.h"
#include "ZuvelaPaySDK/ZPay.h"

#include <QWidget>

class Backend;
class QCheckBox;
class QComboBox;
class QFormLayout;
class QLabel;
class QSpinBox;

// The window beside the phone, usable while the kit is open: who is signed in, what the phone can do, what happens to
// it, and what the kit answered last.
class Panel : public QWidget {
public:
    static const QStringList& tenants();

    Panel(Backend& backend, QWidget* phone);

    // What the host app hands to the kit.
    ZPay::Texts session() const;
    int amount() const;

    void setTenant(const QString& tenantId);
    void showAnswer(const QString& text);

private:
    void addSession();
    void addOrders();
    void addPhone();
    void addEvents();
    void setUser(User user);

    void addHeading(const QString& text);
    void addNote(const QString& text);
    QComboBox* addChoice(const QString& name, const QStringList& items, std::function<void(int)> onChoice = {});
    QString token() const { return QString("stand-in-token-%1").arg(expiredTokens); }

    Backend& backend;
    QFormLayout* form;
    QComboBox* tenant = nullptr;
    QComboBox* language = nullptr;
    QCheckBox* isFirstStart = nullptr;
    QSpinBox* orderAmount = nullptr;
    QLabel* answer = nullptr;
    int expiredTokens = 0;
};
