// `DraftingSkinListItem`: a skin that the chosen hero can wear in this match.
#pragma once

#include "engine/core/RequestNumber.h"
#include "engine/core/Task.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Text.h"
#include "foundation/Tappable.h"
#include "game/ids/KsatriyaSkinId.h"

namespace Menu::Match {

class DraftingSkinListItem : public Foundation::Tappable, public Engine::IPlainTemplate {
public:
    Engine::Event<Game::KsatriyaSkinId> SkinSelected;

    void SetData(Game::KsatriyaSkinId skin);
    /// Marks the skin that the hero wears.
    void SetEquipped(bool isEquipped);

    void OnCreated() override;
    void OnDestroyed() override { SkinSelected.Clear(); }
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    /// Shows whether the player has the skin only for some time.
    Engine::Task<void> ShowOwnership(Game::KsatriyaSkinId skin);

    Engine::Ref<Engine::Text> skinName;
    Engine::Ref<Engine::Image> ksatriyaSkinIcon, skinTypeIcon, ownageStatusBanner;
    Engine::Ref<Engine::SceneObject> selectedIndicator, equippedIndicator;
    Engine::SpriteRef trialSprite, rentalSprite;
    Game::KsatriyaSkinId ksatriyaSkinId{};
    Engine::RequestNumber requests;
};

}  // namespace Menu::Match
