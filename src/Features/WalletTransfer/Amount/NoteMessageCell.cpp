/*
 * Sets up a note field with a limit taken from the configuration and passes each reported change
 * on to noteCallBack.
 */
#include "Features/WalletTransfer/Amount/NoteMessageCell.h"

#include "Features/WalletTransfer/Texts.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Texts/String+Texts.h"

static const Registered<NoteMessageCell> registered;

void NoteMessageCell::awakeFromNib() {
    BaseTableViewCell::awakeFromNib();
    noteInputView->initView(String::noteTitle(), std::nullopt, String::enterMessageForReceiver(),
                            Config::limitEditNote());
    noteInputView->allowSpecialCharacterWithSpace = true;
    noteInputView->delegate = shared(this);
}

void NoteMessageCell::inputViewDidChanged(MultilineInputView*, const QString& value) {
    // The callback is empty until an owner sets it, and calling an empty std::function throws.
    if (noteCallBack) noteCallBack(value);
}
