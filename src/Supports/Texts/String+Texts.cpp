#include "Supports/Texts/String+Texts.h"

#include "Supports/Configuration/Config.h"

QString String::dich_vu_chua_ho_tro_message() {
    return addTextParam(MultiLangueString::text(StringVi::dich_vu_chua_ho_tro_message), Config::brandName());
}

QString String::vi_zuvela_pay() { return addTextParam(ZPayWalletTitle(), Config::brandName()); }
