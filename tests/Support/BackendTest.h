#pragma once

#include "Backend/Backend.h"
#include "Support/SessionTest.h"

// A signed-in session of the operator's own app, talking to the stand-in back end.
class BackendTest : public SessionTest {
protected:
    BackendTest();
    ~BackendTest() override;

    // One for all tests, since making its keys takes longer than most of them. Each test finds it as new.
    static Backend& backend();
};
