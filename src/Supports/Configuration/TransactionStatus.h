#pragma once

// How a payment stands, as the host is told.
enum class TransactionStatus { INPROGRESS = 0, SUCCESS = 1, FAIL = -1, NEW = 2 };
