#include "Supports/Texts/Currency.h"

#include "Supports/Texts/Texts.h"

QString Currency::unit(Unit unit) const {
    return unit == Unit::vnd ? QStringLiteral("đ") : MultiLangueString::text(StringVi::currency_unit_point);
}
