#include "SampleCodesWindow.h"

#include "Backend/SampleCodes.h"
#include "Devices/StandInCamera.h"
#include "Platform/Devices/PhotoLibrary.h"
#include "Platform/Devices/QRCode.h"
#include "Platform/UIKit/UIViewController.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"

#include <QBoxLayout>
#include <QLabel>
#include <QPainter>
#include <QPointer>
#include <QPushButton>
#include <QTimer>

// The file's name is only a time, so the picture says what it is.
static UIImage photoOf(const SampleCode& sample) {
    const auto code = QRCode::draw(sample.text)->pixels();
    QImage photo(code.size() + QSize(80, 120), QImage::Format_RGB32);
    photo.fill(Qt::white);
    QPainter painter(&photo);
    painter.drawImage(40, 40, code);
    painter.drawText(QRect(0, photo.height() - 70, photo.width(), 50), Qt::AlignCenter, sample.name);
    painter.end();
    return UIImage(photo);
}

// One after the other, since two of the same moment would get the same name.
static void save(QList<SampleCode> samples, QPointer<QLabel> status) {
    if (samples.isEmpty()) return status->setText("Saved to your folder of pictures.");
    const auto photo = photoOf(samples.takeFirst());
    UIImageWriteToSavedPhotosAlbum(photo, [=](const std::optional<QString>& error) {
        if (status) error ? status->setText(*error) : save(samples, status);
    });
}

SampleCodesWindow::SampleCodesWindow(const QString& phone, QWidget* host) : QWidget(host, Qt::Tool) {
    setWindowTitle("Sample codes");
    setAttribute(Qt::WA_ShowWithoutActivating);
    auto* column = new QVBoxLayout(this);
    const auto addButton = [&](const QString& title, auto onClick) {
        auto* button = new QPushButton(title);
        connect(button, &QPushButton::clicked, this, onClick);
        column->addWidget(button);
    };

    const auto samples = sampleCodes(phone);
    column->addWidget(new QLabel("Hold up to the camera:"));
    for (const auto& sample : samples)
        addButton(sample.name, [=, this] {
            if (camera) camera->holdUp(QRCode::draw(sample.text)->pixels(), StandInCamera::scanFrame);
        });

    auto* status = new QLabel;
    column->addSpacing(12);
    addButton("Save them all as photos", [=] { save(samples, status); });
    column->addWidget(status);

    StandInCamera::onRunning = [this](StandInCamera* running) { follow(running); };
}

SampleCodesWindow::~SampleCodesWindow() { StandInCamera::onRunning = nullptr; }

// The identity check runs the camera too. Whose it is shows once the screens stand still.
void SampleCodesWindow::follow(StandInCamera* running) {
    camera = running;
    QTimer::singleShot(400, this, [this] {
        const auto* top = getTopViewController();
        if (!camera || !top || top->className() != "QRViewController") return hide();
        adjustSize();
        const auto host = parentWidget()->frameGeometry();
        move(std::max(host.left() - width() - 16, 0), host.top());
        show();
    });
}
