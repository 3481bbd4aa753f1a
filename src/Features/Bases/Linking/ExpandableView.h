#pragma once

#include "Features/Bases/Views/BaseUIView.h"
#include "Platform/UIKit/UIImageView.h"
#include "Supports/Controls/LinkTextView.h"

class UIScrollView;

// The conditions of a bank link, below a title that shows and hides them.
class ExpandableView : public BaseUIView, public UITextViewDelegate {
public:
    QString contentString;
    bool isHtml = false;                              // its links open in the kit's web screen
    std::function<void()> scrollToItemAfterCollapsed; // when the text has come up, so that it can be brought into view

    static QString dataNotFound(); // as HTML, for a text that the back end has not sent

    void revealAtEndOf(UIScrollView& page); // which then scrolls there whenever the text has come up

    void awakeFromNib() override;
    bool textViewShouldInteractWith(UITextView*, const QString& url) override;

private:
    void toggle();

    Outlet<UIView> headerView{this, "headerView"};
    Outlet<UIImageView> collapseIcon{this, "collapseIcon"};
    Outlet<LinkTextView> contentTextView{this, "contentTextView"};
};
