// Texts that players typed, to stand among the game's own: marks in them that would change a colour or show a
// picture are shown as they are.
//
//   text->SetText("^Cf6dd4eff" + AsTyped(friendName) + "^Cffffffff: " + AsTyped(message));
#pragma once
#include <string>
#include <string_view>

// Stands invisibly within a mark and so breaks it. Texts leave it out when they are drawn.
constexpr char32_t MARK_BREAKER = U'\u2060';

std::string AsTyped(std::string_view typed);
