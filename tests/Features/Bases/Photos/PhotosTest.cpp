/*
 * Checks the tile that picks or shows a photo and the viewer that fills the screen. The tile's
 * callbacks write words into a list, and a library put in for the test answers at once with one
 * plain picture, so a tap can be followed from the tile to its owner. The viewer is opened through
 * the wireframe from a dictionary, and its tests look at the header and at the screen that
 * presents it.
 */
#include "Features/Bases/Photos/PhotoCollectionViewCell.h"
#include "Features/Bases/Sheets/ModalServiceType.h"
#include "Support/LooksTest.h"

namespace {

UIImage photo() {
    QImage pixels(400, 300, QImage::Format_RGB32);
    pixels.fill(QColor("#5B8C7B"));
    return UIImage(pixels);
}

void openViewer(const ZPay::Dictionary& data) {
    WireframeService::openModal(ModalServiceType::photoFullScreen{data});
    advance(1);
}

struct OnePhotoLibrary : PhotoLibrary {
    void choose(std::function<void(Choice)> answer) override {
        ++asked;
        answer({.image = photo()});
    }
    void save(const UIImage&, std::function<void(std::optional<QString>)>) override {}

    int asked = 0;
};

class PhotoCollectionViewCellTest : public KitScreenTest {
protected:
    PhotoCollectionViewCellTest() {
        const auto screen = open(std::make_shared<UIViewController>());
        screen->view()->addSubview(cell);
        cell->setFrame({0, 0, 104, 104});
        cell->handleSelectedImage = [this](const UIImage&) { heard << "selected"; };
        cell->handleTakePhoto = [this] { heard << "take"; };
        cell->handleRemoveImage = [this] { heard << "remove"; };
        cell->handleFullscreenPhoto = [this] { heard << "full screen"; };
    }
    ~PhotoCollectionViewCellTest() override { PhotoLibrary::shared = ownLibrary; }

    // Has to be declared before ownLibrary, which puts it in as the shared library and keeps the
    // former one for the destructor.
    const std::shared_ptr<OnePhotoLibrary> library = std::make_shared<OnePhotoLibrary>();
    const std::shared_ptr<PhotoLibrary> ownLibrary = std::exchange(PhotoLibrary::shared, library);
    const std::shared_ptr<PhotoCollectionViewCell> cell = loadView<PhotoCollectionViewCell>();
    QStringList heard;
};

TEST_F(PhotoCollectionViewCellTest, AnAddTilePicksFromTheLibraryAndClosesIt) {
    tap(cell.get());
    advance(2);
    EXPECT_EQ(heard, QStringList{"selected"});
    EXPECT_FALSE(cell->viewController()->presentedViewController());
}

TEST_F(PhotoCollectionViewCellTest, ACameraTileLeavesEverythingToItsOwner) {
    cell->cellType = PhotoCollectionViewCell::CellType::camera;
    // The remove button only tells the owner. The photo stays, so the next tap asks for the full
    // screen, and after clearImage a tap asks for a new photo.
    cell->renderImage(photo());
    tap(outlet("removeImgButton"));
    tap(cell.get());
    cell->clearImage();
    tap(cell.get());
    advance(2);
    EXPECT_EQ(heard, (QStringList{"remove", "full screen", "take"}));
    EXPECT_EQ(library->asked, 0);
}

using ImageFullScreenViewControllerTest = KitScreenTest;

TEST_F(ImageFullScreenViewControllerTest, ThePhotoHidesAndShowsTheHeader) {
    open(std::make_shared<UIViewController>());
    openViewer({{"image", photo()}, {"imgIndex", QString("2/3")}});
    // A tap on the header leaves it up, while a tap on the photo hides it or brings it back.
    tap("2/3");
    EXPECT_TRUE(shows("2/3"));
    tap(outlet("fullImgView"));
    EXPECT_FALSE(shows("2/3"));
    tap(outlet("fullImgView"));
    EXPECT_TRUE(shows("2/3"));
}

TEST_F(ImageFullScreenViewControllerTest, ClosesAlsoWithoutAPhoto) {
    const auto opener = open(std::make_shared<UIViewController>());
    // A text in place of the picture, and no index: the viewer must still open and close.
    openViewer({{"image", QString("no picture")}});
    ASSERT_TRUE(opener->presentedViewController());
    tap(outlet("closeFullImgView"));
    advance(1);
    EXPECT_FALSE(opener->presentedViewController());
}

using PhotosLooks = LooksTest<>;
IN_BOTH_LANGUAGES(PhotosLooks);

TEST_P(PhotosLooks, Viewer) {
    open(std::make_shared<UIViewController>());
    openViewer({{"image", photo()}, {"imgIndex", QString("2/3")}});
    look("photos-viewer");
}

}
