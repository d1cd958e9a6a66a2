#pragma once

#include <string>

// Texts under lock and key: AES, written as Base64. Keys and vectors are texts too, filled up with blanks.
// What does not decipher throws.
struct AESHelper {
    // 256 bits, chained from a vector.
    static std::string AESEncrypt(const std::string& text, const std::string& key, const std::string& vector);
    static std::string AESDecrypt(const std::string& text, const std::string& key, const std::string& vector);
    // 256 bits, each block on its own.
    static std::string AESEncrypt(const std::string& text, const std::string& key);
    static std::string AESDecrypt(const std::string& text, const std::string& key);

    // The same with any cipher that OpenSSL knows by name.
    static std::string Encrypt(const char* cipher, const std::string& text, std::string key,
                               std::string vector);
    static std::string Decrypt(const char* cipher, const std::string& text, std::string key,
                               std::string vector);
};
