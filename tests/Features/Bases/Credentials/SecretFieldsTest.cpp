#include "Features/Account/Security/PasswordField.h"
#include "Features/Bases/Credentials/CodeField.h"
#include "Support/TestCase.h"

TEST(SecretFields, ShowInputMethodsNothing) {
    const std::shared_ptr<UITextField> fields[] = {std::make_shared<CodeField>(), std::make_shared<PasswordField>()};
    for (const auto& field : fields) {
        field->setText("1357");
        for (const auto query : {Qt::ImSurroundingText, Qt::ImTextBeforeCursor, Qt::ImCurrentSelection})
            EXPECT_EQ(field->inputMethodQuery(query).toString(), "") << query;
        const auto hints = Qt::InputMethodHints(field->inputMethodQuery(Qt::ImHints).toInt());
        EXPECT_TRUE(hints.testFlags(Qt::ImhSensitiveData | Qt::ImhHiddenText | Qt::ImhNoPredictiveText));
    }
}
