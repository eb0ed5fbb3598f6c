// `DraftingKsatriyaListItem`: a hero in the list for picks and bans. It shows whether he is available.
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Text.h"
#include "foundation/Tappable.h"
#include "game/ids/KsatriyaId.h"
#include "menu/match/drafting/DraftingPhase.h"

namespace Menu::Match {

/// How the player may use a hero in this match.
enum class KsatriyaState : std::uint8_t { Owned, Free, Trial, NotOwned, Banned };
/// Who has picked the hero.
enum class KsatriyaTaker : std::uint8_t { Nobody, Player, Other };

class DraftingKsatriyaListItem : public Foundation::Tappable, public Engine::IPlainTemplate {
public:
    Engine::Event<Game::KsatriyaId> KsatriyaSelected;

    /// `NONE` for the entry that takes a choice back.
    void SetData(Game::KsatriyaId id);
    void SetOwnedState(KsatriyaState state);
    void SetSelection(KsatriyaTaker newTaker);
    void SetPhase(DraftingPhase newPhase) { phase = newPhase; }
    /// Whether the player can choose now.
    void SetActive(bool isActive) { active = isActive; }

    void OnCreated() override;
    void OnDestroyed() override { KsatriyaSelected.Clear(); }
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    bool CanBeChosen() const;
    void ShowState();

    Engine::Ref<Engine::Image> ksatriyaImage, ownedImage;
    Engine::Ref<Engine::Text> ksatriyaName;
    Engine::Ref<Engine::SceneObject> bannedIcon;
    Engine::SpriteRef ksatriyaNone, freeBanner, trialBanner;

    Game::KsatriyaId currentKsatriyaId{};
    KsatriyaState ownedState = KsatriyaState::Owned;
    KsatriyaTaker taker = KsatriyaTaker::Nobody;
    DraftingPhase phase = FirstPick;
    bool active = true;
};

}  // namespace Menu::Match
