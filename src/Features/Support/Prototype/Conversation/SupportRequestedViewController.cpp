#include "Features/Support/Prototype/Conversation/SupportRequestedViewController.h"

#include "Features/Bases/Buttons/CustomButtonView.h"
#include "Features/Support/Prototype/Conversation/SupportCollectionImagesCell.h"
#include "Features/Support/Prototype/Conversation/SupportMessageRightCell.h"
#include "Features/Support/Prototype/Conversation/SupportMessageTimeCell.h"
#include "Features/Support/Prototype/Conversation/SupportSpacerCell.h"
#include "Features/Support/Texts.h"
#include "Supports/Extensions/Date+Format.h"
#include "Supports/Extensions/MainThread.h"
#include "Supports/Texts/String+Texts.h"

#include <QRandomGenerator>

static const Registered<SupportRequestedViewController> registered;

void SupportRequestedViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    addNavigationBar(*headerBox);
    setTitle(String::yeu_cau_ho_tro());
    loadView<CustomButtonView>()->addToParent(
        *buttonSubmitNewRequestView, String::yeu_cau_ho_tro(), [] {}, CustomButtonView::type_2);
    boxStatusRequestModelView->showIfIncident(inputData);
    placeholder = std::make_shared<PlaceholderText>(String::nhap_thong_tin(), "333333");
    placeholder->attach(*inputContentRequest);
    tableBody->contentInset.bottom = 16;
    tableBody->setDelegate(shared(this));
    registerTapGesture(*viewSendMessage);
    registerTapGesture(*imagePickImage);
    scrollToBottom();
}

void SupportRequestedViewController::onTapViewHandler(UIView& mView) {
    if (&mView == &*viewSendMessage) return sendReply();
    photoSource->pick(*this, weakly(this, [this](const UIImage& image) { sendPhoto(image); }));
}

void SupportRequestedViewController::sendReply() {
    dismissKeyBoard();
    const auto text = placeholder->written(*inputContentRequest);
    if (text.isEmpty()) return;

    const auto now = QString("%1:%2 - Hôm nay").arg(DateUtils::currentHour()).arg(DateUtils::currentMinutes());
    if (std::holds_alternative<SupportMessageLeftModel>(messages.last()))
        messages += {20, SupportMessageTimeModel{now}, 20};
    else if (std::holds_alternative<SupportMessageRightModel>(messages.last()))
        messages += 8;
    const bool isLeft = QRandomGenerator::global()->bounded(1001) >= 500;
    messages += isLeft ? SupportMessage(SupportMessageLeftModel{text}) : SupportMessageRightModel{text};

    showSending(true);
    delay(this, 2s, [this] {
        placeholder->clear(*inputContentRequest);
        tableBody->reloadData();
        showSending(false);
        scrollToBottom();
    });
}

void SupportRequestedViewController::sendPhoto(const UIImage& image) {
    messages += {20, QList<SupportCollectionImagesModel>{{.imageData = image}}};
    tableBody->reloadData();
    scrollToBottom();
    showSending(true);
    delay(this, 2s, [this] { showSending(false); });
}

void SupportRequestedViewController::showSending(bool show) {
    viewSending->setHidden(!show);
    imageIconSend->setHidden(show);
}

void SupportRequestedViewController::scrollToBottom() {
    delay(this, 1s,
          [this, last = messages.size() - 1] { tableBody->scrollToRow({.row = last}, ScrollPosition::End, true); });
}

double SupportRequestedViewController::heightForRowAt(UITableView&, IndexPath at) {
    const auto* gap = std::get_if<int>(&messages[at.row]);
    return gap ? *gap : UITableView::automaticDimension;
}

std::shared_ptr<UITableViewCell> SupportRequestedViewController::cellForRowAt(UITableView& table, IndexPath at) {
    const auto& message = messages[at.row];
    if (const auto* time = std::get_if<SupportMessageTimeModel>(&message)) {
        const auto cell = table.dequeueReusableCell<SupportMessageTimeCell>();
        cell->setText(time->text);
        return cell;
    }
    if (const auto* images = std::get_if<QList<SupportCollectionImagesModel>>(&message)) {
        const auto cell = table.dequeueReusableCell<SupportCollectionImagesCell>();
        cell->setData(*images);
        return cell;
    }
    const auto* left = std::get_if<SupportMessageLeftModel>(&message);
    const auto* right = std::get_if<SupportMessageRightModel>(&message);
    if (!left && !right) return table.dequeueReusableCell<SupportSpacerCell>();
    const auto cell = left ? table.dequeueReusableCell<SupportMessageLeftCell>()
                           : table.dequeueReusableCell<SupportMessageRightCell>();
    cell->setMessage(left ? left->text : right->text);
    return cell;
}
