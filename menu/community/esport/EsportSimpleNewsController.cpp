/*
 * Loads the list of tournaments, then their banners one after another, and redraws the current
 * page after each. OnShow resets the state and hands Read to reading; until Load calls
 * reading.End, a further pass can fetch what is still lacking. The loading and the buttons share
 * tournaments, currentPage and isKnown, and ShowPage turns these into what the widgets show. Load
 * is suspended while it waits, so after each wait it checks its showing before it touches that
 * state.
 */
#include "menu/community/esport/EsportSimpleNewsController.h"

#include "client/ClientResourceManager.h"
#include "client/session/Events.h"
#include "engine/device/Device.h"
#include "engine/device/Handset.h"
#include "engine/ui/Sheet.h"
#include "menu/widgets/CloudFiles.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Menu::Community {

ENGINE_COMPONENT(SimpleNewsListItem);
ENGINE_SHEET(SimpleNewsListItem, "880x340 (eventImage+noEventText'@esport_noevent'):1");
FOUNDATION_PAGE("esport/simplenews", EsportSimpleNewsController);
ENGINE_SHEET(EsportSimpleNewsController,
             "(simpleNewsItemList0:1 simpleNewsItemList1:1):1 / (simpleNewsItemList2:1 simpleNewsItemList3:1):1 / "
             "(_ (prevButton _):104 pageIndicators:200 (_ nextButton):104 _):88");

namespace {
// The sheet above has as many places, simpleNewsItemList0 to simpleNewsItemList3, so the two must
// change together.
constexpr int MostOnPage = 4;
}  // namespace

void SimpleNewsListItem::Fields(Engine::FieldList& f) {
    Tappable::Fields(f);
    f("eventImage", eventImage)("noEventText", noEventText);
}

// A place has three looks: a banner, the no-event text, or neither while the answer is awaited. A
// null banner switches the whole image object off.
void SimpleNewsListItem::SetBanner(const Engine::SpriteRef& banner, bool isNone) {
    eventImage->SetSprite(banner);
    eventImage->GetObject().SetActive(banner != nullptr);
    noEventText->GetObject().SetActive(isNone);
}

void EsportSimpleNewsController::Fields(Engine::FieldList& f) {
    SubMenuController::Fields(f);
    f("simpleNewsItemList", simpleNewsItemList, MostOnPage)("prevButton", prevButton);
    f("pageIndicators", pageIndicators)("nextButton", nextButton)("loadingIndicator", loadingIndicator);
}

void EsportSimpleNewsController::OnAwake() {
    for (int place = 0; place < int(simpleNewsItemList.size()); ++place) {
        // The handler keeps the place, not a tournament: which one is there depends on the page at
        // the time of the tap.
        simpleNewsItemList[std::size_t(place)]->Tapped.Add(this, [this, place] { OnNewsClicked(place); });
    }
    // Neither button checks for the ends, as ShowPage clamps the page.
    prevButton->ButtonUp.Add(this, [this] { ShowPage(currentPage - 1); });
    nextButton->ButtonUp.Add(this, [this] { ShowPage(currentPage + 1); });
}

void EsportSimpleNewsController::OnShow(const std::string&, const Foundation::ScreenData&) {
    // Emptied before ShowPage(0), so that banners from an earlier showing don't stay while the new
    // list is awaited.
    tournaments.clear();
    isKnown = false;
    ShowPage(0);
    reading.Begin(GetShowing(), [this] { return Read(); });
}

// Rounds up: 4 tournaments give 1 page, 5 give (5 + 3) / 4 = 2, and none give 0.
int EsportSimpleNewsController::CountPages() const { return (int(tournaments.size()) + MostOnPage - 1) / MostOnPage; }

Engine::Task<void> EsportSimpleNewsController::Read() {
    const auto hasBanner = [](const Tournament& each) { return each.banner != nullptr; };
    // A substitute picture counts as a banner too, so a pass that merely retries failed images
    // runs without the loading sign.
    const bool isAllThere = isKnown && std::ranges::all_of(tournaments, hasBanner);
    return isAllThere ? Load() : loadingIndicator->During(Load());
}

Engine::Task<void> EsportSimpleNewsController::Load() {
    const auto showing = GetShowing();
    if (!isKnown) {
        const auto found = co_await Client::SessionData::GetTournaments();
        // Leaves isKnown false and doesn't end the reading, so a further pass starts with the list
        // again.
        if (!found || showing.IsCanceled()) co_return;
        for (const auto& tournament : found->tournaments()) {
            tournaments.push_back({tournament.url(), tournament.image_name()});
        }
        // Set before ShowPage, which shows the no-event text only once the list is known.
        isKnown = true;
        pageIndicators->CreatePoints(CountPages());
        ShowPage(0);
    }
    bool isComplete = true;
    for (std::size_t i = 0; i < tournaments.size(); ++i) {
        if (tournaments[i].hasOwnBanner) continue;
        const Engine::SpriteRef banner =
            co_await MenuUtility::GetCloudImage("TournamentNews", tournaments[i].imageName);
        if (showing.IsCanceled()) co_return;
        // Stays false with a substitute, so a further pass asks for this image again but skips
        // those that have come.
        tournaments[i].hasOwnBanner = banner != nullptr;
        isComplete = isComplete && banner;
        tournaments[i].banner =
            banner ? banner
                   : Client::ClientResourceManager::LoadSprite("asset/ui/tournament", "tournamentlist.invalid_image");
        // Redraws the page that the player has leafed to meanwhile, not the first.
        ShowPage(currentPage);
    }
    // Reached with an empty list too, since the loop then leaves isComplete true.
    if (isComplete) reading.End();
}

void EsportSimpleNewsController::ShowPage(int page) {
    // With no pages the upper bound would be -1, below the lower one, which std::clamp forbids;
    // max lifts it to 0.
    currentPage = std::clamp(page, 0, std::max(CountPages() - 1, 0));
    for (int place = 0; place < int(simpleNewsItemList.size()); ++place) {
        // Page 1, place 2 is tournament 1 * 4 + 2 = 6. If there are just 6, that index is past the
        // end and the place gets no banner.
        const auto index = std::size_t(currentPage * MostOnPage + place);
        const bool isThere = index < tournaments.size();
        simpleNewsItemList[std::size_t(place)]->SetBanner(isThere ? tournaments[index].banner : nullptr,
                                                          isKnown && !isThere);
    }
    prevButton->GetObject().SetActive(currentPage > 0);
    nextButton->GetObject().SetActive(currentPage < CountPages() - 1);
    pageIndicators->GetObject().SetActive(!tournaments.empty());
    pageIndicators->SelectPoint(static_cast<float>(currentPage));
}

void EsportSimpleNewsController::OnNewsClicked(int place) const {
    const auto index = std::size_t(currentPage * MostOnPage + place);
    // Places past the last tournament keep their handler, so a tap there has to be ignored.
    if (index < tournaments.size()) Engine::Device::Current().handset.OpenUrl(tournaments[index].url);
}

}  // namespace Menu::Community
