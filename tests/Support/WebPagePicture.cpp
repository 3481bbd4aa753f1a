#include "Support/WebPagePicture.h"

#include "Support/Phone.h"

#include <QWidget>

void drawWebPage(Phone& phone, const QString& name, const QColor& mark, const std::function<void()>& open) {
    const std::unique_ptr<QWidget> widget(phone.window->widget());
    widget->show();
    open();
    for (const auto& [suffix, size] : {std::pair{"-small", QSize(320, 568)}, {"", QSize(375, 812)}}) {
        const auto isPainted = [&, size] {
            const auto picture = phone.window->image();
            int rows = 0;
            for (int y = 0; picture.size() == size && y < size.height(); ++y)
                rows +=
                    picture.pixelColor(size.width() - 24, y) == mark && picture.pixelColor(size.width() - 8, y) != mark;
            return qAbs(rows - 48) <= 2; // not an earlier picture that was stretched or cut
        };
        widget->resize(size);
        // The engine's first start on a busy machine takes longer than one wait.
        EXPECT_TRUE(waitUntil(isPainted) || waitUntil(isPainted) || waitUntil(isPainted)) << qPrintable(name + suffix);
        phone.draw(name + suffix);
    }
}
