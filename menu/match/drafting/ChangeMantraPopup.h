// `ChangeMantraPopup`: lets the player choose the mantra for the battle.
//
//     const MantraId chosen = co_await AskForMantra(current);            // NONE when he keeps what he has
#pragma once

#include "foundation/Button.h"
#include "foundation/KeyedRows.h"
#include "foundation/Popup.h"
#include "menu/match/drafting/DraftingMantraListItem.h"

namespace Menu::Match {

Engine::Task<Game::MantraId> AskForMantra(Game::MantraId current);

class ChangeMantraPopup : public Foundation::Popup<Game::MantraId> {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    void SetSelected(Game::MantraId mantra);

    Engine::Ref<Foundation::Button> closeButton, confirmButton;
    Engine::Ref<Engine::SceneObject> mantraParent;
    Engine::Ref<Engine::Text> mantraName, mantraDescription;
    Engine::Ref<DraftingMantraListItem> mantraPrefab;
    Foundation::KeyedRows<Game::MantraId, DraftingMantraListItem> mantraList;
    /// The selected mantra. It is the answer only if the player confirms it.
    Game::MantraId currentMantra = Game::MantraId::MAN001;
};

}  // namespace Menu::Match
