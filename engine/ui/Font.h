// `Font`: how wide and high letters are. Painter and layout share it, so that a text is drawn where it was measured.
// Signs that are missing in a font come from another one that has nearly all, and letters of other scripts from the
// system's (see Shaping.h).
#pragma once

#include <array>
#include <string>
#include <unordered_map>

namespace Engine {

class Font {
public:
    static const Font& Get(bool bold);
    /// The one with nearly all signs.
    static const Font& GetSigns();

    bool Has(char32_t letter) const;
    /// The file with the letter's shape.
    const std::string& GetPath(char32_t letter) const { return Has(letter) ? path : GetSigns().path; }

    // All these lengths are parts of the font's size.
    float GetAdvance(char32_t letter) const;
    float GetAscent() const { return ascent; }
    float GetLineHeight() const { return ascent + descent; }

private:
    explicit Font(const char* file);
    float Measure(char32_t letter) const;

    std::string path;
    void* face;
    float ascent = 0.9f, descent = 0.3f;
    std::array<float, 128> common{};
    mutable std::unordered_map<char32_t, float> others;
};

}  // namespace Engine
