#pragma once

#include "Panel.h"
#include "StandInRegistrar.h"

// The screen of an app that embeds the kit: a button for each of the facade's entry points.
class HostWindow : public QWidget {
public:
    struct Entry {
        QString name;
        QString calls;
        std::function<void(HostWindow&)> open;
    };
    static const QList<Entry>& entries();

    explicit HostWindow(Backend& backend);

    void fitToScreen();

    Panel* const panel;

protected:
    void showEvent(QShowEvent* event) override;
    void moveEvent(QMoveEvent* event) override;

private:
    void payOrder(const std::optional<BaseBankObjectValue>& source);
    void chooseSource();
    void payTicket();
    void openCheckout();
    void openPage(std::function<void()> open);
    void openThroughPlugin();

    QString nextOrder() { return QString("ORDER-%1").arg(++orders); }
    ZPay::Dictionary dictionary(ZPay::Dictionary order = {}) const;
    ZPay::TextCallback report() const;
    ZPay::FlowCallback flowEnd() const;
    ZPay::NotiFlowCallback notiFlowEnd() const;

    StandInRegistrar flutter;
    int orders = 0;
};
