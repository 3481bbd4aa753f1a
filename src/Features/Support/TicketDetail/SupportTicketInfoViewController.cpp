/*
 * Loads one ticket by its code and lists it as a summary followed by its messages. viewDidLoad()
 * prepares the list and bindData() sends the request; the answer is kept in supportTicket, from
 * which the list's methods read. When there is no ticket to show, the screen mostly tells the user
 * why and then closes.
 */
#include "Features/Support/TicketDetail/SupportTicketInfoViewController.h"

#include "Features/Bases/Alerts/ErrorMessage.h"
#include "Features/Bases/Navigation/NavigationBarView.h"
#include "Features/Support/Texts.h"
#include "Features/Support/TicketDetail/IncommingMessageCell.h"
#include "Features/Support/TicketDetail/OutgoingMessageCell.h"
#include "Features/Support/TicketDetail/SupportRequestDetailCell.h"
#include "Supports/Extensions/MainThread.h"
#include "Supports/Texts/String+Texts.h"

static const Registered<SupportTicketInfoViewController> registered;

void SupportTicketInfoViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    loadView<NavigationBarView>()->addToParentView(*naviBox, NavigationBarView::transparent(String::yeu_cau_ho_tro()),
                                                   shared(this));
    collectionView->layout.sectionInset.bottom = 16;
    collectionView->setDelegate(shared(this));
    bindData();
}

void SupportTicketInfoViewController::bindData() {
    const auto ticketId = inputAs<QString>();
    // Without a code there is nothing to ask for, so no request is sent and the loading view isn't
    // shown.
    if (!ticketId) return closeAfter({.message = "Lỗi dữ liệu đầu vào"});
    showLoading(true);
    const auto received = [this](const auto& ticket, const std::optional<AppError>& error) {
        showLoading(false);
        // Stored before the reload, which reads it. A failed request stores nothing, and the list
        // is then empty.
        supportTicket = ticket;
        collectionView->reloadData();
        // An error that isLeftToTheKit() accepts gets no message here, and the screen stays open.
        if (ticket || isLeftToTheKit(error)) return;
        // With neither a ticket nor an error, the alert's callback closes the screen, not the
        // one-second delay.
        if (!error) return showAlertTypeSystem(messageOf(error), whileOpen([this] { dismissViewController(); }));
        closeAfter({"ic_close_white_bg", messageOf(error)});
    };
    viewModel.fetchSupportTicket(*ticketId, whileOpen(received));
}

void SupportTicketInfoViewController::closeAfter(const ToastMessageViewData& toast) {
    showToast(toast);
    delay(this, 1s, whileOpen([this] { dismissViewController(); }));
}

std::shared_ptr<UICollectionViewCell> SupportTicketInfoViewController::cellForItemAt(UICollectionView& list,
                                                                                     qsizetype item) {
    // The summary takes item 0, so messages are shifted by one: item 3 shows messages[2].
    if (item == 0) {
        const auto summary = list.dequeueReusableCell<SupportRequestDetailCell>();
        summary->setData(*supportTicket);
        return summary;
    }
    const auto& message = supportTicket->messages[item - 1];
    std::shared_ptr<BaseChatCollectionViewCell> bubble;
    if (message.type == "R") bubble = list.dequeueReusableCell<OutgoingMessageCell>();
    if (message.type == "S") bubble = list.dequeueReusableCell<IncommingMessageCell>();
    if (bubble) bubble->bindData(message.message, message.createDateFormatted());
    return bubble;
}
