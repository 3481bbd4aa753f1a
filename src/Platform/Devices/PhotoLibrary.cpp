#include "Platform/Devices/PhotoLibrary.h"

#include "Platform/Foundation/Date.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/UIKit/UIWindow.h"

#include <QDateTime>
#include <QDir>
#include <QFileDialog>
#include <QPointer>
#include <QSaveFile>
#include <QStandardPaths>

namespace {

QString picturesFolder() { return QStandardPaths::writableLocation(QStandardPaths::PicturesLocation); }

// The user's folder of pictures.
class PicturesFolder : public PhotoLibrary {
public:
    void choose(std::function<void(Choice)> answer) override {
        const auto window = UIWindow::key();
        dialog =
            new QFileDialog(window && window->hasWidget() ? window->widget()->window() : nullptr, {}, picturesFolder());
        dialog->setAttribute(Qt::WA_DeleteOnClose);
        dialog->setFileMode(QFileDialog::ExistingFile);
        dialog->setNameFilters({"*.jpg *.jpeg *.png *.webp", "*"});
        QObject::connect(dialog, &QFileDialog::finished, [answer, dialog = dialog.data()](int result) {
            if (result != QDialog::Accepted) return answer({.isCancelled = true});
            QFile file(dialog->selectedFiles().value(0));
            answer({.image = file.open(QFile::ReadOnly) ? UIImage::fromData(file.readAll()) : std::nullopt});
        });
        dialog->open();
    }

    void stopChoosing() override {
        if (dialog) dialog->reject();
    }

    void save(const UIImage& image, std::function<void(std::optional<QString>)> answer) override {
        DispatchQueue::global([pixels = image.pixels(), answer = std::move(answer)] {
            QDir().mkpath(picturesFolder());
            const auto name = QDateTime::currentDateTime().toString("yyyy-MM-dd HH.mm.ss.zzz") + ".png";
            QSaveFile file(picturesFolder() + '/' + name);
            const bool isSaved = file.open(QFile::WriteOnly) && pixels.save(&file, "PNG") && file.commit();
            answer(isSaved ? std::nullopt : std::optional(file.errorString()));
        });
    }

private:
    QPointer<QFileDialog> dialog;
};

}

std::shared_ptr<PhotoLibrary> PhotoLibrary::shared = std::make_shared<PicturesFolder>();

void UIImageWriteToSavedPhotosAlbum(const UIImage& image,
                                    std::function<void(std::optional<QString> error)> completion) {
    PhotoLibrary::shared->save(image, [completion](const std::optional<QString>& error) {
        DispatchQueue::main().async([=] { completion(error); });
    });
}
