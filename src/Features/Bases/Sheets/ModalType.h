#pragma once

// The kind of modal that a screen has open; `unknow` is none.
enum class ModalType {
    needAddBank,
    needAddHDBank,
    needKyc,
    waitingKyc,
    unknow,
    kyc,
    kycUnknowImage,
    kycUnknowSelfie,
    otpInput,
    linkBankNormal,
    linkBankHDBank,
    linkBankGlobal,
    unlinkCard,
    maintenaceService,
    tokenInvalid,
    disableFaceId,
    merchantLinkBank,
    merchantPayment,
    tokenExpired
};
