#include "Support/LooksTest.h"

#include "Platform/Foundation/URLSession.h"

// A tenant's colours are its own choice: white on them, and the operator's yellow as an accent.
static bool isTenantsChoice(const QString& complaint) {
    if (!complaint.contains("weak contrast")) return false;
    const bool isOnColour = QColor(complaint.right(7)).hsvSaturationF() > 0.5;
    return complaint.contains("#fdb913") || (complaint.contains("in #ffffff") && isOnColour);
}

void lookAt(Phone& phone, const QString& name, const QStringList& intended) {
    const auto usual = phone.window->frame();
    for (const auto& [suffix, frame] : {std::pair{"-small", QRectF(0, 0, 320, 568)}, {"", usual}}) {
        phone.window->setFrame(frame);
        phone.window->layoutIfNeeded();
        waitUntil(URLSession::isIdle); // the pictures of rows that came into view
        phone.window->layoutIfNeeded();
        phone.draw(name + suffix);
        auto complaints = phone.complaints();
        complaints.removeIf([&](const QString& complaint) {
            return isTenantsChoice(complaint) ||
                   std::ranges::any_of(intended, [&](const QString& part) { return complaint.contains(part); });
        });
        if (!complaints.isEmpty()) ADD_FAILURE() << qPrintable(name + suffix + ": " + complaints.join("; "));
    }
}
