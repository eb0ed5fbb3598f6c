#include "menu/widgets/heroes/KsatriyaModel.h"

#include "client/figures/Figure.h"
#include "foundation/ResourceManager.h"

namespace Menu {

using namespace Engine;

ENGINE_COMPONENT(KsatriyaSkinPartDisplay);
ENGINE_COMPONENT(KsatriyaVFXDisplay);
ENGINE_COMPONENT(KsatriyaCameraDisplay);

void KsatriyaSkinPartDisplay::SetSkinTexture(int skinPartId) {
    const int slot = skinPartId % 1000 / 100 - 1, variant = skinPartId % 100;
    const auto worn = currentParts.find(slot);
    if (worn != currentParts.end() && worn->second == variant) return;
    currentParts[slot] = variant;

    const int hero = skinPartId % 100000000 / 100000, skin = skinPartId % 100000 / 1000;
    const std::string bundle = fmt::format("display/ksatriya/ksa{:03}_{:02}", hero, skin);
    const auto wear = [&](Material& material, const char* from, const char* to) {
        const auto base = material.textures.find(from);
        PictureRef texture = base == material.textures.end() ? nullptr : base->second;
        if (texture && variant != 0) {
            const std::string name = fmt::format("{}_{:02}", texture->name, variant);
            const auto own =
                Foundation::ResourceManager::Load<Picture>(Foundation::AssetSource::AssetBundle, bundle, name);
            if (own) texture = own;
        }
        material.textures[fmt::format("{}{}", to, slot)] = texture;
    };
    for (Renderer* renderer : FindAllBelow<Renderer>(true)) {
        for (const auto& material : renderer->GetMaterials()) {
            const std::string& shader = material->shader;
            if (!shader.starts_with("Trivanta/") || shader.find("Standard") == shader.npos) continue;
            wear(*material, "_MainTex", "_Tex");
            if (shader.find("MROE") != shader.npos) wear(*material, "_EmissionTex", "_TexE");
        }
        if (auto* figure = As<Client::Figure>(renderer)) figure->WearTextures();
    }
}

void KsatriyaVFXDisplay::DisableVFX() {
    for (const auto& effect : vfxList) {
        if (effect) effect->GetObject().SetActive(false);
    }
}

}  // namespace Menu
