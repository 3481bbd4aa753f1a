#pragma once

#include <QtGlobal>

#ifdef ZUVELAPAY_BUILDING
#define ZUVELAPAY_EXPORT Q_DECL_EXPORT
#else
#define ZUVELAPAY_EXPORT Q_DECL_IMPORT
#endif

class ZuvelaPay;

// The facade through which a host app reaches the kit.
class ZUVELAPAY_EXPORT ZPay {
public:
    static ZPay& shared();

    // The kit's own side: the session that its screens and services read and write.
    ZuvelaPay* operator->() const;
};
