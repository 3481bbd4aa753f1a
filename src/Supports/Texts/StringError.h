#pragma once

#include <QString>
#include <optional>

// The messages of result codes, in Vietnamese: who shows one passes it through MultiLangueString::text.
namespace StringError {

enum class TypeError {
    resCode,       // the back end's own codes
    resCodeHDBank, // the partner bank's
    resCodeHPV,    // the identity check's
    resCodeWay4,   // the card core's
    resCodeVNPQR,  // the QR payment network's
    network,       // no connection, whatever the code
};

// An unknown or absent code gives a general message.
QString code(const std::optional<QString>& err, TypeError type);

}
