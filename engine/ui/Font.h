// `Font`: how wide and high letters are. Painter and layout share it, so that a text is drawn where it was measured.
#pragma once

#include <array>
#include <string>
#include <unordered_map>

namespace Engine {

class Font {
public:
    static const Font& Get(bool bold);

    /// The file with the letters' shapes.
    const std::string& GetPath() const { return path; }

    // All in parts of the font's size.
    float GetAdvance(char32_t letter) const;
    float GetAscent() const { return ascent; }
    float GetLineHeight() const { return ascent + descent; }

private:
    explicit Font(const char* file);
    float Measure(char32_t letter) const;

    std::string path;
    void* face;
    float ascent = 0.93f, descent = 0.24f;
    std::array<float, 128> common{};
    mutable std::unordered_map<char32_t, float> others;
};

}  // namespace Engine
