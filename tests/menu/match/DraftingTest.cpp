/*
 * Plays the choice of heroes before a match, blind or with bans, and checks what the screens show
 * and what reaches the room in the simulated back end. Most tests use DraftStage: it gathers a
 * room, opens the drafting screen for it and lets simulated time pass. What the player owns and
 * prefers is usually arranged before the screen opens, and failures of the back end just before
 * the taps they should hit. The results are then read from the seat and the table, which the back
 * end shares with the test. The last two tests need no draft and look at the note on the team's
 * roles and at a loaded rune page.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "client/session/Cell.h"
#include "client/session/Heroes.h"
#include "client/settings/PersistentLocalData.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/App.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Canvas.h"
#include "menu/match/drafting/BanPickDraftingController.h"
#include "menu/match/drafting/BlindPickDraftingController.h"
#include "menu/widgets/items/LoadYantraPage.h"
#include "peers/stage/Stage.h"
#include "peers/world/Draft.h"
#include "peers/world/Matches.h"
#include "peers/world/Missions.h"
#include "peers/world/People.h"
#include "peers/world/Purse.h"
#include "peers/world/Released.h"
#include "peers/world/Runes.h"
#include "tests/support/PutAlone.h"

namespace Menu::Match {
namespace {

using Client::ItemType;
using Game::KsatriyaId, Game::KsatriyaSkinId, Game::MantraId, Game::ServerGameMode;
using namespace Client;

// A stage with a room in which the player sits at the given place. The order of the members
// matters: the base brings the back end, the draft is taken from it, and only then can the room be
// gathered. Inside the initializers, place means the parameter, so it doesn't matter that the
// member of that name is set last.
struct DraftStage : Peers::Stage {
    explicit DraftStage(ServerGameMode mode, std::size_t place = 0) : room(draft.Gather(mode, place)), place(place) {}
    Peers::Seat& GetSeat() { return room.seats.at(place); }
    /// Opens the screen, and waits until it knows how things stand.
    void Enter(void (*open)(int roomId)) {
        open(room.id);
        Run(2);
    }

    /// Lets the others take their time.
    template <class F>
    void RunUntil(F isSo) {
        constexpr int Most = 400;
        // The condition is asked before each step, so no time passes if it holds already. At most
        // 400 steps of one second are run.
        for (int i = 0; i < Most && !isSo(); ++i) Run(1);
        // This assertion leaves only the helper, and the calling test goes on after it.
        ASSERT_TRUE(isSo());
    }
    Peers::Draft::Table& GetTable() { return *draft.Find(room.id); }
    /// The others have chosen already, and leave him the first heroes.
    void LetOthersChoose() {
        for (std::size_t other = 0; other < room.seats.size(); ++other) {
            // Seat 1 gets hero 9 and seat 9 gets hero 17, so heroes 1 to 7 stay free. The comma
            // puts both assignments under the one condition.
            if (other != place) room.seats.at(other).hero = 8 + int(other), room.seats.at(other).isLocked = true;
        }
    }

    Peers::Purse& purse = backEnd.Know<Peers::Purse>();
    Peers::Draft& draft = backEnd.Know<Peers::Draft>();
    Peers::Room& room;
    std::size_t place;
};

TEST(BlindPick, AHeroBringsWhatThePlayerTookWithHimLastTime) {
    DraftStage stage(ServerGameMode::CLASSIC_CUSTOM, 6);
    stage.purse.Give({ItemType::Skin, 301, 1});
    // The setting below names page 1, counted from 0, so a second page has to exist.
    stage.backEnd.Know<Peers::Runes>().AddPage();
    PersistentLocalData::SetLastUsedSkin(KsatriyaId::KSA003, KsatriyaSkinId::KSA003_01);
    PersistentLocalData::SetMantra(KsatriyaId::KSA003, MantraId::MAN004);
    PersistentLocalData::SetLastUsedYantraPage(KsatriyaId::KSA003, 1);
    stage.Enter(&BlindPickDraftingController::Draft);

    for (const char* choice : {"SelectKsatriyaSkin", "SelectYantra", "SelectMantra"}) {  // they don't even arrive
        // With such a delay the answer can't come within this test. Each failure holds for one
        // request, so the choices get through only if something is sent again.
        stage.backEnd.Fail(std::string("PUT api/room/") + choice, {.status = 504, .delay = 1e6, .times = 1});
    }
    stage.TapText("Heron");
    // Long enough to give up on the silent requests and repeat them.
    stage.Run(8);
    // A reference, so the checks further down see each change without fetching the seat again.
    const Peers::Seat& seat = stage.GetSeat();
    EXPECT_EQ(seat.hero, 3);
    EXPECT_EQ(seat.skin, 301);
    EXPECT_EQ(seat.mantra, 4);
    // The seat counts pages from 1, the settings from 0: page 1 there is page 2 here.
    EXPECT_EQ(seat.runePage, 2);

    stage.Tap("lockButton");
    stage.Run(1);
    EXPECT_TRUE(seat.isLocked);
    EXPECT_TRUE(stage.Find("lockButton").empty());
    // The lock holds the hero only, and the mantra can still be changed behind it.
    stage.Tap("mantraButton");
    stage.TapText("Journey");
    stage.Tap("confirmButton");
    EXPECT_EQ(seat.mantra, 1);
    stage.Tap("unlockButton");
    EXPECT_FALSE(seat.isLocked);

    // Leaves 8 seconds on the clock, so the hero is given up late but before the end.
    stage.GetTable().ends = Engine::Clock::Real() + 8;
    stage.Tap("ksatriyaListButton");
    stage.TapText("Nobody");
    stage.Run(1);
    EXPECT_EQ(seat.hero, 0) << "until the draft ends he can change his mind";
}

// The name as the screen shows it, for tapping a hero by his number.
std::string NameOf(int hero) { return LocalizedData::GetKsatriyaString(KsatriyaId(hero), LocalizedParameter::Name); }

TEST(BlindPick, KeepsUpWithHastyFingers) {
    DraftStage stage(ServerGameMode::CLASSIC_CUSTOM);
    const int heroes[] = {1, 3, 7};
    for (const int hero : heroes) {
        stage.purse.Give({ItemType::Ksatriya, hero, 1});
        // Heroes 1, 3 and 7 get mantras 2, 4 and 8. As they all differ, a mantra that ends up with
        // the wrong hero is noticed.
        PersistentLocalData::SetMantra(KsatriyaId(hero), MantraId(hero + 1));
    }
    stage.LetOthersChoose();
    stage.Enter(&BlindPickDraftingController::Draft);
    stage.backEnd.Fail("", {.delay = 0.7});
    // The next tap doesn't wait for an answer to the one before. The lock follows at once too, and
    // must apply to hero 3, tapped last.
    for (const int hero : {1, 3, 7, 1, 7, 3}) stage.TapText(NameOf(hero));
    stage.Tap("lockButton");
    stage.Run(4);
    EXPECT_EQ(stage.GetSeat().hero, 3) << "the last one";
    EXPECT_TRUE(stage.GetSeat().isLocked);
    EXPECT_EQ(stage.GetSeat().mantra, 4);
    // Changing heroes quickly must not store the mantra of one under another.
    for (const int hero : heroes) EXPECT_EQ(PersistentLocalData::GetMantra(KsatriyaId(hero)), MantraId(hero + 1));
}

// When the choice of a second hero fails, the back end still holds the first one. A lock tapped
// right after that must not lock the first in his place.
TEST(Draft, LocksNobodyInPlaceOfTheOneTappedLast) {
    const struct {
        ServerGameMode mode;
        void (*open)(int roomId);
        const char *choice, *lock;
        Peers::BackEnd::Failure failure;
    } cases[] = {
        {ServerGameMode::CLASSIC_CUSTOM,
         &BlindPickDraftingController::Draft,
         "PUT api/room/SelectKsatriya",
         "lockButton",
         {.code = 304, .delay = 1, .times = 1}},
        {ServerGameMode::CLASSIC_CUSTOM,
         &BlindPickDraftingController::Draft,
         "PUT api/room/SelectKsatriya",
         "lockButton",
         {.status = 500, .delay = 1, .times = 1}},
        {ServerGameMode::RANK_DRAFTING,
         &BanPickDraftingController::Draft,
         "PUT api/room/v2/SelectKsatriya",
         "banButton",
         {.code = 304, .delay = 1, .times = 1}},
    };
    for (const auto& [mode, open, choice, lock, failure] : cases) {
        DraftStage stage(mode);
        for (const int hero : {1, 3}) stage.purse.Give({ItemType::Ksatriya, hero, 1});
        stage.Enter(open);
        // With blind picks the seat gets locked, while a ban moves the table on from turn 0. One
        // question serves both modes.
        const auto isDone = [&] { return stage.GetSeat().isLocked || stage.GetTable().turn > 0; };
        stage.TapText(NameOf(1));
        // Lets the first hero reach the back end before the failure is set, so that the failure
        // hits the second choice.
        stage.Run(1);
        stage.backEnd.Fail(choice, failure);
        stage.TapText(NameOf(3));
        stage.Tap(lock);
        stage.Run(3);
        // Only the row with status 500 brings up a message that has to be closed. The rows with a
        // code leave the status alone.
        if (failure.status != 200) stage.Tap("okButton");
        EXPECT_FALSE(isDone());
        stage.TapText(NameOf(1));  // he can still be had
        stage.Tap(lock);
        stage.Run(1);
        EXPECT_TRUE(isDone());
    }
}

// Without the inventory the screen can't know that the skin is his. It falls back to skin 300 for
// this match, but the stored wish for 301 has to outlast the failure.
TEST(BlindPick, ForgetsNothingWhileTheBackEndIsSilent) {
    DraftStage stage(ServerGameMode::CLASSIC_CUSTOM);
    stage.purse.Give({ItemType::Skin, 301, 1});
    PersistentLocalData::SetLastUsedSkin(KsatriyaId::KSA003, KsatriyaSkinId::KSA003_01);
    stage.Enter(&BlindPickDraftingController::Draft);
    stage.backEnd.Fail("GET api/account/Inventory/Skin", {.status = 500, .text = "boom"});
    stage.TapText("Heron");
    stage.Run(1);
    EXPECT_EQ(stage.GetSeat().skin, 300);
    EXPECT_EQ(PersistentLocalData::GetLastUsedSkin(KsatriyaId::KSA003), KsatriyaSkinId::KSA003_01);
}

TEST(BlindPick, ARentedSkinStaysOnWhenAnotherChoiceIsLost) {
    constexpr int Skin = 301;
    DraftStage stage(ServerGameMode::CLASSIC_CUSTOM);
    stage.purse.Lend(Peers::Purse::Loan::Rental, ItemType::Skin, Skin, 7);
    stage.Enter(&BlindPickDraftingController::Draft);
    stage.TapText("Heron");
    stage.Tap("lockButton");
    stage.TapText("Looks");
    stage.TapText(LocalizedData::GetKsatriyaSkinString(KsatriyaSkinId(Skin), LocalizedParameter::Name));
    stage.Run(1);
    // Stops here if the skin never arrived, since the last check would then say nothing about
    // losing it.
    ASSERT_EQ(stage.GetSeat().skin, Skin);
    // Only one request is lost, so the mantra still arrives when it is sent again. The skin must
    // survive that repetition.
    stage.backEnd.Fail("PUT api/room/SelectMantra", {.isDropped = true, .times = 1});
    stage.Tap("mantraButton");
    stage.TapText("Journey");
    stage.Tap("confirmButton");
    stage.Run(3);
    EXPECT_EQ(stage.GetSeat().mantra, 1);
    EXPECT_EQ(stage.GetSeat().skin, Skin);
}

TEST(BlindPick, HeroesThatAreFreeServeOnlyForFun) {
    for (const auto mode : {ServerGameMode::CLASSIC_CUSTOM, ServerGameMode::RANK_BLIND_PICK}) {
        DraftStage stage(mode);
        const auto free = Peers::GetFreeHeroes(), all = Peers::GetReleasedHeroes();
        // The first released hero who is free at present and not owned. The result is used
        // unchecked, so there has to be one.
        const int hero = *std::ranges::find_if(
            all, [&](int id) { return std::ranges::count(free, id) > 0 && !stage.purse.Has(ItemType::Ksatriya, id); });
        stage.Enter(&BlindPickDraftingController::Draft);
        stage.TapText(LocalizedData::GetKsatriyaString(KsatriyaId(hero), LocalizedParameter::Name));
        stage.Run(1);
        // In the ranked mode the tap has no effect, and the seat stays at 0, without a hero.
        EXPECT_EQ(stage.GetSeat().hero, mode == ServerGameMode::CLASSIC_CUSTOM ? hero : 0);
    }
}

TEST(BlindPick, OffersPartsOfASkinOnceTheHeroIsKnownToBeHis) {
    DraftStage stage(ServerGameMode::CLASSIC_CUSTOM);
    stage.Enter(&BlindPickDraftingController::Draft);
    stage.TapText("Heron");
    stage.Tap("lockButton");
    // Drops what the session already knows, so the hero's ownership has to be asked for again. The
    // answer then takes 2 seconds, and until it comes no parts may be offered.
    SessionData::CellBase::ForgetAll();
    stage.backEnd.Fail("GET api/account/Inventory/Ksatriya", {.delay = 2});
    stage.TapText("Looks");
    EXPECT_TRUE(stage.Find("skinParts").empty());
    stage.Run(2);
    stage.Tap("skinParts0");
    EXPECT_FALSE(stage.Find("textureIcon").empty());
}

TEST(BlindPick, LeadsIntoTheBattle) {
    DraftStage stage(ServerGameMode::CLASSIC_CUSTOM);
    // The draft is over before the screen opens, which then has to lead on to the battle by
    // itself.
    stage.GetTable().ends = 0;
    stage.Enter(&BlindPickDraftingController::Draft);
    stage.Run(2);
    EXPECT_FALSE(Engine::Scenes::FindFirst<DraftingController>());
    EXPECT_TRUE(stage.room.server);
}

TEST(BlindPick, SendsBackWhoHasNoPlaceInIt) {
    DraftStage stranger(ServerGameMode::CLASSIC_CUSTOM);
    // Takes the place away from the player, while the room itself goes on.
    stranger.GetSeat().userId = 0;
    stranger.Enter(&BlindPickDraftingController::Draft);
    EXPECT_TRUE(stranger.Sees("Invalid Room"));
}

TEST(Draft, LeadsHomeWhoseRoomIsGone) {
    // Either the room disappears or only his seat in it is lost. Both have to end with the same
    // message. Nothing is read from the room after this.
    const auto vanish = [](DraftStage& stage) { stage.backEnd.Know<Peers::Rooms>().GetAll().clear(); };
    const auto lose = [](DraftStage& stage) { stage.GetSeat().userId = 0; };
    const struct {
        ServerGameMode mode;
        void (*open)(int roomId);
        void (*happen)(DraftStage& stage);
    } cases[] = {{ServerGameMode::CLASSIC_CUSTOM, &BlindPickDraftingController::Draft, vanish},
                 {ServerGameMode::CLASSIC_CUSTOM, &BlindPickDraftingController::Draft, lose},
                 {ServerGameMode::RANK_DRAFTING, &BanPickDraftingController::Draft, vanish}};
    for (const auto& [mode, open, happen] : cases) {
        DraftStage stage(mode);
        stage.Enter(open);
        // Four lost requests first, to tell a bad connection from a room that is gone: only the
        // second may close the screen.
        stage.backEnd.Fail("", {.isDropped = true, .times = 4});
        stage.Run(4);
        EXPECT_TRUE(Engine::Scenes::FindFirst<DraftingController>()) << "a lost connection leads nobody home";
        happen(stage);
        stage.Run(3);
        EXPECT_TRUE(stage.Sees("Invalid Room"));
        stage.Tap("okButton");
        stage.Run(3);
        EXPECT_FALSE(Engine::Scenes::FindFirst<DraftingController>());
        // The message must not come up again after it was answered.
        EXPECT_FALSE(stage.Sees("OK"));
    }
}

TEST(Draft, OffersAWayHomeWhileTheBackEndIsSilent) {
    DraftStage stage(ServerGameMode::CLASSIC_CUSTOM);
    stage.Enter(&BlindPickDraftingController::Draft);
    // Both rounds use the same draft, so the one that recovers has to come first: the other ends
    // with the player at home.
    for (const bool comesBack : {true, false}) {
        stage.backEnd.Fail("", {.isDropped = true});
        // The silence is reported in two stages. A first message can be put away, and a second one
        // offers the way out if nothing changes.
        stage.RunUntil([&] { return stage.Sees("connection is unstable"); });
        stage.Tap("okButton");
        stage.RunUntil([&] { return stage.Sees("isn't responding"); });
        if (comesBack) stage.backEnd.Recover();
        stage.Run(3);
        // Once answers arrive again, the second message goes away without a tap.
        EXPECT_EQ(stage.Sees("isn't responding"), !comesBack);
        if (!comesBack) stage.Tap("confirmButton");
        stage.Run(3);
        EXPECT_EQ(bool(Engine::Scenes::FindFirst<DraftingController>()), comesBack);
    }
}

TEST(Draft, HasItsHeroesThoughTheirListWasLost) {
    const Peers::BackEnd::Failure failures[] = {
        {.isDropped = true, .times = 1}, {.delay = 1e6, .times = 1}, {.status = 502, .times = 1, .isForEach = true}};
    for (const auto& failure : failures) {
        DraftStage stage(ServerGameMode::CLASSIC_CUSTOM);
        stage.backEnd.Fail(failure.isForEach ? "" : "GET api/account/Ksatriya/Release", failure);
        stage.Enter(&BlindPickDraftingController::Draft);
        stage.Run(3);
        // Five seconds have passed, two of them in Enter. A message would cost him time, so the
        // list has to be fetched again quietly, and be there after ten.
        EXPECT_FALSE(stage.Sees("OK")) << "his time is running";
        stage.Run(5);
        EXPECT_TRUE(stage.Sees("Heron"));
    }
}

TEST(BanPick, BansAnyHeroAndPicksOneOfHis) {
    DraftStage stage(ServerGameMode::RANK_DRAFTING, 9);
    stage.Enter(&BanPickDraftingController::Draft);
    EXPECT_TRUE(stage.Sees("Datta Team's turn to ban"));
    stage.RunUntil([&] { return stage.Sees("Your turn to ban"); });
    // He does nothing for 22 seconds, and it must still be his turn afterwards.
    stage.Run(22);  // he has all of his time
    // Picks a hero who isn't entered for this turn yet: 10 if it is 6 already, otherwise 6. The
    // check below can then succeed only through the tap.
    const int banned = stage.GetTable().turns[1].banned == 6 ? 10 : 6;
    stage.TapText(NameOf(banned));
    stage.Tap("banButton");
    EXPECT_EQ(stage.GetTable().turns[1].banned, banned);

    stage.RunUntil([&] { return stage.GetTable().IsAtIt(9); });
    for (const int own : {1, 3, 7}) {
        // The others may have banned or taken some of these by now. Of those still to be had, the
        // last one tapped is the one that gets locked.
        if (stage.draft.CanTake(stage.room, stage.GetTable(), 9, own)) stage.TapText(NameOf(own));
    }
    stage.Tap("lockButton");
    stage.Run(1.5);
    EXPECT_TRUE(stage.GetSeat().isLocked);
    EXPECT_TRUE(stage.Sees("Strategy time"));
    EXPECT_FALSE(stage.Find("mantraButton").empty());
}

TEST(Composition, SaysWhichRolesTheTeamLacks) {
    const struct {
        std::vector<int> heroes;
        std::string note;
    } cases[] = {
        {{}, "Your team needs a tank\nYour team needs a marksman\nYour team needs a support"},
        {{7, 8}, "Your team needs a marksman"},
        {{7, 14, 16, 8}, "Your team doesn't need another tank\nYour team needs a marksman"},
        {{7, 3}, ""},
    };
    // Heroes 7 and 8 together fill the tank and the support, which leaves the marksman. With 14
    // and 16 added, the missing tank of the first row has become one too many.
    for (const auto& each : cases) {
        Peers::Stage stage;
        const auto composition = PutAlone<PartyComposition>();
        // Makes the note get worked out at least once, since the loop below does nothing for a
        // team without heroes.
        composition->KsatriyaChanged(0, KsatriyaId::NONE);
        for (int i = 0; i < int(each.heroes.size()); ++i) composition->KsatriyaChanged(i, KsatriyaId(each.heroes[i]));
        // The note is read only while it is shown.
        EXPECT_EQ(composition->GetObject().IsActive() ? stage.Read("note") : "", each.note);
    }
}

TEST(RunePage, AddsUpAllItsSlots) {
    Peers::Stage stage;
    stage.backEnd.Know<Peers::Missions>().OpenEverything();
    auto& runes = stage.backEnd.Know<Peers::Runes>();
    // A slot holds the id of an owned item, not that of the rune, so the purse is searched for it.
    // The rune has to be in there, as the result is used unchecked.
    const auto itemOf = [&](int rune) {
        return std::ranges::find(stage.backEnd.Know<Peers::Purse>().GetRunes(), rune, &Peers::Purse::Rune::runeId)
            ->itemId;
    };
    // Page 1 of the back end is page 0 for the loader below. Three of the five slots are filled,
    // and 0 leaves a slot empty.
    runes.Find(1)->slots = {itemOf(9010), itemOf(101), 0, 0, itemOf(1201)};
    const auto page = Engine::App::Current().Await(LoadYantraPage(0));
    ASSERT_TRUE(page);
    EXPECT_EQ(page->equippedWhiteRune, Game::WhiteRuneId::RUN9010);
    EXPECT_EQ(page->RuneParameters().size(), 2u);
}

}  // namespace
}  // namespace Menu::Match
