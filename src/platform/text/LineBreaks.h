// Where a line of text may end.
#pragma once

// Chinese and Japanese lines may break between any two characters; Korean has words.
bool BreaksAnywhere(char32_t character);
// Closing marks never begin a line, nor do small kana and the sign that makes one long.
bool StaysWithTheOneBefore(char32_t character);
