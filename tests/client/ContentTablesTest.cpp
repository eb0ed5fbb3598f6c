// What the client reads about items, missions, maps and pictures, on the sample content and on documents of its own.
#include <gmock/gmock.h>

#include "client/ClientResourceManager.h"
#include "client/tables/ItemData.h"
#include "client/tables/MapData.h"
#include "client/tables/MissionData.h"
#include "engine/core/App.h"
#include "engine/core/Log.h"
#include "tests/client/DataFolder.h"

namespace Client {
namespace {

using namespace Game;
using Engine::Json;
using testing::AllOf;
using testing::IsEmpty;
using testing::NotNull;
using testing::SizeIs;

// The folder comes first and goes last, so it is there for as long as the app is. The log is
// captured from the moment the app is up.
struct ContentTablesTest : testing::Test {
    const DataFolder folder;
    Engine::App app;
    const Engine::Log::Capture log;
};

TEST(ItemData, NumbersTellWhatAnItemIs) {
    using namespace ItemData;
    struct {
        bool (*test)(int id);
        // Both ends belong to the range.
        int first, last;
    } const ranges[] = {
        {IsConsumableItem, -1, 99'999},
        {IsKsatriyaTrial, 100'001, 199'999},
        {IsVahanaTrial, 200'001, 299'999},
        {IsKsatriyaSkinTrial, 10'000'001, 19'999'999},
        {IsVoucher, 200'000'001, 299'999'999},
        {IsEventItem, 300'000'000, INT_MAX},
        {IsDiscountKsatriyaTicket, 90201, 90203},
        {IsDiscountKsatriyaSkinTicket, 90301, 90303},
        {IsTopUpBonus, 90501, 90503},
    };
    for (const auto& [test, first, last] : ranges) {
        EXPECT_TRUE(test(first) && test(last)) << first;
        // The guards leave out neighbours that mean nothing: there is no check below a range that
        // starts at -1, and `last + 1` would overflow at `INT_MAX`.
        EXPECT_FALSE(first > 0 && test(first - 1)) << first;
        EXPECT_FALSE(last < INT_MAX && test(last + 1)) << last;
    }
    // The last two digits pick the template and those before them name the owner: 10,010,102 less
    // 10,000,000 is 10,102, which is owner 101 and template 02.
    EXPECT_EQ(GetTemplate(10'010'102), ItemId::TRKS00000_02);
    EXPECT_EQ(GetOwner(10'010'102), 101);
    EXPECT_EQ(GetTemplate(200'123'402), ItemId::VCR00000_02);
}

TEST_F(ContentTablesTest, EveryIdHasItsDocument) {
    // The values read here are dropped. What counts is the empty log further down, since reading
    // an id without a document leaves a line there.
    for (const ItemId item : Engine::ValuesOf<ItemId>()) ItemData::GetInt(static_cast<int>(item), ItemParameter::Price);
    for (const BoxItemId box : Engine::ValuesOf<BoxItemId>()) ItemData::GetBoxAnimationType(box);
    for (const BundleItemId bundle : Engine::ValuesOf<BundleItemId>()) ItemData::GetBoxAnimationType(bundle);
    for (const MapSkinId skin : Engine::ValuesOf<MapSkinId>()) MapData::GetMapSkinEventType(skin);
    const auto readMissions = [](const auto& missions) {
        // A count of 0 is what a mission without a document yields, so it must be above that.
        for (const auto mission : missions) EXPECT_GT(MissionData::GetMaxObjectiveCount(mission), 0) << mission;
    };
    readMissions(Engine::ValuesOf<BeginnerMilestoneId>());
    readMissions(Engine::ValuesOf<NewPlayerMissionId>());
    readMissions(Engine::ValuesOf<EventAnniversaryMissionId>());
    readMissions(Engine::ValuesOf<EventCollaboration1MissionId>());
    readMissions(Engine::ValuesOf<EventMissionType>());
    readMissions(Engine::ValuesOf<DailyMissionId>());
    readMissions(Engine::ValuesOf<EventMissionId>());
    readMissions(Engine::ValuesOf<Services::GuildMissionId>());
    readMissions(Engine::ValuesOf<KsatriyaMasteryMissionId>());
    EXPECT_THAT(log.Lines(), IsEmpty());

    EXPECT_EQ(ItemData::GetInt(102'401, ItemParameter::Category), static_cast<int>(InventoryItemCategory::Trial));
    EXPECT_EQ(ItemData::GetBoxAnimationType(BoxItemId::BOX0301), BoxAnimationType::Rune);
    EXPECT_EQ(MissionData::GetGuildMissionType(Services::GuildMissionId::GMS20305), GuildMissionType::Medium);
}

TEST_F(ContentTablesTest, WhatIsNewerThanTheProgramIsReadByItsNumber) {
    // The documents are filed under plain numbers, and the ids below are cast from the same
    // numbers: `BoxItemId(400)` has to find "400".
    Content::Packer content;
    content.AddJson("clientdata/inventoryitem", "300004001", Json().Set("Price", 5));
    content.AddJson("clientdata/box", "400", Json().Set("AnimationType", "Rune"));
    content.AddJson("clientdata/mapskin", "500", Json().Set("EventType", 2));
    content.AddJson("data/newplayermission", "77", Json().Set("MaxObjectiveCount", 3));
    folder.Ship(content);
    EXPECT_EQ(ItemData::GetInt(300'004'001, ItemParameter::Price), 5);
    EXPECT_EQ(ItemData::GetBoxAnimationType(BoxItemId(400)), BoxAnimationType::Rune);
    EXPECT_EQ(MapData::GetMapSkinEventType(MapSkinId(500)), 2);
    EXPECT_EQ(MissionData::GetMaxObjectiveCount(NewPlayerMissionId(77)), 3);
}

TEST_F(ContentTablesTest, TiersOfAMissionShareADocument) {
    // Takes the id as `Json`, so that a tier can be given a number or, wrongly on purpose, a text.
    const auto tier = [](Json id, int count) {
        return Json().Set("Id", std::move(id)).Set("MaxObjectiveCount", count);
    };
    Content::Packer content;
    // The key is the mission's name with its last two digits replaced by dashes, so MIS00101 to
    // MIS00103 all lead here.
    content.AddJson("data/dailymission", "MIS001--",
                    Json()
                        .Set("ProgressType", 1)
                        .Set("MissionDetails", Json().Add(tier(101, 5)).Add(tier("102", 6)).Add(tier(103, 7))));
    content.AddJson("data/eventmission", "EMIS02901--",
                    Json().Set("MissionDetails", Json().Add(tier(290101, 5)).Add(tier(290102, 10))));
    folder.Ship(content);

    using namespace MissionData;
    using enum DailyMissionId;
    EXPECT_EQ(GetBulkId(KsatriyaMasteryMissionId::KSMM01503), "KSMM015--");
    EXPECT_EQ(GetMaxObjectiveCount(MIS00101), 5);
    // The tier is skipped without a line in the log, yet it still counts towards the total of 3
    // below.
    EXPECT_EQ(GetMaxObjectiveCount(MIS00102), 0) << "a text is no id";
    EXPECT_EQ(GetMaxObjectiveCount(MIS00103), 7);
    // The progress type stands once beside the tiers and holds for all of them.
    EXPECT_EQ(GetMissionProgressType(MIS00103), MissionProgressType::Bool);
    EXPECT_EQ(GetTotalTier(MIS00103), 3);
    // Compares addresses, not contents: both tiers must lead to the very same object.
    EXPECT_EQ(&GetDocument(MIS00101), &GetDocument(MIS00103));
    // Its own tier says 5, but for event missions the count of the last tier, 10, is expected.
    EXPECT_EQ(GetMaxObjectiveCount(EventMissionId::EMIS0290101), 10) << "the last one's is for all";
    EXPECT_THAT(log.Lines(), IsEmpty());

    // Neither of these two missions has a document. Each read gives 0 and adds one line, and as
    // the log was empty just before, two lines are expected.
    EXPECT_EQ(GetMaxObjectiveCount(MIS00201), 0);
    EXPECT_EQ(GetMaxObjectiveCount(DailyMissionId(99'901)), 0);
    EXPECT_THAT(log.Lines(), SizeIs(2));
}

TEST_F(ContentTablesTest, PicturesAreFoundByWhatTheyShow) {
    using namespace ClientResourceManager;
    const auto nameOf = [](const Engine::SpriteRef& sprite) { return sprite ? sprite->name : ""; };
    // Unknown ids are tried beside known ones, and so are an empty name and one that looks like a
    // path, which must both end at the transparent picture. An item's number leads to what it
    // stands for: 102,401 less 100,000 is 2,401, so it shows KSA024.
    struct {
        Engine::SpriteRef sprite;
        const char* name;
    } const pictures[] = {
        {LoadKsatriyaSprite(KsatriyaId::KSA001), "KSA001_00"},
        {LoadKsatriyaSprite(KsatriyaSkinId::KSA001_01), "KSA001_01"},
        {LoadKsatriyaSprite(KsatriyaId(2)), "NONE"},
        {LoadNoBGKsatriyaSprite(KsatriyaId::NONE), "NONE"},
        {LoadHighKsatriyaSprite(KsatriyaId::KSA003), "KSA003"},
        {LoadVahanaSprite(VahanaSkinId::VHN001), "vhn001"},
        {LoadMapSkinSprite(MapSkinId(7)), "NONE"},
        {LoadAchievementIconSprite(AchievementId::ACV0102), "ACV01"},
        {LoadAvatarFrameSprite(FrameId(77)), "NONE"},
        {LoadGenderSprite(Services::Gender::Female), "Female"},
        {LoadKsatriyaSkinTypeSprite(KsatriyaSkinType::Limited), "Limited"},
        {GetBibliothecaKsatriyaSprite(""), "transparent_base"},
        {GetBibliothecaKsatriyaSprite("../../menu"), "transparent_base"},
        {LoadItemSprite(1, ItemType::Currency), "ORI"},
        {LoadItemSprite(5, ItemType::Currency), ""},
        {LoadItemSprite(102'401, ItemType::Item), "KSA024_00"},
        {LoadItemSprite(10'010'101, ItemType::Item), "KSA001_01"},
        {LoadItemSprite(200'101, ItemType::Item), "vhn001"},
        {LoadItemSprite(200'000'001, ItemType::Item), ""},
        {LoadItemSprite(101, ItemType::Item), "CONS001_01"},
        {LoadItemSprite(2, ItemType::Ksatriya), ""},
        {LoadItemSprite(101, ItemType::SkinFragment), "FRA001_01"},
        {LoadItemSprite(1, ItemType::Yantra), ""},
    };
    // The pictures were all loaded when the table was filled; here their names are compared, and a
    // mismatch does not stop the rest.
    for (const auto& [sprite, name] : pictures) EXPECT_EQ(nameOf(sprite), name);
    EXPECT_THAT(LoadMapSkinPreviews(MapSkinId::MAP001_01, 3), AllOf(SizeIs(3), testing::Each(NotNull())));
    // A negative count gives an empty list.
    EXPECT_THAT(LoadMapSkinPreviews(MapSkinId::MAP001_01, -1), IsEmpty());
}

TEST_F(ContentTablesTest, TextsHaveTheColoursOfWhatTheyName) {
    // The name of the plain material, which is also what numbers without a colour of their own
    // fall back to.
    const std::string regular = "Fonts & Materials/Expressway-Regular SDF";
    for (const FontMaterialId id : Engine::ValuesOf<FontMaterialId>()) {
        EXPECT_THAT(ClientResourceManager::LoadTextMaterial(id), NotNull()) << id;
    }
    // 16 is a single bit, number 4, and gets ROL004. The plain material is expected for 3, which
    // has two bits set, and for 64, which is bit 6.
    EXPECT_EQ(PlayerResourceManager::GetRoleFontMaterial(16)->name, regular + " ROL004");
    EXPECT_EQ(PlayerResourceManager::GetRoleFontMaterial(3)->name, regular);
    EXPECT_EQ(PlayerResourceManager::GetRoleFontMaterial(64)->name, regular);
    EXPECT_EQ(PlayerResourceManager::GetStatusFontMaterial(7)->name, regular + " STA004");
    // Rank 7 still has a material of its own and 8 does not. A tier without a numeral, such as 6,
    // gives an empty text.
    EXPECT_EQ(RankResourceManager::GetRankFontMaterial(7)->name, regular + " RNK007");
    EXPECT_EQ(RankResourceManager::GetRankFontMaterial(8)->name, regular);
    EXPECT_EQ(RankResourceManager::GetRankTier(4), "IV");
    EXPECT_EQ(RankResourceManager::GetRankTier(6), "");
}

}  // namespace
}  // namespace Client
