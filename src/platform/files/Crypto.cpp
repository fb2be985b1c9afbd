/*
 * Wraps OpenSSL's digests, DES, Base64 and random numbers for strings used as plain bytes. Where
 * the library writes a result, the string is first made large enough and then, if need be, cut to
 * the size that came out. Failures of digests, ciphers, decoding and random numbers are thrown as
 * CryptoError.
 */
#include "platform/files/Crypto.h"

#include <openssl/evp.h>
#include <openssl/hmac.h>
#include <openssl/rand.h>

#include <memory>

namespace {
constexpr int BLOCK = 8;

// The library wants unsigned characters. This overload is for input, the next one for strings that
// are written into.
const unsigned char* Bytes(const std::string& text) {
  return reinterpret_cast<const unsigned char*>(text.data());
}
unsigned char* Bytes(std::string& text) {
  return reinterpret_cast<unsigned char*>(text.data());
}

std::string Digest(const EVP_MD* kind, const std::string& bytes) {
  // Room for the longest digest; MD5 fills 16 bytes of it, which become 32 digits.
  std::string digest(EVP_MAX_MD_SIZE, '\0');
  unsigned size = 0;
  if (!EVP_Digest(bytes.data(), bytes.size(), Bytes(digest), &size, kind, nullptr))
    throw CryptoError("no digest");
  digest.resize(size);
  return Crypto::ToHex(digest);
}

std::string RunDes(bool encrypt, const std::string& key, const std::string& startBlock,
                   const std::string& bytes) {
  if (key.size() != BLOCK || startBlock.size() != BLOCK)
    throw CryptoError("DES needs 8 bytes of key and start block");
  // Triple DES with one key three times is single DES, which the library no longer offers by itself.
  const std::string threeKeys = key + key + key;
  // The context is freed on every way out, also when an error is thrown.
  std::unique_ptr<EVP_CIPHER_CTX, decltype(&EVP_CIPHER_CTX_free)> cipher(EVP_CIPHER_CTX_new(),
                                                                         EVP_CIPHER_CTX_free);
  // Padding adds 1 to 8 bytes, so one more block is always enough: 16 bytes become 24.
  std::string result(bytes.size() + BLOCK, '\0');
  int size = 0, rest = 0;
  // Update writes whole blocks and Final puts the rest behind them. Encrypting 10 bytes gives 8
  // and then 8; decrypting those 16 gives 8 and then 2, as the last block is held back until its
  // padding is checked.
  if (!EVP_CipherInit_ex(cipher.get(), EVP_des_ede3_cbc(), nullptr, Bytes(threeKeys), Bytes(startBlock),
                         encrypt) ||
      !EVP_CipherUpdate(cipher.get(), Bytes(result), &size, Bytes(bytes), static_cast<int>(bytes.size())) ||
      !EVP_CipherFinal_ex(cipher.get(), Bytes(result) + size, &rest)) {
    throw CryptoError(encrypt ? "can't encrypt"
                              : "wrong length or padding: not encrypted with this key, or damaged");
  }
  result.resize(static_cast<size_t>(size) + rest);
  return result;
}
}  // namespace

std::string Crypto::Sha256(const std::string& bytes) {
  return Digest(EVP_sha256(), bytes);
}
std::string Crypto::Md5(const std::string& bytes) {
  return Digest(EVP_md5(), bytes);
}

std::string Crypto::HmacMd5(const std::string& key, const std::string& bytes) {
  std::string digest(EVP_MAX_MD_SIZE, '\0');
  unsigned size = 0;
  if (!HMAC(EVP_md5(), key.data(), static_cast<int>(key.size()), Bytes(bytes), bytes.size(), Bytes(digest),
            &size)) {
    throw CryptoError("no signature");
  }
  digest.resize(size);
  return ToHex(digest);
}

std::string Crypto::EncryptDes(const std::string& key, const std::string& startBlock,
                               const std::string& bytes) {
  return RunDes(true, key, startBlock, bytes);
}

std::string Crypto::DecryptDes(const std::string& key, const std::string& startBlock,
                               const std::string& bytes) {
  return RunDes(false, key, startBlock, bytes);
}

std::string Crypto::ToBase64(const std::string& bytes) {
  // Four characters for every three bytes begun, and one for the zero that the library writes
  // behind them but doesn't count. 4 bytes need 9, and 8 remain.
  std::string text(4 * ((bytes.size() + 2) / 3) + 1, '\0');
  text.resize(EVP_EncodeBlock(Bytes(text), Bytes(bytes), static_cast<int>(bytes.size())));
  return text;
}

std::string Crypto::FromBase64(const std::string& text) {
  std::string bytes(text.size() / 4 * 3, '\0');
  const int size = EVP_DecodeBlock(Bytes(bytes), Bytes(text), static_cast<int>(text.size()));
  if (size < 0 || text.size() % 4 != 0) throw CryptoError("not Base64");
  // The library counts the padding as bytes.
  const size_t padding = text.ends_with("==") ? 2 : text.ends_with("=") ? 1 : 0;
  // "TQ==" decodes to 3 bytes, of which 2 are padding, so 1 remains.
  bytes.resize(size - padding);
  return bytes;
}

std::string Crypto::RandomBytes(int count) {
  std::string bytes(count, '\0');
  // Anything but 1 is a failure; without the check the zeros from above could pass for random
  // bytes.
  if (RAND_bytes(Bytes(bytes), count) != 1) throw CryptoError("no random bytes");
  return bytes;
}

std::string Crypto::ToHex(const std::string& bytes) {
  static const char* digits = "0123456789abcdef";
  std::string text;
  // Unsigned, since a negative char would give a negative index. 0xA7 splits into 10 and 7 and
  // becomes "a7".
  for (unsigned char byte : bytes) {
    text += digits[byte >> 4];
    text += digits[byte & 15];
  }
  return text;
}
