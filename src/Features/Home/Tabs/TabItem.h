#pragma once

#include "Platform/Foundation/RawValue.h"
#include "Platform/UIKit/UIImage.h"
#include "Platform/UIKit/UIViewController.h"
#include "Supports/Router/ScreenInput.h"

// The tabs of the wallet apps. That of the scanner is only a gap for the round button.
enum class TabItem { home, history, qrScanner, manageCard, account };
constexpr auto rawValues(TabItem) { return std::array{"Home", "History", "QRScanner", "ManageCard", "Account"}; }

inline const QList<TabItem> allTabItems{TabItem::home, TabItem::history, TabItem::qrScanner, TabItem::manageCard,
                                        TabItem::account};

std::optional<UIImage> icon(TabItem tab);
QString displayTitle(TabItem tab);
std::shared_ptr<UIViewController> loadScreen(TabItem tab, const ScreenInput& input);
