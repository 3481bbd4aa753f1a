#pragma once

#include "Features/Bases/Providers/PickProviderCell.h"
#include "Features/Bases/Sheets/ModalChild.h"
#include "Features/Bases/Sheets/ModalData.h"
#include "Platform/UIKit/UITableView.h"
#include "Supports/Texts/String+Texts.h"

#include <variant>

// The content of a sheet to pick one provider, package or carrier from. The choice is told when the sheet has closed.
//
//     const auto picker = loadView<ModalBillingProviderView>();
//     picker->setData(carriers, whileOpen([this](const TopupProvider& carrier) { choose(carrier); }));
//     openModal(picker->modalData(String::chon_nha_cung_cap()));
class ModalBillingProviderView : public UIView, public ModalChild, public UITableViewDelegate {
public:
    template <class Kind, class OnSelect> void setData(const QList<Kind>& items, OnSelect onSelect) {
        data = QList<Item>(items.begin(), items.end());
        onSelectItem = [onSelect](const Item& item) { onSelect(std::get<Kind>(item)); };
    }
    void setNotice(const QString& notice); // above the rows

    double viewHeight() const;
    ModalData modalData(const QString& title); // the sheet around it, with room for the notice

    void awakeFromNib() override { tableBody->setDelegate(shared(this)); }
    void didMoveToSuperview() override { tableBody->reloadData(); }

private:
    using Item =
        std::variant<ResponseBillProvider, ResponseMyBill::PackageList, TopupMobileDataProvider::TopupProvider>;

    qsizetype numberOfRowsInSection(UITableView&, qsizetype) override { return data.size(); }
    std::shared_ptr<UITableViewCell> cellForRowAt(UITableView& table, IndexPath at) override;
    void didSelectRowAt(UITableView&, IndexPath at) override;

    QList<Item> data;
    std::function<void(const Item&)> onSelectItem;

    Outlet<UIView> viewNotice{this, "viewNotice"};
    Outlet<UILabel> labelNotice{this, "labelNotice"};
    Outlet<UITableView> tableBody{this, "tableBody"};
};
