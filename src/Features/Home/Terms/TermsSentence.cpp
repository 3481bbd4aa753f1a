/*
 * Puts the brand into the sentence, styles two phrases in it and makes one of them open the terms.
 */
#include "Features/Home/Terms/TermsSentence.h"

#include "Features/Home/Texts.h"
#include "Platform/UIKit/UILabel.h"
#include "Supports/Configuration/Config.h"
#include "Supports/Controls/RangeGestureRecognizer.h"
#include "Supports/Extensions/String+Color.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/String+Fonts.h"
#include "ZuvelaPay.h"

void showTermsSentence(UILabel& label) {
    NSAttributedString sentence(addTextParam(String::welcomeTandCDescription(), Config::brandName()));
    const auto mark = [&](const QString& words, const TextAttributes& attributes) {
        // Marks the first occurrence only. A translation that lacks the words gives -1 and stays
        // unstyled.
        if (const auto at = sentence.string().indexOf(words); at >= 0)
            sentence.addAttributes(attributes, at, words.size());
    };
    const auto terms = String::TAndCTitle();
    mark(terms, {.color = hex2UIColor("597EF7")});
    mark(String::tiep_tuc(), {.font = UIFont::named(String::fontBoldTheme(), 13)});
    label.setAttributedText(sentence);
    // Uses the same `terms` as the colouring, so the coloured words are the ones that react.
    addRangeGesture(label, terms, [] { ZPay::shared()->showTermAndCondition(); });
}
