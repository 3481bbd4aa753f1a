/*
 * Saves a picture into the Pictures folder below HOME and picks it again through the file dialog.
 * HOME points to a temporary folder meanwhile; both calls answer later, not before they return.
 */
#include "Platform/Devices/PhotoLibrary.h"

#include "Support/TestCase.h"

#include <QApplication>
#include <QDir>
#include <QFileDialog>
#include <QTemporaryDir>

TEST(PhotoLibrary, KeepsPicturesInTheUsersFolder) {
    const QTemporaryDir home;
    const auto oldHome = qgetenv("HOME");
    QImage pixels(30, 20, QImage::Format_RGB32);
    pixels.fill(Qt::red);
    const auto save = [&](const QString& home) {
        qputenv("HOME", home.toLocal8Bit());
        // The outer optional tells whether the answer has come, the inner one holds the error, so
        // an answer of nullopt means success.
        std::optional<std::optional<QString>> answer;
        UIImageWriteToSavedPhotosAlbum(UIImage(pixels), [&](const auto& error) { answer = error; });
        EXPECT_FALSE(answer);
        EXPECT_TRUE(waitUntil([&] { return answer.has_value(); }));
        return answer.value_or(std::nullopt);
    };
    EXPECT_FALSE(save("/dev/null").value_or("").isEmpty()); // no room for a folder
    EXPECT_EQ(save(home.path()), std::nullopt);
    const QDir pictures(home.filePath("Pictures"));
    ASSERT_EQ(pictures.entryList(QDir::Files).size(), 1);

    std::optional<PhotoLibrary::Choice> choice;
    const auto choose = [&](const QString& name) {
        choice.reset();
        PhotoLibrary::shared->choose([&](const PhotoLibrary::Choice& made) { choice = made; });
        EXPECT_FALSE(choice);
        for (auto* widget : QApplication::topLevelWidgets()) {
            auto* dialog = qobject_cast<QFileDialog*>(widget);
            if (!dialog || !dialog->isVisible()) continue;
            dialog->selectFile(pictures.filePath(name));
            // QFileDialog declares done() protected, so the call goes through QDialog. An empty
            // name stands for the user's cancelling.
            static_cast<QDialog*>(dialog)->done(name.isEmpty() ? QDialog::Rejected : QDialog::Accepted);
        }
    };
    choose(pictures.entryList(QDir::Files).first());
    ASSERT_TRUE(choice && choice->image);
    EXPECT_EQ(choice->image->size(), QSizeF(30, 20));
    choose("");
    EXPECT_TRUE(choice && choice->isCancelled);
    // HOME belongs to the whole process, so later tests would get the deleted folder.
    qputenv("HOME", oldHome);
}
