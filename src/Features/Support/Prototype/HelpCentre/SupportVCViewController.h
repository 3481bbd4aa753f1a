#pragma once

#include "Features/Bases/Screens/BaseViewController.h"
#include "Features/Support/Prototype/SupportViewModel.h"
#include "Platform/UIKit/UITableView.h"

// The prototype's help centre: common questions, contacts and reported incidents.
class SupportVCViewController : public BaseViewController, public UITableViewDelegate {
public:
    void viewDidLoad() override;

private:
    qsizetype numberOfSections(UITableView&) override { return viewModel.sections.size(); }
    qsizetype numberOfRowsInSection(UITableView&, qsizetype section) override;
    std::shared_ptr<UITableViewCell> cellForRowAt(UITableView& table, IndexPath at) override;
    void didSelectRowAt(UITableView& table, IndexPath at) override;
    bool isReadMore(IndexPath at) const;

    SupportViewModel viewModel;

    Outlet<UIView> headerBox{this, "headerBox"};
    Outlet<UITableView> tableBody{this, "tableBody"};
};
