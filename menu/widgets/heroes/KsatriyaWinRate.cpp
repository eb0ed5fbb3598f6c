/*
 * Reads a hero's statistic in the background and shows matches and win rate once it is there.
 * `Show` stores the hero and starts the reading; `ShowStatistic` returns false if it got no usable
 * answer.
 */
#include "menu/widgets/heroes/KsatriyaWinRate.h"

#include "client/session/Heroes.h"
#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu {

ENGINE_COMPONENT(KsatriyaWinRate);
ENGINE_SHEET(KsatriyaWinRate, "('@ksatriya_matches' battleText) / ('@ksatriya_winrate' winRateText)");

void KsatriyaWinRate::Show(Game::KsatriyaSkinId skin) {
    const Game::KsatriyaId before = std::exchange(hero, HeroOf(skin));
    if (hero != before || hero == Game::KsatriyaId::NONE) GetObject().SetActive(false);  // hides another hero's numbers
    reading.Begin([this] { return ShowStatistic(); });
}

Engine::Task<bool> KsatriyaWinRate::ShowStatistic() {
    const auto request = requests.Next();
    // `Show` may have hidden this object itself, so its parent tells whether the page is seen.
    const bool isSeen = reading.IsAsked() || GetObject().GetParent()->IsActive();
    if (hero == Game::KsatriyaId::NONE || !isSeen) co_return true;
    const auto statistic = co_await Client::SessionData::GetKsatriyaStatistic(hero);
    // A later call makes this answer outdated: it could be about another hero.
    if (!statistic || !request.IsLatest()) co_return false;
    const int matches = statistic->match();
    // 7 wins in 20 matches give "35.00%"; no matches give 0 instead of a division by zero.
    const double part = matches == 0 ? 0 : 100.0 * statistic->win() / matches;
    winRateText->SetText(Engine::Format("{0:0.00}%", part));
    battleText->SetText(Engine::Format("{0}", matches));
    GetObject().SetActive(true);
    co_return true;
}

}  // namespace Menu
