#pragma once

#include "Cores/Networking/API/Responses/ResponseAppConfig.h"
#include "Cores/Networking/API/Responses/ResponseSupportBankList.h"
#include "Features/Bases/Banks/CardIconView.h"
#include "Features/Bases/Views/BaseTableViewCell.h"

// Hears of taps on dimmed icons too, and decides what they mean.
class CardIconHorizontalCellDelegate {
public:
    virtual ~CardIconHorizontalCellDelegate() = default;
    virtual void onPressIconAddBank(const ResponseSupportBankList::BankData& /* bank */) {}
    virtual void onPressUtilIcon(const ResponseAppConfig::SubService& /* uti */) {}
};

// Up to four banks or services side by side. It is as high as its longest name makes it.
//
//     cell->delegate = shared(this);
//     cell->showIcons(banks.mid(at.row * CardIconHorizontalCell::capacity));
class CardIconHorizontalCell : public BaseTableViewCell {
public:
    static constexpr qsizetype capacity = 4;

    std::weak_ptr<CardIconHorizontalCellDelegate> delegate;

    // Both show the first four. Before the identity check every service is dimmed.
    void showIcons(const QList<ResponseSupportBankList::BankData>& banks);
    void showIconsUtility(const QList<ResponseAppConfig::SubService>& services, bool isKyc = true);

    void prepareForReuse() override { clear(); }

private:
    void clear();

    Outlet<CardIconView> icons[capacity]{{this, "icon1"}, {this, "icon2"}, {this, "icon3"}, {this, "icon4"}};
};
