#pragma once

#include "Platform/UIKit/UILabel.h"
#include "Platform/UIKit/UIStackView.h"
#include "Platform/UIKit/UIViewController.h"

struct UIAlertAction {
    enum class Style { Default, Cancel };

    QString title;
    Style style = Style::Default;
    std::function<void()> handler;
};

// A small dialog over what is shown, with buttons that close it: in the middle, or at the bottom as a list of choices.
// A press closes it first; then the handler runs.
class UIAlertController : public UIViewController {
public:
    enum class Style { Alert, ActionSheet };

    explicit UIAlertController(const QString& title = {}, const QString& message = {}, Style style = Style::Alert);

    void addAction(const UIAlertAction& action) { actionList.push_back(action); }
    const std::vector<UIAlertAction>& actions() const { return actionList; }

    const QString title, message;
    const Style preferredStyle;

    void viewDidLoad() override;
    void viewWillAppear() override;

private:
    bool isPair() const { return preferredStyle == Style::Alert && actionList.size() == 2; } // side by side
    void addButton(const UIAlertAction& action);
    void press(const UIAlertAction& action);

    Outlet<UIView> backdrop{this, "backdrop"};
    Outlet<UIStackView> card{this, "card"};
    Outlet<UIStackView> texts{this, "texts"};
    Outlet<UILabel> titleLabel{this, "titleLabel"};
    Outlet<UILabel> messageLabel{this, "messageLabel"};
    Outlet<UIStackView> choices{this, "choices"};
    Outlet<UIStackView> cancelCard{this, "cancelCard"};
    std::vector<UIAlertAction> actionList;
};
