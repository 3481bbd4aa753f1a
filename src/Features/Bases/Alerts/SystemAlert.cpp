#include "Features/Bases/Alerts/SystemAlert.h"

#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/UIKit/UIAlertController.h"
#include "Supports/Router/WireframeService.h"
#include "Supports/Texts/String+Texts.h"

void showAlertTypeSystem(const QString& message, std::function<void()> callback, const QString& title,
                         const QString& buttonTitle) {
    const auto text = message.isEmpty() ? String::da_co_loi_xay_ra_vui_long_thu_lai_sau() : message;
    const auto alert = std::make_shared<UIAlertController>(title, text);
    const bool onlyTells = !callback;
    alert->addAction({buttonTitle, UIAlertAction::Style::Default, [callback = std::move(callback)] {
                          if (callback) DispatchQueue::main().async(callback);
                      }});
    WireframeService::withTopScreen(nullptr, [alert, onlyTells](UIViewController& top) {
        const auto* shown = dynamic_cast<UIAlertController*>(&top);
        const bool isTold = shown && onlyTells && shown->message == alert->message;
        if (!isTold) top.present(alert, false);
    });
}
