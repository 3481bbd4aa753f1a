#pragma once

#include <QByteArray>
#include <QString>

// A PNG for "/images/80x80/C8102E/An_Phu": size, colour and text are all in its path. A further part names a drawing in
// glyphs/: a small picture then is a service's icon, a large one a banner. A large one without text is a backdrop.
QByteArray picture(const QString& path);
