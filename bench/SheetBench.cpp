#include "Features/Bases/Credentials/HDBankOTPInputView.h"
#include "Features/Bases/Credentials/PinVerifyView.h"
#include "Features/Bases/Sheets/ModalServiceType.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/UIKit/LayoutFile.h"
#include "Platform/UIKit/UIWindow.h"

#include <QPainter>
#include <benchmark/benchmark.h>

namespace {

ModalData pinSheet() {
    return {.showSubmit = false,
            .title = "PIN",
            .contentHeight = PinVerifyView::height,
            .childView = loadView<PinVerifyView>()};
}
ModalData codeSheet() { return loadView<HDBankOTPInputView>()->modalData(); }

// From the call to the first painted frame, on a phone with two pixels a point.
void openingASheet(benchmark::State& state, ModalData (*sheet)()) {
    auto& queue = DispatchQueue::main();
    queue.holdClock();
    const auto window = std::make_shared<UIWindow>();
    UIWindow::setKey(window);
    const auto screen = std::make_shared<UIViewController>();
    const auto label = std::make_shared<UILabel>();
    label->setText("A screen has been shown before");
    screen->view()->addSubview(label);
    window->setRootViewController(screen);
    queue.advance(1);
    auto picture = window->image(2);
    for (auto _ : state) {
        WireframeService::openModal(ModalServiceType::commonPopup{sheet()});
        queue.advance(0.15); // halfway through the transition, so that there is something to paint
        QPainter painter(&picture);
        painter.setRenderHint(QPainter::Antialiasing);
        window->render(painter);
        state.PauseTiming();
        window->rootViewController()->dismiss(false);
        queue.advance(1);
        state.ResumeTiming();
    }
    UIWindow::setKey(nullptr);
}
BENCHMARK_CAPTURE(openingASheet, firstOfAll, codeSheet)->Iterations(1)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(openingASheet, pin, pinSheet)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(openingASheet, code, codeSheet)->Unit(benchmark::kMillisecond);

}
