// Goes through the player's profile, other players' profiles, the history of matches and the
// vouchers, as taps on the screens. The fixture holds references to the back end's own data, so a
// test can prepare an account there and later check what the client has really changed. Its Open
// throws away the requests of opening a screen, and TakeChanges also leaves out the reads, so that
// what remains was caused by the taps. Most checks then compare the text on the screen with the
// back end's state. The macro has to stand before the ZXing headers, which read it.
#define ZX_USE_UTF8 1
#include <ZXing/BitMatrix.h>
#include <ZXing/MultiFormatWriter.h>
#include <gmock/gmock.h>

#include "engine/device/ScriptedDevice.h"
#include "menu/profile/ProfileCard.h"
#include "peers/stage/Stage.h"
#include "peers/world/Items.h"
#include "peers/world/Me.h"
#include "peers/world/Missions.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu::Profile {
namespace {

using testing::AllOf, testing::Contains, testing::ElementsAre, testing::HasSubstr, testing::IsEmpty, testing::Not;

struct Profiles : testing::Test {
    // Half a second lets the first answers arrive. Tests that need the requests or a slow answer
    // use stage.Open instead.
    void Open(const std::string& route, const Foundation::ScreenData& data = {}) {
        stage.Open(route, data);
        stage.Run(0.5);
        stage.TakeRequests();
    }
    /// The changes that the player's taps sent, without the reads of the client.
    std::vector<std::string> TakeChanges() {
        std::vector<std::string> lines = stage.TakeRequests();
        std::erase_if(lines, [](const std::string& line) { return line.starts_with("GET"); });
        return lines;
    }
    Peers::Stage stage;
    Peers::Me& me = stage.backEnd.Know<Peers::Me>();
    Peers::People& people = stage.backEnd.Know<Peers::People>();
};

TEST(ProfileCard, WritesPartsOfAHundred) {
    // Nothing played yet must not become a division by zero. Below, whole numbers lose their
    // decimals and others are rounded to two: 2 of 3 is 66.666 and becomes 66.67.
    EXPECT_EQ(WritePercentage(0, 0), "0%");
    EXPECT_EQ(WritePercentage(1, 2), "50%");
    EXPECT_EQ(WritePercentage(2, 3), "66.67%");
    EXPECT_EQ(WritePercentage(1, 3), "33.33%");
}

// ---- The player's own card ----

TEST_F(Profiles, TellWhatBecomesOfAnAccount) {
    stage.PlayForAYear();
    // The two lowest bits are the days, the next three the time of day. 1 is read as weekends; 4
    // and 8 together have no word and give a dash.
    me.profile.playingTime = 1 | 4 | 8;  // mornings and afternoons have no word of their own
    // Enough followers to show the separator for thousands.
    people.followers.resize(1234, 1);
    Open("profile");
    EXPECT_THAT(stage.Read("follower"), HasSubstr("<color=#fadf9f>1,234</color>"));
    EXPECT_EQ(stage.Read("faveRole01Text"), "Fighter");
    EXPECT_EQ(stage.Read("faveRole02Text"), "Marksman");
    EXPECT_EQ(stage.Read("playingDayText"), "Weekends");
    EXPECT_EQ(stage.Read("playingTimeText"), "-");
    EXPECT_EQ(stage.Read("guildRole"), "Leader");
    EXPECT_THAT(stage.TakeErrors(), IsEmpty());
}

TEST_F(Profiles, KeepTheOrderOfFavouriteRoles) {
    me.profile.role = 2 | 4;
    Open("profile");
    stage.Tap("changeFaveRole01Button");
    // An untouchable button throws, so the test can demand that the role of the other place is
    // barred.
    EXPECT_THROW(stage.Tap("mageButton"), Engine::Untouchable) << "the other one: it can't be chosen twice";
    stage.Tap("supportButton");
    stage.Tap("changeButton");
    // 36 is 32 for the new role and 4 for the one that stayed. The sum doesn't tell which comes
    // first, so the screen has to remember that Support took the first place.
    EXPECT_THAT(TakeChanges(), ElementsAre(HasSubstr("api/account/Role role=36")));
    EXPECT_EQ(stage.Read("faveRole01Text"), "Support");
    EXPECT_EQ(stage.Read("faveRole02Text"), "Mage");
    stage.Tap("changeFaveRole02Button");
    stage.Tap("tankButton");
    // The close button drops the marked role, while Back further down sends it: without the second
    // role's 4 just 32 is left.
    stage.Tap("closeButton");
    EXPECT_THAT(TakeChanges(), IsEmpty()) << "closed without a choice";
    stage.Tap("changeFaveRole02Button");
    stage.Tap("noneButton");
    stage.Back();
    EXPECT_EQ(me.profile.role, 32) << "Back keeps what is marked";
}

TEST_F(Profiles, ChangeOneHalfOfThePlayingTime) {
    me.profile.playingTime = 2 | 4;
    Open("profile");
    stage.Tap("changePlayingTimeButton");
    stage.Tap("allTimeButton");
    stage.Tap("changeButton");
    // 28 is 4 + 8 + 16, the three times of day together. The 2 for the days must stay, as both
    // halves travel in one number.
    EXPECT_EQ(me.profile.playingTime, 2 | 28);
    stage.Tap("changePlayingDayButton");
    stage.Tap("noneButton");
    stage.Tap("changeButton");
    // The other way round: clearing the days leaves the 28 alone.
    EXPECT_EQ(me.profile.playingTime, 28);
    EXPECT_EQ(stage.Read("playingDayText"), "-");
}

TEST_F(Profiles, NameACountryAndAGender) {
    Open("profile");
    stage.Tap("changeRegionButton");
    stage.TapText("Iceland");
    stage.Tap("changeButton");
    EXPECT_EQ(stage.Read("region"), "Iceland");
    stage.Tap("changeGenderButton");
    stage.Tap("femaleButton");
    stage.Tap("changeButton");
    EXPECT_EQ(me.profile.gender, 3);
}

TEST_F(Profiles, WearEachBadgeOnce) {
    for (Peers::Mission& each : stage.backEnd.Know<Peers::Missions>().achievements) {
        // Only what has been achieved can be worn, so these four are completed first.
        if (each.id == 101 || each.id == 102 || each.id == 201 || each.id == 301) each.progress = each.target;
    }
    me.badges = {101, 0, 301};  // Veteran and Hunter
    Open("profile");
    stage.Tap("listSelectedAchievement", 1);
    // The name contains a no-break space; an ordinary one would not match.
    stage.TapText("Victor\u00A0I");
    stage.Tap("changeButton");
    // Only the tapped place, the empty one in the middle, is filled.
    EXPECT_THAT(me.badges, ElementsAre(101, 201, 301));

    // Changed behind the client's back; the 31 seconds give it time to read the badges again.
    me.badges[0] = 102;
    stage.Run(31);
    stage.Tap("listSelectedAchievement", 0);
    stage.Back();
    stage.Run(1);
    EXPECT_EQ(me.badges[0], 102) << "he has only looked";
    stage.Tap("listSelectedAchievement", 0);
    // Confirmed without marking another badge: the one he wears has to be marked from the start,
    // or this would take it off or replace it.
    stage.Tap("changeButton");
    EXPECT_EQ(me.badges[0], 102) << "he has chosen what he wears";
}

TEST_F(Profiles, GiveTheIdAsItIsTyped) {
    // Set before the screen opens, which may ask for it at once. The hyphen and the blank are for
    // show and must not reach the clipboard.
    stage.backEnd.Answer("GET api/social/{}/Referral", Peers::BackEnd::Reply(std::string("AB-12 x")));
    Open("profile");
    stage.Tap("copyPlayerIdButton");
    stage.Tap("copyButton");
    EXPECT_THAT(stage.GetPhone().TakeCalls(), Contains("SetClipboard AB12x"));
}

// ---- A new name ----

TEST_F(Profiles, TakeOnlyANameThatIsFree) {
    Open("changename");
    stage.Type("usernameInputField", "ab");
    EXPECT_EQ(stage.Read("errorText"), "Use 3 to 16 characters.");
    // Somebody else's name. It is long enough, so only the back end can refuse it. Typing replaces
    // what stood in the field.
    stage.Type("usernameInputField", people.GetAll()[3].name);
    stage.Tap("changeButton");
    EXPECT_THAT(stage.Read("errorText"), HasSubstr("taken"));
    // The client must not even try to change to a name that it knows is taken.
    EXPECT_THAT(TakeChanges(), Not(Contains(HasSubstr("Update/Username"))));

    // The button is pressed while the answer about the name is still on its way.
    stage.backEnd.Fail("POST api/social/Username", {.delay = 1});
    stage.Type("usernameInputField", "Rimbawan");
    stage.Tap("changeButton");
    // Covers the delayed answer of one second and the change that follows from it. The early press
    // must not be lost, nor go through unchecked.
    stage.Run(3);
    EXPECT_EQ(me.profile.name, "Rimbawan");
    EXPECT_THAT(stage.Find("usernameInputField"), IsEmpty());

    stage.Run(11);  // for so long the client believes that it knows what he owns
    Open("changename");
    stage.Type("usernameInputField", "Belantara");
    stage.Tap("changeButton");
    stage.Run(2);
    // The first change has used up what a new name costs, so the second is refused and the name
    // stays.
    EXPECT_THAT(stage.Read("errorText"), HasSubstr("You don't have any"));
    EXPECT_EQ(me.profile.name, "Rimbawan");
}

// ---- Other players ----

TEST_F(Profiles, ShowTheSamePlayerOnAllPages) {
    const Peers::Person &first = people.GetAll()[5], &second = people.GetAll()[6];
    people.Find(second.id)->karma = 64;
    // The first profile answers after 2 seconds, when the second one is already open. Its data
    // must not overwrite the newer screen.
    stage.backEnd.Fail("GET api/account/" + std::to_string(first.id), {.delay = 2});
    stage.Open("otherprofile/overview", {first.id});
    stage.Open("otherprofile/overview", {second.id});
    stage.Run(3);
    EXPECT_EQ(stage.Read("playerName"), second.name) << "the first one's answer came late";
    stage.TapText("Karma");
    EXPECT_THAT(stage.Read("karmaPoint"), HasSubstr("64"));
    // Changes the page and comes back; the chosen player has to survive both.
    stage.TapText("Profile");
    stage.Run(0.5);
    EXPECT_EQ(stage.Read("playerName"), second.name);
    EXPECT_THAT(stage.TakeErrors(), IsEmpty());
}

TEST_F(Profiles, OfOthersCanBeFollowedAndReported) {
    const int player = people.GetAll()[5].id;
    me.reportsLeft = 1;
    Open("otherprofile/overview", {player});
    EXPECT_THAT(stage.Find("unblacklistButton"), IsEmpty());
    // The number is compared as text before and after, so it doesn't matter how many followers he
    // began with.
    const std::string followers = stage.Read("follower");
    stage.Tap("followButton");
    stage.Run(2);
    EXPECT_THAT(people.following, Contains(player));
    EXPECT_NE(stage.Read("follower"), followers) << "he is one more";
    EXPECT_THAT(stage.Find("followButton"), IsEmpty());

    // Drops the requests that following has caused, so the report stands alone.
    stage.TakeRequests();
    stage.Tap("reportPlayerButton");
    stage.Tap("optInappropriateName");
    stage.Tap("optInappropriateProfilePic");
    stage.Tap("reportButton");
    // Both reasons go out together in a single request.
    EXPECT_THAT(TakeChanges(), ElementsAre(AllOf(HasSubstr("api/Report/Profile"), HasSubstr("96"))));
    stage.Tap("okButton");
    // The only report is spent, so the second attempt ends with the message.
    stage.Tap("reportPlayerButton");
    EXPECT_TRUE(stage.Sees("You have no reports left."));
}

// ---- Matches ----

TEST_F(Profiles, ListMatchesPageByPage) {
    stage.PlayForAYear();
    Open("profile/history");
    EXPECT_EQ(stage.Read("battleDuration"), "12:17");
    // Only the first request for more matches fails.
    stage.backEnd.Fail("GET api/account/LastPlayed", {.status = 500, .times = 1});
    for (const char* attempt : {"fails", "succeeds"}) {
        std::vector<std::string> asked;
        // Drags until something is asked for, at most six times, as one drag may not reach the end
        // of the list. After the failure page 2 must be asked for again; going on to page 3 would
        // leave a gap.
        for (int i = 0; i < 6 && asked.empty(); ++i) {
            stage.Drag("scrollRect", {0, 700});
            asked = stage.TakeRequests();
        }
        EXPECT_THAT(asked, ElementsAre(HasSubstr("page=2"))) << attempt;
    }
}

// ---- Vouchers ----

TEST_F(Profiles, RedeemTypedCodes) {
    Open("redeemcode");
    stage.Type("codeInputField", "a b c");
    EXPECT_EQ(stage.Read("errorText"), "A code has no spaces.");
    stage.Type("codeInputField", "NOTHING");
    stage.Tap("redeemButton");
    EXPECT_TRUE(stage.Sees("There is no such code."));
    // A refused code stays in the field.
    EXPECT_THAT(stage.Read("codeInputField"), HasSubstr("NOTHING")) << "to be mended";
    const auto& purse = stage.backEnd.Know<Peers::Purse>();
    const auto before = purse.GetBalance(Services::CurrencyType::ORI);
    stage.Type("codeInputField", "WELCOME");
    stage.Tap("redeemButton");
    EXPECT_TRUE(stage.Sees("500"));
    // Compared at the back end, so the 500 were really credited and not merely shown.
    EXPECT_EQ(purse.GetBalance(Services::CurrencyType::ORI), before + 500);
}

/// The picture of a camera that is held before a voucher.
Engine::PictureRef DrawQrCode(const std::string& text) {
    constexpr int Side = 400;
    const auto bits = ZXing::MultiFormatWriter(ZXing::BarcodeFormat::QRCode).encode(text, Side, Side);
    Engine::Picture picture{"", Side, Side, {}};
    // Walks the square row by row: the remainder is the column, the quotient the row. Each point
    // becomes four bytes, three equal ones for a grey and an opaque 255. The code's dark fields
    // get 20 and the rest 230.
    for (int i = 0; i < Side * Side; ++i) {
        const std::uint8_t light = bits.get(i % Side, i / Side) ? 20 : 230;
        picture.pixels.insert(picture.pixels.end(), {light, light, light, 255});
    }
    return std::make_shared<const Engine::Picture>(std::move(picture));
}

TEST_F(Profiles, ReadVouchersWithTheCamera) {
    auto& phone = stage.GetPhone();
    // The flag marks a camera that faces the user. With no other one the scanner reports that it
    // has none.
    phone.cameraList = {{"selfie", true}};
    stage.Open("scanqr");
    EXPECT_TRUE(stage.Sees("No camera was found."));
    stage.Tap("okButton");

    phone.cameraList = {{"selfie", true}, {"back", false}};
    phone.seen = DrawQrCode("NOTHING");
    stage.Tap("autofocusButton");
    stage.Run(6);
    // Six seconds of the same picture hold many chances to read it, yet the code is sent a single
    // time.
    EXPECT_THAT(TakeChanges(), ElementsAre(HasSubstr("NOTHING"))) << "asked once, though the camera still sees it";

    // Readable as a QR code, but its text can't be a voucher, so the back end isn't asked.
    phone.seen = DrawQrCode("https://example.com/a b");
    stage.Run(3);
    EXPECT_THAT(TakeChanges(), IsEmpty()) << "no voucher's code";
    phone.seen = DrawQrCode("WELCOME");
    stage.Run(1.5);
    EXPECT_TRUE(stage.Sees("500"));
    // Closes the message about the reward; the scanner below it needs its own button.
    stage.Back();
    stage.Tap("backButton");
    EXPECT_THAT(stage.Find("autofocusButton"), IsEmpty());
}

}  // namespace
}  // namespace Menu::Profile
