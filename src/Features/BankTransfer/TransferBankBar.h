#pragma once

class BaseViewController;
class UIView;

enum class InfoButton { Hidden, Shown };

// The navigation bar of the screens of a bank transfer.
void addTransferBankBar(BaseViewController& screen, UIView& naviBox, InfoButton infoButton);
