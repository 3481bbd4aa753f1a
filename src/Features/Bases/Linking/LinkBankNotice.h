#pragma once

#include <QtGlobal>

class BaseViewController;

// Says that the host's order needs a linked source of funds, and leads to linking one. If the user closes it instead,
// the screen's `onModalClose` finds `ModalType::merchantLinkBank`.
void showModalNoticeLinkBank(BaseViewController& screen, qint64 amount);
