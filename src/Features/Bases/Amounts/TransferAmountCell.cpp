/*
 * Keeps a text field, a row of preset amounts and a limit message in step. A typed or picked
 * amount goes to the owner through amountCallBack, and the owner's updateLimit() brings back the
 * limits and refreshes the message. Typing rewrites the field itself and leaves the message to
 * that answer, while picking a preset also fills the field. selectedAmount is an index into
 * listAmount, or -1 when no preset matches.
 */
#include "Features/Bases/Amounts/TransferAmountCell.h"

#include "Features/Bases/Amounts/AmountEntry.h"
#include "Features/Bases/Amounts/CertainAmountCell.h"
#include "Supports/Extensions/String+Money.h"
#include "Supports/Texts/MultiLangueString.h"
#include "Supports/Texts/String+Texts.h"

using MultiLangueString::text;

static const Registered<TransferAmountCell> registered;

void TransferAmountCell::awakeFromNib() {
    BaseTableViewCell::awakeFromNib();
    certainAmountCollection->setDelegate(shared(this));
    amountTextField->delegate = shared(this);
}

void TransferAmountCell::setupData(const QList<qint64>& listAmount, TransferType type, qint64 amount, qint64 balance) {
    this->balance = balance;
    transferType = type;
    // The presets reload only if the list differs, so an owner may call this repeatedly with the
    // same one.
    if (std::exchange(this->listAmount, listAmount) != listAmount) certainAmountCollection->reloadData();
    const auto title = text(rawValue(type));
    lblAmountTitle->setText(title);
    amountTextField->setPlaceholder(title);
    if (amount <= 0) return;
    showAmount(amount);
    if (listAmount.contains(amount)) highlight(listAmount.indexOf(amount));
}

void TransferAmountCell::updateLimit(qint64 amount, qint64 minLimit, qint64 maxLimit) {
    limits = {minLimit, maxLimit};
    // No message for 0, so an empty field isn't told that it is below the minimum.
    showMessage(amount > 0 ? objection(amount) : std::nullopt);
}

std::shared_ptr<UICollectionViewCell> TransferAmountCell::cellForItemAt(UICollectionView& presets, qsizetype item) {
    const auto cell = presets.dequeueReusableCell<CertainAmountCell>();
    cell->setupData(listAmount[item]);
    cell->isSelectedAmount(item == selectedAmount);
    return cell;
}

std::optional<QSizeF> TransferAmountCell::sizeForItemAt(UICollectionView& presets, qsizetype) {
    // A collection 316 wide gives (316 - 16) / 4 + 25 = 100 for each preset.
    return QSizeF((presets.frame().width() - 16) * 0.25 + 25, CertainAmountCell::height);
}

void TransferAmountCell::didSelectItemAt(UICollectionView&, qsizetype item) {
    const qint64 amount = listAmount[item];
    // Reported first, because the owner may answer with new limits, and showAmount() checks the
    // amount against them.
    report(amount);
    showAmount(amount);
    highlight(item);
}

bool TransferAmountCell::textFieldShouldChangeCharacters(UITextField* field, const UITextRange& range,
                                                         const QString& replacement) {
    const TextEdit edit{field->text(), range, replacement};
    const AmountEntry entry(edit);
    // The placeholder bears the same title, so the label shows only once there is text to cover
    // it.
    lblAmountTitle->setHidden(edit.result().isEmpty());
    field->setText(entry.text);
    report(entry.amount);
    // indexOf() gives -1 for an amount that is no preset, which takes the highlight off.
    highlight(listAmount.indexOf(entry.amount));
    field->setSelectedTextRange({entry.caret, entry.caret}); // last: the owner may have filled the row again
    // The field already holds the rewritten text; true would let it apply the raw edit as well.
    return false;
}

void TransferAmountCell::showAmount(qint64 amount) {
    amountTextField->setText(delimiter(amount));
    lblAmountTitle->setHidden(false);
    showMessage(objection(amount));
}

void TransferAmountCell::highlight(qsizetype preset) {
    if (std::exchange(selectedAmount, preset) != preset) certainAmountCollection->reloadData();
}

// A copy runs, because an owner that reloads its table sets a new closure meanwhile.
void TransferAmountCell::report(qint64 amount) {
    if (const auto callBack = amountCallBack) callBack(amount);
}

void TransferAmountCell::showMessage(const std::optional<QString>& message) {
    lblAmountLimit->setText(message);
    lblAmountLimit->setHidden(!message);
}

std::optional<QString> TransferAmountCell::objection(qint64 amount) const {
    using enum TransferType;
    // These two are never objected to here, whatever the limits.
    if (transferType == payment || transferType == transferIBFT) return std::nullopt;
    if (amount < limits.min) return String::min_transaction_title() + " " + money(limits.min);
    if (amount > limits.max) return String::max_transaction_title() + " " + money(limits.max);
    // Comes after the limits: with a maximum of 500 and a balance of 300, withdrawing 400 fails
    // here, but 600 is told the maximum.
    if (transferType == withdraw && amount > balance) return String::so_du_khong_du();
    return std::nullopt;
}
