// `TrivantaMenuManager`: the menus between battles. When they open, it asks and shows what is due: a step of the
// tutorial, rewards, a rating, the daily login, the news.
#pragma once

#include "foundation/MenuManager.h"
#include "menu/shell/RatePopup.h"
#include "menu/widgets/LongPause.h"

namespace Menu::Shell {

/// Leads new players through the menus.
class ITutorialManager {
public:
    virtual ~ITutorialManager() = default;
    /// True when a step has begun: nothing else comes up then.
    virtual Engine::Task<bool> Initialize() = 0;
};

class TrivantaMenuManager : public Foundation::MenuManager {
public:
    void Fields(Engine::FieldList& f) override;
    void OnPaused(bool paused) override { longPause.OnPaused(paused); }

protected:
    void OnAwake() override { Forget(BeginSession()); }
    void BackOnRoot() override { Forget(AskToLeave()); }

private:
    Engine::Task<> BeginSession();
    Engine::Task<> CheckUnclaimedBattleReward();
    Engine::Task<> ShowDailyMenus();
    Engine::Task<> AskToLeave();

    Engine::Ref<RatePopupManager> ratePopupManager;
    Engine::Ref<ITutorialManager> tutorialManager;
    LongPause longPause;
};

}  // namespace Menu::Shell
