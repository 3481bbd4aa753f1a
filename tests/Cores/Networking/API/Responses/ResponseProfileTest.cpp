#include "Cores/Networking/API/Responses/ResponseProfile.h"

#include <gtest/gtest.h>

TEST(ResponseProfile, OneBadMemberFailsTheWhole) {
    const struct {
        const char* member;
        bool reads;
    } cases[] = {
        {R"("kycStatus":"KYC_OK")", true},   {R"("balance":null)", true},
        {R"("balance":"5")", false},         {R"("subAccountList":[{"accountNo":"1","balance":1,"lock":0}])", false},
        {R"("partners":{})", true},          {R"("partners":[])", false},
        {R"("partners":{"A":true})", false},
    };
    for (const auto& test : cases) {
        const auto text = R"({"groupUser":"a","userId":"b","passcode":true,"kyc":false,"linkBank":false,)";
        const auto profile = JSON::decode<ResponseProfile>(QByteArray(text) + test.member + "}");
        EXPECT_EQ(profile.has_value(), test.reads) << test.member;
        EXPECT_FALSE(profile && profile->kycStatus);
    }
    EXPECT_FALSE(JSON::decode<ResponseProfile>(
        QByteArray(R"({"groupUser":"a","userId":"b","passcode":true,"kyc":1,"linkBank":false})")));
}

TEST(ResponseProfile, PartnersAreNamedByTheirKey) {
    using Partners = DecodedArray<ResponseProfile::Partner>;
    const auto partners = JSON::decode<Partners>(QByteArray(R"({"B":{"linked":"true"},"A":{"linked":false}})"));
    ASSERT_TRUE(partners && partners->size() == 2);
    EXPECT_EQ((*partners)[0].partnerId, "B");
    EXPECT_FALSE((*partners)[0].linked);
    EXPECT_EQ((*partners)[1].partnerId, "A");
    EXPECT_EQ((*partners)[1].linked, false);
}
