// `BattleResultController`: the scene after a battle: who has won, how each of the ten did, and on the way the MVP
// screen and the change of rank. From here the player follows, likes or reports others, shares the result, and returns
// to the menus.
#pragma once

#include "client/session/Matches.h"
#include "engine/scene/PlainTemplate.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/MenuManager.h"
#include "menu/match/result/MatchSummary.h"
#include "menu/widgets/LongPause.h"

namespace Menu::Match {

/// Whom the attribution service is told of a result that this screen had to ask for. A setting of the build.
inline std::string resultToken;

class BattleResultController : public Foundation::MenuManager, public Engine::IPlainTemplate {
public:
    void OnPaused(bool paused) override { longPause.OnPaused(paused); }
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnUpdate() override;
    void BackOnRoot() override { LoadMainMenu(); }

private:
    using Result = Client::SessionData::Found<BattleResult>;
    using Following = MatchSummary::Following;
    using Row = Engine::Ref<BattleResultSlot>;

    void SetInput();
    Engine::Task<> LoadData();
    Engine::Task<> SetData(Result result, Following followingStatus);
    void ShowReportButtons(bool on);

    Engine::Task<> GetQuotaReport();
    Engine::Task<> FollowPlayer(Row row);
    Engine::Task<> LikePlayer(Row row);
    Engine::Task<> ReportPlayer(Row row);
    Engine::Task<> Share();
    void LoadMainMenu();

    MatchSummary summary;
    Engine::Ref<Foundation::Button> mainMenuButton, shareButton, reportButton, followButton;
    Engine::Ref<Foundation::Busy> loadingIndicator;

    int remainingQuota = 10, currentRoomId = 0;
    Foundation::ActionSlot actions;
    LongPause longPause;
};

}  // namespace Menu::Match
