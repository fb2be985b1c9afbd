// Whether a text looks like an e-mail address.
#pragma once
#include <string_view>

bool IsEmailAddress(std::string_view text);
