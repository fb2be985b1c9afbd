// The cipher of the save files, keyed by the setting "saveKey", and the digests that go with them.
#pragma once
#include "core/Singleton.h"

class CryptoController : public Singleton<CryptoController> {
 public:
  // Throws when the setting is missing or not 256 hexadecimal digits. The game does not start then.
  static std::string ReadKey();
  void Initialize();  // its other operations call it by themselves

  // 8 random bytes, then the text encrypted with them. Nothing stays nothing.
  std::string EncryptToBytes(const std::string& stringToEncrypt);
  std::string DecryptFromBytes(const std::string& encryptedBytes);  // throws for damaged bytes
  // The same as Base64.
  std::string Encrypt(const std::string& stringToEncrypt);
  std::string Decrypt(const std::string& encryptedString);

  static std::string HashSHA256(const std::string& strToEncrypt);
  static std::string HashMD5(const std::string& input);
  static std::string GetBytesFromHexString(const std::string& hex);

 private:
  std::string desKey;
};
