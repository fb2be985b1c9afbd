/*
 * Checks hashes and DES against known results, and that damaged input throws CryptoError instead
 * of giving back wrong bytes.
 */
#include "platform/files/Crypto.h"

namespace {
// Takes two digits for each byte, so "85e8" becomes the two bytes 0x85 and 0xe8.
std::string FromHex(const std::string& hex) {
  std::string bytes;
  for (size_t i = 0; i < hex.size(); i += 2)
    bytes += static_cast<char>(std::stoi(hex.substr(i, 2), nullptr, 16));
  return bytes;
}
}  // namespace

TEST(Crypto, AgreesWithPublishedValues) {
  EXPECT_EQ(Crypto::Md5("abc"), "900150983cd24fb0d6963f7d28e17f72");
  EXPECT_EQ(Crypto::Sha256("player123"), "e41abfd6daf8ad3289f41e5ed0cfe8f5c705dbb40531efdf63e110118b7594f2");
  EXPECT_EQ(Crypto::HmacMd5("Jefe", "what do ya want for nothing?"), "750c783e6ab0b503eaa86e310a5db738");
  // Single DES: the first example block of the standard's own test tables.
  const std::string cipher =
      Crypto::EncryptDes(FromHex("133457799BBCDFF1"), std::string(8, '\0'), FromHex("0123456789ABCDEF"));
  // Eight bytes of text fill a block exactly and still give 16: a whole block of padding follows,
  // which the comparison leaves out.
  EXPECT_EQ(Crypto::ToHex(cipher.substr(0, 8)), "85e813540f0ab405");
  EXPECT_EQ(cipher.size(), 16u);
}

TEST(Crypto, DamagedTextsFailVisibly) {
  const std::string key = "\x13\x34\x57\x79\x9b\xbc\xdf\xf1", start = "startblk";
  const std::string cipher = Crypto::EncryptDes(key, start, "a text of 23 characters");
  EXPECT_EQ(Crypto::DecryptDes(key, start, cipher), "a text of 23 characters");
  // 23 characters are padded to 24 bytes; 20 is no multiple of the 8 byte block.
  EXPECT_THROW(Crypto::DecryptDes(key, start, cipher.substr(0, 20)), CryptoError);
  EXPECT_THROW(Crypto::DecryptDes("otherkey", start, cipher), CryptoError);
  EXPECT_THROW(Crypto::DecryptDes(key, start, ""), CryptoError);
}

TEST(Crypto, Base64) {
  for (const std::string text : {"", "f", "fo", "foo", "\xff\x00\x01"}) {
    EXPECT_EQ(Crypto::FromBase64(Crypto::ToBase64(text)), text);
  }
  EXPECT_EQ(Crypto::ToBase64("fo"), "Zm8=");
  // The first lacks the "=" that fills its group of four, the second has a character outside the
  // alphabet.
  for (const char* broken : {"Zm8", "Z!8="}) EXPECT_THROW(Crypto::FromBase64(broken), CryptoError) << broken;
}
