#include "ZuvelaPay.h"

ZPay& ZPay::shared() {
    static ZPay instance;
    return instance;
}

ZuvelaPay* ZPay::operator->() const {
    static ZuvelaPay session;
    return &session;
}
