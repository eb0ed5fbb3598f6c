/*
 * Holds what the decoders of descriptions share. `Expand` splits a text and joins what the
 * caller's function makes of each piece; such a function can use `ShowShare` and `ShowBuff` for
 * values that need a hero's statistics or a buff's table. Colours are applied as tags around the
 * text.
 */
#include "client/texts/DescriptionText.h"

#include <algorithm>

#include "engine/core/Format.h"
#include "engine/core/Log.h"
#include "engine/core/ParseNumber.h"
#include "engine/core/Round.h"
#include "game/DamageType.h"
#include "game/units/KsatriyaModel.h"

namespace Client::DescriptionText {

using Game::Statistic;

const char* ColourOfDamage(int damageType) {
    switch (Game::DamageType(damageType)) {
        case Game::DamageType::Physical:
            return Physical;
        case Game::DamageType::Magical:
            return Magical;
        default:
            return Normal;
    }
}

std::string Number(float value) { return Engine::Format("{0}", value); }

std::string Coloured(std::string_view colour, std::string_view text) {
    return fmt::format("<color={}>{}</color>", colour, text);
}

// Empty parts are kept: "a||b" gives "a", "" and "b", and an empty text gives one empty part. The
// parts are views, so the text must outlive them.
std::vector<std::string_view> Split(std::string_view text, char at) {
    std::vector<std::string_view> parts;
    for (std::size_t end = 0; end != std::string_view::npos;) {
        end = text.find(at);
        parts.push_back(text.substr(0, end));
        // At the last part `end` is the largest number, and adding 1 would wrap it to 0. Left as
        // it is, it removes all that remains.
        text.remove_prefix(std::min(text.size(), end == std::string_view::npos ? end : end + 1));
    }
    return parts;
}

std::string Expand(std::string_view text, const std::function<std::string(std::string_view piece)>& expandPiece) {
    std::string result;
    // Text outside the bars is passed on as well, so the function has to return what it doesn't
    // know.
    for (const std::string_view piece : Split(text, '|')) result += expandPiece(piece);
    return result;
}

std::string ShowShare(const char* colour, float value, Statistic of, const char* unit, Game::KsatriyaModel* hero) {
    // Without a hero the share itself is shown: 0.6 becomes "(+60% AP) ".
    if (!hero) return Coloured(colour, fmt::format("(+{}% {}) ", Number(value * 100), unit));
    // Some items make each point of ability power count for more.
    const bool isMagic = of == Statistic::TotalAbilityPower;
    const float strength = isMagic ? 1 + hero->Get(Statistic::TotalMagicPower) * 0.01f : 1;
    // With a share of 0.5, 200 ability power and 20 magic power this is 0.5 × 200 × 1.2 = 120.
    const double amount = Engine::RoundDecimals(value * hero->Get(of) * strength, 2);
    return Coloured(colour, fmt::format("(+{}) ", Number(float(amount))));
}

std::string ShowBuff(std::string_view name, const std::string& digits, int level,
                     std::span<const Value<Game::BuffParameter>> values) {
    const auto id = Engine::ParseNumber<int>(digits);
    // The id is put together from text, so it may be no number or name no buff. Both cases show
    // the name in red rather than fail.
    if (!id || !Game::IsDeclared(Game::BuffId(*id))) {
        Engine::Log::Error("Buff {} not exist", digits);
        return Coloured("red", name) + " ";
    }
    const auto row = std::ranges::find(values, name, &Value<Game::BuffParameter>::name);
    // Reached only with a valid id; an unknown name then stays plain text.
    if (row == values.end()) return std::string(name);
    return Show<Game::BuffData>(*row, Game::BuffId(*id), level, nullptr);
}

}  // namespace Client::DescriptionText
