/*
 * Keeps a renderer's list of materials and answers what drawing asks of the first one. The list
 * may hold materials shared with others until `GetMaterials` swaps each for a copy; `SetMaterials`
 * goes back to shared ones. `GetSurface` and `GetNumber` only read the list and never cause a
 * copy.
 */
#include "engine/render/Renderer.h"

namespace Engine {

const std::vector<std::shared_ptr<Material>>& Renderer::GetMaterials() {
    if (own.empty()) {
        if (materials.empty())
            materials.push_back(std::make_shared<Material>(Material{.name = "Plain", .shader = shader}));
        for (MaterialRef& material : materials) {
            own.push_back(std::make_shared<Material>(material ? *material : Material{}));
            // The copy also takes the shared one's place in `materials`, so what a caller changes
            // in it shows in `GetSurface` and `GetNumber`, which don't look at `own`.
            material = own.back();
        }
    }
    return own;
}

void Renderer::SetMaterials(std::vector<MaterialRef> shared) {
    materials = std::move(shared);
    // Without this `GetMaterials` would go on handing out copies of the former list.
    own.clear();
}

Surface Renderer::GetSurface(const Color& color) const {
    Surface surface{.color = color};
    if (materials.empty() || !materials.front()) return surface;
    constexpr const char* MainTexture = "_MainTex";
    const Material& material = *materials.front();
    surface.color = color * material.color;
    if (const auto found = material.textures.find(MainTexture); found != material.textures.end()) {
        surface.texture = found->second;
    }
    if (const auto found = material.textureOffsets.find(MainTexture); found != material.textureOffsets.end()) {
        surface.textureOffset = found->second;
    }
    return surface;
}

float Renderer::GetNumber(const std::string& name, float unset) const {
    if (materials.empty() || !materials.front()) return unset;
    const auto& numbers = materials.front()->numbers;
    const auto found = numbers.find(name);
    return found == numbers.end() ? unset : found->second;
}

void Renderer::Fields(FieldList& f) { f.Optional("materials", materials).Optional("shader", shader); }

}  // namespace Engine
