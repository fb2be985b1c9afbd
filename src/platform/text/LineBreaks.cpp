/*
 * Sorts single characters by their code points: one test takes a range without the Hangul
 * syllables, the other a fixed list.
 */
#include "platform/text/LineBreaks.h"

#include <string_view>

bool BreaksAnywhere(char32_t character) {
  const bool isKorean = character >= 0xac00 && character < 0xd7b0;
  return character >= 0x2e80 && character < 0xfb00 && !isKorean;
}

bool StaysWithTheOneBefore(char32_t character) {
  constexpr std::u32string_view LATE = U"、。！，？」：ーぁぃぅぇぉっゃゅょァィゥェォッャュョ";
  return LATE.find(character) != std::u32string_view::npos;
}
