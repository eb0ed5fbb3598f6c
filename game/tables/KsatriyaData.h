// The heroes, what is told about them, and their skins.
#pragma once

#include <array>

#include "engine/core/Maths.h"
#include "game/ids/KsatriyaId.h"
#include "game/ids/KsatriyaSkinId.h"
#include "game/tables/Table.h"

namespace Game {

struct KsatriyaData : Table<"data/ksatriya/status", KsatriyaId> {
    static constexpr auto GetKsatriyaData = GetData;

    using Table::Get;
    static const Engine::Json& Get(KsatriyaId id, Flavor key, int level = 0) { return Get(id, NameOf(key), level); }
    static std::string GetString(KsatriyaId id, Flavor key) { return Get(id, key).ToText(); }
    template <Engine::NamedEnum T>
    static T GetEnum(KsatriyaId id, Flavor key) {
        return T(Reader().ParseEnum(Get(id, key), Engine::InfoOf<T>()));
    }

    /// Never empty: what is no list gives its one number, or 0.
    static std::vector<float> GetFloatArray(KsatriyaId id, Status key);
    /// How strong the hero is in attack, effects and defence, and how hard to play: 0 to 10 each.
    static std::array<int, 4> GetFlavorStatuses(KsatriyaId id);
};

/// One look of a part of a skin. Its id is that of the item that players buy.
struct SkinTexture {
    int id = 0;
    std::string name;
    Engine::Color color;
};

struct SkinPart {
    int id = 0;
    std::string name;
    std::vector<SkinTexture> textures;
};

struct SkinData : Table<"data/ksatriya/skin", KsatriyaSkinId, SkinParameter> {
    static constexpr auto GetSkinData = GetData;
    static std::string GetString(KsatriyaSkinId skin, std::string_view key) { return Get(skin, key).ToText(); }
    static KsatriyaSkinType GetSkinType(KsatriyaSkinId skin) {
        return KsatriyaSkinType(GetInt(skin, SkinParameter::Type));
    }
    static std::vector<SkinPart> GetSkinParts(KsatriyaSkinId skin);
};

}  // namespace Game
