#include "Features/Bases/Linking/ExpandableView.h"

#include "Support/ScreenTest.h"

TEST_F(ScreenTest, ATitleOpensAndClosesTheTextBelowIt) {
    const auto form = std::make_shared<UIView>();
    form->setFrame(window->bounds());
    window->addSubview(form);
    const auto view = loadView<ExpandableView>();
    int opened = 0;
    view->contentString = "<p>Đọc <a href='https://bank.example/terms'>điều khoản</a></p>";
    view->isHtml = true;
    view->scrollToItemAfterCollapsed = [&] {
        ++opened;
        EXPECT_GT(view->frame().height(), 70);
    };
    view->setTranslatesAutoresizingMaskIntoConstraints(false);
    form->addSubview(view);
    EXPECT_FALSE(shows("Đọc"));
    EXPECT_EQ(view->frame().height(), 60);

    auto* header = outlet("headerView");
    for (int i = 0; i < 5; ++i) tap(header); // quickly
    advance(1);
    EXPECT_EQ(opened, 3);
    EXPECT_GT(view->frame().height(), 70);
    EXPECT_EQ(complaints(), QStringList());
    tap(header);
    advance(1);
    EXPECT_EQ(view->frame().height(), 60);
    EXPECT_EQ(opened, 3);
}
