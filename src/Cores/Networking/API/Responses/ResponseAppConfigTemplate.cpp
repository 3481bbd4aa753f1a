#include "Cores/Networking/API/Responses/ResponseAppConfigTemplate.h"

#include "Supports/Texts/MultiLangueString.h"

namespace BaseAPIResponse {

namespace {

// There is no fall-back to the other language.
QString byLanguage(const auto& text) { return MultiLangueString::either(text.vi, text.en).value_or(""); }
}

QString ResponseAppConfigTemplate::Content::contentByLanguage() const { return byLanguage(*this); }
QString ResponseAppConfigTemplate::Title::titleByLanguage() const { return byLanguage(*this); }

}
