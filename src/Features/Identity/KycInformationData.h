#pragma once

#include <QString>

// What was read from a document, and what the user confirms. Dates are confirmed as "dd/MM/yyyy".
struct KycInformationData {
    inline static const QString male = "Nam", female = "Nữ";

    QString name;
    QString birthday;
    QString cmnd; // the document's number
    QString makeDate;
    QString address;
    QString gender; // one of the two above, or as it came
    QString makePlace;
    QString nationality;
    QString typeOfID = "CMND"; // anything else is a passport

    bool isIdentityCard() const { return typeOfID == "CMND"; }
};
