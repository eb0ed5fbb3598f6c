/*
 * Plays the draws on the gacha and lotto pages by tapping through them, and compares what the
 * pages show with what the back end's purse holds. The fixture shares one back end between the
 * stage, the purse and the prize tables, so a test can change tickets, chances or stock directly.
 * The client keeps its own knowledge for a while, which is why tickets are set, and time is
 * passed, before a page is opened. Where the result matters, one prize gets an overwhelming chance
 * or the lotto's prizes are all made alike. Two tests need no stage and check the ring of the
 * wheel and the notes on the tiers.
 */
#include <gmock/gmock.h>

#include "client/session/Currencies.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Subscriptions.h"
#include "engine/device/ScriptedDevice.h"
#include "engine/scene/Scene.h"
#include "foundation/MenuManager.h"
#include "game/ids/KsatriyaSkinId.h"
#include "menu/shop/draws/LottoShopController.h"
#include "menu/shop/draws/PrizeWheel.h"
#include "peers/stage/OpenScene.h"
#include "peers/stage/Stage.h"
#include "peers/world/Draws.h"

namespace Menu::Shop {
namespace {

using Client::ItemType;
using testing::ElementsAre, testing::IsEmpty, testing::Not;

constexpr int FortuneTicket = 10101, LottoTicket = 90101;

struct DrawsTest : testing::Test {
    void Open(const std::string& page) {
        stage.Open("generalshop/" + page);
        stage.Run(1);
    }
    void SetTickets(int id, int count) {
        // Takes away whatever is there first, so that count is the exact number afterwards and not
        // an addition. With zero nothing is given back.
        purse.Take({ItemType::Item, id, purse.Count(ItemType::Item, id)});
        if (count > 0) purse.Give({ItemType::Item, id, count});
        stage.Run(11);  // for so long the client believes that it knows
    }
    /// How many draws the player may choose among.
    int CountChoices() {
        int choices = 0;
        for (const char* button : {"playButton", "playMultipleButton"}) {
            // A button that is out of use throws at the tap, so neither Back() nor the count is
            // reached. A tap that works only opens the question, and Back() closes it, so counting
            // spends no tickets and leaves the next button within reach.
            try {
                stage.Tap(button);
                stage.Back();
                ++choices;
            } catch (const Engine::Untouchable&) {
            }
        }
        return choices;
    }
    // Declared before purse and draws, which are references into its back end.
    Peers::Stage stage;
    Peers::Purse& purse = stage.backEnd.Know<Peers::Purse>();
    Peers::Draws& draws = stage.backEnd.Know<Peers::Draws>();
};

TEST(PrizeWheel, HasAPrizeOnEachSlot) {
    const auto arrange = [](const std::vector<Prize>& prizes) {
        std::string ids;
        // The ids are joined without separators, which stays readable only while each has a single
        // digit.
        for (const Prize& prize : PrizeWheel::ArrangeRing(prizes)) ids += std::to_string(prize.id);
        return ids;
    };
    std::vector<Prize> prizes{{.id = 8, .rank = 1}, {.id = 9, .rank = 2}};
    for (int id = 1; id <= 7; ++id) prizes.push_back({.id = id});
    // The ring has 16 slots. Rank 1 (id 8) stands at slot 0 and rank 2 (id 9) opposite at slot 8,
    // with seven ordinary prizes in each half.
    EXPECT_EQ(arrange(prizes), "8123456791234567");
    // Leaves the ids 8, 9, 1, 2 and 3. Each half now fills its seven slots with 1231231, and the
    // second half begins at 1 again instead of going on where the first one stopped.
    prizes.resize(5);
    EXPECT_EQ(arrange(prizes), "8123123191231231") << "fewer prizes come again";
}

TEST(LottoTiers, LeaveTheirChancesToTheOthersWhenTheyHaveRunOut) {
    // Tier 1 has been won 4 times out of 3, and going past the limit also has to count as run out.
    const std::vector<Prize> prizes{{.id = 1, .tier = 1, .most = 3, .won = 4},
                                    {.id = 2, .tier = 2, .most = 5, .won = 1},
                                    {.id = 3, .tier = 3, .most = 2}};
    const auto notes = [&](const std::map<int, float>& chances) {
        std::vector<std::string> all;
        for (const PrizeGroup& tier : DescribeTiers(prizes, chances)) all.push_back(tier.note);
        return all;
    };
    // Tier 1 leaves its 50% to the others in proportion to their own chances. Tier 3 gets 0.2 /
    // 0.5 = 40%, shown as 20 + 20, and tier 2 gets 0.3 / 0.5 = 60%, shown as 30 + 30.
    EXPECT_THAT(notes({{1, 0.5f}, {2, 0.3f}, {3, 0.2f}}),
                ElementsAre("20.00% <color=#7AC6D4>(+20.00%)</color> chance",
                            "30.00% <color=#7AC6D4>(+30.00%)</color> chance", "<color=#A9F86C>All won</color>"));
    // Here the chances already leave tier 1 out and add up to 1, so there is nothing to share and
    // no addition is shown.
    EXPECT_THAT(notes({{2, 0.6f}, {3, 0.4f}}),
                ElementsAre("40.00% chance", "60.00% chance", "<color=#A9F86C>All won</color>"));
}

TEST_F(DrawsTest, CostTickets) {
    // Three tickets are enough for a single draw only. The multiple draw costs five, so five is
    // the smallest number that opens both buttons.
    for (const auto& [tickets, choices] : {std::pair(0, 0), {3, 1}, {5, 2}}) {
        SetTickets(FortuneTicket, tickets);
        Open("gacha");
        EXPECT_EQ(CountChoices(), choices) << tickets;
    }
    // Of the lotto's prizes there are only so many.
    SetTickets(LottoTicket, 10);
    for (Peers::Draws::Prize& prize : draws.lotto) prize.won = prize.amount;
    // Four prizes are left in the whole lotto. With ten tickets in hand, it is this stock that
    // closes one of the two buttons.
    draws.lotto.back().won -= 4;
    Open("lotto");
    EXPECT_EQ(CountChoices(), 1);
}

TEST_F(DrawsTest, ShowWhatWasWonAtOnceToThoseWhoWantNoShow) {
    SetTickets(FortuneTicket, 6);
    Open("gacha");
    stage.Tap("skipAnimationToggle");
    stage.Tap("playMultipleButton");
    stage.Tap("confirmButton");
    stage.Run(0.5);
    // Five of the six tickets are spent on the multiple draw.
    EXPECT_EQ(purse.Count(ItemType::Item, FortuneTicket), 1);
    stage.Tap("okButton");
    stage.Run(1);
    EXPECT_EQ(stage.Read("availableTicketsText"), "Fortune Tickets: <color=#E9C68E>1</color>");

    // Makes all lotto prizes the same sum of currency, so it doesn't matter which of them is
    // drawn.
    for (Peers::Draws::Prize& prize : draws.lotto) prize.thing = {ItemType::Currency, 1, 777};
    SetTickets(LottoTicket, 1);
    Open("lotto");
    stage.Tap("skipAnimationToggle");
    stage.Tap("playButton");
    stage.Tap("confirmButton");
    stage.Run(1);
    stage.Tap("okButton");
}

TEST_F(DrawsTest, GiveThePrizeAlsoToThoseWhoLeaveMeanwhile) {
    // This weight makes the prize, item 101, practically certain without touching the other
    // chances.
    draws.gacha[2].chance = 1e9f;
    SetTickets(FortuneTicket, 1);
    Open("gacha");
    stage.Tap("playButton");
    stage.Tap("confirmButton");
    stage.Run(5);
    // Leaves in the middle of the show. The prize has to be announced outside the shop and be in
    // the purse all the same.
    stage.Back();
    EXPECT_EQ(Foundation::MenuManager::GetCurrentPath(), "");
    stage.Run(2);
    EXPECT_EQ(stage.Find("okButton").size(), 1u);
    EXPECT_TRUE(purse.Has(ItemType::Item, 101));
}

TEST_F(DrawsTest, ShowAHeroAmongOtherPrizesAfterAMatchThatCameBetween) {
    // The hero is won once, and then turns into Lotus.
    const auto isHero = [](const Peers::Draws::Prize& prize) { return prize.thing.itemType == ItemType::Ksatriya; };
    std::ranges::find_if(draws.gacha, isHero)->chance = 1e9f;
    Peers::OpenScene("scene/menu");
    SetTickets(FortuneTicket, 5);
    stage.Clear();
    Open("gacha");
    stage.Tap("skipAnimationToggle");
    stage.Tap("playMultipleButton");
    stage.Tap("confirmButton");
    stage.Run(0.5);
    // The draw has been answered but not yet confirmed. Changing scenes twice here must not lose
    // the results that are still to be shown.
    Peers::OpenScene("scene/blindpick");
    Peers::OpenScene("scene/menu");
    stage.Tap("okButton");
    stage.Run(1);
    EXPECT_TRUE(stage.Sees("New hero!"));
    // Five draws were made with this hero nearly certain, yet the event may go out for the first
    // win only.
    EXPECT_THAT(stage.GetPhone().TakeCalls(),
                testing::Contains(testing::StartsWith("SendEvent GetCharacter")).Times(1));
}

TEST_F(DrawsTest, CanBeSkippedWhileTheyRun) {
    draws.gacha[2].chance = 1e9f;
    for (Peers::Draws::Prize& prize : draws.lotto) prize.thing = {ItemType::Currency, 1, 777};
    for (const auto& [page, ticket] : {std::pair("gacha", FortuneTicket), {"lotto", LottoTicket}}) {
        SCOPED_TRACE(page);
        SetTickets(ticket, 1);
        Open(page);
        stage.Tap("playButton");
        stage.Tap("confirmButton");
        stage.Run(2);
        // While the draw runs, the other pages are out of reach, but the toggle below still has to
        // work and cut the show short.
        EXPECT_THROW(stage.TapText("Heroes"), Engine::Untouchable);
        stage.Tap("skipAnimationToggle");
        stage.Run(1);
        stage.Tap("okButton");
    }
}

TEST_F(DrawsTest, LeaveTheShopAliveWhenNoAnswerComes) {
    draws.gacha[2].chance = 1e9f;
    // Two tickets leave one for another draw even if the first draw is paid for.
    SetTickets(FortuneTicket, 2);
    Open("gacha");
    // Holds back the answer to the first draw for 15 seconds, long enough to leave the shop,
    // return and change the page meanwhile.
    stage.backEnd.Fail("POST api/gacha", {.delay = 15, .times = 1});
    stage.Tap("playButton");
    stage.Tap("confirmButton");
    stage.Back();
    Open("gacha");
    EXPECT_EQ(CountChoices(), 0) << "the first draw may still come";
    stage.TapText("Heroes");
    // The outcome arrives while the heroes are shown, and it has to be confirmed there before the
    // fortune page offers a draw again.
    stage.Run(15);
    stage.Tap("okButton");
    stage.TapText("Fortune");
    stage.Run(1);
    EXPECT_EQ(CountChoices(), 1);
}

TEST_F(DrawsTest, StopOnThePrize) {
    draws.gacha[2].chance = 1e9f;
    SetTickets(FortuneTicket, 1);
    Open("gacha");
    stage.Tap("playButton");
    stage.Tap("confirmButton");
    // Goes on second by second until the result appears, for 30 seconds at most, so the length of
    // the show isn't fixed here.
    for (int i = 0; i < 30 && stage.Find("okButton").empty(); ++i) stage.Run(1);
    // The frame hangs in the box on which the wheel has stopped, so its parent tells the prize
    // that the player sees.
    const auto* prize = Engine::Scenes::Find("selectedRewardFrame")->GetParent()->Get<PrizeBox>();
    EXPECT_EQ(prize->GetItem().itemId, 101);
    stage.Tap("okButton");
}

TEST_F(DrawsTest, ShowTheNewPrizesWhenTheTableChanges) {
    const auto getBest = [&] {
        // Reads the table anew at each call. After the change getBest() therefore names the new
        // skin, while first keeps the old name.
        const int skin = draws.gacha[7].thing.itemId;
        return Client::LocalizedData::GetKsatriyaSkinString(Game::KsatriyaSkinId(skin),
                                                            Client::LocalizedParameter::Name);
    };
    SetTickets(FortuneTicket, 1);
    Open("gacha");
    const std::string first = getBest();
    EXPECT_TRUE(stage.Sees(first));
    purse.Give(draws.gacha[7].thing);
    stage.TapText("Heroes");
    stage.TapText("Fortune");
    stage.Run(1);
    EXPECT_FALSE(stage.Sees(first)) << "he has it now";
    EXPECT_TRUE(stage.Sees(getBest()));

    // Another skin stands at this place by now, and the weight is meant for that one.
    draws.gacha[7].chance = 1e9f;
    purse.Give(draws.gacha[7].thing);  // the page doesn't know yet
    stage.Tap("skipAnimationToggle");
    stage.Tap("playButton");
    stage.Tap("confirmButton");
    stage.Run(0.5);
    EXPECT_TRUE(stage.Sees("Item converted to 150 Lotus!"));
}

/// A refusal ends the game. Otherwise the claw stops by itself at the wall, and nobody tells the prize before.
TEST_F(DrawsTest, AreMadeWithTheClawMachine) {
    // Currency makes the win visible as a change of ORI, which is what the subscription below
    // listens for.
    for (Peers::Draws::Prize& prize : draws.lotto) prize.thing = {ItemType::Currency, 1, 777};
    SetTickets(LottoTicket, 2);
    Open("lotto");
    stage.backEnd.Fail("POST api/lotto", {.message = "no", .times = 1});
    stage.Tap("playButton");
    stage.Tap("confirmButton");
    stage.Run(1);
    EXPECT_THAT(stage.TakeErrors(), Not(IsEmpty()));

    const Engine::Subscriptions purseInHeader;
    bool isTold = false;
    Client::SessionData::ORIChanged.Add(&purseInHeader, [&isTold] { isTold = true; });
    // Playing again at once shows that the refusal left the page usable. One of the two tickets
    // remains at the end, so the refused draw cost nothing.
    stage.Tap("playButton");
    stage.Tap("confirmButton");
    stage.Tap("horizontalButton");
    stage.Run(12);
    stage.Tap("verticalButton");
    stage.Tap("verticalButton");
    // The prize is already decided, but a changed balance in the header would give it away before
    // the claw has finished.
    EXPECT_FALSE(isTold);
    for (int i = 0; i < 40 && stage.Find("okButton").empty(); ++i) stage.Run(1);
    EXPECT_TRUE(isTold);
    EXPECT_EQ(purse.Count(ItemType::Item, LottoTicket), 1);
}

}  // namespace
}  // namespace Menu::Shop
