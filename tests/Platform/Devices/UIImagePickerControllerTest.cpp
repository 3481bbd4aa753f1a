#include "Platform/Devices/UIImagePickerController.h"

#include "Platform/UIKit/ScreenStack.h"
#include "Platform/UIKit/UIWindow.h"
#include "Support/FakeCamera.h"
#include "Support/TestCase.h"

namespace {

class ImagePicker : public testing::Test {
protected:
    // Chooses nothing itself: answer is filled when the picker asks and emptied when it stops
    // asking, so the tests can see whether a question is open.
    struct Library : PhotoLibrary {
        void choose(std::function<void(Choice)> answer) override { this->answer = std::move(answer); }
        void stopChoosing() override { answer = nullptr; }
        void save(const UIImage&, std::function<void(std::optional<QString>)>) override {}

        std::function<void(Choice)> answer; // while the user is choosing
    };
    struct Delegate : UIImagePickerControllerDelegate {
        void imagePickerControllerDidFinishPicking(UIImagePickerController* picker,
                                                   const std::optional<UIImage>& image) override {
            picked += image ? QString::number(image->size().width()) : "none";
            // Without an image the picker is left open, so the user can choose again.
            if (image && closes) picker->dismiss();
        }
        QStringList picked;
        bool closes = true;
    };

    ImagePicker() {
        PhotoLibrary::shared = library;
        picker->delegate = delegate;
        window->setRootViewController(root);
    }
    // PhotoLibrary::shared is static; system was initialized before the constructor's body
    // replaced it, so it holds the original.
    ~ImagePicker() override { PhotoLibrary::shared = system; }

    void present() {
        root->present(picker);
        advance(1);
    }
    static UIImage picture(int width) {
        QImage pixels(width, 10, QImage::Format_RGB32);
        pixels.fill(Qt::white);
        return UIImage(pixels);
    }

    const std::shared_ptr<PhotoLibrary> system = PhotoLibrary::shared;
    const std::shared_ptr<Library> library = std::make_shared<Library>();
    const std::shared_ptr<Delegate> delegate = std::make_shared<Delegate>();
    const std::shared_ptr<UIWindow> window = std::make_shared<UIWindow>();
    const std::shared_ptr<UIViewController> root = std::make_shared<UIViewController>();
    const std::shared_ptr<UIImagePickerController> picker = std::make_shared<UIImagePickerController>();
};

}

TEST_F(ImagePicker, ServesManyTimes) {
    present();
    library->answer({.isCancelled = true});
    EXPECT_TRUE(root->presentedViewController());
    advance(1);
    EXPECT_FALSE(root->presentedViewController()); // nobody handled it, so it closed itself
    present();
    library->answer({});
    advance(1);
    library->answer({.image = picture(20)}); // the first choice was no picture, and the user goes on
    advance(1);
    EXPECT_EQ(delegate->picked, (QStringList{"none", "20"}));
    EXPECT_FALSE(root->presentedViewController());

    present();
    // A copy, since dismissing empties the library's own. Called after the picker has gone, it
    // must not reach the delegate, whose count stays at 2.
    const auto late = library->answer;
    picker->dismiss();
    advance(1);
    EXPECT_FALSE(library->answer);
    late({.image = picture(30)});
    advance(1);
    EXPECT_EQ(delegate->picked.size(), 2);
}

TEST_F(ImagePicker, AsksNoMoreWhileItsDelegateIsBusyWithAPicture) {
    delegate->closes = false;
    present();
    // Takes the function out of the library before calling it, so a new question would show as a
    // filled answer.
    std::exchange(library->answer, nullptr)({.image = picture(20)});
    advance(1);
    EXPECT_EQ(delegate->picked, QStringList{"20"});
    EXPECT_FALSE(library->answer);
}

TEST_F(ImagePicker, AsksNothingWhenItGoesBeforeItHasComeIn) {
    root->present(picker);
    // Too short for the picker to have come in, so it goes before it could ask the library.
    advance(0.1);
    window->screens().closeAbove(*root);
    advance(1);
    EXPECT_FALSE(library->answer);
}

TEST_F(ImagePicker, TakesAPhoto) {
    const auto isAvailable = [] {
        return UIImagePickerController::isSourceTypeAvailable(UIImagePickerController::SourceType::Camera);
    };
    auto camera = FakeCamera::plugIn();
    EXPECT_TRUE(isAvailable());
    picker->sourceType = UIImagePickerController::SourceType::Camera;
    present();
    ASSERT_TRUE(camera->show);
    // Taps 56 points above the bottom of a height of 812. This asks for the photo, so the picture
    // has to be shown afterwards.
    window->touchBegan({187, 812 - 56});
    window->touchEnded({187, 812 - 56});
    camera->show(picture(40).pixels());
    advance(1);
    EXPECT_EQ(delegate->picked, QStringList{"40"});
    EXPECT_FALSE(camera->show);
    camera.reset();
    EXPECT_FALSE(isAvailable());
}
