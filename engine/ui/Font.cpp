#include "engine/ui/Font.h"

#include <SDL2/SDL_ttf.h>

#include "engine/core/Files.h"
#include "engine/core/Log.h"
#include "engine/device/Folders.h"
#include "engine/ui/Shaping.h"

namespace Engine {

namespace {

/// Letters are measured at the size in which the font was designed: there all of them are whole numbers.
constexpr int DesignSize = 2048;

float InSizes(int length) { return static_cast<float>(length) / DesignSize; }

/// The shipped game brings its fonts along; who builds it has them in his system.
std::string FindFile(const std::string& name) {
    const std::string shipped = GetFolders().shipped + "/fonts/" + name;
    return Files::Exists(shipped) ? shipped : "/usr/share/fonts/truetype/" + name;
}

}  // namespace

const Font& Font::Get(bool bold) {
    static const Font regular("lato/Lato-Semibold.ttf"), heavy("lato/Lato-Black.ttf");
    return bold ? heavy : regular;
}

const Font& Font::GetSigns() {
    static const Font signs("dejavu/DejaVuSans-Bold.ttf");
    return signs;
}

Font::Font(const char* file) : path(FindFile(file)) {
    face = TTF_Init() == 0 ? TTF_OpenFont(path.c_str(), DesignSize) : nullptr;
    if (face) {
        auto* font = static_cast<TTF_Font*>(face);
        TTF_SetFontHinting(font, TTF_HINTING_NONE);
        // The room between lines stands half above the letters, half below: so a line alone stands in its middle.
        const int gap = std::max(0, TTF_FontLineSkip(font) - TTF_FontHeight(font));
        ascent = InSizes(TTF_FontAscent(font)) + InSizes(gap) / 2;
        descent = InSizes(-TTF_FontDescent(font)) + InSizes(gap) / 2;
    } else {
        Log::Error("Font {} can't be read: {}", path, TTF_GetError());
    }
    for (std::size_t i = 0; i < common.size(); ++i) common[i] = Measure(static_cast<char32_t>(i));
}

bool Font::Has(char32_t letter) const {
    return letter < common.size() || (face && TTF_GlyphIsProvided32(static_cast<TTF_Font*>(face), letter));
}

float Font::Measure(char32_t letter) const {
    const Font& font = Has(letter) ? *this : GetSigns();
    int advance = DesignSize * 3 / 5;
    if (font.face) {
        TTF_GlyphMetrics32(static_cast<TTF_Font*>(font.face), letter, nullptr, nullptr, nullptr, nullptr, &advance);
    }
    return InSizes(advance);
}

float Font::GetAdvance(char32_t letter) const {
    if (letter < common.size()) return common[letter];
    if (letter >= FirstGroup) return GetGroup(letter).advance;
    const auto [entry, isNew] = others.try_emplace(letter, 0.0f);
    if (isNew) entry->second = Measure(letter);
    return entry->second;
}

}  // namespace Engine
