// The ciphers and digests of saves and server requests. Digests are lower-case hexadecimal.
#pragma once
#include <stdexcept>
#include <string>

class CryptoError : public std::runtime_error {
 public:
  using std::runtime_error::runtime_error;
};

class Crypto {
 public:
  static std::string Sha256(const std::string& bytes);
  static std::string Md5(const std::string& bytes);
  static std::string HmacMd5(const std::string& key, const std::string& bytes);

  // DES in CBC mode with PKCS#7 padding; key and start block have 8 bytes. A wrong length or padding throws.
  static std::string EncryptDes(const std::string& key, const std::string& startBlock,
                                const std::string& bytes);
  static std::string DecryptDes(const std::string& key, const std::string& startBlock,
                                const std::string& bytes);

  static std::string ToBase64(const std::string& bytes);
  static std::string FromBase64(const std::string& text);  // throws when it is not Base64
  static std::string RandomBytes(int count);
  static std::string ToHex(const std::string& bytes);
};
