#include "Features/MobileTopup/MobileTopupViewModel.h"

#include "Cores/Networking/ApiCallbacks.h"
#include "Cores/Networking/ApiService.h"
#include "Features/Bases/Identity/KycStatusEnum.h"
#include "Features/Bases/Providers/ProviderCache.h"
#include "Supports/Extensions/String+Number.h"
#include "ZuvelaPay.h"

namespace {

struct MobileModel {
    QString title; // the back end's name of the provider, in whatever case
    QStringList arrayPhone;
};

const MobileModel mobileModel[]{
    {"Mobifone", {"089", "090", "093", "070", "079", "077", "076", "078"}},
    {"Viettel", {"086", "096", "097", "098", "032", "033", "034", "035", "036", "037", "038", "039"}},
    {"Vinaphone", {"091", "094", "083", "084", "085", "081", "088", "082"}},
    {"Vietnamobile", {"092", "052", "056", "058"}},
    {"Reddi", {"055"}},
};

}

void MobileTopupViewModel::getProvider(const QString& service, std::function<void()> callback) {
    if (const auto cached = cachedProviders<Provider>(service); !cached.isEmpty()) {
        originProvider = cached;
        return callback();
    }
    const auto take = retained(this, [=, this](const auto& providers, const auto&) {
        originProvider = providers.value_or(QList<Provider>());
        cacheProviders(service, originProvider);
        callback();
    });
    ApiService::TopupMobileProvider(TopupMobileDataProvider::Request{service}).request(dataFor<QList<Provider>>(take));
}

QString MobileTopupViewModel::currentCarrier() const {
    for (const auto& carrier : mobileModel)
        if (carrier.arrayPhone.contains(enterPhone.left(3))) return carrier.title;
    return {};
}

std::optional<MobileTopupViewModel::Provider> MobileTopupViewModel::autoProvider() const {
    const auto carrier = currentCarrier().toLower();
    for (const auto& provider : originProvider)
        if (provider.providerName && provider.providerName->toLower() == carrier) return provider;
    return std::nullopt;
}

// --- The user

QString MobileTopupViewModel::myPhoneNumber() const {
    const auto& profile = ZPay::shared()->userProfile;
    return profile ? getString(profile->phone) : QString();
}

bool MobileTopupViewModel::hasLinkCard() const {
    const auto& profile = ZPay::shared()->userProfile;
    return profile && profile->linkBank;
}

bool MobileTopupViewModel::kycSuccess() const {
    const auto& profile = ZPay::shared()->userProfile;
    return (profile && profile->kyc) ||
           (responseKycStatus && responseKycStatus->status == rawValue(KycStatusEnum::KYC_OK));
}

void MobileTopupViewModel::kycStatus() {
    ApiService::KYC_STATUS().request(weakly(this, [this](const auto& body, const auto& error) {
        if (const auto status = responseWith<ResponseKycStatus>(getString(error ? error->rawResponse : body)))
            responseKycStatus = status;
    }));
}
