#pragma once

enum class Language { en, vi };
