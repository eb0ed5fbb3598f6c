// `KsatriyaController`: all heroes of the game as cards. Tabs filter them by role; a tap on a card opens the hero's
// screen.
#include <vector>

#include "client/session/Heroes.h"
#include "client/session/Login.h"
#include "engine/core/RequestNumber.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Image.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Look.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/ScrollRect.h"
#include "engine/ui/Sheet.h"
#include "foundation/Busy.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "game/Role.h"
#include "game/tables/KsatriyaData.h"
#include "menu/heroes/KsatriyaListItem.h"
#include "menu/heroes/KsatriyaToggleButton.h"
#include "menu/widgets/Reading.h"
#include "menu/widgets/ScrollArrows.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu::Heroes {

using namespace Engine;
using namespace Client::SessionData;
using Game::KsatriyaData, Game::Flavor;

// Shows one card per hero in a grid that scrolls sideways. OnShow sets the tabs back to all roles
// and starts Reload through `reading`. Reload joins the released, owned, free and test heroes,
// places a card for each and calls UpdateList. A tap on a tab only changes `unselectedRoles` and
// calls UpdateList again, so filtering needs no new Reload. UpdateList switches cards on and off,
// then lets FitRows set the number of rows. `loads` keeps an older Reload from filling the cards
// after a newer one has begun.
class KsatriyaController : public Foundation::MenuController, public IPlainTemplate {
public:
    void Fields(FieldList& f) override;
    void CompletePlainly() override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnUnhidden(const std::string& path) override {
        scrollRect->SetHorizontalPosition(0);
        Read();
    }
    void OnClosed(const std::string& path) override;

private:
    void Read() {
        reading.Begin(GetShowing(), [this] { return Reload(); });
    }
    Task<void> Reload();
    void TabSelected(const std::string& path);
    void UpdateList();
    /// High screens have room for more than two, if the cards are a little lower.
    void FitRows();

    std::vector<Ref<KsatriyaToggleButton>> tabButtons;
    Ref<ScrollRect> scrollRect;
    ScrollArrows arrows;
    Ref<GridLayout> grid;
    // The cell size from before FitRows changed it. FitRows starts from this one each time;
    // starting from the grid's own size, the cards could shrink but never grow back.
    Vec2 cardSize;
    Ref<Foundation::Busy> loading;
    Ref<KsatriyaListItem> ksatriyaListItem;

    Foundation::KeyedRows<Game::KsatriyaId, KsatriyaListItem> items;
    // The roles that are hidden, not those that are shown: empty means no filter.
    std::vector<std::string> unselectedRoles;
    RequestNumber loads;
    Reading reading;
};

FOUNDATION_MENU("ksatriya", KsatriyaController);
ENGINE_SHEET(KsatriyaController, "tabButtons / scrollRect:1");

void KsatriyaController::Fields(FieldList& f) {
    // One tab for each role and one for all of them: six roles would need seven buttons.
    const int tabs = 1 + int(ValuesOf<Game::Role>().size());
    MenuController::Fields(f);
    f("tabButtons", tabButtons, tabs)("scrollRect", scrollRect);
    arrows.AddFields(f);
    f("loading", loading).Template("ksatriyaListItem", ksatriyaListItem);
}

/// Rows of cards, which go on to the right.
void KsatriyaController::CompletePlainly() {
    constexpr Vec2 Gap{12, 12};
    tabButtons[0]->SetPath(KsatriyaToggleButton::All);
    std::size_t tab = 0;
    // Button 0 is taken, so `++tab` starts at 1. UpdateList compares these paths with the role
    // text in KsatriyaData, so both must be spelled alike.
    for (const Game::Role role : ValuesOf<Game::Role>()) tabButtons[++tab]->SetPath(TextOf(role));

    scrollRect->SetHorizontal(true);
    scrollRect->SetVertical(false);
    // OnAwake looks for this layout on the content object and keeps it in the member `grid`, which
    // the local name hides here.
    auto& grid = scrollRect->GetContent()->GetObject().Add<GridLayout>();
    grid.SetCellSize(KsatriyaListItem::PlainSize);
    grid.SetSpacing(Gap);

    arrows.PlacePlainly(0.4f);
}

void KsatriyaController::OnAwake() {
    for (const auto& tab : tabButtons) tab->ButtonUp.Add(this, &KsatriyaController::TabSelected);
    grid = scrollRect->GetContent()->GetObject().Get<GridLayout>();
    if (grid) cardSize = grid->GetCellSize();
    arrows.Follow(scrollRect);
    scrollRect->ValueChanged.Add(this, [this] { FitRows(); });
    items.SetUp(ksatriyaListItem, &scrollRect->GetContent()->GetObject(), [this](KsatriyaListItem& item) {
        item.KsatriyaSelected.Add(this,
                                  [](KsatriyaId hero) { Foundation::MenuManager::Show("ksatriyadetail", {hero}); });
    });
}

void KsatriyaController::OnShow(const std::string&, const Foundation::ScreenData&) {
    // More than clearing the filter: this also sets the state of every tab and scrolls back to the
    // first card.
    TabSelected(KsatriyaToggleButton::All);
    Read();
}

void KsatriyaController::OnClosed(const std::string&) {
    loads.Drop();
    items.Clear();
    unselectedRoles.clear();
}

Task<void> KsatriyaController::Reload() {
    const auto load = loads.Next();
    const auto busy = loading->Begin(reading.IsAsked() || items.Count() == 0);
    auto releasedTask = GetReleasedKsatriya();
    auto testingTask = GetTestingKsatriya();
    auto freeTask = GetFreeRotationKsatriya();
    const auto owned = co_await GetOwnedKsatriya();
    const auto released = co_await releasedTask;
    const auto free = co_await freeTask;
    const bool isTester = co_await GetTesterStatus();
    const auto testing = co_await testingTask;
    // Stands after the last await. Nothing below waits, so from here on the cards change in one
    // go.
    if (!load.IsLatest()) co_return;
    // If one of the three lists couldn't be read, the reading isn't ended, but the cards are still
    // filled with what is known. The testers' list doesn't count here.
    if (released && owned && free) reading.End();

    std::vector<KsatriyaId> heroes;
    if (released) {
        for (const auto& hero : *released) heroes.push_back(KsatriyaId(hero.ksatriya_id()));
    }
    if (isTester && testing) {
        for (const int hero : *testing) {
            // A hero under test may be released as well; a second entry would use up two places
            // for the same key.
            if (std::ranges::count(heroes, KsatriyaId(hero)) == 0) heroes.push_back(KsatriyaId(hero));
        }
    }
    int place = 0;
    for (const KsatriyaId hero : heroes) {
        const auto isFree = !free                                      ? Answer::Unknown
                            : std::ranges::count(*free, int(hero)) > 0 ? Answer::Yes
                                                                       : Answer::No;
        int trial = 0;
        auto isOwned = Answer::Unknown;
        // Heroes on trial are listed among the owned ones. An entry with trial 3 gives trial 3 and
        // No, one with trial 0 gives Yes, and no entry gives trial 0 and No. Without the list, the
        // answer stays Unknown.
        if (owned) {
            const auto entry = std::ranges::find(*owned, int(hero), &AccountModel::KsatriyaInfo::ksatriya_id);
            if (entry != owned->end()) trial = entry->trial();
            isOwned = entry != owned->end() && trial < 1 ? Answer::Yes : Answer::No;
        }
        items.Place(hero, place++)->SetData(hero, isOwned, isFree, trial);
    }
    // Cards that were just placed need the filter too, or heroes of hidden roles would turn up
    // among the others.
    UpdateList();
}

// A role's tab switches that role off and on again. At the first tap std::erase finds nothing, so
// the role is added to the hidden ones; at the second it is erased and thus shown again.
void KsatriyaController::TabSelected(const std::string& path) {
    constexpr std::size_t MostHidden = 5;
    if (path == KsatriyaToggleButton::All) {
        unselectedRoles.clear();
    } else if (std::erase(unselectedRoles, path) == 0) {
        // With five roles hidden, a tap on one more changes nothing and leaves the list where it
        // was scrolled to.
        if (unselectedRoles.size() == MostHidden) return;
        unselectedRoles.push_back(path);
    }
    // All is never put into `unselectedRoles`, so its tab gets true whatever is hidden.
    for (const auto& tab : tabButtons) tab->SetState(std::ranges::count(unselectedRoles, tab->GetPath()) == 0);
    UpdateList();
    scrollRect->SetHorizontalPosition(0);
}

void KsatriyaController::UpdateList() {
    for (const KsatriyaId hero : items.GetKeys()) {
        const bool isHidden = std::ranges::count(unselectedRoles, KsatriyaData::GetString(hero, Flavor::Role)) > 0;
        // Only deactivated, not removed: the card keeps its data and can come back without a new
        // read.
        items.Find(hero)->GetObject().SetActive(!isHidden);
    }
    FitRows();
}

void KsatriyaController::FitRows() {
    if (!grid) return;
    constexpr float Least = 2;
    // There is one gap fewer than there are rows. Adding one to the height lets each row count as
    // card plus gap.
    const float gap = grid->GetSpacing().y, room = scrollRect->GetViewport()->GetHeight() + gap;
    // With cards 408 high, a gap of 12 and a viewport of 1100, 1112 / 420 = 2.65 is rounded to 3
    // rows, and 1112 / 3 - 12 makes the cards about 359 high. A viewport of 700 gives 2 rows of
    // 344. Cards never get higher than `cardSize`.
    const float rows = std::max(Least, std::round(room / (cardSize.y + gap)));
    grid->SetRows(int(rows));
    grid->SetCellSize({cardSize.x, std::min(cardSize.y, room / rows - gap)});
}

}  // namespace Menu::Heroes
