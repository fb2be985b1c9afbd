/*
 * Runs text through DES with a key that is read from the settings on first use and then kept. A
 * random start block travels in front of the encrypted bytes, and decryption cuts it off again to
 * use it. The text versions only wrap the byte versions in Base64, and the digests need no key.
 */
#include "core/CryptoController.h"

#include "platform/Platform.h"
#include "platform/files/Crypto.h"
#include "platform/files/Settings.h"

REGISTER_COMPONENT(CryptoController);

namespace {
constexpr size_t KEY_DIGITS = 256;
constexpr size_t KEY_START = 97;  // the part of the long key that the cipher takes
// In bytes. DES has keys and blocks of this same size, so it measures the key, the start block and
// the cut between start block and data.
constexpr size_t BLOCK = 8;
}  // namespace

std::string CryptoController::ReadKey() {
  const std::string key = Configuration::Text("saveKey");
  const bool isHex = key.find_first_not_of("0123456789abcdefABCDEF") == std::string::npos;
  // The digit test alone would let an empty text pass; the length test stops it.
  if (key.size() != KEY_DIGITS || !isHex) {
    throw std::runtime_error(
        "the setting saveKey must have 256 hexadecimal digits: saves can't be read without it");
  }
  // 256 digits make 128 bytes, of which those at 97 to 104 become the key. The length test above
  // keeps this range inside.
  return GetBytesFromHexString(key).substr(KEY_START, BLOCK);
}

void CryptoController::Initialize() {
  if (desKey.empty()) desKey = ReadKey();
}

std::string CryptoController::EncryptToBytes(const std::string& stringToEncrypt) {
  if (stringToEncrypt.empty()) return "";
  Initialize();
  // Drawn anew for each call, so the same text gives different bytes each time.
  const std::string startBlock = Crypto::RandomBytes(BLOCK);
  return startBlock + Crypto::EncryptDes(desKey, startBlock, stringToEncrypt);
}

std::string CryptoController::DecryptFromBytes(const std::string& encryptedBytes) {
  if (encryptedBytes.empty()) return "";
  Initialize();
  // With fewer than 8 bytes the second substr would throw std::out_of_range instead of a
  // CryptoError.
  if (encryptedBytes.size() < BLOCK) throw CryptoError("too short to be encrypted");
  return Crypto::DecryptDes(desKey, encryptedBytes.substr(0, BLOCK), encryptedBytes.substr(BLOCK));
}

std::string CryptoController::Encrypt(const std::string& stringToEncrypt) {
  return Crypto::ToBase64(EncryptToBytes(stringToEncrypt));
}

std::string CryptoController::Decrypt(const std::string& encryptedString) {
  return DecryptFromBytes(Crypto::FromBase64(encryptedString));
}

std::string CryptoController::HashSHA256(const std::string& strToEncrypt) {
  return Crypto::Sha256(strToEncrypt);
}
std::string CryptoController::HashMD5(const std::string& input) {
  return Crypto::Md5(input);
}

std::string CryptoController::GetBytesFromHexString(const std::string& hex) {
  std::string bytes;
  // Takes whole pairs, so an odd last digit is dropped: "0aff1" gives the bytes 10 and 255.
  for (size_t i = 0; i + 1 < hex.size(); i += 2) {
    bytes += static_cast<char>(std::stoi(hex.substr(i, 2), nullptr, 16));
  }
  return bytes;
}
