#include "Features/Support/Prototype/Conversation/SupportMessage.h"

#include "Supports/Configuration/Settings.h"

QList<SupportMessage> sampleConversation() {
    const SupportMessageRightModel complaint{"Không thanh toán được giao dịch"};
    return {20,
            SupportMessageTimeModel{"18:30 - 23/10/2021"},
            20,
            SupportMessageRightModel{"Lorem ipsum dolor sit amet, consectetur adipiscing elit. Blandit vestibulum eget "
                                     "vitae laoreet amet, sed."},
            8,
            QList<SupportCollectionImagesModel>(3, {Settings::shared().samplePicture}),
            8,
            complaint,
            20,
            SupportMessageLeftModel{"Báo cáo của bạn dã được tiếp nhận. Chúng tôi rất tiếc vì sự cố này của bạn. Sư cố "
                                    "của bạn sẽ được giải quyết trong thời gian sớm nhất"},
            20,
            SupportMessageTimeModel{"16h30 - Hôm nay"},
            20,
            complaint};
}
