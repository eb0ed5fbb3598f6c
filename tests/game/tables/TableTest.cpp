/*
 * Checks how documents are turned into values: by level, by name, by side and as lists. Each test
 * packs a few documents and reads them through the typed tables. Gaps mostly read as zero, so the
 * captured log matters as much as the values: it shows which gaps are told, and whether once or on
 * every read. Some lookups throw instead, where going on without the document makes no sense.
 */
#include "game/tables/Table.h"

#include "game/BuffType.h"
#include "game/Role.h"
#include "game/tables/BuffData.h"
#include "game/tables/KsatriyaData.h"
#include "game/tables/SkillData.h"
#include "game/tables/UnitData.h"
#include "tests/game/tables/TablesFixture.h"

namespace Game {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

TEST_F(TablesTest, ReadValuesByLevel) {
    Pack({{"data/buff", "ASSIST",
           R"({"Value": [10, 20.9, "30"], "Duration": 2.5, "MaxStack": [], "TickInterval": null})"}});
    using enum BuffParameter;
    // Levels count from 1 and stop at both ends: 0 and -5 give the first entry, 99 the last. A
    // single value holds for all levels, so Duration at 7 is 2.5. Whole numbers are cut, 20.9 to
    // 20, and text such as "30" is read as a number. An empty list, null and a missing key all
    // give 0.
    const struct {
        BuffParameter key;
        int level, whole;
        float real;
    } cases[] = {
        {Value, 1, 10, 10},  {Value, 2, 20, 20.9f},  {Value, 3, 30, 30},  {Value, 99, 30, 30},     {Value, 0, 10, 10},
        {Value, -5, 10, 10}, {Duration, 7, 2, 2.5f}, {MaxStack, 1, 0, 0}, {TickInterval, 1, 0, 0}, {BonusExp, 1, 0, 0},
    };
    Engine::Log::Capture log;
    for (const auto& [key, level, whole, real] : cases) {
        SCOPED_TRACE(testing::Message() << key << " at " << level);
        EXPECT_EQ(BuffData::GetInt(BuffId::ASSIST, key, level), whole);
        EXPECT_EQ(BuffData::GetFloat(BuffId::ASSIST, key, level), real);
    }
    EXPECT_THAT(BuffData::GetIntArray(BuffId::ASSIST, Value), ElementsAre(10, 20, 30));
    // A missing key gives an empty list here, not a list with a 0 in it.
    EXPECT_THAT(BuffData::GetIntArray(BuffId::ASSIST, BonusExp), IsEmpty());
    EXPECT_THAT(log.Lines(), IsEmpty());
}

TEST_F(TablesTest, ReadEnumerationsByName) {
    Pack({{"data/buff", "ASSIST", R"({"Flag": "aura, Stack", "Type": "Stunn"})"}});
    // Several names joined by a comma are combined as flags, and their case doesn't matter.
    EXPECT_EQ(BuffData::GetEnum<BuffFlag>(BuffId::ASSIST, BuffParameter::Flag), BuffFlag::Aura | BuffFlag::Stack);
    EXPECT_EQ(BuffData::GetEnum<BuffGroup>(BuffId::ASSIST, BuffParameter::Group), BuffGroup(0));
    Engine::Log::Capture log;
    // An unknown name falls back to Empty and is logged once, though it is read twice.
    for (int i = 0; i < 2; ++i) {
        EXPECT_EQ(BuffData::GetEnum<BuffType>(BuffId::ASSIST, BuffParameter::Type), BuffType::Empty);
    }
    EXPECT_THAT(log.Lines(), ElementsAre(HasSubstr("Stunn")));
}

TEST_F(TablesTest, IdsWithoutDocumentReadAsZerosAndAreToldOnce) {
    Pack({{"data/buff", "LINGER", "{"}});
    // Three ways to have no document: an id without a name, a name that isn't packed, and a
    // document that can't be parsed.
    const std::pair<BuffId, const char*> cases[] = {
        {BuffId(987654), "987654"},
        {BuffId::ASSIST, R"("ASSIST" in bundle "data/buff")"},
        {BuffId::LINGER, R"("LINGER" in bundle "data/buff")"},
    };
    for (const auto& [id, line] : cases) {
        // A fresh capture for each id: its four reads must leave a single line.
        Engine::Log::Capture log;
        for (int i = 0; i < 2; ++i) {
            EXPECT_EQ(BuffData::GetFloat(id, BuffParameter::Value, 3), 0);
            EXPECT_EQ(BuffData::GetString(id, BuffParameter::IconPath), "");
        }
        EXPECT_THAT(log.Lines(), ElementsAre(HasSubstr(line)));
    }
}

TEST_F(TablesTest, DocumentsThatShouldBeThereAreAskedForAgain) {
    Pack({{"data/buff", "LINGER", "{}"}});
    Engine::Log::Capture log;
    // An id that has no name gets an empty document, while a known id whose document is missing
    // throws. The failure isn't remembered as an empty result, so the second try throws as well.
    EXPECT_FALSE(BuffData::GetBuffData(BuffId(987654)).Exists());
    for (int i = 0; i < 2; ++i) {
        EXPECT_THAT([] { BuffData::GetBuffData(BuffId::ASSIST); },
                    testing::ThrowsMessage<std::runtime_error>(HasSubstr(R"("ASSIST" in bundle "data/buff")")));
    }
}

// Tables differ in how they treat a missing key. MantraData logs each read, so two reads leave two
// lines, while the missing Armor of a creep is passed over in silence. Of the two reads of
// MaxLevel just one is logged, though both give 0.
TEST_F(TablesTest, SomeTellEveryKeyThatIsMissing) {
    Pack({{"data/mantra", "MAN010", "{}"}, {"data/creep", "CRE001", "{}"}, {"data/rakshasacamp", "RAKCamp", "{}"}});
    Engine::Log::Capture log;
    for (int i = 0; i < 2; ++i) EXPECT_EQ(MantraData::GetInt(MantraId::MAN010, MantraParameter::Radius), 0);
    EXPECT_EQ(RaksasaCampData::GetMaxLevel(RaksasaCampId::RAKCamp), 0);
    EXPECT_EQ(CreepData::GetInt(CreepId::CRE001, Status::Armor), 0);
    EXPECT_EQ(CreepData::GetMaxLevel(CreepId::CRE001), 0);
    EXPECT_THAT(log.Lines(), ElementsAre("JSON Key Radius is not found.", "JSON Key Radius is not found.",
                                         "JSON Key MaxLevel is not found."));
}

TEST_F(TablesTest, UnitsStandMirrored) {
    Pack({{"data/creepcamp", "Camp01",
           R"({"CreepSpawnPositionOffset": [{"x": 1.5, "y": -2}], "CreepSpawnRotation": [{"y": 30}]})"},
          {"data/building/common", "BuildingDamageMultiplier", R"({"AttackMultiplier": [100, 125, 150]})"},
          {"data/fountain", "Fountain", R"({"AttackRange": 900})"}});
    // The other side gets the offset negated and 180 added to the turn, 30 + 180 = 210. This also
    // holds where there is no entry: creep 1 of TeamB stands at zero offset but still turns by
    // 180. Creeps count from 0, and an index outside the list is allowed.
    const struct {
        Faction side;
        int creep;
        Engine::Vec2 offset;
        float turn;
    } cases[] = {{Faction::TeamA, 0, {1.5f, -2}, 30},
                 {Faction::TeamB, 0, {-1.5f, 2}, 210},
                 {Faction::TeamB, 1, {0, 0}, 180},
                 {Faction::TeamA, -1, {0, 0}, 0}};
    for (const auto& [side, creep, offset, turn] : cases) {
        EXPECT_EQ(CreepCampData::GetCreepPositionOffset(CreepCampId::Camp01, side, creep), offset);
        EXPECT_EQ(CreepCampData::GetCreepRotation(CreepCampId::Camp01, side, creep), turn);
    }
    // Counts from 0 and stops at both ends, so 2 and everything above give 150. The largest int is
    // tried because adding 1 to it would overflow.
    const std::pair<int, int> damages[] = {{-1, 100}, {0, 100}, {2, 150}, {std::numeric_limits<int>::max(), 150}};
    for (const auto& [count, percent] : damages) EXPECT_EQ(TowerData::GetDamageMultiplier(count), percent);
    EXPECT_EQ(FountainData::GetInt(Status::AttackRange), 900);
}

TEST_F(TablesTest, HeroesTellTheirTimesAndSkinsTheirParts) {
    Pack(
        {{"data/ksatriya/status", "KSA001",
          R"({"AttackPoint": [0.3, 0.5], "BaseAttackTime": 0.4, "Offense": 7, "Role": "Tank"})"},
         {"data/ksatriya/skin", "KSA017_02",
          R"({"Type": 2, "Parts": [{"Part": 1, "Name": "Body", "Textures": [{"Id": 3, "Name": "Red", "Color": "FF000080"}]}]})"}});
    const auto hero = KsatriyaId::KSA001;
    EXPECT_THAT(KsatriyaData::GetFloatArray(hero, Status::AttackPoint), ElementsAre(0.3f, 0.5f));
    // A single number becomes a list of one. Unlike the buffs, a missing key gives a list with one
    // 0, so the first entry can always be read.
    EXPECT_THAT(KsatriyaData::GetFloatArray(hero, Status::BaseAttackTime), ElementsAre(0.4f));
    EXPECT_THAT(KsatriyaData::GetFloatArray(hero, Status::MaxHp), ElementsAre(0));
    // Only Offense is in the document; the other three keep their places as 0.
    EXPECT_THAT(KsatriyaData::GetFlavorStatuses(hero), ElementsAre(7, 0, 0, 0));
    EXPECT_EQ(KsatriyaData::GetEnum<Role>(hero, Flavor::Role), Role::Tank);
    EXPECT_EQ(KsatriyaData::GetEnum<Sex>(hero, Flavor::Sex), Sex::Male);

    EXPECT_EQ(SkinData::GetSkinType(KsatriyaSkinId::KSA017_02), KsatriyaSkinType::Dvanda);
    const auto parts = SkinData::GetSkinParts(KsatriyaSkinId::KSA017_02);
    ASSERT_EQ(parts.size(), 1);
    EXPECT_EQ(parts[0].id, 17022);
    ASSERT_EQ(parts[0].textures.size(), 1);
    // The texture's own number takes two digits after the part's id: 17022 * 100 + 3.
    EXPECT_EQ(parts[0].textures[0].id, 1702203);
    // The last two digits of the color, 80, are not used: it comes out opaque.
    EXPECT_EQ(parts[0].textures[0].color, (Engine::Color{1, 0, 0, 1}));
}

}  // namespace
}  // namespace Game
