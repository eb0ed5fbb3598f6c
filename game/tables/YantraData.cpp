/*
 * Finds rune values from a rune's number and sums them up for pages. The number is split in two:
 * colour and kind choose the document, and the level chooses the element in its lists. Settings
 * for slots and forge come from the same reader under a reserved id. A page asks for each coloured
 * rune's parameters, then adds their values into two parallel lists, which must be rebuilt
 * whenever its runes change.
 */
#include "game/tables/YantraData.h"

namespace Game {

using Engine::Json;

namespace {

using Builds = Table<"data/yantrabuild", KsatriyaId>;

/// Runes are read by colour and kind, as `GetRuneStatus` gives them; the settings lie beside them.
constexpr std::int64_t Settings = -1;

// Reverses the status back to a rune number. Blue rune 1203 has status 12, which gives 1201, whose
// name without its last two characters leads to the shared document. White rune 9020 has status
// 902 and leads to 9020 again.
std::string DocumentOf(std::int64_t status) {
    if (status == Settings) return "YantraData";
    const int number = static_cast<int>(status);
    return status > 900 ? std::string(NameOf(WhiteRuneId(number * 10)))
                        : YantraData::GetBulkId(RuneId(number * 100 + 1));
}

// The slot order that pages are checked against: the four colours, then the same four again.
constexpr RuneColor SlotColors[] = {RuneColor::Red, RuneColor::Blue, RuneColor::Green, RuneColor::Yellow,
                                    RuneColor::Red, RuneColor::Blue, RuneColor::Green, RuneColor::Yellow};

}  // namespace

// Built by hand, not through Table, because a document's name is worked out from the status and
// isn't an enumerator's name.
Detail::TableReader& YantraData::Reader() {
    static Detail::TableReader reader("data/yantra", DocumentOf, Engine::InfoOf<RuneParameter>(), MissingKeys::Logged);
    return reader;
}

// No rune must be caught first, or its name would be turned into a document's.
std::string YantraData::GetBulkId(RuneId rune) { return rune == RuneId::NONE ? "" : Game::GetBulkId(NameOf(rune)); }

bool YantraData::CheckColorValidity(RuneId rune, RuneColor color) {
    return color >= RuneColor::Red && color <= RuneColor::Yellow &&
           static_cast<int>(rune) < static_cast<int>(color) * 1000;
}

bool YantraData::CheckColorValidity(WhiteRuneId rune, RuneColor color) {
    return color == RuneColor::White && Rune(rune).IsWhite();
}

Engine::Color YantraData::GetLevelTextColor(int level) {
    constexpr const char* Colors[] = {"#556cfa", "#55d9fa", "#55fa9b", "#d9fa55", "#fabe55",
                                      "#fa8755", "#de5757", "#d74a7c", "#e363ff", "#9a63ff"};
    // Level 1 takes the first colour and level 10 the last. The parsed colour is used unchecked,
    // so each text in the list has to be valid; a longer list needs the limit raised too.
    return level >= 1 && level <= 10 ? *Engine::ParseColor(Colors[level - 1]) : Engine::Color{0, 0, 0, 0};
}

// Throws when the document is missing, unlike the lookups of single values below.
const Json& YantraData::GetRuneData(Rune rune) { return Reader().GetDocument(GetRuneStatus(rune.GetNumber())); }

const Json& YantraData::Get(Rune rune, std::string_view key) {
    // Rune 1203 reads the third element in document 12. White runes have level 0, which reads the
    // first.
    return AtLevel(Reader().Find(GetRuneStatus(rune.GetNumber()), key), GetRuneLevel(rune.GetNumber()));
}

const Detail::TableValue& YantraData::Find(Rune rune, RuneParameter key) {
    return Reader().Find(GetRuneStatus(rune.GetNumber()), static_cast<int>(key), GetRuneLevel(rune.GetNumber()));
}

std::vector<RuneParameter> YantraData::GetParameters(Rune rune) {
    std::vector<RuneParameter> parameters;
    // An empty slot adds nothing, and leaving here spares a lookup for a document.
    if (rune.GetNumber() == 0) return parameters;
    for (const auto& [name, value] : Reader().FindDocument(GetRuneStatus(rune.GetNumber())).Members()) {
        const auto key = Engine::ParseEnum<RuneParameter>(name);
        // Only an enumerator's exact name counts, whatever other spellings the parser may accept.
        if (!key || NameOf(*key) != name) continue;
        // Leaves out what is zero at this rune's level. Coloured runes are tested as fractions, so
        // 0.05 counts; white ones are tested as whole numbers.
        if (rune.IsWhite() ? GetInt(rune, *key) != 0 : GetFloat(rune, *key) != 0) parameters.push_back(*key);
    }
    return parameters;
}

// Returns the stored document despite its name, and throws if it can't be loaded.
const Json& YantraData::LoadYantraData() { return Reader().GetDocument(Settings); }

std::vector<int> YantraData::GetSlotsColor() {
    std::vector<int> colors;
    for (const Json& color : LoadYantraData()["RuneSlotColor"].Items()) colors.push_back(color.ToInt());
    return colors;
}

std::string YantraData::GetForgeProbability(int leftLevel, int rightLevel) {
    // Both levels begin at 1, the lists at 0: levels 2 and 3 read entry 1 of the forge and entry 2
    // of its right runes.
    const Json& left = LoadYantraData()["Forge"][static_cast<std::size_t>(leftLevel) - 1];
    return left["RightRune"][static_cast<std::size_t>(rightLevel) - 1]["ProductChance"].ToText();
}

int YantraData::GetForgePrice(int leftLevel) {
    // The price depends on the left rune's level alone, which again begins at 1.
    return LoadYantraData()["Forge"][static_cast<std::size_t>(leftLevel) - 1]["Cost"].ToInt();
}

const Json& YantraData::GetBuild(KsatriyaId ksatriya) { return Builds::GetData(ksatriya); }

// ---- Pages ----

YantraPage::YantraPage(std::string name, WhiteRuneId whiteRune, std::vector<RuneId> runes)
    : name(std::move(name)), equippedWhiteRune(whiteRune), equippedRune(std::move(runes)) {
    SetRuneParameters();
}

// The white rune isn't counted. Because the totals are members, they also take part in comparing
// pages, so outdated ones can make equal pages differ.
void YantraPage::SetRuneParameters() {
    runeParameters.clear();
    parametersValue.clear();
    for (RuneId rune : equippedRune) {
        for (RuneParameter parameter : YantraData::GetParameters(rune)) {
            // Taken before the insertion: for a new parameter it equals the old size, which is the
            // index of the entry added next. Two runes that give 1.5 and 2 for one parameter end
            // as a single 3.5.
            const auto place = std::ranges::find(runeParameters, parameter) - runeParameters.begin();
            if (place == std::ssize(runeParameters)) {
                runeParameters.push_back(parameter);
                parametersValue.push_back(0);
            }
            parametersValue[static_cast<std::size_t>(place)] += YantraData::GetFloat(rune, parameter);
        }
    }
}

bool YantraPage::IsValid() const {
    // The white slot may stay empty. The comparison also fails on a different length, so a page
    // needs exactly eight runes, in slot order.
    return (equippedWhiteRune == WhiteRuneId::NONE || YantraData::Rune(equippedWhiteRune).IsWhite()) &&
           std::ranges::equal(equippedRune, SlotColors,
                              [](RuneId rune, RuneColor color) { return YantraData::CheckColorValidity(rune, color); });
}

}  // namespace Game
