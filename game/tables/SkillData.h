// What heroes can do: skills, combos, mantras and the mounts that come with one.
#pragma once

#include "game/ids/ComboId.h"
#include "game/ids/MantraId.h"
#include "game/ids/SkillId.h"
#include "game/ids/VahanaSkinId.h"
#include "game/tables/Table.h"

namespace Game {

struct SkillData : Table<"data/ksatriya/skill", SkillId, SkillParameter> {
    // Parses the document afresh at each call, while the Get name beside it returns the stored
    // one. Both throw when a known id has no document.
    static constexpr auto LoadSkillData = LoadData;
    static constexpr auto GetSkillData = GetData;
};

struct ComboData : Table<"data/ksatriya/combo", ComboId, ComboParameter> {
    static constexpr auto LoadComboData = LoadData;
    static constexpr auto GetComboData = GetData;
};

// Unlike skills and combos, a key that is asked for and missing in a mantra's document is logged.
struct MantraData : Table<"data/mantra", MantraId, MantraParameter, MissingKeys::Logged> {
    static constexpr auto LoadMantraData = LoadData;
    static constexpr auto GetMantraData = GetData;

    using VahanaSkins = Table<"clientdata/vahanaskin", VahanaSkinId>;
    // Mount skins are a second table with its own bundle and reader; these names forward to it,
    // and its missing keys stay unlogged.
    static constexpr auto LoadVahanaSkinData = VahanaSkins::LoadData;
    static constexpr auto GetVahanaSkinData = VahanaSkins::GetData;
    static int GetVahanaSkinEventType(VahanaSkinId skin) { return VahanaSkins::Get(skin, "EventType").ToInt(); }
};

}  // namespace Game
