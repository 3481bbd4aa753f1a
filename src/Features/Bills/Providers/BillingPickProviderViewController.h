#pragma once

#include "Features/Bases/Inputs/SearchField.h"
#include "Features/Bills/BillViewController.h"
#include "Platform/UIKit/UITableView.h"

// Opened with a service, it lists that service's providers and leads on to the customer code. Opened with a provider,
// it lists that provider's children, and closes with the one that was picked.
class BillingPickProviderViewController : public BillViewController,
                                          public UITableViewDelegate,
                                          public UITextFieldDelegate {
public:
    struct Choice {
        std::optional<ResponseBillProvider> parent, child;
    };
    // What a list of children has closed with; none for the report of any other screen.
    static std::optional<Choice> choiceIn(const Dictionary& data);

    void viewDidLoad() override;
    void onCloseController(const Dictionary& data) override;

private:
    struct Row {
        ResponseBillProvider parent;
        std::optional<ResponseBillProvider> child;
    };

    QString barTitle() const;
    QString typedKey() const { return searchField->text().trimmed(); }
    void getProvides();
    void refresh();
    void onPressSearch();
    void onTypeKey();
    void showProviders();
    void toggle(const ResponseBillProvider& parent);
    Choice choiceOf(const Row& row) const;
    void enterCode(const Choice& choice, bool animation);

    qsizetype numberOfRowsInSection(UITableView&, qsizetype) override { return cellData.size(); }
    std::shared_ptr<UITableViewCell> cellForRowAt(UITableView& table, IndexPath at) override;
    void didSelectRowAt(UITableView&, IndexPath at) override;
    bool textFieldShouldReturn(UITextField*) override;

    QList<Row> cellData;

    Outlet<SearchField> searchField{this, "searchField"};
    Outlet<UITableView> tableBody{this, "tableBody"};
};
