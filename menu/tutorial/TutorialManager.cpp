// `TutorialManager`: guides a new player through the menus, step by step. Whenever he returns to the home screen, the
// first step begins that the back end doesn't count as done. While a step leads him, no party, room or match opens by
// itself, and the phone's Back key does nothing. A step that isn't seen holds nothing.
#include <map>
#include <optional>

#include "client/analytics/DataCollection.h"
#include "client/session/Granted.h"
#include "client/session/Missions.h"
#include "client/session/Tutorial.h"
#include "client/session/Whereabouts.h"
#include "engine/core/Log.h"
#include "engine/core/LowerCase.h"
#include "engine/core/RequestNumber.h"
#include "engine/core/ScopeGuard.h"
#include "engine/core/Wait.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Sheet.h"
#include "foundation/MenuManager.h"
#include "foundation/ResourceManager.h"
#include "menu/tutorial/TutorialStep.h"
#include "menu/tutorial/steps/FirstPurchase.h"
#include "menu/widgets/IPartyFinder.h"
#include "menu/widgets/ITutorialManager.h"
#include "menu/widgets/trade/Rewards.h"

namespace Menu::Tutorial {

using namespace Engine;
using namespace Client;
using Foundation::IWidget;
using Foundation::MenuManager;
using Game::KsatriyaId;

class TutorialManager : public Component, public IWidget, public ITutorialManager {
public:
    Task<bool> Initialize() override;
    void OnMenuChanged(const std::string& path) override;
    void OnFrame(float dt) override;

private:
    /// A step of the tutorial or a reward, in the order in which they come.
    struct Milestone {
        TutorialState state;
        /// The template of the step, or the reward: a hero, or an amount of ORI.
        const char* step = nullptr;
        KsatriyaId hero = KsatriyaId::NONE;
        int ori = 0;
    };
    static const Milestone milestones[];

    /// The progress of a milestone since the menus opened. None begins twice.
    struct Passage {
        bool isOver = false;
        /// The progress to report to the back end; nothing when the step couldn't go on.
        TutorialState earned = TutorialState::None;
    };

    /// Exists during a request to the back end. If that takes long, the player can use the menus meanwhile.
    class Asking {
    public:
        explicit Asking(TutorialManager& manager) { Forget(manager.ReleaseLater(answered.GetToken())); }
        ~Asking() { answered.Cancel(); }

    private:
        CancelSource answered;
    };

    /// Starts the next milestone, if there is one.
    Task<> CheckTutorial();
    Task<bool> IsWaiting(Milestone milestone) const;
    Task<> Continue(Milestone milestone);
    Task<> Pass(Milestone milestone);
    Task<TutorialState> Play(Milestone milestone);
    Task<int> Show(const char* name);
    Task<bool> Report(TutorialState earned);
    static void Granted(ItemType type) { SessionData::RefreshGranted(type, DataCollection::ClearTutorial); }

    /// Lets the player use everything until he returns to the home screen.
    void Release() { SetSearching(true); }
    /// Nothing begins on this visit to the home screen.
    void Rest() {
        Release();
        Rested.Raise();
    }
    Task<> ReleaseLater(CancelToken answered);
    static void SetSearching(bool on) {
        if (auto* finder = Scenes::FindFirst<IPartyFinder>(true)) finder->SetSearching(on);
    }
    template <class T>
    static Ref<T> Make(const char* name) {
        using namespace Foundation;
        return Instantiate(ResourceManager::Load<T>(AssetSource::AssetBundle, "menu/" + LowerCase(name), name));
    }

    bool isActive = false;
    std::string lastPath;
    Ref<TutorialMascotController> tutorialMascot;
    /// The step that goes on now.
    Ref<TutorialStep> step;
    /// While it leads the player.
    std::optional<Engine::BackKey> held;
    std::map<TutorialState, Passage> passages;
    /// The progress that was reported to the back end since the menus opened.
    TutorialState reported = TutorialState::None;
    RequestNumber checks;
};
ENGINE_COMPONENT(TutorialManager);
ENGINE_SHEET(TutorialManager, "@none");

const TutorialManager::Milestone TutorialManager::milestones[] = {
    {.state = TutorialState::Basic, .step = "TutorialBasic"},
    {.state = TutorialState::BasicReward, .hero = KsatriyaId::KSA003},
    {.state = TutorialState::Battle, .step = "TutorialBattle"},
    {.state = TutorialState::BattleReward, .hero = KsatriyaId::KSA007},
    {.state = TutorialState::Shop, .step = "TutorialGeneralShop"},
    {.state = TutorialState::Yantra, .step = "TutorialYantra"},
    {.state = TutorialState::Mission, .step = "TutorialMission"},
    {.state = TutorialState::MissionReward, .ori = 5000},
    {.state = TutorialState::Guild, .step = "TutorialGuild"},
    {.state = TutorialState::GuildReward, .ori = 4000},
};

Task<bool> TutorialManager::Initialize() {
    constexpr int AllDone = 1023, Unknown = -1;
    const int state = co_await SessionData::GetTutorialState(true);
    isActive = state != Unknown && state < AllDone;
    if (!isActive) co_return false;
    tutorialMascot = Make<TutorialMascotController>("TutorialMascot");
    tutorialMascot->Hide();
    SetSearching(false);
    Forget(CheckTutorial());
    co_return true;
}

void TutorialManager::OnMenuChanged(const std::string& path) {
    if (std::exchange(lastPath, path) == path || !isActive) return;
    checks.Drop();
    Forget(CheckTutorial());
}

void TutorialManager::OnFrame(float) {
    if (!step || step->IsLeading() == held.has_value()) return;
    SetSearching(held.has_value());
    if (held) {
        held.reset();
    } else {
        held = MenuManager::DisableBackEscape();
    }
}

Task<> TutorialManager::ReleaseLater(CancelToken answered) {
    constexpr int Patience = 5000;
    co_await RealTime(Patience, answered);
    if (!step) Release();
}

Task<> TutorialManager::CheckTutorial() {
    constexpr int Unknown = -1;
    if (!lastPath.empty()) {  // what comes next begins on the home screen
        if (!step) Release();
        co_return;
    }
    Log::Info("CheckTutorial");
    const auto check = checks.Next();
    const Asking asking(*this);
    const int done = co_await SessionData::GetTutorialState(true);
    if (!check.IsLatest()) co_return;
    const auto isMissing = [&](const Milestone& each) {
        return done != Unknown && ((done | int(reported)) & int(each.state)) == 0;
    };
    const auto* const next = std::ranges::find_if(milestones, isMissing);
    const bool isFree = next == std::end(milestones) || co_await IsWaiting(*next);
    if (!check.IsLatest()) co_return;
    if (isFree) {
        Rest();
    } else {
        co_await Continue(*next);
    }
}

/// Whether a milestone has to wait. Nothing begins while the player is in a party or a match, or while that isn't
/// known.
Task<bool> TutorialManager::IsWaiting(Milestone milestone) const {
    constexpr int GuildMilestone = 10;
    if (passages.contains(milestone.state)) co_return false;
    const auto whereabouts = co_await SessionData::Whereabouts::Ask();
    if (!whereabouts.IsFree()) co_return true;
    using SessionData::Answer;
    if (milestone.state == TutorialState::Shop) co_return co_await CanBuyFirstHero() == Answer::Unknown;
    if (milestone.state != TutorialState::Guild) co_return false;
    co_return co_await SessionData::BeginnerMilestoneClaimedStatusById(GuildMilestone) != Answer::Yes;
}

Task<> TutorialManager::Continue(Milestone milestone) {
    auto passage = passages.find(milestone.state);
    // The training battle ends in another scene, and so does its report.
    const bool isUnheard = (int(SessionData::GetUnheardTutorial()) & int(milestone.state)) != 0;
    if (passage == passages.end() && isUnheard) {
        passage = passages.try_emplace(milestone.state, Passage{true, milestone.state}).first;
    }
    if (passage == passages.end()) {
        Forget(Pass(milestone));
    } else if (passage->second.isOver) {
        // The player has finished it, but the report to the back end has failed.
        if (passage->second.earned != TutorialState::None && co_await Report(passage->second.earned)) {
            Forget(CheckTutorial());
        } else {
            Rest();
        }
    }
}

Task<> TutorialManager::Pass(Milestone milestone) {
    SetSearching(false);
    passages[milestone.state] = {};
    try {
        const TutorialState earned = co_await Play(milestone);
        passages[milestone.state] = {true, earned};
        if (earned == TutorialState::None) Release();
    } catch (const std::exception& error) {
        Log::Error("The tutorial can't go on with {}: {}", NameOf(milestone.state), error.what());
        passages.erase(milestone.state);  // the next visit to the home screen tries again
        tutorialMascot->Hide();
        Rest();
        co_return;
    }
    Forget(CheckTutorial());
}

/// Runs a step or shows a reward, and reports it to the back end. Returns the progress that it brought.
Task<TutorialState> TutorialManager::Play(Milestone milestone) {
    const TutorialState state = milestone.state;
    if (milestone.hero != KsatriyaId::NONE) {
        Forget(ShowNewKsatriya(milestone.hero, DataCollection::ClearTutorial));
        if (co_await Report(state)) Granted(ItemType::Ksatriya);
        co_return state;
    }
    if (milestone.ori > 0) {
        if (co_await Report(state)) Granted(ItemType::Currency);
        constexpr int Ori = 1;
        co_await ShowRewards({{ItemType::Currency, Ori, milestone.ori}}, DataCollection::ClearTutorial);
        co_return state;
    }
    Log::Info("Initiate{}Tutorial!", NameOf(state));
    const int result = co_await Show(milestone.step);
    if (result == 0) co_return TutorialState::None;
    // Players who know such games don't need the training battle.
    constexpr int IsExperienced = 2;
    const TutorialState earned = result == IsExperienced ? state | TutorialState::Battle : state;
    co_await Report(earned);
    co_return earned;
}

/// Shows a step. The phone's Back key works again as soon as the step has ended, without waiting for the report to the
/// back end.
Task<int> TutorialManager::Show(const char* name) {
    held = MenuManager::DisableBackEscape();
    const ScopeGuard over([self = Ref(this)] {
        if (self) self->held.reset();
    });
    step = Make<TutorialStep>(name);
    if (auto* widget = step->Get<IWidget>()) MenuManager::AddWidget(*widget);  // removed when the step is destroyed
    co_return co_await step->ShowTutorial(tutorialMascot);
}

Task<bool> TutorialManager::Report(TutorialState earned) {
    const Asking asking(*this);
    const bool isHeard = co_await SessionData::UpdateTutorial(earned, false);
    if (isHeard) reported = reported | earned;
    co_return isHeard;
}

}  // namespace Menu::Tutorial
