#include "Cores/Networking/API/Responses/ResponseAppConfigTemplate.h"
#include "ZuvelaPay.h"

#include <gtest/gtest.h>

using BaseAPIResponse::ResponseAppConfigTemplate;

TEST(ResponseAppConfigTemplate, TextsNeverFallBackToTheOtherLanguage) {
    const auto config = JSON::decode<ResponseAppConfigTemplate>(QByteArray(
        R"({"template":{"ibft":{"page_info":{"title":{"en":"Transfer","vi":"Chuyển"},"content":{"en":"Text"}}}}})"));
    ASSERT_TRUE(config);
    ZPay::shared()->language = Language::vi;
    const auto page = *config->template_->ibft->pageInfo;
    EXPECT_EQ(page.title->titleByLanguage(), "Chuyển");
    EXPECT_EQ(page.content->contentByLanguage(), "");
    ZPay::shared()->language = Language::en;
    EXPECT_EQ(page.title->titleByLanguage(), "Transfer");
    EXPECT_EQ(page.content->contentByLanguage(), "Text");
    ZPay::shared()->language = Language::vi;
}
