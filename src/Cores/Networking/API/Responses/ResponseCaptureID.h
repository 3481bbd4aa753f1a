#pragma once

#include "Platform/Foundation/JSON.h"

// In all of these, `status` is one of the texts of KycStatusEnum.

struct ResponseCaptureID {
    QString status;

    static void fields(auto& json, auto& answer) { json("status", answer.status); }
};

struct ResponseCaptureSelfie {
    // What the service read from the document.
    struct ResponseKycProfile {
        std::optional<QString> idType;
        std::optional<QString> fullName;
        std::optional<QString> birthDay;
        std::optional<QString> idNumber;
        std::optional<QString> address;
        std::optional<QString> idIssuePlace;
        std::optional<QString> idIssueDate;
        std::optional<QString> gender;
        std::optional<QString> nationality;

        static void fields(auto& json, auto& profile) {
            json("idType", profile.idType);
            json("fullName", profile.fullName);
            json("birthDay", profile.birthDay);
            json("idNumber", profile.idNumber);
            json("address", profile.address);
            json("idIssuePlace", profile.idIssuePlace);
            json("idIssueDate", profile.idIssueDate);
            json("gender", profile.gender);
            json("nationality", profile.nationality);
        }
    };

    QString status;
    std::optional<ResponseKycProfile> profile;

    static void fields(auto& json, auto& answer) {
        json("status", answer.status);
        json("profile", answer.profile);
    }
};

struct ResponseKycStatus {
    QString status;
    std::optional<QString> idFront;

    static void fields(auto& json, auto& answer) {
        json("status", answer.status);
        json("idFront", answer.idFront);
    }
};
