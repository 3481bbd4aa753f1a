/*
 * Checks how the view model turns the back end's answers into states. The same body is given to
 * five operations in a fixed order, and the states that they call back with are collected in a
 * list. Comparing whole lists shows where the steps read one answer differently. The tests on
 * profile data take the entries of the selfie and the status from that list.
 */
#include "Features/Identity/KycViewModel.h"

#include "Support/FlowTest.h"

namespace {

using enum KycSubmitState::Kind;

class KycViewModelTest : public FlowTest {
protected:
    KycViewModelTest() { signIn(); }

    // What the five operations say to the same answer: document, selfie, status, data and visa.
    QList<KycSubmitState> statesFor(const QByteArray& body) {
        for (const auto* name :
             {"KYC_CAPTURE_ID", "KYC_CAPTURE_SELFIE", "KYC_STATUS", "KYC_UPDATE_PROFILE", "KYC_CAPTURE_VISA"})
            backend().answer(name, {.body = body});
        QList<KycSubmitState> states;
        // An operation that doesn't call back adds nothing, so the list gets shorter and later
        // entries move up.
        const auto note = [&](const KycSubmitState& state, const auto&) { states += state; };
        QImage pixels(8, 8, QImage::Format_RGB32);
        // A new QImage has undefined pixels, so it is filled before it is sent.
        pixels.fill(Qt::gray);
        const std::function<void()> operations[] = {
            [&] { model->doTakeId(UIImage(pixels), {}, note); }, [&] { model->doTakeSelfie(UIImage(pixels), note); },
            [&] { model->getKycStatus(note); }, [&] { model->doUpdateProfile({}, note); },
            [&] { model->doUploadVisa({}, note); }};
        // Each operation settles before the next begins; otherwise the order of the states would
        // depend on which answer came first.
        for (const auto& operation : operations) {
            operation();
            settle();
        }
        return states;
    }

    QList<KycSubmitState::Kind> kindsFor(const QByteArray& body) {
        QList<KycSubmitState::Kind> kinds;
        for (const auto& state : statesFor(body)) kinds += state.kind;
        return kinds;
    }

    // As the selfie's answer and as the status bring it.
    std::pair<KycInformationData, KycInformationData> dataFor(const QByteArray& profile) {
        const auto states =
            statesFor(R"({"resCode":"000","resData":{"status":"UPD_KYC_PROFILE","profile":)" + profile + "}}");
        // Positions 1 and 2 are the selfie and the status. They hold because the document step
        // before them calls back even for this status, with an error.
        return {states.at(1).data, states.at(2).data};
    }

    const std::shared_ptr<KycViewModel> model = std::make_shared<KycViewModel>();
};

TEST_F(KycViewModelTest, EachStepReadsAnAnswerInItsOwnWay) {
    constexpr auto bad = LoiAnhChupCMND, rejected = DinhDanhKhongThanhCong, unknown = DinhDanhKhongThanhCongDoMang,
                   reading = UploadAnhSelfieThanhCong;
    // Wraps a bare status in a successful answer, so the rows below differ in the status alone.
    const auto status = [](const QByteArray& text) {
        return R"({"resCode":"000","resData":{"status":")" + text + "\"}}";
    };
    // The columns follow the order of statesFor. TAKE_ID_OK counts for the document step alone and
    // only in capitals. The state of reading is known to the selfie and the status, while the
    // verdicts are understood from the status query on. For an unreadable answer the status query
    // says rejected, where the last two steps say unknown.
    const std::pair<QByteArray, QList<KycSubmitState::Kind>> cases[] = {
        {status("TAKE_ID_OK"), {UploadAnhChupCMNDThanhCong, bad, rejected, rejected, rejected}},
        {status("take_id_ok"), {bad, bad, rejected, rejected, rejected}},
        {status("WAITING_EXTRAC_DATA"), {bad, reading, reading, rejected, rejected}},
        {status("UPD_KYC_PROFILE"), {bad, rejected, rejected}}, // without a profile, two don't call back
        {status("REVIEW"), {bad, bad, DangXacThuc, DangXacThuc, DangXacThuc}},
        {status("KYC_OK"), {bad, bad, DinhDanhThanhCong, DinhDanhThanhCong, DinhDanhThanhCong}},
        {status("NXT_TAKE_VISA"), {bad, bad, NeedVisaCapture, NeedVisaCapture, NeedVisaCapture}},
        {R"({"resCode":"071","errMessage":"No"})", {bad, bad, rejected, rejected, rejected}},
        {R"({"resCode":"500"})", {bad, bad, rejected, unknown, unknown}},
        {"<html>", {bad, bad, rejected, unknown, unknown}},
    };
    for (const auto& [body, kinds] : cases) EXPECT_EQ(kindsFor(body), kinds) << body.data();

    setOnline(false);
    // Without a network the body doesn't matter, and all five steps give the same state.
    EXPECT_EQ(kindsFor(status("KYC_OK")), QList<KycSubmitState::Kind>(5, unknown));
}

TEST_F(KycViewModelTest, BothAnswersKeepThePassportAndItsNationality) {
    const auto [ofSelfie, ofStatus] = dataFor(R"({"idType":"PASSPORT","nationality":"CANADA"})");
    for (const auto& data : {ofSelfie, ofStatus}) {
        EXPECT_EQ(data.typeOfID, "PP");
        EXPECT_EQ(data.nationality, "CANADA");
    }
    // The type is compared regardless of case, and a chip card is treated like the older card.
    EXPECT_EQ(dataFor(R"({"idType":"chip_Cccd"})").first.typeOfID, "CMND");

    // Without a type the two answers differ: the selfie's falls back to the passport, the status's
    // to the card.
    const auto unnamed = dataFor("{}");
    EXPECT_EQ(unnamed.first.typeOfID, "PP");
    EXPECT_EQ(unnamed.second.typeOfID, "CMND");
}

TEST_F(KycViewModelTest, AKnownGenderIsTranslatedAndAnotherStays) {
    // The English and Vietnamese words are recognised in mixed case as well, but "M" is no known
    // word and is passed on as received.
    const QMap<QByteArray, QString> genders{
        {"MALE", "Nam"}, {"NAM", "Nam"}, {"Female", "Nữ"}, {"NỮ", "Nữ"}, {"M", "M"}};
    for (const auto& [received, shown] : genders.asKeyValueRange())
        EXPECT_EQ(dataFor(R"({"gender":")" + received + "\"}").second.gender, shown);
}

TEST_F(KycViewModelTest, APhotoIsSentUpright) {
    QImage lying(40, 20, QImage::Format_RGB32);
    lying.fill(Qt::gray);
    // The pixels lie 40 by 20 and the image carries a quarter turn. What is sent has to measure 20
    // by 40, so the turn is applied to the pixels themselves.
    model->doTakeSelfie(UIImage(lying, 1, QImageIOHandler::TransformationRotate90), [](const auto&, const auto&) {});
    settle();
    EXPECT_EQ(QImage::fromData(backend().requests("KYC_CAPTURE_SELFIE").at(0).parts["selfie"].data).size(),
              QSize(20, 40));
}

}
