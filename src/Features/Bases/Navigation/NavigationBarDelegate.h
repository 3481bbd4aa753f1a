/*
 * Lets a bar report its presses to the screen that owns it.
 */
#pragma once

enum class HeaderBarType { normal, transactionHistory };

class NavigationBarDelegate {
public:
    virtual ~NavigationBarDelegate() = default;
    virtual void onBackPress() = 0;
    virtual void onRightButtonPress() = 0;
};
