#pragma once

#include "Features/Support/Prototype/Conversation/SupportMessageLeftCell.h"

// The same row, laid out on the user's side.
class SupportMessageRightCell : public SupportMessageLeftCell {};
