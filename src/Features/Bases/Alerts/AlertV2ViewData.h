#pragma once

#include <QString>
#include <functional>

// An alert with a picture. Its texts are shown as they are; a font needs a name and a size.
struct AlertV2ViewData {
    using Action = std::function<void()>;

    QString topTitle;
    QString topTitleFont;
    double topTitleSize = 0;
    QString image;
    QString title;
    QString titleFont;
    double titleSize = 0;
    QString message;
    QString messageFont;
    double messageSize = 0;
    QString attributedContent; // the phrase of the message to emphasise
    QString textSubmit;
    Action onSubmit;
    Action onClose;
    bool showButtonBelowSubmit = false;
    QString titleBelowSubmit;
    Action onButtonBelowSubmitPress;
    bool showCloseButton = true;
    bool showButtonLeftOfSubmit = false;
    QString titleLeftOfSubmit;
    Action onButtonLeftOfSubmitPress;
    bool showTopUnderLine = false;
};
