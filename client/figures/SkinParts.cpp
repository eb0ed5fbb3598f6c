/*
 * Puts the textures of a chosen look on the matching materials below a component. Wear takes the
 * look's id apart, remembers the variant of each part, and lets Dress set the part's texture in
 * the materials whose shader fits. A figure is told to wear its textures only after its materials
 * have been changed.
 */
#include "client/figures/SkinParts.h"

#include "client/figures/Figure.h"
#include "foundation/ResourceManager.h"

namespace Client {

using namespace Engine;

namespace {

/// Gives one part the texture of that variant, which is called after the body's own: "Cloth_02".
void Dress(Material& material, const char* own, const char* ofPart, int part, int variant, const std::string& bundle) {
    const auto found = material.textures.find(own);
    // Without an own texture this stays null, and null is then stored for the part.
    PictureRef texture = found == material.textures.end() ? nullptr : found->second;
    if (texture && variant != 0) {
        using namespace Foundation;
        const std::string name = fmt::format("{}_{:02}", texture->name, variant);
        // If the bundle doesn't bring the variant, the body's own texture stays in use.
        if (const auto chosen = ResourceManager::Load<Picture>(AssetSource::AssetBundle, bundle, name)) {
            texture = chosen;
        }
    }
    material.textures[fmt::format("{}{}", ofPart, part)] = texture;
}

}  // namespace

void SkinParts::Wear(const Component& body, int look) {
    // For 700102 the part digit 1 becomes part 0, and the variant is 2. A part digit of 0 gives
    // -1, and the look is ignored.
    const int part = look % 1000 / 100 - 1, variant = look % 100;
    if (part < 0) return;
    const auto [shown, isNew] = worn.try_emplace(part, variant);
    // The exchange stores the new variant and returns the old one, so a repeated look ends here. A
    // part's first look goes on even with variant 0.
    if (!isNew && std::exchange(shown->second, variant) == variant) return;

    // 700102 gives hero 7 and skin 0, so the bundle's name ends in "ksa007_00".
    const int hero = look % 100'000'000 / 100'000, skin = look % 100'000 / 1000;
    const std::string bundle = fmt::format("{}/ksa{:03}_{:02}", folder, hero, skin);
    for (Renderer* renderer : body.FindAllBelow<Renderer>(true)) {
        bool isDressed = false;
        for (const auto& material : renderer->GetMaterials()) {
            const std::string& name = material->shader;
            if (!name.starts_with("Trivanta/") || name.find(shader) == name.npos) continue;
            isDressed = true;
            Dress(*material, "_MainTex", "_Tex", part, variant, bundle);
            if (name.find("MROE") != name.npos) Dress(*material, "_EmissionTex", "_TexE", part, variant, bundle);
        }
        if (auto* figure = isDressed ? As<Figure>(renderer) : nullptr) figure->WearTextures();
    }
}

}  // namespace Client
