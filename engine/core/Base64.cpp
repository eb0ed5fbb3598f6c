/*
 * Converts between bytes and Base64 with OpenSSL's block functions, sizing the buffer beforehand
 * and trimming it to the real length.
 */
#include "engine/core/Base64.h"

#include <openssl/evp.h>

#include <algorithm>

namespace Engine {

namespace {

template <class T>
auto* BytesOf(T& text) {
    return reinterpret_cast<std::conditional_t<std::is_const_v<T>, const unsigned char*, unsigned char*>>(text.data());
}

}  // namespace

std::string ToBase64(std::string_view bytes) {
    // Every 3 bytes begun take 4 characters: 4 bytes need 8, plus the zero, which the resize cuts
    // off.
    std::string text((bytes.size() + 2) / 3 * 4 + 1, '\0');  // with the zero that the library adds
    text.resize(std::size_t(EVP_EncodeBlock(BytesOf(text), BytesOf(std::as_const(bytes)), int(bytes.size()))));
    return text;
}

std::string FromBase64(std::string_view text) {
    std::string bytes(text.size() / 4 * 3, '\0');
    const int size = EVP_DecodeBlock(BytesOf(bytes), BytesOf(std::as_const(text)), int(text.size()));
    // The decoder counts padding as zero bytes: "QQ==" yields 3, less 2 for the padding, so 1
    // remains.
    const auto padding =
        std::size_t(std::ranges::count(text.substr(text.size() - std::min<std::size_t>(text.size(), 2)), '='));
    bytes.resize(size < 0 ? 0 : std::size_t(size) - padding);
    return bytes;
}

}  // namespace Engine
