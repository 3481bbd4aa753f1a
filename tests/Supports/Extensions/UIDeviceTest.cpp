/*
 * Feeds model identifiers through the simulator's environment variable and checks the names made
 * from them.
 */
#include "Supports/Extensions/UIDevice+ModelName.h"

#include <gtest/gtest.h>

TEST(UIDevice, NamesTheModelThatAComputerPlays) {
    const struct {
        const char* identifier;
        // iPhone1 has no known name, so the raw identifier is shown after the prefix.
        const char* name;
    } cases[] = {{"iPhone10,4", "Simulator iPhone 8"},
                 {"iPhone1", "Simulator iPhone1"},
                 {"iPad14,6", "Simulator iPad Pro (12.9-inch) (6th generation)"}};
    for (const auto& test : cases) {
        qputenv("SIMULATOR_MODEL_IDENTIFIER", test.identifier);
        EXPECT_EQ(UIDevice::modelName(), test.name);
    }
    // The variable belongs to the whole process, so it must be removed to reach the plain fallback
    // name.
    qunsetenv("SIMULATOR_MODEL_IDENTIFIER");
    EXPECT_EQ(UIDevice::modelName(), "Simulator iOS");
}
