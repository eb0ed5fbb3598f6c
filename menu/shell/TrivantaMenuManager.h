// `TrivantaMenuManager`: the menus between battles. When they open, it asks and shows what is due: a step of the
// tutorial, rewards, a rating, the daily login, the news.
#pragma once

#include "foundation/ActionSlot.h"
#include "foundation/Countdown.h"
#include "foundation/MenuManager.h"
#include "menu/shell/RatePopup.h"
#include "menu/widgets/LongPause.h"

namespace Menu::Shell {

class TrivantaMenuManager : public Foundation::MenuManager {
public:
    void Fields(Engine::FieldList& f) override;
    void OnPaused(bool paused) override { longPause.OnPaused(paused); }

protected:
    void OnAwake() override;
    void BackOnRoot() override {
        leaving.Run([this] { return AskToLeave(); });
    }

private:
    Engine::Task<> BeginSession();
    /// Brings what waits for the player: the reward of his last match, or else daily rewards and news. A newcomer gets
    /// these after his first match.
    Engine::Task<> Welcome(bool isNewcomer);
    Engine::Task<> CheckUnclaimedBattleReward();
    Engine::Task<> ShowDailyMenus();
    Engine::Task<> AskToLeave();
    /// Missions, boards and offers end at midnight.
    void AwaitMidnight();
    /// Reads anew what is shown: an open page at once, the home screen's badges within a minute.
    Engine::Task<> BeginDay();

    Engine::Ref<RatePopupManager> ratePopupManager;
    LongPause longPause;
    Foundation::ActionSlot leaving;
    Foundation::Countdown midnight;
    bool isWelcomed = false;
};

}  // namespace Menu::Shell
