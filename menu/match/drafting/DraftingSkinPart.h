// `DraftingSkinPart`: a part of the hero's skin, with the look that it has on.
#pragma once

#include "engine/ui/Text.h"
#include "foundation/Tappable.h"
#include "menu/widgets/heroes/SkinTextureListItem.h"

namespace Menu::Match {

class DraftingSkinPart : public Foundation::Tappable {
public:
    Engine::Event<int> OnPartClicked;

    void SetIndex(int slot) { slotIndex = slot; }
    /// Whether the list of its looks is open.
    void ChangeState(bool isOpen) { selectedIndicator->SetActive(isOpen); }
    void UpdateCurrentTexture(const Game::SkinTexture& texture);
    int GetTextureId() const { return textureId; }

    void OnCreated() override;
    void OnDestroyed() override { OnPartClicked.Clear(); }
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Image> currentTextureView;
    Engine::Ref<Engine::Text> textureName;
    Engine::Ref<Engine::SceneObject> selectedIndicator;
    Engine::SpriteRef defaultSprite, nodataSprite;
    int slotIndex = 0, textureId = 0;
};

}  // namespace Menu::Match
