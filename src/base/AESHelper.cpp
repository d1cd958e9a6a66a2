/*
 * Turns text into encrypted Base64 and back through OpenSSL's EVP interface. Encryption runs the
 * cipher first and writes the resulting bytes as Base64; decryption takes the Base64 apart first
 * and then sends the bytes through the same cipher routine the other way. The four AES functions
 * only choose a cipher name and hand on to the two general ones. No state is kept between calls.
 */
#include "base/AESHelper.h"

#include <openssl/evp.h>

#include <memory>
#include <stdexcept>

namespace {

std::string Run(bool encrypt, const char* cipherName, const std::string& input, std::string key,
                std::string vector) {
    const EVP_CIPHER* cipher = EVP_get_cipherbyname(cipherName);
    const std::unique_ptr<EVP_CIPHER_CTX, decltype(&EVP_CIPHER_CTX_free)> context(EVP_CIPHER_CTX_new(),
                                                                                  &EVP_CIPHER_CTX_free);
    if (!cipher || !context) throw std::runtime_error(std::string("no cipher ") + cipherName);
    // OpenSSL takes bare pointers to key and vector, so both must have exactly the length that the
    // cipher reads: shorter ones gain blanks, longer ones lose their end. For AES-256 a key of 5
    // characters gains 27 blanks.
    key.resize(static_cast<std::size_t>(EVP_CIPHER_get_key_length(cipher)), ' ');
    vector.resize(static_cast<std::size_t>(EVP_CIPHER_get_iv_length(cipher)), ' ');

    const auto bytes = [](const std::string& text) {
        return reinterpret_cast<const unsigned char*>(text.data());
    };
    // Padding can lengthen the text by up to one block: 16 bytes under AES-256-CBC come out as 32.
    std::string output(input.size() + EVP_MAX_BLOCK_LENGTH, '\0');
    auto* const out = reinterpret_cast<unsigned char*>(output.data());
    int size = 0, rest = 0;
    if (!EVP_CipherInit_ex(context.get(), cipher, nullptr, bytes(key), bytes(vector), encrypt) ||
        !EVP_CipherUpdate(context.get(), out, &size, bytes(input), static_cast<int>(input.size())) ||
        !EVP_CipherFinal_ex(context.get(), out + size, &rest)) {
        throw std::runtime_error("the text does not decipher");
    }
    output.resize(static_cast<std::size_t>(size + rest));
    return output;
}

std::string ToBase64(const std::string& bytes) {
    // Four characters for every 3 bytes begun, and one for the zero that EVP_EncodeBlock writes
    // behind them: 16 bytes need 24 + 1. The resize below drops that zero.
    std::string text((bytes.size() + 2) / 3 * 4 + 1, '\0');
    const int size =
        EVP_EncodeBlock(reinterpret_cast<unsigned char*>(text.data()),
                        reinterpret_cast<const unsigned char*>(bytes.data()), static_cast<int>(bytes.size()));
    text.resize(static_cast<std::size_t>(size));
    return text;
}

std::string FromBase64(const std::string& text) {
    std::string bytes(text.size(), '\0');
    const int size =
        EVP_DecodeBlock(reinterpret_cast<unsigned char*>(bytes.data()),
                        reinterpret_cast<const unsigned char*>(text.data()), static_cast<int>(text.size()));
    // EVP_DecodeBlock counts the filling as zero bytes: "QQ==" gives 3, of which 2 are cut. On
    // failure it returns -1, which is below even a filling of 0 and so throws.
    const std::size_t filling = text.ends_with("==") ? 2 : text.ends_with('=') ? 1 : 0;
    if (size < static_cast<int>(filling)) throw std::runtime_error("the text is no Base64");
    bytes.resize(static_cast<std::size_t>(size) - filling);
    return bytes;
}

} // namespace

std::string AESHelper::Encrypt(const char* cipher, const std::string& text, std::string key,
                               std::string vector) {
    return ToBase64(Run(true, cipher, text, std::move(key), std::move(vector)));
}
std::string AESHelper::Decrypt(const char* cipher, const std::string& text, std::string key,
                               std::string vector) {
    return Run(false, cipher, FromBase64(text), std::move(key), std::move(vector));
}

std::string AESHelper::AESEncrypt(const std::string& text, const std::string& key,
                                  const std::string& vector) {
    return Encrypt("AES-256-CBC", text, key, vector);
}
std::string AESHelper::AESDecrypt(const std::string& text, const std::string& key,
                                  const std::string& vector) {
    return Decrypt("AES-256-CBC", text, key, vector);
}
std::string AESHelper::AESEncrypt(const std::string& text, const std::string& key) {
    return Encrypt("AES-256-ECB", text, key, "");
}
std::string AESHelper::AESDecrypt(const std::string& text, const std::string& key) {
    return Decrypt("AES-256-ECB", text, key, "");
}
