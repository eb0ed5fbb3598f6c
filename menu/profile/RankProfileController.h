// `RankProfileController`: the player's rank in this season: stars, protection, the ladder with its rewards, and what
// the season gives.
#pragma once

#include "client/session/Found.h"
#include "engine/ui/ScrollRect.h"
#include "foundation/Busy.h"
#include "foundation/Countdown.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "menu/profile/RankProfileListItem.h"
#include "menu/widgets/players/RankEmblem.h"
#include "services/schemas/AccountServiceModel.fwd.h"

namespace Menu::Profile {

namespace AccountModel = trivanta::services::account::model;

// Everything shown here comes from one asynchronous `Load`, which begins with each showing, while
// closing the screen calls `Reset`. The parts of the screen are filled separately, each from just
// the values passed to it.
class RankProfileController : public Foundation::MenuController, public Engine::IPlainTemplate {
public:
    void Fields(Engine::FieldList& f) override;
    void CompletePlainly() override;

protected:
    void OnAwake() override;
    // The task is started without being awaited, so the screen can already be visible while the
    // data is still on its way. `path` and `data` aren't used: the screen takes no parameters.
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override { Forget(Load()); }
    // Nothing waits for `Load`, so this can be called before that task has ended.
    void OnClosed(const std::string& path) override { Reset(); }

private:
    using Season = Client::SessionData::Found<AccountModel::SeasonResult>;

    Engine::Task<void> Load();
    void Reset();
    void LoadCurrentRank(const AccountModel::RankInfo& rank);
    void LoadStarLevelProgress(const AccountModel::RankInfo& rank);
    void LoadProtection(int protectionGrace);
    // Takes the `Found` wrapper, whereas `LoadSeason` takes the bare result and so can be called
    // only once there is one.
    void LoadRankList(Client::RankId highest, const Season& season);
    void LoadSeason(const AccountModel::SeasonResult& season);
    void LoadRewardEligibility(Client::RankId highest);

    Engine::Ref<RankEmblem> rankEmblem;
    Engine::Ref<Engine::Text> currRankName, progressText, progressPercentage, protectionText, seasonText,
        currentSeasonEndTimeText, rewardText, rewardEligibility;
    Engine::Ref<Engine::Image> progressBar, rewardImage;
    std::vector<Engine::Ref<Engine::Image>> protectionDiamonds;
    Engine::Ref<Engine::ScrollRect> rankProfileScrollRect;
    Engine::Ref<RankProfileListItem> rankProfileItemPrefab;
    // Keyed by rank, so a row is looked up by its `RankId` and not by its position on the ladder.
    Foundation::KeyedRows<Client::RankId, RankProfileListItem> rankProfileList;
    Engine::Ref<Foundation::Busy> loadingIndicator;
    Foundation::Countdown seasonEnd;
};

}  // namespace Menu::Profile
