/*
 * Fills an information page about bank transfers in two steps. viewDidLoad builds the bar and the
 * grid of banks, and viewWillAppear sets the texts each time the screen is about to show.
 */
#include "Features/BankTransfer/IBFTInformationServicesViewController.h"

#include "Features/BankTransfer/Texts.h"
#include "Supports/Texts/String+Texts.h"
#include "Supports/Theme/String+Fonts.h"
#include "ZuvelaPay.h"

static const Registered<IBFTInformationServicesViewController> registered;

static NSAttributedString feeRule() {
    const QString paramFee = "1.000đ + 0,55%";
    NSAttributedString rule(addTextParam(String::transfer_ibft_intro_fee_content(), paramFee));
    const auto bold = UIFont::named(String::fontBoldTheme(), 13);
    // The fee is searched for in the finished text because its place depends on the wording. The
    // bold range is 14 characters long, the length of paramFee, so the text has to contain the
    // parameter unchanged.
    rule.addAttributes({.font = bold}, rule.string().indexOf(paramFee), paramFee.size());
    return rule;
}

void IBFTInformationServicesViewController::viewDidLoad() {
    BaseViewController::viewDidLoad();
    addNavigationBar(*headerView);
    setTitle(String::transfer_ibft_intro_service());
    showBackButton(true);
    supportBankCollectionView->fitContent();
    // When the session holds no bank list, the grid gets an empty one.
    supportBankCollectionView->setBanks(ZPay::shared()->IBFT_BANKS.value_or(QList<BankGridView::Bank>()));
}

// After the base, which makes every text plain as it translates it.
void IBFTInformationServicesViewController::viewWillAppear() {
    BaseViewController::viewWillAppear();
    introContent->setText(String::transfer_ibft_intro_content());
    introFeeContent->setAttributedText(feeRule());
    introTermContent->setText(String::transfer_ibft_intro_term_content());
    introNoteContent->setText(String::transfer_ibft_intro_note_content());
}
