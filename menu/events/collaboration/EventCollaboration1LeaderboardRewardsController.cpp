// The prizes for the best players of a day or a week. This screen opens above the leaderboard.
//
//     MenuManager::Show("eventcollaboration1leaderboardrewards", {LeaderboardType::Weekly, eventId});
#include "client/ClientResourceManager.h"
#include "client/ids/EventIds.h"
#include "client/session/EventBoards.h"
#include "client/texts/LocalizedData.h"
#include "client/texts/Translation.h"
#include "engine/core/Format.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/Sheet.h"
#include "engine/ui/Text.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "menu/widgets/Reading.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Menu::Events {

using namespace Engine;
using namespace Client;
using Client::LocalizedData::GetLocalizedValue;
using Reward = SessionData::EventModel::EventCollab1LeaderboardRewardItem;

// One prize tier: its picture, its name, and what it pays to how many players.
class EventCollaboration1LeaderboardRewardsListItem : public Component {
public:
    void SetData(const Reward& data, LeaderboardType type) {
        // The reward's rank is a tier number, not a player's place. It selects the number of
        // winners, the sprite and the tier's name, so rank 2 shows "Prize2", the same picture the
        // leaderboard gives to players whose prize id is 2.
        const int winners = type == LeaderboardType::Daily
                                ? SessionData::GetLeaderboardDailyRewardMaxPlayer(data.rank())
                                : SessionData::GetLeaderboardWeeklyRewardMaxPlayer(data.rank());
        prizeIcon->SetSprite(ClientResourceManager::LoadSprite("menu/eventscenery", Format("Prize{0}", data.rank())));
        tierText->SetText(Client::WordOf(EventCollab1PrizeId(data.rank())));
        const std::string eligible =
            Fill(GetLocalizedValue("eventcollab1_leaderboardreward_eligibleplayer"), {{"[QTY]", winners}});
        // Built in two steps: the winners go into the eligible text first, and that text goes in
        // brackets behind currency and amount. With 10 winners and an amount of 500, the value
        // reads as the currency, 500, and the text for 10 players in grey.
        prizeText->SetText(Fill(
            GetLocalizedValue("eventcollab1_voucher"),
            {{"[VALUE]", Format("{0} {1} <color=#7997A7>({2})</color>", data.currency(), data.amount(), eligible)}}));
    }
    void Fields(FieldList& f) override { f("prizeIcon", prizeIcon)("tierText", tierText)("prizeText", prizeText); }

private:
    Ref<Image> prizeIcon;
    Ref<Text> tierText, prizeText;
};
ENGINE_COMPONENT(EventCollaboration1LeaderboardRewardsListItem);
ENGINE_SHEET(EventCollaboration1LeaderboardRewardsListItem, "prizeIcon (tierText / prizeText)");

class EventCollaboration1LeaderboardRewardsController : public Foundation::MenuController, public IPlainWindow {
public:
    // Keeps the menu below from being hidden while this window is open.
    bool HidePreviousMenu() const override { return false; }
    void Fields(FieldList& f) override {
        MenuController::Fields(f);
        f("titleText", titleText)("exitButton", exitButton)("listItemParent", listItemParent);
        f("loadingIndicator", loadingIndicator).Template("listItemPrefab", listItemPrefab);
    }

protected:
    void OnAwake() override {
        listItems.SetUp(listItemPrefab, listItemParent);
        exitButton->ButtonUp.Add(this, [this] { Foundation::MenuManager::Close(GetPath()); });
    }
    void OnShow(const std::string&, const Foundation::ScreenData& data) override {
        // Both arguments are needed. If either is absent or of another type, no title is set and
        // no load begins.
        if (!data.Is<LeaderboardType>(0) || !data.Is<int>(1)) return;
        const auto type = data.Get<LeaderboardType>(0);
        titleText->SetText(GetLocalizedValue(type == LeaderboardType::Daily
                                                 ? "eventcollab1_leaderboardreward_dailytitle"
                                                 : "eventcollab1_leaderboardreward_weeklytitle"));
        // Type and event are captured by value, because `data` is only a reference and the reading
        // may call the loader after OnShow has returned.
        reading.Begin(GetShowing(), [this, type, event = data.Get<int>(1)] { return LoadData(type, event); });
    }
    void OnClosed(const std::string&) override { listItems.Clear(); }

private:
    Task<> LoadData(LeaderboardType type, int eventId) {
        // Taken before the wait, so it stands for the showing that asked. If the window closes
        // meanwhile, OnClosed has already cleared the rows, and the check below keeps the answer
        // from filling them again.
        const auto showing = GetShowing();
        // With rows already on screen and no explicit request, the indicator is begun with false.
        // `busy` lives until the coroutine ends, so every early exit releases it too.
        const auto busy = loadingIndicator->Begin(reading.IsAsked() || listItems.Count() == 0);
        const auto found =
            co_await (type == LeaderboardType::Daily ? SessionData::GetEventCollab1LeaderboardDailyRewards(eventId)
                                                     : SessionData::GetEventCollab1LeaderboardWeeklyRewards(eventId));
        if (!found || showing.IsCanceled()) co_return;
        int count = 0;
        // Rows are keyed by position, and the counter goes up only after SetData. Four rewards
        // after six fill rows 0 to 3, and Trim(4) takes away the other two.
        for (const Reward& reward : found->reward_list()) listItems.Place(count, count)->SetData(reward, type), ++count;
        listItems.Trim(std::size_t(count));
        reading.End();
    }

    Ref<Text> titleText;
    Ref<Foundation::Button> exitButton;
    Ref<SceneObject> listItemParent;
    Ref<Foundation::Busy> loadingIndicator;
    Ref<EventCollaboration1LeaderboardRewardsListItem> listItemPrefab;
    Foundation::KeyedRows<int, EventCollaboration1LeaderboardRewardsListItem> listItems;
    Reading reading;
};
// The name must match the one the leaderboard's prize button passes to MenuManager::Show.
FOUNDATION_MENU("eventcollaboration1leaderboardrewards", EventCollaboration1LeaderboardRewardsController);
// The arguments follow the order and types that OnShow checks: the leaderboard type, then the
// event id as an int.
FOUNDATION_EXAMPLE(EventCollaboration1LeaderboardRewardsController, LeaderboardType::Weekly, 35);
ENGINE_SHEET(EventCollaboration1LeaderboardRewardsController,
             "900x0 (_:88 _ #titleText _ exitButton) / listItemParent+_:516");

}  // namespace Menu::Events
