// `SkinPartItem`: a part of a skin, with the look that it has or that the player tries on.
#pragma once

#include "engine/core/RequestNumber.h"
#include "engine/ui/Text.h"
#include "foundation/Tappable.h"
#include "game/tables/KsatriyaData.h"

namespace Menu::Heroes {

class SkinPartItem : public Foundation::Tappable {
public:
    Engine::Event<int> OnPartClicked;  // the part's slot

    void SetIndex(int index) { slotIndex = index; }
    void ChangeState(bool on) { selectedIndicator->SetActive(on); }
    void UpdateCurrentTexture(const Game::SkinTexture& texture, bool isOwned);
    /// The look that is shown. Its id is 0 before the first one.
    const Game::SkinTexture& GetCurrentTexture() const { return currentTexture; }

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Task<void> ShowPrice();

    Engine::Ref<Engine::Image> currentTextureView;
    Engine::Ref<Engine::Text> textureName, price;
    Engine::Ref<Engine::SceneObject> obtainedIndicator, selectedIndicator;
    Engine::SpriteRef defaultSprite, nodataSprite;
    Game::SkinTexture currentTexture;
    int slotIndex = 0;
    Engine::RequestNumber requests;
};

}  // namespace Menu::Heroes
