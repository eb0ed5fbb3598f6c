// Heroes, skins, fragments, maps and mounts: who owns what, and what is read anew after a change.
#include "client/session/Heroes.h"

#include <gmock/gmock.h>

#include "client/session/Fragments.h"
#include "client/session/Items.h"
#include "client/session/MapsAndMounts.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "tests/client/session/SessionFixture.h"

namespace Client::SessionData {
namespace {

using testing::ElementsAre;

struct HeroesTest : SessionTest {
    // Awaits the answers from left to right, as a braced list guarantees, and writes one word for
    // each. Anything other than Yes becomes "no ", so an unknown answer looks the same as a plain
    // no.
    template <class... Answers>
    std::string All(Answers... answers) {
        std::string texts;
        for (const Answer answer : {Await(std::move(answers))...}) texts += answer == Answer::Yes ? "yes " : "no ";
        return texts;
    }
};

TEST_F(HeroesTest, HeroesAreOwnedOrOnTrial) {
    AccountModel::KsatriyaInventory heroes;
    for (const int id : {1, 2}) heroes.add_pages()->set_ksatriya_id(id);
    // Index 1 is the second entry, hero 2. A hero on trial isn't counted as owned.
    heroes.mutable_pages(1)->set_trial(1);
    backEnd.Answer("GET api/account/Inventory/Ksatriya", heroes);
    EXPECT_EQ(All(IsKsatriyaOwned(KsatriyaId(1)), IsKsatriyaOwned(KsatriyaId(2)), IsKsatriyaOwned(KsatriyaId(3))),
              "yes no no ");
    EXPECT_EQ(All(IsKsatriyaTrial(KsatriyaId(1)), IsKsatriyaTrial(KsatriyaId(2))), "no yes ");
    // Five questions lead to one request, because they share the kept inventory.
    EXPECT_EQ(TakeRequests(), "GET api/account/Inventory/Ksatriya");
}

TEST_F(HeroesTest, SkinsBelongToHeroesAndPartsToSkins) {
    AccountModel::KsatriyaSkinInventory skins;
    for (const char* status : {"Permanent", "Trial"}) {
        auto& skin = *skins.add_pages();
        // The size already includes the new entry, so the skins are 101, which is permanent, and
        // 102, which is on trial.
        skin.set_skin_id(100 + skins.pages_size());
        skin.set_owned_status(status);
        for (const int part : {101'101, 101'202}) skin.add_parts(part);
    }
    backEnd.Answer("GET api/account/Inventory/Skin", skins);
    const auto skin = KsatriyaSkinId(101);
    EXPECT_EQ(All(IsKsatriyaSkinOwned(skin), IsKsatriyaSkinTrial(skin), IsKsatriyaSkinTrial(KsatriyaSkinId(102))),
              "yes no yes ");

    AccountModel::ReleasedKsatriyaSkinResult released;
    for (const int id : {101, 205, 102}) released.add_released_ksatriya_skin()->set_ksatriya_skin_id(id);
    backEnd.Answer("GET api/account/Ksatriya/Skin/Release", released);
    // The hero is the skin id without its last two digits: 101 and 102 belong to hero 1, and 205
    // to hero 2.
    EXPECT_THAT(Await(GetReleasedKsatriyaSkin(KsatriyaId(1))), ElementsAre(skin, KsatriyaSkinId(102)));

    AccountModel::SkinPartInventory parts;
    for (const int id : {101'101, 101'201, 102'202, 101'203}) parts.add_skinparts(id);
    backEnd.Answer("GET api/account/Inventory/Skin/Part", parts);
    // A part id holds the skin, then a digit for the kind, then two digits for the part. Kind 1 is
    // asked for and those with digit 2 come back, so kinds count from 0 while the digit counts
    // from 1. Part 102'202 is left out because it belongs to skin 102.
    EXPECT_THAT(Told(GetOwnedSkinPart(skin, 1)), ElementsAre(101'201, 101'203));
    // Part 101'300 isn't in the inventory and still counts as owned, unlike 101'301: a part ending
    // in 00 needn't be listed.
    EXPECT_EQ(All(IsSkinPartOwned(101'101), IsSkinPartOwned(101'300), IsSkinPartOwned(101'301)), "yes yes no ");

    reads = {Asks([] { return GetOwnedKsatriyaSkin(); })};
    EXPECT_EQ(After([&] { return SetSkinPart(skin, 101'202); }), "") << "it is on already";
    const std::string edit = "POST api/account/Preparation/Loadout/Skin/Edit skin=101&part=";
    // None of these is among the parts that the skin has on, so each one is sent, and the skins
    // are read anew after it.
    for (const int part : {101'203, 101'001, 101'901}) {
        EXPECT_EQ(After([&] { return SetSkinPart(skin, part); }),
                  edit + std::to_string(part) + ", GET api/account/Inventory/Skin");
    }
    backEnd.Fail("", {.status = 500});
    // Long enough for the kept answers to be asked for again, which now fails.
    app.Run(31);
    EXPECT_EQ(All(IsSkinPartOwned(101'300)), "yes ") << "nothing is lost with one answer";
}

TEST_F(HeroesTest, FragmentsBecomeHeroesAndSkins) {
    // Pieces come first, then heroes, then skins; the expected requests below keep this order.
    reads = {Asks([] { return GetKsatriyaFragmentInventory(); }),
             Asks([] { return GetKsatriyaSkinFragmentInventory(); }), Asks([] { return GetOwnedKsatriya(); }),
             Asks([] { return GetOwnedKsatriyaSkin(); })};
    const std::string fragments = "api/account/Inventory/Fragment/", heroPieces = ", GET " + fragments + "Ksatriya",
                      skinPieces = ", GET " + fragments + "KsatriyaSkin",
                      heroes = ", GET api/account/Inventory/Ksatriya", skins = ", GET api/account/Inventory/Skin";
    // Exchanging the pieces of a hero reads skins anew as well as heroes, whereas the pieces of a
    // skin leave the heroes alone. Selling changes neither, so only the pieces themselves are read
    // again.
    EXPECT_EQ(After([] { return ExchangeKsatriyaFragment(5); }),
              "POST " + fragments + "Ksatriya ksatriya=5" + heroPieces + heroes + skins);
    EXPECT_EQ(After([] { return ExchangeKsatriyaSkinFragment(501); }),
              "POST " + fragments + "KsatriyaSkin ksatriyaskin=501" + skinPieces + skins);
    EXPECT_EQ(After([] { return SellKsatriyaFragment(5, 2); }),
              "PUT " + fragments + "Ksatriya ksatriya=5&amount=2" + heroPieces);
    EXPECT_EQ(After([] { return SellKsatriyaSkinFragment(501, 2); }),
              "PUT " + fragments + "KsatriyaSkin ksatriyaskin=501&amount=2" + skinPieces);
}

TEST_F(HeroesTest, MapsAndMountsHaveTrialsAndCards) {
    // Being released and being owned are separate: map 200 is out, but the player doesn't have it.
    EXPECT_EQ(
        All(IsMapOwned(101), IsMapOwned(200), IsMapTrial(101), IsMapEvent(101), IsMapReleased(200), IsMapTested(100)),
        "yes no no yes yes no ");
    AccountModel::VahanaSkinInventoryResult mounts;
    // A duration of 0 means owned for good, any time left means a trial. The ids come from the
    // list's size, so mount 1 is owned and mount 2 is on trial.
    for (const int duration : {0, 3600}) {
        auto& mount = *mounts.add_vahana_skins();
        mount.set_vahana_skin_id(mounts.vahana_skins_size());
        mount.set_duration(duration);
    }
    backEnd.Answer("GET api/account/Inventory/Vahana", mounts);
    EXPECT_EQ(All(IsVahanaOwned(1), IsVahanaTrial(1), IsVahanaOwned(2), IsVahanaTrial(2)), "yes no no yes ");
    AccountModel::InventoryItemResult items;
    // This card is for mount 0 alone; it counts neither for mount 1 nor for a map.
    items.add_itemlist()->set_item_id(int(ItemId::TRVHN000_02));
    backEnd.Answer("GET api/account/Inventory/Item", items);
    EXPECT_EQ(All(HaveTrialCardVahana(0), HaveTrialCardVahana(1), HaveTrialCardMap(100)), "yes no no ");
}

}  // namespace
}  // namespace Client::SessionData
