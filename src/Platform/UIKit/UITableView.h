#pragma once

#include "Platform/UIKit/ListView.h"
#include "Platform/UIKit/UITableViewCell.h"

class UITableView;

// Fills a table and hears of it. Most screens need two or three of these:
//
//     class BanksScreen : public BaseViewController, public UITableViewDelegate {
//         void viewDidLoad() override { table->setDelegate(shared(this)); }
//
//         qsizetype numberOfRowsInSection(UITableView&, qsizetype) override { return banks.size(); }
//         std::shared_ptr<UITableViewCell> cellForRowAt(UITableView& table, IndexPath at) override {
//             const auto cell = table.dequeueReusableCell<BankCell>();
//             cell->setBank(banks[at.row]);
//             return cell;
//         }
//         void didSelectRowAt(UITableView&, IndexPath at) override { open(banks[at.row]); }
//
//         Outlet<UITableView> table{this, "table"};
//     };
class UITableViewDelegate {
public:
    virtual ~UITableViewDelegate() = default;

    virtual qsizetype numberOfSections(UITableView&) { return 1; }
    virtual qsizetype numberOfRowsInSection(UITableView&, qsizetype section) = 0;
    virtual std::shared_ptr<UITableViewCell> cellForRowAt(UITableView&, IndexPath) = 0; // none: an empty cell
    // Asked during layout, and again when the table has another size: it may depend on the frames of other views.
    virtual double heightForRowAt(UITableView& table, IndexPath);
    virtual double heightForHeaderInSection(UITableView&, qsizetype /* section */) { return 0; }
    virtual std::shared_ptr<UIView> viewForHeaderInSection(UITableView&, qsizetype /* section */) { return nullptr; }
    virtual void willDisplay(UITableView&, UITableViewCell&, IndexPath) {} // when a row comes into view
    virtual void didSelectRowAt(UITableView&, IndexPath) {}
};

// Rows below each other. After the last one the table is empty, without lines.
class UITableView : public ListView {
public:
    static constexpr double automaticDimension = -1; // as high as the cell's own layout makes it

    void setDelegate(const std::shared_ptr<UITableViewDelegate>& delegate); // weak

    double rowHeight = automaticDimension;
    enum class SeparatorStyle { None, SingleLine } separatorStyle = SeparatorStyle::None;
    UIColor separatorColor{0.78f, 0.78f, 0.8f};

    std::shared_ptr<UITableViewCell> cellForRow(IndexPath at) const; // none when it is out of view
    void scrollToRow(IndexPath at, ScrollPosition position, bool animated) { scrollTo(at, position, animated); }
    void deselectRow(IndexPath at, bool animated = false) { deselect(at, animated); }
    void reloadRow(IndexPath at) { refill(at); }
    // A section has more rows at its end. Only they and the later sections are asked for, however long the table is.
    void appendRows(qsizetype section);

    bool setAttribute(const QString& name, const QString& value) override;

protected:
    void arrange(bool isReload) override;
    bool isStacked() const override { return true; }
    std::shared_ptr<UIView> makeView(IndexPath at) override;
    void didMeasure(size_t item, double height) override;
    void willDisplay(UIView& view, IndexPath at) override;
    void didSelect(IndexPath at) override;
    void drawOverSubviews(QPainter& painter, const QRectF& bounds) override;

private:
    // Adds all items from that one on. One that was among the `old` ones starts with the height it had.
    void addItems(IndexPath first, const std::vector<Item>& old = {}, bool keepsHeights = false);
    double usualHeight() const { return measuredRows > 0 ? measuredHeight / measuredRows : 44; }

    std::weak_ptr<UITableViewDelegate> delegate;
    double measuredHeight = 0;
    double measuredRows = 0;
};
