#pragma once

#include "Features/Bases/Alerts/AlertV2ViewData.h"
#include "Features/Bases/Alerts/BaseModalViewType.h"
#include "Features/Bases/Sheets/ModalData.h"
#include "Features/Bases/Sheets/ModalDelegate.h"
#include "Features/Bases/Sources/Pickers/SourcePickerInput.h"
#include "Supports/Router/WireframeService.h"

// The modals that a screen opens over itself, each with what it shows and whom it tells:
//
//     WireframeService::openModal(ModalServiceType::alertPopup{data});
//
// The classes of the modals derive from what they are given here.
namespace ModalServiceType {

using Action = std::function<void()>;

// The picker of the source of funds.
struct selectorBankCard {
    SourcePickerInput data;
    WireframeService::Delegate delegate; // hears the pick; without one nothing opens
};

// The bottom sheet.
struct commonPopup {
    ModalData modalData;
    std::weak_ptr<ModalDelegate> delegate;
};

struct alertPopup {
    AlertV2ViewData data;
};

// The state of the identity check, over the whole screen.
struct fullModal {
    BaseModalViewType childView = BaseModalViewType::OTHER;
    Action dismissModal;
    Action handleSupportCenter;
    Action handleConfirmKyc;
};

// Says that an identity check is needed, and leads to it.
struct kycModal {
    WireframeService::Delegate delegate;
};

// What the screen behind `kycModal` has beside its opener.
struct KycPrompt {
    Action onSubmit;
};

struct photoFullScreen {
    ZPay::Dictionary data;
};

// The question before logging out.
struct confirmPopup {
    Action handleConfirm;
};

}

namespace WireframeService {

void openModal(const ModalServiceType::selectorBankCard& modal, Completion onComplete = {});
void openModal(const ModalServiceType::commonPopup& modal, Completion onComplete = {});
void openModal(const ModalServiceType::alertPopup& modal, Completion onComplete = {});
void openModal(const ModalServiceType::fullModal& modal, Completion onComplete = {});
void openModal(const ModalServiceType::kycModal& modal, Completion onComplete = {});
void openModal(const ModalServiceType::photoFullScreen& modal, Completion onComplete = {});
void openModal(const ModalServiceType::confirmPopup& modal, Completion onComplete = {});

}
