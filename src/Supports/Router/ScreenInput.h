#pragma once

#include "Supports/Extensions/Dictionary+Value.h"
#include "Supports/Router/ViewControllerStateProtocol.h"

// What a screen is opened with. A screen's class derives from this, and so can be opened by its name alone.
//
//     if (const auto recipient = inputAs<ResponseGetContact>()) show(*recipient);
//     isPicker = inputValue<bool>("hideTranslate") == true;
struct ScreenInput {
    std::any inputData;                                  // a record, or a dictionary
    std::weak_ptr<ViewControllerStateProtocol> delegate; // who opened it, and hears how it ended
    // The same, if it has closed itself for this screen: nothing else keeps it then.
    std::shared_ptr<ViewControllerStateProtocol> closedOpener = nullptr;

    // Nothing, if the input is of another kind.
    template <class T> std::optional<T> inputAs() const {
        const auto* found = std::any_cast<T>(&inputData);
        return found ? std::optional(*found) : std::nullopt;
    }
    template <class T> std::optional<T> inputValue(const QString& key) const {
        const auto* dictionary = std::any_cast<ViewControllerStateProtocol::Dictionary>(&inputData);
        return dictionary ? value<T>(*dictionary, key) : std::nullopt;
    }
};

// What the kit's web screens have beside that.
struct WebPageInput {
    QString url;
};
