/*
 * Fills a panel with a page's name, its white rune and a line for each summed parameter. A page
 * comes either by index, which Load reads first, or directly; both ways end in Show, which keeps
 * lines by parameter so that a value that was already listed can light up when it changes.
 */
#include "menu/widgets/items/YantraTotals.h"

#include "client/texts/LocalizedData.h"
#include "engine/ui/Sheet.h"
#include "menu/widgets/items/LoadYantraPage.h"

namespace Menu {

using Game::WhiteRuneId;

ENGINE_COMPONENT(YantraTotals);
ENGINE_SHEET(
    YantraTotals,
    "((_:20 / whiteRuneIcon:88 / _:20):88 (#yantraName / whiteRuneName / whiteRuneDescription)) / scrollRect:1");

void YantraTotals::Fields(Engine::FieldList& f) {
    f("whiteRuneIcon", whiteRuneIcon)("yantraName", yantraName)("whiteRuneName", whiteRuneName);
    f("whiteRuneDescription", whiteRuneDescription);
    f("scrollRect", scrollRect).Template("statusSlotPrefab", statusSlotPrefab);
}

void YantraTotals::OnCreated() {
    whiteRuneIcon->GetObject().SetActive(false);  // until a page is known
    statusList.SetUp(statusSlotPrefab, &scrollRect->GetContent()->GetObject());
}

Engine::Task<bool> YantraTotals::Load(int index) {
    const auto request = requests.Next();
    const auto page = co_await LoadYantraPage(index);
    // A page that arrives after a newer request isn't shown, but the result still says that it
    // could be read.
    if (page && request.IsLatest()) Show(*page);
    co_return page.has_value();
}

void YantraTotals::Show(const Game::YantraPage& page) {
    // Makes loads that are still under way outdated, so that they can't replace this page later.
    requests.Drop();
    reading.End();
    const WhiteRuneId white = page.equippedWhiteRune;
    whiteRuneIcon->GetObject().SetActive(true);
    whiteRuneIcon->SetData(white);
    using Client::LocalizedParameter, Client::LocalizedData::GetRuneString;
    const bool hasWhite = white != WhiteRuneId::NONE;
    whiteRuneName->SetText(hasWhite ? GetRuneString(white, LocalizedParameter::Name) : "");
    whiteRuneDescription->SetText(hasWhite ? GetRuneString(white, LocalizedParameter::Description) : "");
    yantraName->SetText(Engine::Text::Plain(page.name));
    int count = 0;
    for (const Game::RuneParameter status : page.RuneParameters()) {
        const float value = page.ParametersValue()[static_cast<std::size_t>(count)];
        // Asked before Place, which provides a line in any case: a new one has no earlier value to
        // compare with.
        const bool isKnown = bool(statusList.Find(status));
        const auto line = statusList.Place(status, count++);
        isKnown ? line->ChangeTo(value) : line->SetData(status, value);
    }
    statusList.Trim(static_cast<std::size_t>(count));
    // Showing an equal page again keeps the player's scroll position.
    if (shown != page) scrollRect->SetVerticalPosition(1);
    shown = page;
}

}  // namespace Menu
