#pragma once

#include "Platform/Foundation/URL.h"
#include "Platform/UIKit/UIButton.h"
#include "Platform/UIKit/UIViewController.h"

#include <variant>

// The share sheet for a link or a picture.
class UIActivityViewController : public UIViewController {
public:
    using Item = std::variant<URL, UIImage>;

    explicit UIActivityViewController(Item item = URL());

    // Runs when the sheet has gone. Completed: the user did share.
    std::function<void(bool completed)> completionWithItemsHandler;

    // A host that has a way of sharing puts it here; it may answer from any thread. Without it, the user can copy the
    // item, or save a picture.
    static std::function<void(const Item& item, std::function<void(bool completed)> answer)> share;

    void viewDidLoad() override;
    void viewDidAppear() override;

private:
    void copy();
    void save();
    void finish(bool completed);

    const Item item;
    Outlet<UIView> panelView{this, "panelView"};
    Outlet<UILabel> linkLabel{this, "linkLabel"};
    Outlet<UIImageView> pictureView{this, "pictureView"};
    Outlet<UIButton> copyButton{this, "copyButton"};
    Outlet<UIButton> saveButton{this, "saveButton"};
    Outlet<UIButton> cancelButton{this, "cancelButton"};
};
