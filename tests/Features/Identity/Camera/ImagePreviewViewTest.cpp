/*
 * Checks that the shared preview reports its closing through the callback, once for a tap on the
 * button, and leaves nothing behind in its parent.
 */
#include "Features/Identity/Camera/ImagePreviewView.h"

#include "Features/Identity/IdentityTest.h"

namespace {

using ImagePreviewViewTest = IdentityTest;

TEST_F(ImagePreviewViewTest, ClosesOnceByItsButtonOrAtOnceWithoutAPicture) {
    auto& parent = *open(std::make_shared<UIViewController>())->view();
    int closed = 0;
    ImagePreviewView::shared()->show(UIImage::named("fail 64"), {}, parent, [&] { ++closed; });
    EXPECT_EQ(closed, 0);
    tapOutlet("closeButton");
    EXPECT_EQ(closed, 1);
    // Without a picture the callback runs within show itself, so the count goes from 1 to 2
    // without a tap.
    ImagePreviewView::shared()->show({}, {}, parent, [&] { ++closed; });
    EXPECT_EQ(closed, 2);
    EXPECT_TRUE(parent.subviews().empty());
}

}
