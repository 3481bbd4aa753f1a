#pragma once

#include "Features/Bases/Results/TransactionStatusViewDelegate.h"
#include "Features/Bases/Screens/BaseViewController.h"

// One past transaction in full. It is opened with its ResponseTransactionDetail.
class TransactionHistoryInformationViewController : public BaseViewController, public TransactionStatusViewDelegate {
public:
    Role role() const override { return Role::HistoryDetail; }

    void viewDidLoad() override;
    void onCloseController(const Dictionary& data) override;
    void handlerError400() override {} // the origin's request says itself why it has failed

    void onPressHome(TransactionSucessView&) override {}
    void openOriginTransaction(const QString& originalId) override;
    void onPressSupport(TransactionSucessView&, const ResponseTransactionDetail& data) override;
    void onPressTransactionID(const ResponseTransactionDetail& transaction); // copies it

private:
    Outlet<UIView> headerBox{this, "headerBox"};
    Outlet<UIView> boxContent{this, "boxContent"};
};
