/*
 * Turns hero and skin documents into ready values: number lists, the four ratings, and skin parts
 * with their textures. Reads go through the stored documents of the table reader, so a document
 * that can't be loaded gives defaults here, not an exception.
 */
#include "game/tables/KsatriyaData.h"

namespace Game {

using Engine::Json;

std::vector<float> KsatriyaData::GetFloatArray(KsatriyaId id, Status key) {
    // The qualifier matters: this method hides the base's, and without it the call would recurse
    // without end.
    std::vector<float> values = Table::GetFloatArray(id, key);
    if (values.empty()) values.push_back(0);
    return values;
}

std::array<int, 4> KsatriyaData::GetFlavorStatuses(KsatriyaId id) {
    const auto read = [id](std::string_view key) { return Get(id, key).ToInt(); };
    return {read("Offense"), read("AbilityEffect"), read("Durability"), read("Difficulties")};
}

std::vector<SkinPart> SkinData::GetSkinParts(KsatriyaSkinId skin) {
    std::vector<SkinPart> parts;
    for (const Json& from : Reader().Find(Number(skin), "Parts").Items()) {
        // Skin 12 with part 3 gives 12 * 10 + 3 + 1 = 124, and texture 5 of that part gives 12405.
        SkinPart part{static_cast<int>(skin) * 10 + from["Part"].ToInt() + 1, from["Name"].ToText()};
        for (const Json& texture : from["Textures"].Items()) {
            // Text that is no colour falls back to the default one; alpha becomes 1 either way.
            Engine::Color color = Engine::ParseColor("#" + texture["Color"].ToText()).value_or(Engine::Color{});
            color.a = 1;
            part.textures.push_back({part.id * 100 + texture["Id"].ToInt(), texture["Name"].ToText(), color});
        }
        parts.push_back(std::move(part));
    }
    return parts;
}

}  // namespace Game
