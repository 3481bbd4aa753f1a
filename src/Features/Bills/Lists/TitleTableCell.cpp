/*
 * Fills a heading and passes a press on its link to the callback given with the title.
 */
#include "Features/Bills/Lists/TitleTableCell.h"

#include "Platform/UIKit/LayoutFile.h"
#include "Supports/Texts/String+Texts.h"

static const Registered<TitleTableCell> registered;

void TitleTableCell::awakeFromNib() {
    buttonReadMore->addTarget(this, &TitleTableCell::onClickReadMore, UIControl::TouchUpInside);
}

void TitleTableCell::setData(const TitleData& data, double marginTop, std::function<void()> callback) {
    // Replaced even by an empty callback, so that a reused heading keeps no link target of its
    // former row.
    onPressReadMore = std::move(callback);
    labelTitle->setText(data.title);
    labelReadMore->setText(String::xem_them());
    buttonReadMore->setHidden(!data.readMore);
    topCons->setConstant(marginTop);
}

void TitleTableCell::onClickReadMore() {
    if (onPressReadMore) onPressReadMore();
}
