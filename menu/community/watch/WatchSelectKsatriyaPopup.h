// `WatchSelectKsatriyaPopup`: lets the player filter the matches by a hero.
//
//     const int hero = co_await SelectWatchedHero(current, co_await GetReleasedKsatriya());
#pragma once

#include "client/session/Found.h"
#include "engine/ui/ScrollRect.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/KeyedRows.h"
#include "foundation/Popup.h"
#include "foundation/Tappable.h"
#include "services/schemas/AccountServiceModel.fwd.h"

namespace Menu::Community {

using ReleasedHeroes = Client::SessionData::FoundList<trivanta::services::account::model::ReleasedKsatriyaItem>;

/// Heroes by their numbers; 0 for all.
Engine::Task<int> SelectWatchedHero(int current, ReleasedHeroes released);
// Used for the rows of the popup and for the text beside the button that opens it, so both word a
// choice alike.
std::string DescribeWatchedHero(int hero);

// Doesn't keep its hero's number; the popup's tap handler holds it.
class WatchSelectKsatriyaListItem : public Foundation::Tappable {
public:
    void SetData(int id);
    // SetData calls this with false, so a row has to be marked after it is filled.
    void SetSelected(bool isSelected) { selectedFrameObject->SetActive(isSelected); }
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Image> ksatriyaImage;
    Engine::Ref<Engine::Text> ksatriyaName;
    Engine::Ref<Engine::SceneObject> selectedFrameObject;
};

// Its result is a plain hero number. Closing it answers with the number that came in, so callers
// need no special case for "nothing chosen".
class WatchSelectKsatriyaPopup : public Foundation::Popup<int> {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    void AddHero(int id);
    // Called for taps, and by OnShow for the first mark.
    void OnKsatriyaItemPressed(int id);

    Engine::Ref<Foundation::Button> selectButton, closeButton;
    Engine::Ref<Engine::ScrollRect> scrollRect;
    Engine::Ref<WatchSelectKsatriyaListItem> ksatriyaItemTemplate;
    // Needs SetUp with the template before the first AddHero.
    Foundation::KeyedRows<int, WatchSelectKsatriyaListItem> heroes;
};

}  // namespace Menu::Community
