#pragma once

// The flow that a choice of sources of funds or an amount limit is for.
enum class TypeTransaction { TOPUP, RECHARGE, WITHDRAW, DISCOUNT, TRANSFER, PAYMENT, ALL, TRANSFER_IBFT };
