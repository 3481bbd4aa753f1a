#pragma once

#include "Panel.h"
#include "StandInRegistrar.h"

// The screen of an app that embeds the kit: a button for each of the facade's entry points.
class HostWindow : public QWidget {
public:
    struct Entry {
        QString name;
        std::function<void(HostWindow&)> open;
    };
    static const QList<Entry>& entries();

    explicit HostWindow(Backend& backend);

    Panel* const panel;

protected:
    void showEvent(QShowEvent* event) override;

private:
    void payOrder(const std::optional<BaseBankObjectValue>& source);
    void chooseSource();
    void openThroughPlugin();

    ZPay::Dictionary dictionary(ZPay::Dictionary order = {}) const;
    ZPay::TextCallback report() const;
    ZPay::FlowCallback flowEnd() const;
    ZPay::NotiFlowCallback notiFlowEnd() const;

    StandInRegistrar flutter;
    int orders = 0;
};
