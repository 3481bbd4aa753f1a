#pragma once

class UILabel;

// "By going on you agree to the terms", with a link to their page.
void showTermsSentence(UILabel& label);
