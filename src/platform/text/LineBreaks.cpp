#include "platform/text/LineBreaks.h"

bool BreaksAnywhere(char32_t character) {
  const bool isKorean = character >= 0xac00 && character < 0xd7b0;
  return character >= 0x2e80 && character < 0xfb00 && !isKorean;
}

bool StaysWithTheOneBefore(char32_t character) {
  return character == U'\u3001' || character == U'\u3002' || character == U'\uff01' ||
         character == U'\uff0c' || character == U'\uff1f' || character == U'\u300d';
}
