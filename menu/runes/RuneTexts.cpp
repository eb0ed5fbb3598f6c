/*
 * Turns runes and colour codes into texts for the rune widgets, looking up levels, colours and
 * figures in the game's tables. ColorWord is the base for the colour names: its words become parts
 * of text keys and sprite names, so they must not be translated.
 */
#include "menu/runes/RuneTexts.h"

#include "client/texts/LocalizedData.h"
#include "client/texts/Translation.h"
#include "engine/core/Format.h"
#include "game/tables/YantraData.h"

namespace Menu::Runes {

using Game::YantraData;

std::string NameOfRune(Game::RuneId rune) {
    return Client::LocalizedData::GetRuneString(rune, Client::LocalizedParameter::Name);
}

void ShowLevel(Engine::Text& text, Game::RuneId rune) {
    constexpr float Lighter = 0.4f;  // blue and violet would be too dark on the tiles
    const int level = YantraData::GetRuneLevel(int(rune));
    text.SetText(level == 0 ? "" : Client::Say("Lvl. {0}", level));
    // Takes 60 percent of the level's colour and 40 percent of the default one.
    text.SetColor(Lerp(YantraData::GetLevelTextColor(level), Engine::Color{}, Lighter));
}

std::string ColorWord(int colorCode) {
    constexpr const char* Words[] = {"red", "blue", "green", "yellow"};
    // Codes out of range are clamped, so -1 gives "red" and 7 gives "yellow".
    return Words[std::clamp(colorCode, 0, 3)];
}

std::string ColorLabel(Game::RuneId rune) {
    const std::string color = ColorWord(YantraData::GetRuneColor(int(rune)));
    // Code 1 leads to the key "yantra_blue_runestone".
    return Client::LocalizedData::GetLocalizedValue("yantra_" + color + "_runestone");
}

void ShowParameters(const std::vector<Engine::Ref<YantraStatusSlot>>& lines, Game::RuneId rune) {
    const auto parameters = YantraData::GetParameters(rune);
    // Goes by the lines, so figures beyond the last line are dropped.
    for (std::size_t i = 0; i < lines.size(); ++i) {
        lines[i]->GetObject().SetActive(i < parameters.size());
        if (i < parameters.size()) lines[i]->SetData(parameters[i], YantraData::GetFloat(rune, parameters[i]));
    }
}

}  // namespace Menu::Runes
