#pragma once

#include "Features/Identity/KycInformationData.h"

// How far an identity check has come.
struct KycSubmitState {
    enum Kind {
        GetProfileThanhCong,           // `data` is ready to be confirmed
        DangXacThuc,                   // under review
        DinhDanhThanhCong,             // verified
        DinhDanhKhongThanhCong,        // rejected
        DinhDanhKhongThanhCongDoMang,  // no verdict; without an error, nothing was sent
        XacThucThongTinThanhCong,      // the data was accepted
        XacThucThongTinKhongThanhCong, // the data was refused
        LoiAnhChupCMND,                // the photos were refused
        UploadAnhChupCMNDThanhCong,    // the document was accepted: the selfie comes next
        UploadAnhSelfieThanhCong,      // the selfie was accepted: the document is being read
        NeedVisaCapture
    };

    Kind kind;
    KycInformationData data = {};
};
