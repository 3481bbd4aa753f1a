#pragma once

#include "Cores/Networking/API/Responses/ResponseSupportBankList.h"
#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Features/Bases/Inputs/InputInfomationView.h"
#include "Features/Bases/Linking/ExpandableView.h"
#include "Platform/UIKit/UIScrollView.h"

class AddInformationNapasDelegate {
public:
    virtual ~AddInformationNapasDelegate() = default;

    // Digits only; capitals without accents; month and year as four digits.
    virtual void onPresLinkBank(const QString& cardNumber, const QString& fullName, const QString& issueDate) = 0;
};

// The kit's own form for a domestic card. It sends and stores nothing itself.
class AddInformationNapasView : public UIView, public InputInfomationDelegate {
public:
    std::weak_ptr<AddInformationNapasDelegate> delegate;

    // The bank decides which numbers are valid, and which of the card's dates is asked for.
    void bindData(const ResponseSupportBankList::BankData& bank);

    void awakeFromNib() override;
    void inputFieldDidChanged(InputInfomationView* row, const QString& value) override;
    void inputDidEndEditing(InputInfomationView* row, const QString& value) override;

private:
    void renderInputView();
    void renderConditions();
    void nameChanged(const QString& typed);
    void checkName();
    bool isComplete() const { return cardNumber && nameIsValid && issueDate; }
    void submit();

    // Present while valid.
    std::optional<QString> cardNumber, issueDate;
    bool nameIsValid = false; // as of the last finished edit
    std::shared_ptr<CustomButtonView> linkBankButton;

    Outlet<UIScrollView> scrollView{this, "scrollView"};
    Outlet<UILabel> infoLabel{this, "infoLabel"};
    Outlet<InputInfomationView> nameInputView{this, "nameInputView"};
    Outlet<InputInfomationView> amountInputView{this, "amountInputView"};
    Outlet<InputInfomationView> cardNumberInputView{this, "cardNumberInputView"};
    Outlet<InputInfomationView> dateInputView{this, "dateInputView"};
    Outlet<UILabel> consentLabel{this, "consentLabel"};
    Outlet<ExpandableView> expandableView{this, "expandableView"};
    Outlet<UIView> linkBankView{this, "linkBankView"};
};
