#include "Platform/UIKit/CALayer.h"
#include "Platform/UIKit/LayoutFile.h"
#include "Platform/UIKit/UILabel.h"

#include <QLabel>
#include <QPainter>
#include <QVBoxLayout>
#include <benchmark/benchmark.h>

namespace {

constexpr int rows = 100; // of three views each
const QSize size(375, rows * 44);
const QString names[] = {"Nguyễn Văn An", "Trần Thị Bình", "Ví điện tử", "Ngân hàng liên kết"};

// The same list twice: a round picture and a name in each row.
std::shared_ptr<UIView> viewList() {
    auto list = std::make_shared<UIView>(QRectF(QPointF(), size));
    for (int i = 0; i < rows; ++i) {
        const auto row = std::make_shared<UIView>(), picture = std::make_shared<UIView>();
        const auto name = std::make_shared<UILabel>();
        row->setHeight(44);
        for (const auto& [style, value] : {std::pair{"direction", "row"}, {"align", "center"}, {"gap", "12"}})
            row->setStyle(style, QString(value));
        row->setStyle("paddingHorizontal", 16);
        row->setBackgroundColor(UIColor::white);
        picture->setWidth(24);
        picture->setHeight(24);
        picture->setBackgroundColor(UIColor::systemBlue);
        picture->layer().setCornerRadius(12);
        name->setTranslatesAutoresizingMaskIntoConstraints(false);
        name->setText(names[i % 4]);
        row->addSubview(picture);
        row->addSubview(name);
        list->addSubview(row);
    }
    return list;
}

struct RoundPicture : QWidget {
    void paintEvent(QPaintEvent*) override {
        QPainter painter(this);
        painter.setRenderHint(QPainter::Antialiasing);
        painter.setPen(Qt::NoPen);
        painter.setBrush(QColor(0, 122, 255));
        painter.drawEllipse(rect());
    }
};

std::unique_ptr<QWidget> widgetList() {
    auto list = std::make_unique<QWidget>();
    auto* column = new QVBoxLayout(list.get());
    column->setContentsMargins({});
    column->setSpacing(0);
    for (int i = 0; i < rows; ++i) {
        auto* row = new QWidget;
        auto* picture = new RoundPicture;
        row->setFixedHeight(44);
        row->setPalette(QPalette(Qt::white));
        row->setAutoFillBackground(true);
        picture->setFixedSize(24, 24);
        auto* line = new QHBoxLayout(row);
        line->setContentsMargins(16, 0, 16, 0);
        line->setSpacing(12);
        line->addWidget(picture);
        line->addWidget(new QLabel(names[i % 4]), 1);
        column->addWidget(row);
    }
    list->resize(size);
    return list;
}

QImage canvas() {
    QImage image(size, QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::white);
    return image;
}

void buildListOfViews(benchmark::State& state) {
    for (auto _ : state) viewList()->layoutIfNeeded();
}
BENCHMARK(buildListOfViews)->Unit(benchmark::kMillisecond);

void buildListOfWidgets(benchmark::State& state) {
    QWidget window;
    window.setAttribute(Qt::WA_DontShowOnScreen);
    window.show();
    for (auto _ : state) {
        const auto list = widgetList();
        list->setParent(&window);
        list->show(); // widgets are laid out when they are shown
    }
}
BENCHMARK(buildListOfWidgets)->Unit(benchmark::kMillisecond);

void paintListOfViews(benchmark::State& state) {
    auto image = canvas();
    const auto list = viewList();
    list->layoutIfNeeded();
    for (auto _ : state) {
        QPainter painter(&image);
        list->render(painter);
    }
}
BENCHMARK(paintListOfViews)->Unit(benchmark::kMillisecond);

void paintListOfWidgets(benchmark::State& state) {
    auto image = canvas();
    const auto list = widgetList();
    for (auto _ : state) list->render(&image);
}
BENCHMARK(paintListOfWidgets)->Unit(benchmark::kMillisecond);

struct SixtyViews : UIView {};

void loadLayoutFile(benchmark::State& state) {
    QStringList errors;
    LayoutFile::onError = [&](const QString& error) { errors.append(error); };
    for (auto _ : state) loadView<SixtyViews>();
    if (!errors.isEmpty()) state.SkipWithError(qPrintable(errors.first()));
}
BENCHMARK(loadLayoutFile)->Unit(benchmark::kMillisecond);

}
