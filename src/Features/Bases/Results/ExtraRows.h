#pragma once

#include "Cores/Networking/API/Responses/ResponseTransactionDetail.h"

class UIStackView;

// Fills a stack with the "NOTE" and "DATA" rows of a transaction, in their order. Without any details it is hidden.
void showExtraRows(UIStackView& stack, QList<ResponseTransactionDetail::Detail> details);
