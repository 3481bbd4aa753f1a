#pragma once

#include "Features/Bases/Toasts/ToastLoadingView.h"
#include "Support/BackendTest.h"
#include "Support/Phone.h"

class ScreenTest : public ::testing::Test, public Phone {
protected:
    explicit ScreenTest(const QSizeF& size = {375, 812}) : Phone(size) {}
};

// The kit's own screens, for a signed-in user and with the stand-in back end.
class KitScreenTest : public BackendTest, public Phone {
protected:
    explicit KitScreenTest(const QSizeF& size = {375, 812}) : Phone(size) {}

    bool isCovered() const { return find<ToastLoadingView>(); } // while something loads
};
