// `Renderer`: the base of what is seen in the world. It has materials, of which it changes its own copies.
//
//     for (Renderer* renderer : FindAllBelow<Renderer>()) {
//         for (const auto& material : renderer->GetMaterials()) {        // own from here on, and may be kept
//             if (material->shader == "Unlit/UnlitFade") material->color = {1, 1, 1, fade};
//             material->numbers["_Intensity"] = 0;
//         }
//     }
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/assets/Picture.h"
#include "engine/render/Drawable.h"
#include "engine/scene/Component.h"

namespace Engine {

class Renderer : public Component, public virtual IDrawable {
public:
    /// The renderer's own materials, copied from the shared ones on first access. There is at least one.
    const std::vector<std::shared_ptr<Material>>& GetMaterials();
    std::shared_ptr<Material> GetMaterial() { return GetMaterials().front(); }
    /// Takes shared ones in place of all it had.
    void SetMaterials(std::vector<MaterialRef> shared);

    void Fields(FieldList& f) override;

protected:
    /// The look of the first material, on something of that colour.
    Surface GetSurface(const Color& color) const;
    /// A number of the first material, or `unset` when it hasn't got it.
    float GetNumber(const std::string& name, float unset) const;

private:
    std::vector<MaterialRef> materials;
    std::string shader;  // of the plain material that stands in where none is set
    std::vector<std::shared_ptr<Material>> own;
};

}  // namespace Engine
