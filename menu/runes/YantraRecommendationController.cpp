/*
 * Shows the rune pages recommended for a hero and applies one to a page of the player's.
 * ShowKsatriya picks the hero and sets the tab, SelectTab collects the recommendations, and
 * ShowRecommendation draws one of them and keeps its index. Load fetches the recommendations and
 * the names of the player's pages, which can arrive after the hero is on screen. Apply then
 * compares the recommendation with the runes the player owns, asks him in a popup and sends the
 * request.
 */
#include "menu/runes/YantraRecommendationController.h"

#include "client/ClientResourceManager.h"
#include "client/analytics/DataCollection.h"
#include "client/session/RunePages.h"
#include "client/session/Runes.h"
#include "client/texts/LocalizedData.h"
#include "client/texts/Translation.h"
#include "engine/ui/Sheet.h"
#include "foundation/ActionSlot.h"
#include "foundation/MenuManager.h"
#include "game/tables/KsatriyaData.h"
#include "menu/widgets/Questions.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu::Runes {

using namespace Client;
using Game::KsatriyaId, Game::RuneId, Game::WhiteRuneId, Game::YantraData, Game::YantraPage;

FOUNDATION_PAGE("yantra/recommendation", YantraRecommendationController);
ENGINE_SHEET(YantraRecommendationController,
             "[ksatriyaIcon:300 / #ksatriyaName / (roleIcon:52 ksatriyaRole) / "
             "changeKsatriyaButton'@yantra_changeksatriya' / _ / tabbing]:330 "
             "(yantraCircle+emptyText'@yantra_norecommendation'+(prevButton _ nextButton)):1 "
             "[totals:1 / applyToText'@yantra_applyto' / dropdown / useButton'@yantra_apply'!]:560");

namespace {
constexpr const char *Default = "default", *ProPlayer = "proplayer";

// Both tables are needed: one gives the keys for a hero, the other the name and runes for a key.
bool AreRecommendationsKnown() {
    return NonPersistentLocalData::CheckYantraRecommendationInitialized() &&
           NonPersistentLocalData::CheckYantraRecommendationPerKsatriyaInitialized();
}
}  // namespace

void YantraRecommendationController::Fields(Engine::FieldList& f) {
    SubMenuController::Fields(f);
    f("ksatriyaIcon", ksatriyaIcon)("roleIcon", roleIcon)("ksatriyaName", ksatriyaName)("ksatriyaRole", ksatriyaRole);
    f("changeKsatriyaButton", changeKsatriyaButton)("tabbing", tabbing)("emptyText", emptyText);
    f("yantraCircle", yantraCircle)("prevButton", prevButton)("nextButton", nextButton)("totals", totals);
    f("applyToText", applyToText)("dropdown", dropdown)("useButton", useButton)("loadingIndicator", loadingIndicator);
}

void YantraRecommendationController::CompletePlainly() { tabbing->AddPlainTabs({Default, ProPlayer}, "yantra_tab"); }

void YantraRecommendationController::OnAwake() {
    using Page = YantraRecommendationController;
    Foundation::ActionSlot::Bind(*this, useButton, &Page::Apply);
    Foundation::ActionSlot::Bind(*this, changeKsatriyaButton, &Page::ChangeKsatriya);
    tabbing->TabSelected.Add(this, &Page::SelectTab);
    prevButton->ButtonUp.Add(this, [this] { ShowRecommendation(currentIndex - 1); });
    nextButton->ButtonUp.Add(this, [this] { ShowRecommendation(currentIndex + 1); });
    yantraCircle->ShowNames();
}

void YantraRecommendationController::OnShow(const std::string&, const Foundation::ScreenData&) {
    yantraCircle->Vanish();
    // Comes before the loading, so recommendations that are known from earlier appear without a
    // wait.
    ShowKsatriya(KsatriyaId::KSA001);
    reading.Begin(GetShowing(), [this] { return Load(); });
}

Engine::Task<> YantraRecommendationController::Load() {
    const auto showing = GetShowing();
    // Has to be read before the loading, which can change the answer. It decides below whether the
    // screen must be built anew.
    const bool wereKnown = AreRecommendationsKnown();
    const auto busy = loadingIndicator->Begin(reading.IsAsked() || !wereKnown);
    co_await SessionData::LoadRecommendedYantra();
    co_await FillDropdown();
    // The screen may have been closed during the waits; then nothing of it is touched any more.
    if (showing.IsCanceled()) co_return;
    // Both parts are needed to apply anything, so the reading isn't over while either is lacking.
    if (AreRecommendationsKnown() && !dropdown->GetOptions().empty()) reading.End();
    // Uses the current hero, as the player may have picked another during the wait. If the
    // recommendations were known before, nothing is redrawn, so he keeps his tab and place.
    if (!wereKnown) ShowKsatriya(currentKsatriya);
}

Engine::Task<> YantraRecommendationController::FillDropdown() {
    const auto pages = co_await SessionData::GetYantraPages();
    if (!pages) co_return;
    std::vector<std::string> names;
    // Skipping it makes an option's index equal to the page's number: option 0 is entry 1, which
    // Apply loads as page 0.
    for (int i = 1; i < pages->size(); ++i) {  // the first entry isn't a page
        names.push_back(Engine::Text::Plain(pages->at(i).yantra_name()));
    }
    // Unchanged names leave the dropdown alone. Otherwise the chosen index is saved before the
    // options are cleared and put back without an event.
    if (names != dropdown->GetOptions()) {
        const int chosen = dropdown->GetValue();
        dropdown->ClearOptions();
        dropdown->AddOptions(names);
        dropdown->SetValueSilently(chosen);
    }
    ShowUse();
}

void YantraRecommendationController::ShowUse() {
    const bool hasPages = !dropdown->GetOptions().empty();
    applyToText->GetObject().SetActive(hasPages);
    dropdown->GetObject().SetActive(hasPages);
    // Needs a page to write to and a recommendation to take. They can arrive in either order, so
    // FillDropdown and ShowRecommendation both call this.
    useButton->GetObject().SetActive(hasPages && std::size_t(currentIndex) < recommendations.size());
}

// ---- Heroes and the pages that are recommended for them ----

Engine::Task<> YantraRecommendationController::ChangeKsatriya() {
    const KsatriyaId chosen = co_await ChooseKsatriya();
    if (chosen != KsatriyaId::NONE) ShowKsatriya(chosen);
}

void YantraRecommendationController::ShowKsatriya(KsatriyaId hero) {
    // Set before the tab at the end, since SelectTab reads it to collect the hero's
    // recommendations.
    currentKsatriya = hero;
    const std::string role = Game::KsatriyaData::GetString(hero, Game::Flavor::Role);
    ksatriyaIcon->SetSprite(ClientResourceManager::LoadKsatriyaSprite(hero));
    ksatriyaName->SetText(LocalizedData::GetKsatriyaString(hero, LocalizedParameter::Name));
    ksatriyaRole->SetText(Translate(role));
    roleIcon->SetSprite(ClientResourceManager::LoadSprite("common/roleicon", role));
    tabbing->SetTab(Default);
}

/// There are no pages by professional players yet.
void YantraRecommendationController::SelectTab(const std::string& path) {
    recommendations.clear();
    if (path != ProPlayer) {
        for (const int key : NonPersistentLocalData::GetYantraRecommendationsPerKsatriya(currentKsatriya)) {
            const auto [name, runes] = NonPersistentLocalData::GetYantraRecommendations(key);
            // Also protects runes[0] below, which needs at least one entry.
            if (runes.empty()) continue;
            std::vector<RuneId> colored;
            // Entry 0 is the white rune and the rest are coloured: a list of 11 gives one white
            // and ten coloured runes.
            for (std::size_t i = 1; i < runes.size(); ++i) colored.push_back(RuneId(runes[i]));
            recommendations.push_back({key, YantraPage(name, WhiteRuneId(runes[0]), std::move(colored))});
        }
    }
    // Called for an empty list too; index 0 is then out of range and the page is hidden.
    ShowRecommendation(0);
}

void YantraRecommendationController::ShowRecommendation(int index) {
    const int count = int(recommendations.size());
    currentIndex = index;
    prevButton->SetTakesInput(index > 0);
    // With 3 recommendations, index 2 is the last: 3 < 3 is false and the button takes no input.
    nextButton->SetTakesInput(index + 1 < count);
    const bool isThere = index >= 0 && index < count;
    yantraCircle->GetObject().SetActive(isThere);
    totals->GetObject().SetActive(isThere);
    // Says that there are none only once this is certain, not while they are still loading.
    emptyText->GetObject().SetActive(!isThere && AreRecommendationsKnown());
    ShowUse();
    if (!isThere) return;
    const YantraPage& page = recommendations[std::size_t(index)].page;
    std::map<int, RuneId> slots;
    // Slots count from 1. The size is read before the new key goes in, so the first rune gets 1
    // and the second 2.
    for (const RuneId rune : page.equippedRune) slots[int(slots.size()) + 1] = rune;
    yantraCircle->Show(page.equippedWhiteRune, slots);
    totals->Show(page);
}

// ---- Taking one over ----

/// Slots that are still locked stay empty.
Engine::Task<YantraPage> YantraRecommendationController::FillFromInventory(YantraPage recommended,
                                                                           OwnedYantraPage filled) {
    const WhiteRuneId white = recommended.equippedWhiteRune;
    // Only a clear yes counts; if the question fails, the white rune is left out.
    const bool hasWhite = co_await SessionData::CheckRuneAvailability(int(white)) == SessionData::Answer::Yes;
    std::vector<RuneId> best;
    for (const RuneId rune : recommended.equippedRune) {
        // The runes gathered so far give the number of the next slot. A locked one gets NONE
        // instead of being skipped, so that later runes keep their places: with slot 2 locked, the
        // third rune still goes to slot 3.
        if (!filled.slots.contains(int(best.size()) + 1)) {
            best.push_back(RuneId::NONE);
            continue;
        }
        // Looks for the same colour and status, not the same id, so the level may differ from the
        // recommended one.
        best.push_back(co_await SessionData::GetHighestLeveRuneOfSameStatus(YantraData::GetRuneColor(int(rune)),
                                                                            YantraData::GetRuneStatus(int(rune))));
    }
    co_return YantraPage(recommended.name, hasWhite ? white : WhiteRuneId::NONE, std::move(best));
}

Engine::Task<> YantraRecommendationController::Apply() {
    if (currentIndex >= int(recommendations.size())) co_return;
    // A copy, because choosing another tab or hero clears the list while this waits.
    const Recommendation recommended = recommendations[std::size_t(currentIndex)];
    const KsatriyaId hero = currentKsatriya;
    const int page = dropdown->GetValue();
    const auto filled = co_await LoadYantraPage(page);
    if (!filled) co_return;  // else the player would read that he has none of the runes
    const YantraPage own = co_await FillFromInventory(recommended.page, *filled);
    // With 8 open slots for 10 recommended runes, the popup is told that some are locked.
    const bool isLocked = filled->slots.size() < recommended.page.equippedRune.size();
    const int answer =
        co_await Foundation::MenuManager::ShowPopup<int>("applyrecommendation", {recommended.page, own, isLocked});
    // Only an answer of 1 or more goes ahead.
    if (answer < 1) co_return;
    const auto busy = loadingIndicator->Begin();
    const std::string name = LocalizedData::GetKsatriyaString(hero, LocalizedParameter::Name);
    // Sends the recommendation's key, not the runes found above; those only serve the popup.
    if (!co_await SessionData::ApplyRecommendationYantra(recommended.key, page, name))
        co_return co_await reading.Ended();
    DataCollection::UseRecommendedYantraSet(hero, recommended.page.name);
    co_await reading.Again();
}

}  // namespace Menu::Runes
