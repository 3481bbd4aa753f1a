#pragma once

// What the hub of the bill and top-up services shows: the services alone, or the saved bills too.
enum class UtilitiesViewType { util, payment };
