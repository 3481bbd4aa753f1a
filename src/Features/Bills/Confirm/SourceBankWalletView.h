#pragma once

#include "Features/Bases/Payment/PaymentSource.h"
#include "Platform/UIKit/UIImageView.h"
#include "Platform/UIKit/UISwitch.h"
#include "Supports/Controls/TapableLabel.h"

// Shows whether the wallet or a card pays, with a switch for the bonus wallet. What a tap or the switch means is its
// owner's to say. No screen shows it.
class SourceBankWalletView : public UIView {
public:
    struct Amounts {
        qint64 origin = 0;        // of the payment
        qint64 subBalance = 0;    // in the bonus wallet
        qint64 useSubBalance = 0; // what that would pay
    };

    std::function<void()> onTapChangeSofBank;
    std::function<void()> onSwitchBonus;

    Outlet<UISwitch> switchExtraMoney{this, "switchExtraMoney"};

    // No card means the wallet, with the balance that the session holds. The switch stays as it is.
    void setBalance(const std::optional<PaymentCard>& selectedCard, const Amounts& amounts);

    void awakeFromNib() override;

private:
    void showSource(const std::optional<PaymentCard>& card);

    Outlet<TapableLabel> changeSofLabel{this, "changeSofLabel"};
    Outlet<UIImageView> logoBankImageView{this, "logoBankImageView"};
    Outlet<UILabel> sofLabel{this, "sofLabel"};
    Outlet<UIView> uiViewVuotHanMuc{this, "uiViewVuotHanMuc"};
    Outlet<UIView> extraMoneyView{this, "extraMoneyView"};
    Outlet<UILabel> labelSwitchUseExtra{this, "labelSwitchUseExtra"};
};
