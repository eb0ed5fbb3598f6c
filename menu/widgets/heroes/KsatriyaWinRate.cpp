#include "menu/widgets/heroes/KsatriyaWinRate.h"

#include "client/session/Heroes.h"
#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu {

ENGINE_COMPONENT(KsatriyaWinRate);
ENGINE_SHEET(KsatriyaWinRate, "('@ksatriya_matches' battleText) / ('@ksatriya_winrate' winRateText)");

void KsatriyaWinRate::Show(Game::KsatriyaSkinId skin) {
    if (HeroOf(skin) == Game::KsatriyaId::NONE) {
        requests.Drop();
        GetObject().SetActive(false);
    } else {
        Forget(ShowStatistic(HeroOf(skin)));
    }
}

Engine::Task<void> KsatriyaWinRate::ShowStatistic(Game::KsatriyaId hero) {
    const auto request = requests.Next();
    const auto statistic = co_await Client::SessionData::GetKsatriyaStatistic(hero);
    if (!statistic || !request.IsLatest()) co_return;
    const int matches = statistic->match();
    const double part = matches == 0 ? 0 : 100.0 * statistic->win() / matches;
    winRateText->SetText(Engine::Format("{0:0.00}%", part));
    battleText->SetText(Engine::Format("{0}", matches));
    GetObject().SetActive(true);
}

}  // namespace Menu
