// `SkinListController`: the skins that the player may wear on the chosen hero.
//
//     skinList->SkinSelected.Add(this, &Draft::SelectSkin);
//     skinList->UpdateList(skin);                                       // the one that the hero wears
#pragma once

#include "engine/ui/Canvas.h"
#include "engine/ui/ScrollRect.h"
#include "foundation/KeyedRows.h"
#include "game/ids/KsatriyaId.h"
#include "menu/match/drafting/DraftingSkinListItem.h"

namespace Menu::Match {

class SkinListController : public Engine::Component, public Engine::IPlainTemplate {
public:
    Engine::Event<Game::KsatriyaSkinId> SkinSelected;

    void UpdateList(Game::KsatriyaSkinId currentUsedSkin) { Forget(Update(currentUsedSkin)); }
    void Show() { Get<Engine::Canvas>()->SetEnabled(true); }
    void Hide() { Get<Engine::Canvas>()->SetEnabled(false); }

    /// Whether the list also has skins on trial, and unreleased skins for testers.
    bool offersTrials = false, offersTested = false;

    void OnCreated() override;
    void OnDestroyed() override { SkinSelected.Clear(); }
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Task<void> Update(Game::KsatriyaSkinId currentUsedSkin);
    /// Nothing when the back end can't tell.
    Engine::Task<std::optional<std::vector<Game::KsatriyaSkinId>>> FindSkins(Game::KsatriyaId hero);

    Engine::Ref<Engine::ScrollRect> scrollRect;
    Engine::Ref<Engine::SceneObject> skinParent;
    Engine::Ref<DraftingSkinListItem> skinPrefab;
    Foundation::KeyedRows<Game::KsatriyaSkinId, DraftingSkinListItem> skins;
    Game::KsatriyaId shownHero = Game::KsatriyaId::NONE;
    Engine::RequestNumber requests;
};

}  // namespace Menu::Match
