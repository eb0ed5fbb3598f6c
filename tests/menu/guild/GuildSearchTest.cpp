// How a player without a guild gets into one: by founding it, by asking, and by being asked.
#include <gmock/gmock.h>

#include "engine/core/App.h"
#include "foundation/MenuManager.h"
#include "peers/stage/Stage.h"
#include "peers/world/GuildHall.h"
#include "peers/world/Me.h"
#include "peers/world/Purse.h"

namespace Menu::Guilds {
namespace {

using Client::ItemType;
using Foundation::MenuManager;
using Peers::GuildHall, Peers::Money, Peers::People;
using Services::CurrencyType;
using testing::Contains, testing::HasSubstr, testing::Not, testing::StartsWith;

struct GuildSearchTest : testing::Test {
    void Open() {
        stage.Open("guild");
        stage.Run(1);
    }
    void OpenTab(const char* tab) {
        Open();
        stage.TapText(tab);
        stage.Run(1);
    }
    /// All that is wanted of a founder.
    void FillIn(const std::string& name) {
        // inputField is on the screen twice: first for the name, then, at index 1, for the
        // initials. touch.Type names no field, so the tap before it has to put the cursor into the
        // second one.
        stage.Type("inputField", name);
        stage.Tap("inputField", 1);
        stage.touch.Type("AGT");
    }
    Peers::Guild* MyGuild() { return hall.FindGuildOf(People::MyId); }
    // Must stay above hall and purse: members are initialised in the order of their declaration,
    // and both references are taken from stage.backEnd.
    Peers::Stage stage;
    GuildHall& hall = stage.backEnd.Know<GuildHall>();
    Peers::Purse& purse = stage.backEnd.Know<Peers::Purse>();
    const Peers::Thing deed{ItemType::Item, 10401, 1};
};

// ---- The screen around the pages ----

TEST_F(GuildSearchTest, EverybodySeesTheirOwnPages) {
    Open();
    EXPECT_EQ(MenuManager::GetCurrentPath(), "guild/create");
    EXPECT_TRUE(stage.Sees("Search"));
    // The hall is changed directly, without a tap, so the menu has to find out by itself. Running
    // for 12 gives it time to ask again and change the page.
    hall.Join(hall.guilds.front(), People::MyId);
    stage.Run(12);
    EXPECT_EQ(MenuManager::GetCurrentPath(), "guild/overview") << "another one let him in meanwhile";
    EXPECT_FALSE(stage.Sees("Search"));
    hall.Leave(People::MyId);
    stage.Run(12);
    EXPECT_EQ(MenuManager::GetCurrentPath(), "guild/create");
    EXPECT_TRUE(stage.Sees("You were removed"));
}

TEST_F(GuildSearchTest, AFailureThrowsNobodyOut) {
    hall.Join(hall.guilds.front(), People::MyId);
    // Prepared before the first look at the account. An error must not be taken for the answer
    // that he has no guild, which would lead him to guild/create.
    stage.backEnd.Fail("GET api/account/{}", {.status = 500, .times = 1});
    Open();
    while (stage.Sees("OK")) stage.Tap("okButton");
    stage.Run(12);
    EXPECT_EQ(MenuManager::GetCurrentPath(), "guild/overview") << "it is tried again";
}

// ---- Founding one ----

TEST_F(GuildSearchTest, ADeedFoundsAGuild) {
    purse.Give(deed);
    Open();
    FillIn("Angin Timur");
    stage.TapText("Style");
    stage.TapText("Hardcore");
    stage.Tap("changeButton");
    stage.TapText("Lowest rank");
    stage.TapText("Ekarathi");
    stage.Tap("changeButton");
    EXPECT_TRUE(stage.Sees("or above"));
    stage.Tap("privateToggle");
    stage.Tap("changeEmblemButton");
    stage.TapText("Figure");
    // Indices count from zero, so this is the second picture and the eighth colour. They end up as
    // the pair 202 and 7 in badge[1].
    stage.Tap("iconImage", 1);
    stage.Tap("colorImage", 7);
    stage.Tap("saveButton");
    stage.backEnd.Fail("POST api/Guild", {.isDropped = true, .times = 1});  // founded, though nobody says so
    stage.Tap("createButton");
    stage.Tap("createButton");  // of the question
    // The answer to the founding was lost, so the overview can't come from it: the menu has to see
    // the guild by asking anew.
    stage.Run(3);
    ASSERT_TRUE(MyGuild());
    EXPECT_EQ(MyGuild()->name + MyGuild()->initial, "Angin TimurAGT");
    EXPECT_EQ(MyGuild()->tag, 6);
    EXPECT_EQ(MyGuild()->requirement, 3);
    EXPECT_FALSE(MyGuild()->isPrivate);
    EXPECT_EQ(MyGuild()->badge[1], std::pair(202, 7));
    EXPECT_FALSE(purse.Has(ItemType::Item, 10401));
    EXPECT_EQ(MenuManager::GetCurrentPath(), "guild/overview");
}

TEST_F(GuildSearchTest, OnlyANameThatIsFreeIsSent) {
    purse.Give(deed);
    Open();
    FillIn("Lentera");
    EXPECT_TRUE(stage.Sees("This name is taken"));
    stage.Type("inputField", "Lentera Dua");
    EXPECT_FALSE(stage.Sees("This name is taken"));
    stage.Tap("createButton");  // before anybody has looked at the new name
    stage.Tap("createButton");
    stage.Run(3);
    ASSERT_TRUE(MyGuild());
    EXPECT_EQ(MyGuild()->name, "Lentera Dua");
}

TEST_F(GuildSearchTest, WhoHasNoDeedCanBuyOne) {
    Open();
    FillIn("Angin Timur");
    purse.Pay(CurrencyType::Citrine, purse.GetBalance(CurrencyType::Citrine));
    stage.Tap("createButton");
    stage.Tap("createButton");
    stage.Run(1);
    EXPECT_EQ(MenuManager::GetCurrentPath(), "citrineshop") << "it costs more than he has";
    stage.Back();
    purse.Give(Money(CurrencyType::Citrine, 700));
    // The Citrine was given past the shop, so time must pass until the client reads the new
    // balance. Name and initials aren't typed again: the form has to have kept them.
    stage.Run(12);
    stage.Tap("createButton");
    // Empties the record of requests, so what is counted below was sent after the last tap. A
    // purchase sent twice would fail the test.
    stage.TakeRequests();
    stage.Tap("createButton");
    stage.Run(3);
    EXPECT_THAT(stage.TakeRequests(), Contains(StartsWith("POST api/shop/Buy")).Times(1));
    EXPECT_TRUE(MyGuild()) << "nothing else is asked";
}

TEST_F(GuildSearchTest, ChoicesAreTakenBackByClosing) {
    struct Row {
        const char *route, *choice;
        int given, chosen;
    };
    // In each row given differs from chosen, so the two ways out can be told apart. In the first
    // one changeButton answers with 16, and closeButton with the 8 that the popup was opened with,
    // though Custom had been tapped.
    for (const auto& [route, choice, given, chosen] : {Row{"guildplaymode", "Custom", 8, 16},
                                                       {"guildplaystyle", "Hardcore", 1, 2},
                                                       {"changeguildplayingday", "Weekends", 0, 1},
                                                       {"changeguildplayingtime", "Evening", 12, 16},
                                                       {"rankrequirement", "Mahamaharathi", 1, 7}}) {
        for (const bool isWanted : {true, false}) {
            const auto answer = MenuManager::ShowPopup<int>(route, {given});
            stage.TapText(choice);
            stage.Tap(isWanted ? "changeButton" : "closeButton");
            ASSERT_TRUE(answer.IsDone()) << route;
            EXPECT_EQ(Engine::App::Current().Await(answer), isWanted ? chosen : given) << route;
        }
    }
}

// ---- Asking for one ----

TEST_F(GuildSearchTest, OpenGuildsLetOneInAndOthersWantToBeAsked) {
    // With no requirement left, the player's rank can't decide. What remains is the difference
    // between guilds that let him in and those that want to be asked.
    for (Peers::Guild& guild : hall.guilds) guild.requirement = 0;
    const auto lookFor = [this](const char* name) {
        stage.Type("searchInputField", name);
        stage.touch.Press(Engine::Key::Return);
        stage.Run(1);
    };
    OpenTab("Search");
    lookFor("Kopi");
    EXPECT_FALSE(stage.Sees("Lentera"));
    stage.Tap("applyButton");
    stage.Run(0.5);
    ASSERT_FALSE(hall.requests.empty());
    // Puts off the guild's reply by 60, so that the request is still open while the test visits
    // the other tab, comes back and cancels it.
    hall.requests.back().answeredAt += 60;
    stage.TapText("Create");
    stage.Run(1);
    EXPECT_TRUE(stage.Sees("You have applied to a guild")) << "so he can't found one";
    stage.TapText("Search");
    lookFor("Kopi");
    stage.Tap("cancelButton");
    stage.Run(0.5);
    EXPECT_TRUE(hall.requests.empty());
    EXPECT_FALSE(stage.Find("applyButton").empty());

    lookFor("Lentera");
    stage.Tap("joinButton");
    stage.Run(3);
    EXPECT_EQ(MyGuild(), &hall.guilds.at(4));
    EXPECT_EQ(MenuManager::GetCurrentPath(), "guild/overview");
}

TEST_F(GuildSearchTest, GuildsThatAskForMoreCannotBeJoined) {
    // The rank is 2. Zamrud asks for 2 and the others for 3, so the limit itself is tested: a rank
    // equal to the requirement is enough.
    stage.backEnd.Know<Peers::Me>().ladder.standing.rank = 2;
    for (Peers::Guild& guild : hall.guilds) guild.requirement = 3;
    hall.guilds.at(4).requirement = 2;
    hall.guilds.at(4).name = "Zamrud";
    OpenTab("Search");
    const auto joins = [&](const char* name) {
        stage.Type("searchInputField", name);
        stage.touch.Press(Engine::Key::Return);
        stage.Run(1);
        stage.TakeRequests();
        // A button that can't be touched throws, which is a proper way to refuse. The result rests
        // on the requests alone: true if the tap sent one to api/Guild/Request.
        try {
            stage.Tap("joinButton");
        } catch (const Engine::Untouchable&) {
        }
        const auto requests = stage.TakeRequests();
        return testing::Value(requests, Contains(StartsWith("POST api/Guild/Request")));
    };
    // The refusal has to come first, as joining Zamrud would put him into a guild and take the
    // search away.
    EXPECT_FALSE(joins("Ombak"));
    EXPECT_TRUE(joins("Zamrud"));
}

// ---- Being asked ----

TEST_F(GuildSearchTest, InvitationsComeAndGoAndAreAnswered) {
    hall.Invite(hall.guilds.at(1));
    hall.Invite(hall.guilds.at(4));
    OpenTab("Invitations");
    EXPECT_EQ(stage.Read("guildName"), "Lentera") << "the newest first";
    EXPECT_EQ(stage.Read("countText"), "2");
    // Comes while the page is open, so the list has to renew itself. The new one goes to the top,
    // and the count after the decline is 3 less 1.
    hall.Invite(hall.guilds.at(6));
    stage.Run(11);
    EXPECT_EQ(stage.Read("guildName"), "Badai Timur");
    stage.Tap("declineButton");
    EXPECT_TRUE(stage.Sees("You declined the invitation from Badai Timur"));
    stage.Run(3);
    EXPECT_EQ(stage.Read("guildName"), "Lentera");
    EXPECT_EQ(stage.Read("countText"), "2");
    stage.Tap("acceptButton");
    stage.Run(3);
    EXPECT_EQ(MyGuild(), &hall.guilds.at(4));
    EXPECT_EQ(MenuManager::GetCurrentPath(), "guild/overview");
}

TEST_F(GuildSearchTest, InvitationsAreStoppedEvenWhenAnAnswerIsLost) {
    OpenTab("Invitations");
    EXPECT_TRUE(stage.Sees("No guild has invited you"));
    EXPECT_THAT(stage.TakeRequests(), Not(Contains(HasSubstr("Block")))) << "the switch only shows what is";
    stage.Tap("disableInvitationToggle");
    EXPECT_TRUE(hall.blocksInvitations);
    stage.Tap("disableInvitationToggle");
    EXPECT_FALSE(hall.blocksInvitations);
    // The request got through, and the player saw an error.
    stage.backEnd.Fail("POST api/Guild/User/Invite/Block", {.isDropped = true});
    stage.Tap("disableInvitationToggle");
    stage.Run(1);
    while (stage.Sees("OK")) stage.Tap("okButton");
    stage.backEnd.Recover();
    // The hall now blocks, while the switch has gone back to off after the error. The next tap
    // means on, so the hall must stay at true. If a request merely turned the setting round, it
    // would end at false.
    hall.blocksInvitations = true;
    stage.Tap("disableInvitationToggle");
    stage.Run(1);
    EXPECT_TRUE(hall.blocksInvitations);
}

}  // namespace
}  // namespace Menu::Guilds
