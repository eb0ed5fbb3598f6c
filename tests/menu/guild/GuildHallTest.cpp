// What members see and do in their guild, and what only those may who lead it.
#include <gmock/gmock.h>

#include "client/session/Doubted.h"
#include "engine/core/Clock.h"
#include "engine/scene/Scene.h"
#include "foundation/MenuManager.h"
#include "foundation/TabGroup.h"
#include "menu/guild/GuildMemberListItem.h"
#include "peers/stage/Stage.h"
#include "peers/world/GuildHall.h"
#include "peers/world/Me.h"
#include "peers/world/People.h"

namespace Menu::Guilds {
namespace {

using Client::ItemType;
using Engine::Clock, Engine::TimeSpan;
using Foundation::MenuManager;
using Peers::GuildHall, Peers::Money, Peers::People;
using Services::CurrencyType, Services::MemberRank, Services::MemberTier;
using testing::Contains, testing::IsEmpty, testing::Not, testing::SizeIs, testing::StartsWith;

// Tests change the guild and the purse on the server's side, call Open to make the player a member
// of a chosen rank, and then work through the stage. Unlike a week's standing, the default of 0
// days makes him a newcomer, who can't donate yet. What is changed on the server after Open
// reaches the screen only when the client asks again, so such changes are followed by a longer
// Run.
struct GuildHallTest : testing::Test {
    GuildHallTest() { guild.isPrivate = true; }  // who applies waits for an answer
    void Open(MemberRank rank = MemberRank::GuildMaster, int daysAgo = 0) {
        // The first member makes room, so that the player isn't a second master. Nothing gives him
        // the rank back later.
        if (rank == MemberRank::GuildMaster) guild.members.front().rank = MemberRank::Officer;
        hall.Join(guild, People::MyId, rank);
        guild.Find(People::MyId)->since -= daysAgo * TimeSpan::TicksPerDay;
        stage.Open("guild");
        stage.Run(2);
    }
    void OpenTab(const char* tab) {
        stage.TapText(tab);
        stage.Run(1);
    }
    bool Shows(const char* field) { return !stage.Find(field).empty(); }
    // Taps OK until none is left, so a test needn't know how many messages a failure brings.
    void CloseErrors() {
        while (stage.Sees("OK")) stage.Tap("okButton");
    }
    // Has to come before the references, which are taken from its back end in the order of
    // declaration.
    Peers::Stage stage;
    GuildHall& hall = stage.backEnd.Know<GuildHall>();
    Peers::Guild& guild = hall.guilds.front();
    Peers::Purse& purse = stage.backEnd.Know<Peers::Purse>();
};

// ---- The overview ----

TEST_F(GuildHallTest, EachRoleHasItsOwnPagesAndButtons) {
    struct Row {
        MemberRank rank;
        bool emblem, motto, manage, setting;
    };
    // The three rounds share one stage and one guild. The master comes last because Open then
    // lowers the first member's rank for good, which would change the guild for rounds after it.
    for (const auto& [rank, emblem, motto, manage, setting] : {Row{MemberRank::Member, false, false, false, false},
                                                               {MemberRank::Officer, false, true, true, false},
                                                               {MemberRank::GuildMaster, true, true, true, true}}) {
        Open(rank);
        EXPECT_EQ(Shows("changeEmblemButton"), emblem);
        // Name and emblem are the master's alone and share one column, while the motto is also
        // open to officers.
        EXPECT_EQ(Shows("changeNameButton"), emblem);
        EXPECT_EQ(Shows("changeDescriptionButton"), motto);
        EXPECT_EQ(stage.Sees("Recruit"), manage);
        EXPECT_EQ(stage.Sees("Settings"), setting);
        EXPECT_FALSE(stage.Sees("Shop")) << "for testers";
        stage.Clear();
        hall.Leave(People::MyId);
        // Gives the client time to notice that he has left, before he joins again with another
        // rank.
        stage.Run(11);
    }
}

TEST_F(GuildHallTest, AllTabsOfATesterStandInOneLine) {
    // Set before Open, as the tabs are laid out for whoever opens the page.
    stage.backEnd.Know<Peers::Me>().isTester = true;
    Open();
    std::set<float> heights;
    int count = 0;
    const auto pages = Engine::Scenes::FindFirst<Foundation::TabGroup>();
    for (const auto& tab : pages->FindAllBelow<Foundation::TabButton>()) {
        // A set keeps equal heights once, so a single entry means that the tabs share one line.
        // The count makes sure that none of the eight is missing.
        heights.insert(tab->GetTransform().GetPosition().y);
        ++count;
    }
    EXPECT_EQ(count, 8);
    EXPECT_EQ(heights.size(), 1u);
}

TEST_F(GuildHallTest, MembersCheckInAndDonateOnceADay) {
    purse.Give(Money(CurrencyType::Citrine, 50));
    // Read after the gift of 50, so that the differences below come from checking in and donating
    // alone.
    const int coins = purse.GetBalance(CurrencyType::ORI), citrine = purse.GetBalance(CurrencyType::Citrine);
    // Seven days are just enough to be allowed to donate.
    Open(MemberRank::Member, 7);
    stage.Tap("attendanceButton");
    EXPECT_TRUE(stage.Sees("You have checked in"));
    stage.Tap("okButton");
    EXPECT_GT(purse.GetBalance(CurrencyType::ORI), coins);
    stage.Tap("donationButton");
    // Closing the dialog must cost nothing. The second visit raises the amount from 1 to 2, and so
    // 2 are gone.
    stage.Tap("closeButton");
    EXPECT_EQ(purse.GetBalance(CurrencyType::Citrine), citrine);
    stage.Tap("donationButton");
    stage.Tap("addButton");
    stage.Tap("donateButton");
    stage.Run(3);
    EXPECT_EQ(purse.GetBalance(CurrencyType::Citrine), citrine - 2);
    EXPECT_TRUE(stage.Sees("gave to the treasury"));
    EXPECT_THROW(stage.Tap("donationButton"), Engine::Untouchable);
}

// He joined moments ago, so a little less than seven days are left. The time is cut down and not
// rounded: 6 days, 23 hours and some minutes show as 6d 23h.
TEST_F(GuildHallTest, NewMembersWaitUntilTheyDonate) {
    Open(MemberRank::Member);
    stage.Tap("donationButton");
    EXPECT_TRUE(stage.Sees("You can donate in 6d 23h"));
}

// The newest entry stands first, so the four written here are read backwards: the text is at 1,
// the broken entry at 2, rank 9 at 3 and rank 2 at 4. Index 0 holds something newer that came with
// Open.
TEST_F(GuildHallTest, ItsLogTellsWhoDidWhat) {
    const std::string friendly = std::to_string(guild.members.front().userId);
    hall.Write(guild, 3, R"({"user_id": )" + friendly + R"(, "after_rank": 2})");
    // 9 is no rank the page has a word for. The line must then do without the rank instead of
    // showing a number or nothing.
    hall.Write(guild, 3, R"({"user_id": )" + friendly + R"(, "after_rank": 9})");
    // An entry that can't be parsed still keeps its line, only without a name.
    hall.Write(guild, 1, "no JSON at all");
    hall.Write(guild, 1, R"({"text": "A <b>word</b> of our own"})");
    Open(MemberRank::Member);
    const std::string name = stage.backEnd.Know<People>().Find(guild.members.front().userId)->name;
    const auto line = [&](int index) { return stage.Read("logContentText", index); };
    // Words written by members are expected as Text::Plain gives them, so their tags don't act as
    // markup. The colour tags in the lines below are the page's own.
    EXPECT_EQ(line(1), Engine::Text::Plain("A <b>word</b> of our own"));
    EXPECT_EQ(line(2), "has joined.") << "nobody knows who";
    EXPECT_EQ(line(3), "<color=#c9aa8a>" + name + "</color> is now here.");
    EXPECT_EQ(line(4), "<color=#c9aa8a>" + name + "</color> is now <color=#c9aa8a>vice leader</color> here.");
    // From now on names can't be looked up. Raise and the 12 seconds make the client read again,
    // and the line must not fall back to the form without a name.
    stage.backEnd.Fail("GET api/social/{}/Username", {.status = 500});
    Client::SessionData::Doubted.Raise();
    stage.Run(12);
    EXPECT_EQ(line(3), "<color=#c9aa8a>" + name + "</color> is now here.") << "names that are known stay";
}

TEST_F(GuildHallTest, ItsMasterGivesItAnotherLook) {
    Open();
    stage.Tap("changeNameButton");
    stage.Type("inputField", "Rimba Baru");
    stage.Tap("changeButton");
    // A new name costs an item he doesn't have, so the first try has to fail.
    EXPECT_TRUE(stage.Sees("You don't have any"));
    purse.Give({ItemType::Item, 10301, 1});
    // The item was given on the server, and the client must learn of it before the second try.
    stage.Run(11);
    stage.Type("inputField", "Rimba Baru");
    stage.Tap("changeButton");
    stage.Run(1);
    EXPECT_EQ(guild.name, "Rimba Baru");
    EXPECT_TRUE(stage.Sees("[RMB] Rimba Baru"));
    stage.Tap("changeDescriptionButton");
    stage.Type("inputField", "Onwards!");
    stage.Tap("changeButton");
    stage.Run(1);
    EXPECT_EQ(stage.Read("guildDescription"), "Onwards!");
    stage.Tap("changeEmblemButton");
    stage.Tap("iconImage", 6);
    stage.Tap("saveButton");
    EXPECT_EQ(guild.badge[0].first, 107);
}

// Each save fails once. What was typed or picked must survive that, so the second time nothing is
// entered: the dialog is opened and saved as it stands.
TEST_F(GuildHallTest, WhatCouldNotBeSavedIsThereAgain) {
    Open();
    for (const char* what : {"PUT api/Guild/Description", "PUT api/Guild/Badge"}) {
        stage.backEnd.Fail(what, {.status = 500, .times = 1});
    }
    stage.Tap("changeDescriptionButton");
    stage.Type("inputField", "Onwards!");
    stage.Tap("changeButton");
    // The messages lie above the page and have to go before its buttons can be tapped again.
    CloseErrors();
    stage.Tap("changeDescriptionButton");
    stage.Tap("changeButton");
    EXPECT_EQ(guild.motto, "Onwards!");
    stage.Tap("changeEmblemButton");
    stage.Tap("iconImage", 6);
    stage.Tap("saveButton");
    CloseErrors();
    stage.Tap("changeEmblemButton");
    stage.Tap("saveButton");
    EXPECT_EQ(guild.badge[0].first, 107);
}

// ---- Members ----

TEST(GuildMemberTiers, WantTimeAndGifts) {
    // Both time and gifts count, and neither makes up for the other. One ORI less than 12'000
    // makes an Elite of a Veteran, 59 days hold back one who gave enough, and 400 days without a
    // gift don't get far.
    const auto tierOf = [](int days, int ori) { return GetMemberTier(TimeSpan(days * TimeSpan::TicksPerDay), ori); };
    EXPECT_EQ(tierOf(120, 12'000), MemberTier::Veteran);
    EXPECT_EQ(tierOf(120, 11'999), MemberTier::Elite);
    EXPECT_EQ(tierOf(59, 12'000), MemberTier::Rookie);
    EXPECT_EQ(tierOf(400, 0), MemberTier::Member);
}

TEST_F(GuildHallTest, ViceLeadersRemoveOnlyMembers) {
    Open(MemberRank::Officer);
    OpenTab("Members");
    // A tap on a row opens it and a second tap closes it, so the answer is read in between and no
    // buttons of one row are left when the next is looked at. The role button is checked along the
    // way, as a vice leader has it in none of these rows.
    const auto mayRemove = [&](int row) {
        stage.Tap("playerName", row);
        const bool may = Shows("kickButton");
        EXPECT_FALSE(Shows("setRoleButton"));
        stage.Tap("playerName", row);
        return may;
    };
    EXPECT_FALSE(mayRemove(0)) << "the master";
    EXPECT_FALSE(mayRemove(1)) << "another vice leader";
    EXPECT_TRUE(mayRemove(2));
    // He joined last and stands below the four others.
    EXPECT_FALSE(mayRemove(4)) << "himself";
}

TEST_F(GuildHallTest, ItsMasterRaisesAndRemovesMembers) {
    Open();
    OpenTab("Members");
    // Ids are kept and not references or places, because the removal below shifts the list.
    const int risen = guild.members.at(2).userId, gone = guild.members.at(3).userId;
    stage.Tap("playerName", 2);
    stage.Tap("setRoleButton");
    stage.Tap("setViceLeaderButton");
    EXPECT_TRUE(stage.Sees("has a new role: Vice leader"));
    EXPECT_EQ(guild.Find(risen)->rank, MemberRank::Officer);
    stage.Run(3);
    stage.Tap("playerName", 3);
    // Row 2 was opened earlier. A second button here would belong to it, and the tap could hit the
    // wrong member.
    EXPECT_EQ(stage.Find("kickButton").size(), 1u) << "one at a time is open";
    stage.Tap("kickButton");
    stage.Tap("confirmButton");
    EXPECT_FALSE(guild.Find(gone));
    stage.Run(3);
    // Five with the player himself, less the one who was removed.
    EXPECT_EQ(stage.Find("playerName").size(), 4u);
}

// The client gets the answer to its request and so knows why he is out. The next 12 seconds, in
// which it finds him without a guild, must not bring the message for those who were removed.
TEST_F(GuildHallTest, WhoLeavesIsNotToldThatHeWasRemoved) {
    Open(MemberRank::Member);
    OpenTab("Members");
    stage.Tap("quitButton");
    stage.Tap("confirmButton");
    stage.Run(12);
    EXPECT_FALSE(guild.Find(People::MyId));
    EXPECT_EQ(MenuManager::GetCurrentPath(), "");
    EXPECT_FALSE(stage.Sees("You were removed"));
    stage.Open("guild");
    stage.Run(2);
    EXPECT_EQ(MenuManager::GetCurrentPath(), "guild/create");
}

// The server has let him go, but the answer is lost. The client finds out when it asks again and
// leads him to the page for those without a guild. As he wanted to leave, he isn't told of a
// removal.
TEST_F(GuildHallTest, WhoHasLeftWithoutAnAnswerLooksForAnotherOne) {
    Open(MemberRank::Member);
    OpenTab("Members");
    stage.backEnd.Fail("POST api/Guild/Leave", {.isDropped = true});
    stage.Tap("quitButton");
    stage.Tap("confirmButton");
    stage.Run(12);
    EXPECT_FALSE(guild.Find(People::MyId));
    EXPECT_EQ(MenuManager::GetCurrentPath(), "guild/create");
    EXPECT_FALSE(stage.Sees("You were removed"));
}

// He is taken out on the server, with a popup of the guild still open. That popup must close along
// with the page, or he would find it under the message.
TEST_F(GuildHallTest, WhoIsRemovedKeepsNothingOfItOpen) {
    Open(MemberRank::Member);
    OpenTab("Members");
    stage.Tap("infoTierButton");
    EXPECT_TRUE(stage.Sees("Member tiers"));
    hall.Leave(People::MyId);
    stage.Run(13);
    EXPECT_TRUE(stage.Sees("You were removed"));
    stage.Tap("okButton");
    EXPECT_FALSE(stage.Sees("Member tiers"));
    stage.Back();
    // One Back is enough to leave, so no page of the guild was left below.
    EXPECT_EQ(MenuManager::GetCurrentPath(), "");
}

// ---- Recruiting ----

TEST_F(GuildHallTest, PlayersAreInvitedAndLetIn) {
    Open();
    const auto people = stage.backEnd.Know<People>().PickStrangers(60);  // the last ones are in no guild
    // Twelve requests, from 48 to 59. One is accepted and one declined, which leaves the 10 that
    // are checked before the rest are declined together.
    for (std::size_t i = 48; i < 60; ++i) hall.Request(people.at(i)->id);
    OpenTab("Recruit");
    EXPECT_TRUE(stage.Sees("In a guild already"));
    stage.Type("searchInput", people.back()->name);
    stage.touch.Press(Engine::Key::Return);
    stage.Run(1);
    stage.Tap("inviteButton");
    EXPECT_TRUE(stage.Sees("You have invited"));
    stage.TapText("Invited");
    stage.Run(0.3);
    stage.Tap("cancelButton");
    EXPECT_THAT(hall.invitations, IsEmpty());
    OpenTab("Requests");
    stage.Run(2);
    // Taken just before the tap, since being invited must not have changed the number.
    const std::size_t members = guild.members.size();
    stage.Tap("acceptButton");
    stage.Run(3);
    EXPECT_EQ(guild.members.size(), members + 1);
    stage.Tap("declineButton");
    stage.Run(3);
    EXPECT_EQ(hall.requests.size(), 10u);
    stage.Tap("declineAllButton");
    stage.Run(1);
    EXPECT_THAT(hall.requests, IsEmpty());
    EXPECT_TRUE(stage.Sees("Nobody is asking"));
}

// When a row is gone, the ones below move up. A tap aimed before that would hit somebody else, so
// for a moment the list must ignore taps. The second tap therefore lets nobody in, and the same
// tap a second later does: one more member, then two.
TEST_F(GuildHallTest, AFingerOnItsWayLetsNobodyElseIn) {
    Open();
    const auto people = stage.backEnd.Know<People>().PickStrangers(60);
    for (std::size_t i = 57; i < 60; ++i) hall.Request(people.at(i)->id);
    OpenTab("Recruit");
    stage.TapText("Requests");
    const std::size_t members = guild.members.size();
    // Touches the screen directly, since stage.Tap throws where a button can't be touched, and
    // here a tap without effect is what is wanted.
    const auto accept = [&](std::size_t row) { stage.touch.Tap(*stage.Find("acceptButton").at(row)); };
    accept(0);
    while (stage.Find("acceptButton").size() == 3) stage.Run(0.05);
    accept(1);  // where another one stood
    stage.Run(1);
    EXPECT_EQ(guild.members.size(), members + 1);
    accept(1);
    stage.Run(1);
    EXPECT_EQ(guild.members.size(), members + 2);
}

TEST_F(GuildHallTest, RequestsThatCouldNotBeReadComeByThemselves) {
    Open();
    hall.Request(stage.backEnd.Know<People>().PickStrangers(60).back()->id);
    OpenTab("Recruit");
    // Set only now, so that no earlier reading can use up the one failure.
    stage.backEnd.Fail("GET api/Guild/Request", {.status = 503, .times = 1});
    stage.TapText("Requests");
    stage.Run(1);
    EXPECT_THAT(stage.Find("acceptButton"), IsEmpty());
    // Nothing is tapped meanwhile: the list has to ask again by itself.
    stage.Run(11);
    EXPECT_THAT(stage.Find("acceptButton"), SizeIs(1));
}

// ---- Settings ----

TEST_F(GuildHallTest, WhatWasAcceptedIsNotSentAgain) {
    Open();
    OpenTab("Settings");
    stage.Tap("editInitialButton");
    stage.Type("inputField", "RMX");
    stage.Tap("changeButton");
    stage.Tap("privateToggle");
    // The toggle changes nothing on the server before it is saved, so this is still the old value.
    const bool wasPrivate = guild.isPrivate;
    stage.backEnd.Fail("PUT api/Guild/Private", {.status = 500, .times = 1});
    stage.Tap("saveButton");
    stage.Run(1);
    CloseErrors();
    EXPECT_EQ(guild.initial, "RMX");
    guild.isPrivate = !wasPrivate;  // the request had got through
    // Empties the record of requests, so that the check below sees those of the second save and
    // not of the first.
    stage.TakeRequests();
    stage.Tap("saveButton");
    stage.Run(1);
    EXPECT_THAT(stage.TakeRequests(), Not(Contains(StartsWith("PUT api/Guild"))));
    EXPECT_EQ(guild.isPrivate, !wasPrivate);
}

}  // namespace
}  // namespace Menu::Guilds
