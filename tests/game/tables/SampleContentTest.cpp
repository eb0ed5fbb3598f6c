// The sample content, as far as a battle relies on it.
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "content/Packer.h"
#include "engine/core/App.h"
#include "engine/core/Log.h"
#include "game/abilities/ShopAssistant.h"
#include "game/tables/BuffData.h"
#include "game/tables/EquipmentData.h"
#include "game/tables/GameModeData.h"
#include "game/tables/KsatriyaData.h"
#include "game/tables/SkillData.h"
#include "game/tables/UnitData.h"
#include "game/tables/YantraData.h"

namespace Game {
namespace {

// The app is a member and so exists before the constructor's body prepares the content; each test
// gets a fresh one.
class SampleContentTest : public testing::Test {
protected:
    SampleContentTest() { Content::Prepare(); }

    Engine::App app;
};

// Asks a table for every id of its enumeration. GetData throws where a document can't be had, and
// the name in the message tells which one. Names ending in _START or _END are skipped, as they
// have no document to read.
template <class Table, class Id>
void ReadAll() {
    for (Id id : Engine::ValuesOf<Id>()) {
        const std::string name(NameOf(id));
        if (name.ends_with("_START") || name.ends_with("_END")) continue;
        EXPECT_NO_THROW(Table::GetData(id)) << name;
    }
}

TEST_F(SampleContentTest, HasADocumentForEveryId) {
    ReadAll<BuffData, BuffId>();
    ReadAll<KsatriyaData, KsatriyaId>();
    ReadAll<SkinData, KsatriyaSkinId>();
    ReadAll<SkillData, SkillId>();
    ReadAll<ComboData, ComboId>();
    ReadAll<MantraData, MantraId>();
    ReadAll<MantraData::VahanaSkins, VahanaSkinId>();
    ReadAll<EquipmentPassiveData, EquipmentPassiveId>();
    ReadAll<MinionData, MinionId>();
    ReadAll<SummonedUnitData, SummonedUnitId>();
    ReadAll<CreepData, CreepId>();
    ReadAll<CreepCampData, CreepCampId>();
    ReadAll<RaksasaData, RaksasaId>();
    ReadAll<RaksasaCampData, RaksasaCampId>();
    ReadAll<YaksaData, YaksaId>();
    ReadAll<YaksaCampData, YaksaCampId>();
    ReadAll<TowerData, TowerId>();
    ReadAll<AncientData, AncientId>();
    ReadAll<MegaAncientData, MegaAncientId>();
    ReadAll<TempleData, TempleType>();
    for (RuneId id : Engine::ValuesOf<RuneId>()) {
        // Runes are judged by their parameters: an empty list counts as missing. NONE is no rune
        // and is passed over.
        if (id != RuneId::NONE) EXPECT_FALSE(YantraData::GetParameters(id).empty()) << id;
    }
    for (WhiteRuneId id : Engine::ValuesOf<WhiteRuneId>()) {
        if (id != WhiteRuneId::NONE) EXPECT_NO_THROW(YantraData::GetRuneData(id)) << id;
    }
    for (GameModeId id : Engine::ValuesOf<GameModeId>()) EXPECT_EQ(GameModeData::GetMaxLevel(id), 15) << id;
}

// Collects every place that something stands on, for both sides, and then compares each with all
// the others. New kinds of places have to be added to the list and to the expected count.
TEST_F(SampleContentTest, LaysOutAMapForTwoTeams) {
    constexpr auto Mode = GameModeId::MOD001;
    std::vector<Engine::Vec2> places = {GameModeData::GetRakshasaCampPosition(Mode, RaksasaCampId::RAKCamp),
                                        GameModeData::GetYakshaCampPosition(Mode, YaksaCampId::YAKCamp)};
    for (int i = 1; i <= 4; ++i) places.push_back(GameModeData::GetTemplePosition(Mode, i));
    for (Faction side : {Faction::TeamA, Faction::TeamB}) {
        const Engine::Vec2 ancient = GameModeData::GetAncientPosition(Mode, side);
        places.push_back(ancient);
        places.push_back(GameModeData::GetFountainPosition(Mode, side));
        for (LaneType lane : Engine::ValuesOf<LaneType>()) {
            for (int i = 1; i <= 3; ++i) places.push_back(GameModeData::GetTowerPosition(Mode, lane, i, side));
            // The two ancients mirror each other through the middle, so the last point of a lane
            // must be the enemy's ancient, the negated position of one's own.
            EXPECT_EQ(ToGround(GameModeData::GetMinionPathways(Mode, lane, side).back()), -ancient);
        }
        for (CreepCampId camp : Engine::ValuesOf<CreepCampId>()) {
            if (camp != CreepCampId::None) places.push_back(GameModeData::GetCampPosition(Mode, camp, side));
        }
    }
    // Two camps and four temples are shared, which makes 6. Each side adds 16: its ancient, its
    // fountain, three towers a lane and its creep camps.
    EXPECT_EQ(places.size(), 38);
    for (const Engine::Vec2& place : places) {
        EXPECT_LE(std::max(std::abs(place.x), std::abs(place.y)), 56);
        const auto isNear = [&place](const Engine::Vec2& other) { return Distance(place, other) < 8; };
        // The one match is the place itself, at distance 0. All others must be at least 8 away,
        // which also catches two positions left out of the document, as both would read as zero.
        EXPECT_EQ(std::ranges::count_if(places, isNear), 1) << place.x << ", " << place.y;
    }
}

TEST_F(SampleContentTest, HasHeroesReadyToFight) {
    for (KsatriyaId hero : Engine::ValuesOf<KsatriyaId>()) {
        // These two ids are no heroes to choose, so the rules below don't apply to them.
        if (hero == KsatriyaId::NONE || hero == KsatriyaId::RAKSATRIYA) continue;
        SCOPED_TRACE(hero);
        EXPECT_THAT(KsatriyaData::GetInt(hero, Status::MaxHp, 1), testing::AllOf(testing::Ge(500), testing::Le(700)));
        const std::vector<int> skills = KsatriyaData::GetIntArray(hero, Status::Skill);
        // Stops here if the count is wrong, since the loop reads four entries by index.
        ASSERT_EQ(skills.size(), 4);
        for (std::size_t i = 0; i < 4; ++i) {
            // The order of skills carries meaning: the third is the ultimate, the fourth the
            // passive, and the first two are neither.
            EXPECT_EQ(SkillData::GetBool(SkillId(skills[i]), SkillParameter::Ultimate), i == 2);
            EXPECT_EQ(SkillData::GetBool(SkillId(skills[i]), SkillParameter::Passive), i == 3);
        }
        const Engine::Json& page = YantraData::GetBuild(hero)["Builds"][0];
        std::vector<RuneId> runes;
        for (const Engine::Json& rune : page["Runes"].Items()) runes.push_back(RuneId(rune.ToInt()));
        // The first build of each hero has to pass the same check as a page put together by other
        // means.
        EXPECT_TRUE(YantraPage("", WhiteRuneId(page["WhiteRune"].ToInt()), runes).IsValid());
    }
}

// Walks through the items by type and tier. The price ranges of the tiers don't overlap, 400 is
// below 600 and 1400 below 1800, so any item of a higher tier costs more than any of a lower one.
TEST_F(SampleContentTest, SellsItemsThatGrowDearer) {
    // Must begin before the first lookup, so that complaints about recipes or keys made on the way
    // are caught and fail the test at the end.
    Engine::Log::Capture log;
    const std::pair<int, int> prices[] = {{200, 400}, {600, 1400}, {1800, 3300}};
    for (int type = 0; type <= 5; ++type) {
        for (int tier = 0; tier <= 2; ++tier) {
            const auto [low, high] = prices[tier];
            for (EquipmentId item : EquipmentData::GetEquipmentsOfTypeBasedOnTier(type, tier)) {
                // With nothing owned, no part is taken off and the remaining price is the full
                // one.
                const int price = ShopAssistant::CalculateRemainingPrice({}, item);
                EXPECT_THAT(price, testing::AllOf(testing::Ge(low), testing::Le(high))) << item;
                // An item that gives neither a parameter nor a passive would be bought for
                // nothing.
                EXPECT_TRUE(!EquipmentData::GetParameters(item).empty() || !EquipmentData::GetPassives(item).empty())
                    << item;
            }
        }
    }
    EXPECT_THAT(log.Lines(), testing::IsEmpty());
}

}  // namespace
}  // namespace Game
