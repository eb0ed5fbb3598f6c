/*
 * Checks which analytics events and records the client sends for what a player does, and with what
 * fields. The fixture ships a little content, signs in player 5 and joins, so that ids can be
 * turned into names such as KSA001_Heron. Each test then calls the reporting functions and reads
 * the calls that the scripted phone took down. Some state lives between calls, such as the joined
 * player and the type of the current event, so the order of calls matters.
 */
#include "client/analytics/DataCollection.h"

#include <gmock/gmock.h>

#include "engine/core/App.h"
#include "engine/core/Log.h"
#include "engine/device/ScriptedDevice.h"
#include "services/clients/Credential.h"
#include "tests/client/DataFolder.h"

namespace Client::DataCollection {
namespace {

using Game::EquipmentId;
using Game::RuneId;
using testing::ElementsAre;
using testing::ElementsAreArray;

struct DataCollectionTest : testing::Test {
    DataCollectionTest() {
        Content::Packer content;
        content.AddJson("data/ksatriya/status", "KSA001", Engine::Json().Set("Role", "Fighter"));
        content.AddJson("clientdata/inventoryitem", "CONS001_01", Engine::Json().Set("Category", 2));
        content.AddTexts("ksatriyaflavor", "KSA001", {{"Name", "Heron", ""}});
        content.AddTexts("ksatriyaskinflavor", "KSA001_01", {{"Name", "Dawn", ""}});
        content.AddTexts("inventoryitem", "CONS001_01", {{"Name", "Feast", ""}});
        // The content has to be shipped before anything is reported, because names and roles in
        // the events are looked up in it.
        folder.Ship(content);
        Services::Credential::New(5, 99);
        Join();
        // Joining makes calls of its own; they are dropped here so that a test sees just what it
        // causes.
        phone.TakeCalls();
    }

    const DataFolder folder;
    Engine::App app;
    Engine::ScriptedDevice phone;
    Engine::Log::Capture log;
};

TEST_F(DataCollectionTest, TellsOfTheSignedInPlayer) {
    // The fixture joined as 5. After a new sign-in and a second Join, records and events must both
    // carry 6, though records call the field "player" and events "user_id".
    Services::Credential::New(6, 99);
    Join();
    LoginApp(Services::AccountType::Guest);
    EXPECT_THAT(phone.TakeCalls(),
                ElementsAre(R"(AddRecord PlayerJoined {"player":"6"})", "UploadRecords",
                            R"(AddRecord AppLogin {"player":"6","app_version":"1.0.0"})",
                            R"(SendEvent Login {"user_id":"6","app_version":"1.0.0","account_type":"Guest"})",
                            "SetAnalyticsUser 6"));
}

TEST_F(DataCollectionTest, EachThingHasItsEvents) {
    // The last two numbers return in the events as MatchID 77 and RoomId 8.
    const Stage stage{1, 77, 8};
    // Pairs a call with the events it must send, in order; an empty list means that nothing may be
    // sent. Ids are numbers here: skin 101 is 1 * 100 + 1, thus KSA001_01, and consumable 101 is
    // CONS001_01. A currency that falls from 100 to 80 is reported as 20 used, while an unchanged
    // amount or an empty action sends nothing.
    struct {
        std::function<void()> call;
        std::vector<std::string> events;
    } const cases[] = {
        {[] { SuccessfullyDownloadAssetBundle(); }, {"SuccessfullyDownloadAssetBundle "}},
        {[] { LoginFailed(9); }, {R"(LoginFailed {"user_id":"","account_type":"9"})"}},
        {[] { GetKsatriya(1, KsatriyaShop); },
         {R"(GetCharacter {"user_id":"5","character_id":"KSA001_Heron","character_type":"Fighter",)"
          R"("category":"DA_KsatriyaShop"})"}},
        {[] { GetKsatriyaSkin(101, SkinShop); },
         {R"(GetCharacterSkin {"user_id":"5","character_id":"KSA001_Heron","character_skin_id":"KSA001_01_Dawn",)"
          R"("category":"DA_SkinShop"})",
          R"(TopSellingSkin {"user_id":"5","character_id":"KSA001_Heron","character_skin_id":"KSA001_01_Dawn"})"}},
        {[] { GetConsumable(101, 3, ClaimMail); },
         {R"(GetConsumable {"user_id":"5","item_id":"CONS001_01_Feast","item_quantity":3,"category":"DA_ClaimMail"})"}},
        {[] { GetConsumable(10101, 3, ClaimMail); }, {}},
        {[] { GetToken(0, 5, ClaimDailyMission); },
         {R"(GetToken {"user_id":"5","item_id":"EnergyDailyMission","item_quantity":5,)"
          R"("category":"DA_ClaimDailyMission"})"}},
        {[&] {
             // Empty slots are left out of the list. The underscore ends each entry because these
             // pieces of equipment have no name in the shipped content.
             PlayStageWithEquipment(1, stage, {EquipmentId::EQU0001, EquipmentId::NONE, EquipmentId::EQU0002});
         },
         {R"(PlayStageWithEquipment {"user_id":"5","character_id":"KSA001_Heron","item_id":"EQU0001_, EQU0002_",)"
          R"("stage_id":"RoomId 8_MatchID 77","stage_mode":"Classic Mode","stage_type":"pvp"})"}},
        {[&] {
             // Unlike equipment, nothing is skipped here: the 0 becomes "NONE_", and the missing
             // rune leaves an empty entry after the last comma.
             PlayStageWithInfrastructure(1, stage, 0, {RuneId::RUN0101, RuneId::NONE});
         },
         {R"(PlayStageWithInfrastructure {"user_id":"5","character_id":"KSA001_Heron",)"
          R"("item_slug":"NONE_, RUN0101_, ","stage_id":"RoomId 8_MatchID 77","stage_type":"pvp",)"
          R"("stage_mode":"Classic Mode"})"}},
        {[] { UpdateCurrency(1, 100, 80, ItemShop); },
         {R"(UseCurrency {"user_id":"5","currency_type":"ORI","quantity":20,"total_quantity":80,)"
          R"("from_action":"DA_ItemShop"})"}},
        {[] { UpdateCurrency(1, 100, 80, ""); }, {}},
        {[] { UpdateCurrency(1, 80, 80, ItemShop); }, {}},
        {[] {
             // The type and name set here are remembered and show up in both events of the next
             // call.
             SetEventType("ksatriyamission", "Heron's Road");
             // The milestone is the quest's number within event 29: 2910 - 29 * 100 = 10.
             PlayQuestEvent(2910, 29, QuestStatus::Clear, ClearEventMission);
         },
         {R"(TrackEventKsatriya {"user_id":"5","milestone":"Heron's Road_10"})",
          R"(PlayQuestEvent {"user_id":"5","quest_id":"ksatriyamission: 29_Heron's Road","quest_status":"Clear",)"
          R"("category":"DA_ClearEventMission"})"}},
    };
    for (const auto& [call, events] : cases) {
        call();
        std::vector<std::string> sent;
        // TakeCalls also empties the list, so the next case starts afresh. Records and uploads are
        // passed over; the 10 is the length of "SendEvent " with its space.
        for (const std::string& each : phone.TakeCalls()) {
            if (each.starts_with("SendEvent ")) sent.push_back(each.substr(10));
        }
        EXPECT_THAT(sent, ElementsAreArray(events));
    }
}

TEST_F(DataCollectionTest, RecordsTellWhatThePlayerWasDoing) {
    GetToken(0, 5, ClaimDailyMission);
    GetVahanaSkin(101, VahanaSkinShop);
    GetVahanaSkin(101, ClaimMail);
    std::vector<int> activities;
    for (const std::string& each : phone.TakeCalls()) {
        if (!each.starts_with("AddRecord")) continue;
        // The JSON starts at the first brace, after the name of the record.
        activities.push_back(Engine::Json::Parse(each.substr(each.find('{')))["activity"].ToInt());
    }
    // The activity follows from the category of the call: 9 for the daily mission, 6 for the skin
    // shop and 0 for mail. The last two calls differ in nothing else.
    EXPECT_THAT(activities, ElementsAre(9, 6, 0));
}

TEST_F(DataCollectionTest, ARefusalCostsALineOfTheLog) {
    phone.analyticsAnswer = Engine::AnalyticsAnswer::TooMany;
    // Drops what was logged while the fixture was set up, so that the list below holds one line
    // for each refused event.
    log.Clear();
    OpenRandomBox(1, 2, UseInventory);
    TopSellingKsatriya(1, Services::CurrencyType::Lotus);
    EXPECT_THAT(log.Lines(Engine::Log::Level::Info),
                ElementsAre("== UA Open Box: TooMany", "== UA TopSellingKsatriya : TooMany | KSA001_Heron | Lotus"));
}

}  // namespace
}  // namespace Client::DataCollection
