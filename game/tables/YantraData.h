// The runes: what their numbers say, what they add to a hero, and the pages that players put them on.
//
// A rune's number is colour × 1000 + kind × 100 + level; white runes lie above 9000 and have no levels.
#pragma once

#include "engine/core/Maths.h"
#include "game/ids/KsatriyaId.h"
#include "game/ids/RuneId.h"
#include "game/tables/Table.h"

namespace Game {

class YantraData {
public:
    /// Either sort of rune.
    class Rune {
    public:
        Rune(RuneId rune) : number(static_cast<int>(rune)) {}
        Rune(WhiteRuneId rune) : number(static_cast<int>(rune)) {}
        int GetNumber() const { return number; }
        bool IsWhite() const { return number > 9000; }

    private:
        int number;
    };

    // ---- Numbers ----
    /// 0 red, 1 blue, 2 green, 3 yellow, 9 white.
    static int GetRuneColor(int runeId) { return runeId / 1000; }
    static int GetRuneLevel(int runeId) { return runeId <= 9000 ? runeId % 100 : 0; }
    /// Colour and kind.
    static int GetRuneStatus(int runeId) { return runeId <= 8999 ? runeId / 100 : runeId / 10; }
    /// The document that all levels of a rune share; none for no rune.
    static std::string GetBulkId(RuneId rune);
    /// Whether the rune may sit in a slot of that colour.
    static bool CheckColorValidity(RuneId rune, RuneColor color);
    static bool CheckColorValidity(WhiteRuneId rune, RuneColor color);

    static bool IsParameterPercentage(RuneParameter parameter) {
        return parameter >= RuneParameter::MovementSpeed && parameter <= RuneParameter::SpellVamp;
    }
    /// Fully transparent for a level that no rune has.
    static Engine::Color GetLevelTextColor(int level);

    // ---- What runes add ----
    static const Engine::Json& GetRuneData(Rune rune);
    static const Engine::Json& Get(Rune rune, std::string_view key);
    static int GetInt(Rune rune, RuneParameter key) { return Find(rune, key).whole; }
    static float GetFloat(Rune rune, RuneParameter key) { return Find(rune, key).real; }
    static std::string GetString(Rune rune, RuneParameter key) { return Find(rune, key).json.ToText(); }
    template <Engine::NamedEnum T>
    static T GetEnum(Rune rune, RuneParameter key) {
        return T(Reader().ParseEnum(Find(rune, key).json, Engine::InfoOf<T>()));
    }
    /// In the document's order.
    static std::vector<RuneParameter> GetParameters(Rune rune);

    // ---- Slots and forge ----
    static const Engine::Json& LoadYantraData();
    /// The colours, as `GetRuneColor` gives them, of a page's slots; the white slot comes first.
    static std::vector<int> GetSlotsColor();
    static std::string GetForgeProbability(int leftLevel, int rightLevel);
    static constexpr auto GetMergeProbability = GetForgeProbability;
    static int GetForgePrice(int leftLevel);

    /// The pages recommended for a hero.
    static const Engine::Json& GetBuild(KsatriyaId ksatriya);

private:
    static Detail::TableReader& Reader();
    static const Detail::TableValue& Find(Rune rune, RuneParameter key);
};

/// A page of eight coloured runes and a white one, with what the coloured ones add up to.
class YantraPage {
public:
    YantraPage(std::string name, WhiteRuneId whiteRune, std::vector<RuneId> runes);
    bool operator==(const YantraPage&) const = default;

    /// Adds up anew after `equippedRune` has changed.
    void SetRuneParameters();
    /// Whether every rune may sit where it does.
    bool IsValid() const;

    const std::vector<RuneParameter>& RuneParameters() const { return runeParameters; }
    /// The total of each of `RuneParameters`.
    const std::vector<float>& ParametersValue() const { return parametersValue; }

    std::string name;
    WhiteRuneId equippedWhiteRune;
    std::vector<RuneId> equippedRune;

private:
    std::vector<RuneParameter> runeParameters;
    std::vector<float> parametersValue;
};

/// A rune that a player owns.
struct InventoryRuneItem {
    int runeId = 0;
    int runeItemId = 0;
};

}  // namespace Game
