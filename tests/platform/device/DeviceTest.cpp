/*
 * Sets LANG to several locales and checks the language code that Device derives from them.
 */
#include <gtest/gtest.h>

#include <cstdlib>

#include "platform/device/Device.h"

TEST(Device, TellsThePlayersLanguage) {
  const char* before = std::getenv("LANG");
  // Copied, because setenv may invalidate what getenv returned. The test puts it back at the end.
  const std::string kept = before ? before : "C";
  struct Case {
    const char *setting, *language;
  };
  // Both forms of Norwegian become "no", and Chinese takes its script from the region.
  for (const auto& [setting, language] : {Case{"de_DE.UTF-8", "de"},
                                          {"nb_NO.UTF-8", "no"},
                                          {"nn_NO.UTF-8", "no"},
                                          {"zh_TW.UTF-8", "zh-Hant"},
                                          {"zh_CN.UTF-8", "zh-Hans"}}) {
    setenv("LANG", setting, 1);
    EXPECT_EQ(Device::Language(), language);
  }
  setenv("LANG", kept.c_str(), 1);
}
