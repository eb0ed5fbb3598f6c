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
constexpr int MostOnPage = 4;
}  // namespace

void SimpleNewsListItem::Fields(Engine::FieldList& f) {
    Tappable::Fields(f);
    f("eventImage", eventImage)("noEventText", noEventText);
}

void SimpleNewsListItem::SetSprite(const Engine::SpriteRef& sprite, bool isKnown) {
    eventImage->SetSprite(sprite);
    eventImage->GetObject().SetActive(sprite != nullptr);
    noEventText->GetObject().SetActive(isKnown && !sprite);
}

void EsportSimpleNewsController::Fields(Engine::FieldList& f) {
    SubMenuController::Fields(f);
    f("simpleNewsItemList", simpleNewsItemList, MostOnPage)("prevButton", prevButton);
    f("pageIndicators", pageIndicators)("nextButton", nextButton)("loadingIndicator", loadingIndicator);
}

void EsportSimpleNewsController::OnAwake() {
    for (int place = 0; place < int(simpleNewsItemList.size()); ++place) {
        simpleNewsItemList[std::size_t(place)]->Tapped.Add(this, [this, place] { OnNewsClicked(place); });
    }
    prevButton->ButtonUp.Add(this, [this] { ShowPage(currentPage - 1); });
    nextButton->ButtonUp.Add(this, [this] { ShowPage(currentPage + 1); });
}

void EsportSimpleNewsController::OnShow(const std::string&, const Foundation::ScreenData&) {
    ShowPage(0);
    reading.Begin(GetShowing(), [this] { return Load(); });
}

void EsportSimpleNewsController::OnClosed(const std::string&) {
    loads.Drop();
    tournaments.clear();
    isKnown = false;
}

int EsportSimpleNewsController::CountPages() const { return (int(tournaments.size()) + MostOnPage - 1) / MostOnPage; }

Engine::Task<void> EsportSimpleNewsController::Load() {
    const auto load = loads.Next();
    const auto busy = loadingIndicator->Begin();
    const auto found = co_await Client::SessionData::GetTournaments();
    if (!found) co_return;
    std::vector<Tournament> loaded;
    for (const auto& tournament : found->tournaments()) {
        Engine::SpriteRef banner = co_await MenuUtility::GetCloudImage("TournamentNews", tournament.image_name());
        if (!load.IsLatest()) co_return;
        if (!banner) {
            banner = Client::ClientResourceManager::LoadSprite("asset/ui/tournament", "tournamentlist.invalid_image");
        }
        loaded.push_back({tournament.url(), banner});
    }
    if (!load.IsLatest()) co_return;
    tournaments = std::move(loaded);
    isKnown = true;
    reading.End();
    pageIndicators->CreatePoints(CountPages());
    ShowPage(0);
}

void EsportSimpleNewsController::ShowPage(int page) {
    currentPage = std::clamp(page, 0, std::max(CountPages() - 1, 0));
    for (int place = 0; place < int(simpleNewsItemList.size()); ++place) {
        const auto index = std::size_t(currentPage * MostOnPage + place);
        const Engine::SpriteRef banner = index < tournaments.size() ? tournaments[index].banner : nullptr;
        simpleNewsItemList[std::size_t(place)]->SetSprite(banner, isKnown);
    }
    prevButton->GetObject().SetActive(currentPage > 0);
    nextButton->GetObject().SetActive(currentPage < CountPages() - 1);
    pageIndicators->GetObject().SetActive(!tournaments.empty());
    pageIndicators->SelectPoint(static_cast<float>(currentPage));
}

void EsportSimpleNewsController::OnNewsClicked(int place) const {
    const auto index = std::size_t(currentPage * MostOnPage + place);
    if (index < tournaments.size()) Engine::Device::Current().handset.OpenUrl(tournaments[index].url);
}

}  // namespace Menu::Community
