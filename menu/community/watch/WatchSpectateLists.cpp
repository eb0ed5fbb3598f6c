/*
 * Shows matches as tiles, with the details of the selected one beside them. Show switches the
 * object on, renews the data if it is old enough, places a tile for each match and selects the
 * first; Close drops the tiles but keeps the data. The list for a hero inherits all this under
 * another path and kind, and adds a button that awaits the hero popup.
 */
#include "menu/community/watch/WatchSpectateLists.h"

#include "client/session/Heroes.h"
#include "engine/core/Log.h"
#include "engine/core/LowerCase.h"
#include "engine/ui/Sheet.h"
#include "foundation/MenuController.h"
#include "menu/community/watch/WatchSelectKsatriyaPopup.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu::Community {

ENGINE_COMPONENT(WatchSpectatePopularController);
ENGINE_SHEET(WatchSpectatePopularController, "scrollRect:1 spectateVideoDetail:600");
ENGINE_COMPONENT(WatchSpectateKsatriyaController);
ENGINE_SHEET(WatchSpectateKsatriyaController,
             "((ksatriyaSelectButton'@watch_choosehero' ksatriyaSelect:1) / scrollRect:1):1 spectateVideoDetail:600");

void WatchSpectatePopularController::OnCreated() {
    thumbnails.SetUp(thumbnailTemplate, &scrollRect->GetContent()->GetObject());
    GetObject().SetActive(false);
}

void WatchSpectatePopularController::Show() {
    constexpr double ReloadSeconds = 30;
    GetObject().SetActive(true);
    const auto now = Engine::DateTime::UtcNow();
    // Shown again after 10 seconds, a list keeps its matches; after 30 it gets new ones.
    if ((now - lastLoad).TotalSeconds() >= ReloadSeconds) {
        Engine::Log::Info("reload {}", GetPath());
        lastRetrievedData = MakeSpectateSamples(GetKind());
        lastLoad = now;
    }
    for (const SpectateThumbnailData& match : lastRetrievedData) {
        // The id is both key and place, which works because the samples are numbered from 0
        // without gaps.
        const auto tile = thumbnails.Place(match.id, match.id);
        tile->SetData(match);
        // The id is copied, since match refers into a vector that a later reload replaces.
        tile->Tapped.Add(this, [this, id = match.id] { OnThumblinePressed(id); });
    }
    OnThumblinePressed(0);
}

void WatchSpectatePopularController::Close() {
    thumbnails.Clear();
    GetObject().SetActive(false);
}

void WatchSpectatePopularController::OnThumblinePressed(int id) {
    for (const SpectateThumbnailData& match : lastRetrievedData) {
        // The loop goes on after the match is found, because the other tiles have to lose their
        // mark.
        if (const auto tile = thumbnails.Find(match.id)) tile->SetSelected(match.id == id);
        if (match.id == id) spectateVideoDetail->UpdateData(match);
    }
}

void WatchSpectatePopularController::Fields(Engine::FieldList& f) {
    f("scrollRect", scrollRect)("spectateVideoDetail", spectateVideoDetail);
    f.Template("thumbnailTemplate", thumbnailTemplate);
}

// ---- Those of a hero ----

void WatchSpectateKsatriyaController::OnCreated() {
    WatchSpectatePopularController::OnCreated();
    Foundation::ActionSlot::Bind(*this, ksatriyaSelectButton,
                                 &WatchSpectateKsatriyaController::OnKsatriyaSelectPressed);
    ksatriyaSelect->SetText(DescribeWatchedHero(selectedKsatriya));
}

Engine::Task<> WatchSpectateKsatriyaController::OnKsatriyaSelectPressed() {
    // Taken before the first wait, so that the check below asks about the showing in which the
    // button was pressed, not a later one.
    const auto showing = FindAbove<Foundation::MenuBase>()->GetShowing();
    const auto released = co_await Client::SessionData::GetReleasedKsatriya();
    // IsActive() covers a change of tab: Close switches this object off while the menu stays open.
    if (!released || showing.IsCanceled() || !GetObject().IsActive()) co_return;
    // A popup that is closed without a choice returns the number passed in, so nothing changes
    // then.
    selectedKsatriya = co_await SelectWatchedHero(selectedKsatriya, released);
    ksatriyaSelect->SetText(DescribeWatchedHero(selectedKsatriya));
}

void WatchSpectateKsatriyaController::Fields(Engine::FieldList& f) {
    WatchSpectatePopularController::Fields(f);
    f("ksatriyaSelectButton", ksatriyaSelectButton)("ksatriyaSelect", ksatriyaSelect);
}

}  // namespace Menu::Community
