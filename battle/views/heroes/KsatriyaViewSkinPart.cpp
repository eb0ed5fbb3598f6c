/*
 * Puts a bought look on the materials below this component. SetSkinTexture splits the id into its
 * parts, leaves at once if that part already wears the variant, and otherwise sets the part's
 * texture on each material with the right shader.
 */
#include "battle/views/heroes/KsatriyaViewSkinPart.h"

#include "engine/render/Renderer.h"
#include "foundation/ResourceManager.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(KsatriyaViewSkinPart);

void KsatriyaViewSkinPart::SetSkinTexture(int skinPartId) {
    constexpr const char* MainTexture = "_MainTex";
    // 02501203 gives part 1 and variant 3, to be loaded from ksa025_01 into _Tex1. A part digit of
    // 0 gives -1 and is refused.
    const int part = skinPartId % 1000 / 100 - 1, variant = skinPartId % 100;
    if (part < 0) return;
    const auto [shown, isNew] = currentParts.try_emplace(part, variant);
    if (!isNew && std::exchange(shown->second, variant) == variant) return;

    const std::string bundle = fmt::format("ingame/object/ksatriya/ksa{:03}_{:02}", skinPartId % 100'000'000 / 100'000,
                                           skinPartId % 100'000 / 1000);
    for (Renderer* renderer : FindAllBelow<Renderer>()) {
        for (const auto& material : renderer->GetMaterials()) {
            if (material->shader != "Trivanta/Unlit_ShadowCaster_Fade_Part") continue;
            PictureRef texture = material->textures[MainTexture];
            // Variant 0 is the material's own main texture, which also stays when the chosen
            // picture can't be loaded.
            if (variant != 0 && texture) {
                const PictureRef chosen = Foundation::ResourceManager::Load<Picture>(
                    Foundation::AssetSource::AssetBundle, bundle, fmt::format("{}_{:02}", texture->name, variant));
                if (chosen) texture = chosen;
            }
            material->textures[fmt::format("_Tex{}", part)] = texture;
        }
    }
}

}  // namespace Game
