#pragma once

#include "Features/Bases/Views/BaseCollectionViewCell.h"

// The chip that leads to the saved numbers.
class TopupMobileSuggestButtonContactSavedCell : public BaseCollectionViewCell {};
