// `DraftingMantraListItem`: a mantra that can be taken into the battle.
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Text.h"
#include "foundation/Tappable.h"
#include "game/ids/MantraId.h"

namespace Menu::Match {

// Keeps one mantra's id with its name, icon, border and text background, and offers
// `MantraSelected`, which carries such an id to its listeners. Destroying the entry drops the
// listeners, so whoever builds a new list has to subscribe to each new entry.
class DraftingMantraListItem : public Foundation::Tappable, public Engine::IPlainTemplate {
public:
    Engine::Event<Game::MantraId> MantraSelected;

    void SetData(Game::MantraId id);
    void SetSelected(bool isSelected);

    void OnCreated() override;
    void OnDestroyed() override { MantraSelected.Clear(); }
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Text> mantraName;
    Engine::Ref<Engine::Image> mantraIcon, border, textBG;
    Engine::SpriteRef activeSprite, normalSprite, activeTextSprite, normalTextSprite;
    Game::MantraId mantraId{};
};

}  // namespace Menu::Match
