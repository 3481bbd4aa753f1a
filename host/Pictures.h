#pragma once

#include <QString>

class Backend;

// Opens each entry point as a user would, draws what it shows to FOLDER/NAME.png and prints the names. Returns the
// process's exit code: not 0 when a picture could not be drawn.
int drawPictures(Backend& backend, const QString& folder);
