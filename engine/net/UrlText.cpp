/*
 * Escapes texts for addresses and forms, and reads forms back. One loop does all the escaping, and
 * its callers differ only in which characters they let stay; any other byte becomes "%" and two
 * hex digits. Forms also write a space as "+", which the reader turns back.
 */
#include "engine/net/UrlText.h"

#include <charconv>

namespace Engine {

namespace {

template <class Stays>
std::string Escape(std::string_view text, Stays stays) {
    std::string escaped;
    escaped.reserve(text.size());
    for (const char c : text) {
        if (stays(c)) {
            escaped += c;
        } else {
            // Where `char` is signed, a byte above 0x7F would be negative without the cast. "é" in
            // UTF-8 becomes "%C3%A9".
            fmt::format_to(std::back_inserter(escaped), "%{:02X}", static_cast<unsigned char>(c));
        }
    }
    return escaped;
}

bool IsPlain(char c) {
    return (c >= 'a' && c <= 'z') || (c >= 'A' && c <= 'Z') || (c >= '0' && c <= '9') ||
           std::string_view("-_.~").find(c) != std::string_view::npos;
}

std::string EscapeField(std::string_view text) {
    std::string escaped = Escape(text, [](char c) { return IsPlain(c) || c == ' '; });
    // A "+" of the text itself is "%2B" by now, so each one written here means a space.
    std::ranges::replace(escaped, ' ', '+');
    return escaped;
}

std::string UnescapeField(std::string_view text) {
    std::string plain;
    for (std::size_t i = 0; i < text.size(); ++i) {
        unsigned char code = 0;
        const char* digits = text.data() + i + 1;
        // Both digits must lie inside the text and both must be read: "%41" gives "A", while "%4G"
        // and a "%" at the end stay as they are.
        if (text[i] == '%' && i + 2 < text.size() && std::from_chars(digits, digits + 2, code, 16).ptr == digits + 2) {
            plain += static_cast<char>(code);
            i += 2;
        } else {
            plain += text[i] == '+' ? ' ' : text[i];
        }
    }
    return plain;
}

}  // namespace

std::string EscapeUrl(std::string_view text) { return Escape(text, IsPlain); }

std::string WriteForm(const HttpForm& form) {
    std::string text;
    for (const auto& [name, value] : form) {
        if (!text.empty()) text += '&';
        text += EscapeField(name) + '=' + EscapeField(value);
    }
    return text;
}

HttpForm ReadForm(std::string_view text) {
    HttpForm form;
    while (!text.empty()) {
        const std::string_view field = text.substr(0, text.find('&'));
        // The last field has no "&" behind it, so the step is cut to what is left.
        text.remove_prefix(std::min(field.size() + 1, text.size()));
        const std::size_t equals = std::min(field.find('='), field.size());
        // A field without "=" gets an empty value: "a&b=1" gives "a" with nothing, then "b" with
        // "1".
        form.emplace_back(UnescapeField(field.substr(0, equals)),
                          UnescapeField(field.substr(std::min(equals + 1, field.size()))));
    }
    return form;
}

std::string CarriedUrl(std::string_view url) {
    // "%" stays, so what is escaped already isn't escaped twice.
    return Escape(url, [](char c) { return c > ' ' && c < 0x7F && c != '#'; });
}

}  // namespace Engine
