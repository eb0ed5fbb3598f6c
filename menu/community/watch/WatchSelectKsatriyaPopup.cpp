/*
 * Lets the player choose a hero from a list and gives the number to the awaiting caller.
 * SelectWatchedHero passes the current choice and the released heroes as screen data, and OnShow
 * reads them back by the same positions and types. A tap only records the answer and moves the
 * mark; it is the two buttons that finish the popup.
 */
#include "menu/community/watch/WatchSelectKsatriyaPopup.h"

#include "client/ClientResourceManager.h"
#include "client/texts/LocalizedData.h"
#include "engine/ui/Look.h"
#include "engine/ui/Sheet.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu::Community {

using Game::KsatriyaId;

namespace {

/// What the back end might answer, for the example.
ReleasedHeroes GetSomeHeroes() {
    // Filled as the service's own message, so that the example has the same type as a real answer.
    trivanta::services::account::model::ReleasedKsatriyaResult result;
    for (const KsatriyaId hero : {KsatriyaId::KSA001, KsatriyaId::KSA003, KsatriyaId::KSA006, KsatriyaId::KSA007}) {
        result.add_released_ksatriya()->set_ksatriya_id(int(hero));
    }
    return ReleasedHeroes(result.released_ksatriya());
}

}  // namespace

ENGINE_COMPONENT(WatchSelectKsatriyaListItem);
ENGINE_SHEET(WatchSelectKsatriyaListItem, "180x210 ksatriyaImage:1 / ksatriyaName");
FOUNDATION_POPUP("watchselectksatriya", WatchSelectKsatriyaPopup);
// The arguments stand in the order in which OnShow reads them: the current hero, then the list.
FOUNDATION_EXAMPLE(WatchSelectKsatriyaPopup, 0, GetSomeHeroes());
ENGINE_SHEET(WatchSelectKsatriyaPopup,
             "1400x900 (#'@watch_choosehero' _ closeButton) / scrollRect:1 / selectButton'@watch_select'");

Engine::Task<int> SelectWatchedHero(int current, ReleasedHeroes released) {
    return Foundation::MenuManager::ShowPopup<int>("watchselectksatriya", {current, released});
}

std::string DescribeWatchedHero(int hero) {
    // Keeps 0 from being cast to a KsatriyaId.
    if (hero < 1) return Client::LocalizedData::GetLocalizedValue("watch_allheroes");
    return Client::LocalizedData::GetKsatriyaString(KsatriyaId(hero), Client::LocalizedParameter::Name);
}

void WatchSelectKsatriyaListItem::SetData(int id) {
    ksatriyaName->SetText(DescribeWatchedHero(id));
    ksatriyaImage->SetSprite(id < 1 ? Engine::FindIcon("heroes")
                                    : Client::ClientResourceManager::LoadNoBGKsatriyaSprite(KsatriyaId(id)));
    SetSelected(false);
}

void WatchSelectKsatriyaListItem::Fields(Engine::FieldList& f) {
    Tappable::Fields(f);
    f("ksatriyaImage", ksatriyaImage)("ksatriyaName", ksatriyaName)("selectedFrameObject", selectedFrameObject);
}

void WatchSelectKsatriyaPopup::OnShow(const Foundation::ScreenData& data) {
    // Copied into the close handler, because answer changes with each tap: open with 3, tap 6,
    // close, and the result is still 3.
    const int original = data.Get<int>(0);
    selectButton->ButtonUp.Add(this, [this] { Finish(); });
    closeButton->ButtonUp.Add(this, [this, original] { Finish(original); });
    heroes.SetUp(ksatriyaItemTemplate, &scrollRect->GetContent()->GetObject());
    // Comes before the released heroes, so the row for all is the first, and is there even without
    // a list.
    AddHero(0);
    if (const auto& released = data.Get<ReleasedHeroes>(1)) {
        for (const auto& hero : *released) AddHero(hero.ksatriya_id());
    }
    // Comes after the rows, so that there is one to mark. It also sets answer, so pressing
    // selectButton without a tap keeps the current choice.
    OnKsatriyaItemPressed(original);
}

void WatchSelectKsatriyaPopup::AddHero(int id) {
    // The number is the key and the count so far is the place: after 0 and 3, hero 6 gets place 2.
    const auto row = heroes.Place(id, int(heroes.Count()));
    row->SetData(id);
    row->Tapped.Add(this, [this, id] { OnKsatriyaItemPressed(id); });
}

void WatchSelectKsatriyaPopup::OnKsatriyaItemPressed(int id) {
    answer = id;
    heroes.Select(id);
}

void WatchSelectKsatriyaPopup::Fields(Engine::FieldList& f) {
    Popup::Fields(f);
    f("selectButton", selectButton)("closeButton", closeButton)("scrollRect", scrollRect);
    f.Template("ksatriyaItemTemplate", ksatriyaItemTemplate);
}

}  // namespace Menu::Community
