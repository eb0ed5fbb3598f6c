/*
 * Computes MD5 through OpenSSL's EVP interface and writes it as hexadecimal text. The overloads
 * for memory and the one for files all feed an Md5Stream, which is made anew for each digest, so
 * calls share no state here.
 */
#include "engine/core/Digest.h"

#include <openssl/evp.h>

#include <cerrno>
#include <cstdio>
#include <memory>
#include <stdexcept>
#include <system_error>
#include <vector>

namespace Engine {

namespace {

// Takes any number of Add calls and then one Finish, which closes the context. A failing OpenSSL
// call throws.
class Md5Stream {
public:
    Md5Stream() : context(EVP_MD_CTX_new(), EVP_MD_CTX_free) {
        Check(EVP_DigestInit_ex(context.get(), EVP_md5(), nullptr));
    }
    void Add(const void* bytes, std::size_t size) { Check(EVP_DigestUpdate(context.get(), bytes, size)); }
    std::string Finish() {
        unsigned char digest[EVP_MAX_MD_SIZE];
        unsigned int size = 0;
        Check(EVP_DigestFinal_ex(context.get(), digest, &size));
        std::string text;
        for (unsigned int i = 0; i < size; ++i) {
            constexpr char Digits[] = "0123456789abcdef";
            // High half first: the byte 0xAF becomes "af".
            text += {Digits[digest[i] >> 4], Digits[digest[i] & 15]};
        }
        return text;
    }

private:
    static void Check(int result) {
        if (result != 1) throw std::runtime_error("MD5 isn't available");
    }
    std::unique_ptr<EVP_MD_CTX, decltype(&EVP_MD_CTX_free)> context;
};

}  // namespace

std::string Md5(std::string_view bytes) {
    Md5Stream stream;
    stream.Add(bytes.data(), bytes.size());
    return stream.Finish();
}

std::string Md5(std::span<const std::uint8_t> bytes) {
    return Md5(std::string_view(reinterpret_cast<const char*>(bytes.data()), bytes.size()));
}

std::string Md5OfFile(const std::string& path) {
    const std::unique_ptr<std::FILE, decltype(&std::fclose)> file(std::fopen(path.c_str(), "rb"), std::fclose);
    Md5Stream stream;
    std::vector<char> piece(256 << 10);
    // A file that didn't open skips the loop and goes straight to the throw.
    while (file) {
        const std::size_t size = std::fread(piece.data(), 1, piece.size(), file.get());
        stream.Add(piece.data(), size);
        // A full piece may not be the last. A file of exactly 256 KiB takes a second read, which
        // adds nothing and ends it.
        if (size == piece.size()) continue;
        if (std::ferror(file.get())) break;
        return stream.Finish();
    }
    throw std::system_error(errno, std::generic_category(), path + " can't be read");
}

}  // namespace Engine
