#pragma once

// The flows that a host can ask for.
enum class RouteExport { OTHER };
