/*
 * Shared helpers for the tests of card linking, which answer the bank's page, count how often
 * transaction details were asked for and name the two screens to expect.
 */
#pragma once

#include "Features/Bases/Screens/BaseViewController.h"
#include "Support/BankPage.h"
#include "Support/LooksTest.h"
#include "Supports/Extensions/UIApplication+TopViewController.h"
#include "Supports/Texts/String+Texts.h"

class CardLinkingTest : public FlowTest {
protected:
    static QString text(const QString& vietnamese) { return MultiLangueString::text(vietnamese); }
    /* The cast is to a reference, so a top screen of another type throws std::bad_cast and ends
       the test. */
    static BaseViewController& top() { return dynamic_cast<BaseViewController&>(*getTopViewController()); }

    void answerBank(const QString& button) {
        pressOnBankPage(*this, button);
        wait(1);
        settle();
    }
    qsizetype lookUps() const { return backend().requests("TransactionDetails").size(); }

    const QString listScreen = "AddLinkBankViewController";
    const QString pageScreen = "AddLinkBankWebNormalViewController";
};
