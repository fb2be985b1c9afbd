/*
 * Wraps the MD5 digest and a reversible scrambling of texts with the key from the settings.
 */
#include "core/VNEncryption.h"

#include "platform/files/Crypto.h"
#include "platform/files/Settings.h"

namespace {
std::string MixedWithKey(std::string bytes) {
  const std::string key = Configuration::Text("tableKey");
  // An empty key would make the remainder below a division by zero.
  if (key.empty()) throw CryptoError("the setting tableKey is empty");
  // The key repeats: with 3 characters, byte 4 meets key[1]. A second XOR restores the byte, so
  // one function serves both directions.
  for (size_t i = 0; i < bytes.size(); ++i) bytes[i] = static_cast<char>(bytes[i] ^ key[i % key.size()]);
  return bytes;
}
}  // namespace

std::string VNEncryption::Md5Sum(const std::string& strToEncrypt) {
  return Crypto::Md5(strToEncrypt);
}
std::string VNEncryption::SimpleEncrypt(const std::string& iInput) {
  // Mixed bytes can have any value, and Base64 makes plain text of them.
  return Crypto::ToBase64(MixedWithKey(iInput));
}
std::string VNEncryption::SimpleDecrypt(const std::string& iInput) {
  return MixedWithKey(Crypto::FromBase64(iInput));
}
