#pragma once

class BaseViewController;

// Offers to share the wallet app's page in the store, and says over the screen when that was done.
void shareStorePage(BaseViewController& screen);
