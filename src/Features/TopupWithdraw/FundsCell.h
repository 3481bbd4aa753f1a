#pragma once

#include "Features/Bases/Payment/PaymentSource.h"
#include "Features/Bases/Views/BaseTableViewCell.h"
#include "Platform/Foundation/RawValue.h"
#include "Platform/UIKit/UILabel.h"
#include "Platform/UIKit/UITableView.h"

// The raw value is the title of the list.
enum class FundsType { topup, withdraw };
constexpr auto rawValues(FundsType) { return std::array{"Nguồn tiền", "Tài khoản nhận tiền"}; }

class FundsCellDelegate {
public:
    virtual ~FundsCellDelegate() = default;
    virtual void showLinkBank() = 0;
};

// A titled list of linked banks and cards to choose one from. No screen shows it.
class FundsCell : public BaseTableViewCell, public UITableViewDelegate {
public:
    // For a top-up, the row of the last entry leads to linking a new bank: end the list with an absent one.
    void setupData(const QList<std::optional<PaymentCard>>& list, FundsType type);

    std::weak_ptr<FundsCellDelegate> delegate;
    std::function<void(const PaymentCard&)> selectedBankCallBack;

    void awakeFromNib() override;

private:
    qsizetype numberOfRowsInSection(UITableView&, qsizetype) override { return listBank.size(); }
    std::shared_ptr<UITableViewCell> cellForRowAt(UITableView& table, IndexPath at) override;
    void didSelectRowAt(UITableView& table, IndexPath at) override;
    bool isAddBank(IndexPath at) const { return fundType == FundsType::topup && at.row == listBank.size() - 1; }

    QList<std::optional<PaymentCard>> listBank;
    FundsType fundType = FundsType::topup;
    qsizetype selectedIndex = 0;

    Outlet<UILabel> lblTitle{this, "lblTitle"};
    Outlet<UITableView> tblFund{this, "tblFund"};
};
