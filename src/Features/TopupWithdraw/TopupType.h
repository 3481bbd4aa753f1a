#pragma once

// How a top-up reaches its bank. The screen uses the first two.
enum class TopupType { Napas, DIRECT, WithOTP, WithoutOTP };
