// The player's profile, with avatars, achievements and vouchers.
#include "client/session/Account.h"

#include <gmock/gmock.h>

#include "client/session/Achievements.h"
#include "client/session/Avatars.h"
#include "client/session/Currencies.h"
#include "client/session/Heroes.h"
#include "client/session/Items.h"
#include "client/session/MapsAndMounts.h"
#include "client/session/Runes.h"
#include "client/session/Vouchers.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/AchievementServiceModel.pb.h"
#include "services/schemas/SocialServiceModel.pb.h"
#include "services/schemas/VoucherServiceModel.pb.h"
#include "tests/client/session/SessionFixture.h"

namespace Client::SessionData {
namespace {

using testing::ElementsAre;
using testing::Pair;

struct AccountTest : SessionTest {};

/// Each value is as large as its field's number, in the order in which the back end numbers them.
TEST_F(AccountTest, ProfileIsReadOnce) {
    AccountModel::AccountInfo account;
    auto& info = *account.mutable_public_info();
    const auto* fields = info.GetDescriptor();
    // Filling the fields by reflection gives every 32-bit number a value of its own, so a getter
    // that reads the wrong field returns a wrong number below instead of a plausible zero.
    for (int i = 0; i < fields->field_count(); ++i) {
        const auto* field = fields->field(i);
        if (field->cpp_type() == field->CPPTYPE_INT32) info.GetReflection()->SetInt32(&info, field, field->number());
    }
    // Has to come after the loop, which would overwrite the id with the field's number. The 7 is
    // also the player in the request's path.
    info.set_user_id(7);
    info.set_user_name("Ana");
    // Added with slot 2 first, while the badges are expected by rising slot: the result is ordered
    // by slot and not by arrival.
    for (const int slot : {2, 0}) {
        auto& badge = *info.add_badges();
        badge.set_key(slot);
        badge.set_value(100 + slot);
    }
    // More than a signed 32-bit number can hold, so the count must stay 64 bits wide all the way
    // to the caller.
    account.set_follower(3'000'000'000);
    account.set_ksatriya_owned(4);
    account.set_skin_owned(5);
    backEnd.Answer("GET api/account/{}", account);

    // The order here must match the numbers expected below. Country and region both read field 6,
    // and the last two getters read the account around the public info, hence 4 and 5 at the end.
    Task<int> (*const reads[])() = {GetUserId,
                                    GetAvatarIcon,
                                    GetKarmaPoint,
                                    GetCountry,
                                    GetRegion,
                                    GetFaveRole,
                                    GetPlayingTime,
                                    GetMatchCount,
                                    GetWinCount,
                                    GetFrameIcon,
                                    GetRankId,
                                    GetRankTier,
                                    GetStarCount,
                                    GetLike,
                                    GetMvpCount,
                                    GetOwnedKsatriyaCount,
                                    GetOwnedKsatriyaSkinCount};
    const auto readAll = [&] {
        std::vector<int> values;
        for (const auto read : reads) values.push_back(Await(read()));
        return values;
    };
    EXPECT_THAT(readAll(), ElementsAre(7, 3, 4, 6, 6, 7, 8, 9, 10, 11, 12, 13, 14, 16, 17, 4, 5));
    EXPECT_EQ(Await(GetUserName()), "Ana");
    EXPECT_EQ(Await(GetGender()), 5);
    EXPECT_EQ(Await(GetFollowerCount()), 3'000'000'000);
    EXPECT_THAT(Await(GetEquippedBadges()), ElementsAre(Pair(0, 100), Pair(2, 102)));
    EXPECT_FALSE(Await(GetGuildInfo()));
    // All the reads above, different as they are, share one answer: the profile was asked for
    // once.
    EXPECT_EQ(TakeRequests(), "GET api/account/7");

    // With nobody signed in, the getters give zero without asking the back end, and the profile
    // that was read before is no longer told.
    Credential::Clear();
    EXPECT_THAT(readAll(), testing::Each(0));
    EXPECT_EQ(TakeRequests(), "");
}

TEST_F(AccountTest, ChangesAreReadAnew) {
    // After() gives the change's own request, followed by those of the reads that had to be asked
    // again. The frame inventory is here as a counterexample: it is in none of the expected texts,
    // so these changes must leave it alone.
    reads = {Asks(GetAccountInfo), Asks(GetFrameInventory)};
    struct {
        std::function<Task<bool>()> change;
        const char* request;
    } const cases[] = {
        {[] { return UpdateUsername("Ana B"); }, "PUT api/social/Update/Username newUsername=Ana+B"},
        {[] { return UpdateAvatar(3); }, "PUT api/social/Update/Avatar newAvatar=3"},
        {[] { return UpdateFrame(3); }, "POST api/social/Update/Frame frame=3"},
        {[] { return UpdateGender(3); }, "PUT api/social/Update/Gender newGender=3"},
        {[] { return UpdateRegion(3); }, "PUT api/social/Update/Country newCountry=3"},
        {[] { return UpdateRole(3); }, "PUT api/account/Role role=3"},
        {[] { return UpdatePlayingTime(3); }, "PUT api/account/PlayingTime time=3"},
        {[] { return UpdateAchievementBadge(2, 1203); }, "PUT api/account/Badge achievement=1203&slot=2"},
    };
    for (const auto& [change, request] : cases) {
        const std::string whole = request, read = ", GET api/account/7";
        EXPECT_EQ(After(change), whole + read);
        // The last space parts the path from its parameters, and Fail() gets the path alone. The
        // space within "Ana B" is sent as a plus, so it can't be mistaken for that one.
        backEnd.Fail(whole.substr(0, whole.rfind(' ')), {.code = 5});
        EXPECT_EQ(After(change), whole + read) << "what was refused may be out of date";
    }
}

TEST_F(AccountTest, TakenNamesAreNoErrors) {
    // A refusal with this code is an answer to the question, so the caller gets the reply and the
    // player sees no error. A failed request, as below, gives no reply and does show one.
    backEnd.Fail("POST api/social/Username", {.code = 1005, .message = "taken"});
    EXPECT_EQ(Told(CheckUsernameAvailable("Ana")).response_code(), 1005);
    EXPECT_EQ(TakeErrors(), "");
    backEnd.Fail("POST api/social/Username", {.status = 500});
    EXPECT_FALSE(Await(CheckUsernameAvailable("Ana")));
    EXPECT_EQ(TakeErrors(), "Your connection is unstable. Check your internet and try again.");
}

TEST_F(AccountTest, FriendsAndSharing) {
    EXPECT_THAT(Told(GetReferralId()), testing::MatchesRegex("[A-Z]{3}[0-9]{3}"));
    EXPECT_EQ(TakeRequests(), "GET api/social/7/Referral");
    backEnd.Fail("POST api/account/Share/Battle", {.code = 5, .message = "no"});
    EXPECT_FALSE(Await(ShareSocialMedia(3)));
    EXPECT_EQ(TakeErrors(), "Service Error\nno");
}

TEST_F(AccountTest, FamiliesWithARewardAreCounted) {
    // The count doesn't wait for the back end: it works on the list as far as it is known, and is
    // zero before the first read.
    EXPECT_EQ(GetUnclaimedAchievementCount(), 0);
    AchievementModel::AchievementResult result;
    const auto add = [&result](bool isDone, bool isClaimed, int progress) {
        auto& tier = *result.add_achievements();
        tier.set_done(isDone);
        tier.set_claim(isClaimed);
        tier.set_progress(progress);
        tier.set_target(10);
    };
    // Three tiers in a row make a family. Two of these are done and unclaimed, yet the family adds
    // one to the count, not two.
    for (const bool isClaimed : {true, false, false}) add(true, isClaimed, 10);  // a family with two rewards waiting
    // Neither sign is enough by itself: the tier with 9 of 10 is marked as done, and the one with
    // 10 of 10 isn't. A reward needs both the mark and the full progress.
    for (const int progress : {10, 9, 0}) add(progress == 9, false, progress);   // a family without rewards
    // This tier would qualify, but it stands alone as the seventh and has no full family around
    // it, so the total stays at 1.
    add(true, false, 10);                                                        // and an incomplete family
    backEnd.Answer("GET api/achievement", result);
    Await(GetAchievementList());
    EXPECT_EQ(GetUnclaimedAchievementCount(), 1);

    // Claiming changes the list and the rewards alike, so both are asked for again after it.
    reads = {Asks(GetAchievementList), Asks(GetAchievementRewardsList)};
    EXPECT_EQ(After([] { return ClaimAchievement(101); }),
              "POST api/achievement achievement=101, GET api/achievement, GET api/achievement/Reward");
}

/// A thing that the player wins empties the cells with such things, and no others.
TEST_F(AccountTest, WonThingsAreReadAnew) {
    // The requests are compared as one text, so the order of these reads has to agree with the
    // order within the expected texts: heroes, for instance, come before their skins.
    reads = {Asks([] { return GetCurrencyData(false, ""); }),
             Asks([] { return GetOwnedKsatriya(); }),
             Asks([] { return GetOwnedKsatriyaSkin(); }),
             Asks([] { return GetOwnedSkinPart(); }),
             Asks(GetAllRunes),
             Asks([] { return GetInventoryItemData(false); }),
             Asks(GetInventoryBoxData),
             Asks(GetFrameInventory),
             Asks(GetAvatarInventory),
             Asks(GetOwnedVahana)};
    const std::string inventory = ", GET api/account/Inventory/";
    // A won hero empties two cells, as the skins are read again with it. The other types listed
    // here empty one each.
    const std::map<ItemType, std::string> expected = {{ItemType::Currency, ", GET api/account/Currency"},
                                                      {ItemType::Ksatriya, inventory + "Ksatriya" + inventory + "Skin"},
                                                      {ItemType::Skin, inventory + "Skin"},
                                                      {ItemType::SkinPart, inventory + "Skin/Part"},
                                                      {ItemType::Yantra, inventory + "Rune"},
                                                      {ItemType::Item, inventory + "Item"},
                                                      {ItemType::Box, inventory + "Box"},
                                                      {ItemType::Frame, inventory + "Frame"},
                                                      {ItemType::Avatar, inventory + "Avatar"},
                                                      {ItemType::Vahana, inventory + "Vahana"}};
    // The numbers run past the types that have an entry above. For one without an entry, the
    // voucher's own request must be the only one, so an unknown type neither fails nor empties
    // anything.
    for (int type = -1; type < 20; ++type) {
        VoucherModel::VoucherInfo reward;
        reward.set_response_code(1);
        // One reward at a time, so that whatever is read again can be put down to this type.
        reward.add_rewards()->set_item_type(type);
        backEnd.Answer("POST api/voucher", reward);
        app.Run(31);  // so that nothing grows old while we look
        const auto found = expected.find(ItemType(type));
        EXPECT_EQ(After([] { return ClaimVoucher("GIFT"); }),
                  "POST api/voucher secret=GIFT" + (found == expected.end() ? "" : found->second))
            << type;
    }
}

}  // namespace
}  // namespace Client::SessionData
