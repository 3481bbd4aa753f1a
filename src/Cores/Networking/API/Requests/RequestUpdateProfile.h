/*
 * Pairs eight text members with their JSON keys. `fields` takes both the visitor and the profile
 * as `auto&`, so the one list serves any visitor that can be called with a key and a member.
 */
#pragma once

#include "Platform/Foundation/JSON.h"

// The personal data that the user confirmed during identity verification.
struct RequestUpdateProfile {
    QString fullName;
    QString birthDay;
    QString idNumber;
    QString idIssuePlace;
    QString idIssueDate;
    QString address;
    QString gender;
    QString nationality;

    static void fields(auto& json, auto& profile) {
        json("fullName", profile.fullName);
        json("birthDay", profile.birthDay);
        json("idNumber", profile.idNumber);
        json("idIssuePlace", profile.idIssuePlace);
        json("idIssueDate", profile.idIssueDate);
        json("address", profile.address);
        json("gender", profile.gender);
        json("nationality", profile.nationality);
    }
};
