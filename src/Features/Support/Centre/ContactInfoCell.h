#pragma once

#include "Features/Bases/Views/BaseTableViewCell.h"
#include "Platform/UIKit/UILabel.h"

// The operator's e-mail address and hotline, and the way to its FAQ page.
class ContactInfoCell : public BaseTableViewCell {
public:
    static void sendMail(const QString& mailAdrr, const QString& subject, const QString& body);

    void awakeFromNib() override;
    void onTapViewHandler(UIView&) override;

private:
    Outlet<UIView> issueMenu{this, "issueMenu"};
    Outlet<UILabel> supportEmail{this, "supportEmail"};
    Outlet<UILabel> supportPhone{this, "supportPhone"};
};
