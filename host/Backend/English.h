#pragma once

#include "Platform/Foundation/JSON.h"

// The back end writes Vietnamese. For the language "en" this turns the refusals and transactions in an answer into
// English. Names, and what users wrote, stay.
void translate(Json& answer, const QString& language);
