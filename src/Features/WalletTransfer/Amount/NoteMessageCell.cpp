#include "Features/WalletTransfer/Amount/NoteMessageCell.h"

#include "Supports/Configuration/Config.h"
#include "Supports/Texts/MultiLangueString.h"

static const Registered<NoteMessageCell> registered;

void NoteMessageCell::awakeFromNib() {
    using MultiLangueString::text;
    BaseTableViewCell::awakeFromNib();
    noteInputView->initView(text(StringVi::noteTitle), std::nullopt, text(StringVi::enterMessageForReceiver),
                            Config::limitEditNote());
    noteInputView->allowSpecialCharacterWithSpace = true;
    noteInputView->delegate = shared(this);
}

void NoteMessageCell::inputViewDidChanged(MultilineInputView*, const QString& value) {
    if (noteCallBack) noteCallBack(value);
}
