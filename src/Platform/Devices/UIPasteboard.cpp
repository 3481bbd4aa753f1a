#include "Platform/Devices/UIPasteboard.h"

#include <QClipboard>
#include <QGuiApplication>
#include <QMimeData>

std::optional<QString> UIPasteboard::string() {
    const auto* content = QGuiApplication::clipboard()->mimeData();
    return content && content->hasText() ? std::optional(content->text()) : std::nullopt;
}

void UIPasteboard::setString(const std::optional<QString>& text) {
    text ? QGuiApplication::clipboard()->setText(*text) : QGuiApplication::clipboard()->clear();
}

void UIPasteboard::setImage(const UIImage& image) { QGuiApplication::clipboard()->setImage(image.pixels()); }
