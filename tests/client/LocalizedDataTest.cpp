/*
 * Texts are looked up here by word, by id and by the English phrase itself, after each test has
 * shipped just the content it needs. The dictionary parser is tried alone first, on plain strings.
 * The other tests pack content into a temporary folder and then ask, so the first lookup reads
 * what was just written. Which column of a text is returned depends on the language in the
 * settings, where 0 is English and 1 Indonesian.
 */
#include "client/texts/LocalizedData.h"

#include <gmock/gmock.h>

#include "client/ids/AchievementId.h"
#include "client/ids/ApplicationResponseCode.h"
#include "client/ids/AvatarId.h"
#include "client/ids/BibliothecaToCKsatriyaChapterId.h"
#include "client/ids/ItemId.h"
#include "client/ids/MissionIds.h"
#include "client/settings/PersistentLocalData.h"
#include "client/texts/DictionaryLoader.h"
#include "client/texts/LocalizedText.h"
#include "client/texts/Translation.h"
#include "engine/assets/TemplateDocument.h"
#include "engine/core/App.h"
#include "engine/core/Log.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Text.h"
#include "game/ids/EquipmentId.h"
#include "game/ids/KsatriyaId.h"
#include "game/ids/KsatriyaSkinId.h"
#include "game/ids/RuneId.h"
#include "game/ids/SkillId.h"
#include "tests/client/DataFolder.h"

namespace Client {
namespace {

using namespace Game;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::Pair;
using testing::SizeIs;
using enum LocalizedParameter;

// The odd cases pin down how quotes work. Those at the ends of a text are stripped, however many,
// but doubled ones inside stay doubled. A space after the closing quote keeps that quote in the
// text. In the line with an unclosed quote, the first comma still has a quote after it and does
// not split, while the second has none and does.
TEST(DictionaryLoader, SplitsLinesAtCommasOutsideQuotes) {
    struct {
        const char* line;
        std::pair<const char*, const char*> word;
    } const cases[] = {
        {R"(greeting,"Hello, world")", {"greeting", "Hello, world"}},
        {"key,text,extra", {"key", "text"}},
        {"empty,", {"empty", ""}},
        {R"(go, "say ""hi""")", {"go", R"(say ""hi)"}},
        {R"(go,"a" )", {"go", R"(a" )"}},
        {R"(a,"b,c)", {R"(a,"b)", "c"}},
        {",nameless", {"", "nameless"}},
        {"key,text\r", {"key", "text\r"}},
        {"key,first\nkey,second", {"key", "first"}},
    };
    for (const auto& [line, word] : cases) {
        // Exactly one pair may come out, so the header, the blank line and the line without a
        // comma must all be skipped. For a repeated key the first text wins.
        EXPECT_THAT(DictionaryLoader::GetDictionaryValues(std::string("header,header\n") + line + "\n\nno comma\n"),
                    ElementsAre(Pair(word.first, word.second)))
            << line;
    }
    EXPECT_THAT(DictionaryLoader::GetDictionaryValues("header,only"), IsEmpty());
}

struct LocalizedDataTest : testing::Test {
    // A plain function pointer accepts only lambdas that capture nothing, so each test's content
    // is written out in full where it is used.
    void Pack(void (*pack)(Content::Packer& out)) {
        Content::Packer content;
        pack(content);
        folder.Ship(content);
    }

    // Declared before the app, so the folder is in place when the app starts and is removed only
    // after the app is gone.
    const DataFolder folder;
    Engine::App app;
};

TEST_F(LocalizedDataTest, TranslatesWhatCodeSaysInEnglish) {
    // A date pattern is a label like any other: its translation changes the order of day, month
    // and year, and the month's name follows the language too.
    Pack([](Content::Packer& out) { out.AddLabels({{"Level {0}", "Tingkat {0}"}, {"yyyy, MMM d", "d MMM yyyy"}}); });
    // Set before the first lookup, because a language that has been used stays in force, as the
    // next test shows.
    PersistentLocalData::SetLanguage(1);
    EXPECT_EQ(Say("Level {0}", 12), "Tingkat 12");
    EXPECT_EQ(Translate("Nobody knows"), "Nobody knows");
    EXPECT_EQ(SayDate(*Engine::DateTime::Parse("2024-05-14"), "yyyy, MMM d"), "14 Mei 2024");
}

TEST_F(LocalizedDataTest, SpeaksTheLanguageOfTheSettingsFromTheStart) {
    Pack([](Content::Packer& out) {
        // The line break and the comma inside the text must both survive packing and reading.
        out.AddWords({{"greeting", "Hello,\nworld", "Halo,\ndunia"}});
        out.AddTexts("mantra", "MAN001", {{"Name", "Journey", "Perjalanan"}});
    });
    PersistentLocalData::SetLanguage(1);
    EXPECT_EQ(LocalizedData::GetLocalizedValue("greeting"), "Halo,\ndunia");
    // A change of language has no effect on words while the program runs; the mantra below, asked
    // for the first time only now, also keeps to the old one.
    PersistentLocalData::SetLanguage(0);
    EXPECT_EQ(LocalizedData::GetLocalizedValue("greeting"), "Halo,\ndunia");
    EXPECT_EQ(LocalizedData::GetMantraString(MantraId::MAN001, Name), "Perjalanan");
    PersistentLocalData::SetLanguage(1);
    // After Clear nothing has been looked up, so the mantra text itself has to take the language
    // from the settings. Asking for a word first would hide a failure.
    LocalizedData::Clear();
    EXPECT_EQ(LocalizedData::GetMantraString(MantraId::MAN001, Name), "Perjalanan") << "before any word is read";
}

TEST_F(LocalizedDataTest, WhatIsMissingShowsNothingAndIsToldOnce) {
    const Engine::Log::Capture log;
    Pack([](Content::Packer& out) {
        out.AddTexts("mailcontent", "MAIE02900", {{"Title", "Welcome", "Selamat datang"}});
    });
    // Four of these five lookups find nothing, and the second round repeats them all. Still only
    // three warnings are expected, so a repeated miss adds none.
    for (int i = 0; i < 2; ++i) {
        EXPECT_EQ(LocalizedData::GetLocalizedValue("Greeting"), "");
        EXPECT_EQ(LocalizedData::GetMailString(12, Title), "");
        // The number is padded to five digits to find the entry: 2900 becomes MAIE02900. This one
        // succeeds between the misses, so a missing mail or field does not spoil the others.
        EXPECT_EQ(LocalizedData::GetMailString(2900, Title), "Welcome");
        EXPECT_EQ(LocalizedData::GetMailString(2900, Content), "");
        EXPECT_EQ(LocalizedData::GetResponseMessageString(ApplicationResponseCode::Code3, Description), "");
    }
    EXPECT_THAT(log.Lines(Engine::Log::Level::Warning), SizeIs(3));
}

TEST_F(LocalizedDataTest, ContentThatComesLaterIsFound) {
    const Engine::Log::Capture log;
    // The folder does not exist, so both kinds of lookup fail before any content is there. The
    // same keys are asked for again after packing, without Clear in between, so a miss must not be
    // remembered for good.
    Engine::GetFolders().shipped = "nowhere";
    EXPECT_EQ(LocalizedData::GetLocalizedValue("greeting"), "");
    EXPECT_EQ(LocalizedData::GetResponseMessageString(ApplicationResponseCode::Code3, Description), "");
    Pack([](Content::Packer& out) {
        out.AddWords({{"greeting", "Hello", "Halo"}});
        out.AddTexts("responsemessage", "Code3", {{"Description", "Not now", "Nanti"}});
    });
    EXPECT_EQ(LocalizedData::GetLocalizedValue("greeting"), "Hello");
    EXPECT_EQ(LocalizedData::GetResponseMessageString(ApplicationResponseCode::Code3, Description), "Not now");
}

TEST_F(LocalizedDataTest, IdsThatNobodyKnowsHaveTextsToo) {
    Pack([](Content::Packer& out) {
        out.AddWords({{"inventory_invaliditem", "Unknown item", "Barang tidak dikenal"}});
        out.AddTexts("ksatriyaflavor", "NONE", {{"Title", "Nobody", "Bukan siapa-siapa"}});
        out.AddTexts("inventoryitem", "100000000", {{"Name", "By number", "Menurut nomor"}});
    });
    using namespace LocalizedData;
    // A name falls back to the id written as a code, while other fields fall back to the NONE
    // entry.
    EXPECT_EQ(GetKsatriyaString(KsatriyaId(37), Name), "KSA037");
    EXPECT_EQ(GetKsatriyaString(KsatriyaId(37), Title), "Nobody");
    EXPECT_EQ(GetKsatriyaSkinString(KsatriyaSkinId(3702), Name), "KSA3702");
    EXPECT_EQ(GetVahanaSkinString(VahanaSkinId(7), Name), "VHN007");
    // Map and skin share one number: 305 = 3 * 100 + 5, hence MAP003_05.
    EXPECT_EQ(GetMapSkinString(MapSkinId(305), Name), "MAP003_05");
    // Frames and runes borrow the general word for an unknown item. NONE, boxes and plain items
    // give an empty text instead.
    EXPECT_EQ(GetAvatarFrameString(FrameId(77), Name), "Unknown item");
    EXPECT_EQ(GetRuneString(RuneId(77), Name), "Unknown item");
    EXPECT_EQ(GetRuneString(WhiteRuneId::NONE, Name), "");
    EXPECT_EQ(GetBoxItemString(BoxItemId(99), Name), "");
    EXPECT_EQ(GetInventoryItemString(ItemId(99), Name), "");
    // An item that has no code of its own is found by its bare number.
    EXPECT_EQ(GetInventoryItemString(ItemId(100'000'000), Name), "By number");
}

TEST_F(LocalizedDataTest, CardsFragmentsAndRunesShareTheirTexts) {
    Pack([](Content::Packer& out) {
        out.AddTexts("ksatriyaflavor", "KSA003", {{"Name", "Heron", ""}, {"Title", "[Name] of Water", ""}});
        out.AddTexts("ksatriyaskinflavor", "KSA001_01", {{"Name", "Festive Banyan", ""}});
        out.AddTexts("inventoryitem", "TRK000_02", {{"Name", "Try [Ksatriya_Name]", ""}});
        out.AddTexts("inventoryitem", "TRKS00000_01", {{"Name", "Try [Skin_Name]", ""}});
        out.AddTexts("inventoryitem", "VCR00000_02", {{"Name", "Voucher", ""}});
        out.AddTexts("inventoryitem", "200000012", {{"Name", "Newer voucher", ""}});
        out.AddTexts("fragment", "FRA000", {{"Name", "[Name], [Title]", ""}});
        out.AddTexts("fragment", "FRA000_01", {{"Name", "[Name], [Title]", ""}});
        out.AddTexts("yantra", "RUN01--", {{"Name", "Red Rune", ""}});
        out.AddTexts("yantra", "RUN9010", {{"Name", "White Rune", ""}});
    });
    using namespace LocalizedData;
    // The last two digits choose the card and those before them the hero: 100302 = 100000 + 3 *
    // 100 + 2 leads to TRK000_02 and KSA003.
    EXPECT_EQ(GetInventoryItemString(ItemId(100'302), Name), "Try Heron");
    // Here the middle part names a skin: 10010101 = 10000000 + 101 * 100 + 1, which is KSA001_01
    // on card TRKS00000_01.
    EXPECT_EQ(GetInventoryItemString(ItemId(10'010'101), Name), "Try Festive Banyan");
    // For vouchers the middle digits do not matter. The ending 02 finds VCR00000_02, and the
    // ending 12 finds 200000012, the same number with its middle set to zero.
    EXPECT_EQ(GetInventoryItemString(ItemId(200'123'402), Name), "Voucher");
    EXPECT_EQ(GetInventoryItemString(ItemId(200'123'412), Name), "Newer voucher");
    // What is filled in is not searched again, so the [Name] inside the hero's title stays as it
    // is.
    EXPECT_EQ(GetFragmentItemString(KsatriyaId::KSA003, Name), "Heron, [Name] of Water");
    // The skin has no title, so the placeholder is left standing.
    EXPECT_EQ(GetFragmentItemString(KsatriyaSkinId::KSA001_01, Name), "Festive Banyan, [Title]");
    // Runes of one family share an entry whose last two digits are dashes; white runes have
    // entries of their own.
    EXPECT_EQ(GetRuneString(RuneId::RUN0105, Name), "Red Rune");
    EXPECT_EQ(GetRuneString(WhiteRuneId::RUN9010, Name), "White Rune");
}

TEST_F(LocalizedDataTest, ChaptersOfTheLibraryHaveTheirLayout) {
    Pack([](Content::Packer& out) {
        out.AddJson("data/bibliothecaksatriya", "BKB00101",
                    Engine::Json::Parse(
                        R"({"Category": "Origin", "Rev": "", "LayoutsList": [2, 1], "ImageNamesList": ["a"]})"));
    });
    constexpr auto chapter = BibliothecaToCKsatriyaChapterId::BKB00101;
    EXPECT_EQ(LocalizedData::GetBibliothecaKsatriyaData(chapter, LocalizedBibliothecaParameter::Category), "Origin");
    // An empty Rev reads as 0. The lists below may differ in length, here two layouts and one
    // image.
    EXPECT_EQ(LocalizedData::GetBibliothecaKsatriyaData(chapter, LocalizedBibliothecaParameter::Rev), "0");
    EXPECT_THAT(LocalizedData::GetBibliothecaKsatriyaLayouts(chapter), ElementsAre(2, 1));
    EXPECT_THAT(LocalizedData::GetBibliothecaKsatriyaImageNames(chapter), ElementsAre("a"));
}

TEST_F(LocalizedDataTest, TheSampleContentNamesEverything) {
    // Nothing is packed in this test, so the lookups read the content that was set before it
    // began; the folder fixture replaces only the data path.
    const Engine::Log::Capture log;
    // Every id is asked, and a failure names the id it happened for.
    const auto ask = [](const auto& texts, auto ids, auto field) {
        for (const auto id : ids) EXPECT_NE(texts(id, field), "") << TextOf(id);
    };
    using namespace LocalizedData;
    ask(GetKsatriyaString, Engine::ValuesOf<KsatriyaId>(), Name);
    ask(GetKsatriyaSkinString, Engine::ValuesOf<KsatriyaSkinId>(), Name);
    ask(GetSkillString, Engine::ValuesOf<SkillId>(), Description);
    ask(GetEquipmentString, Engine::ValuesOf<EquipmentId>(), Name);
    ask(GetAchievementString, Engine::ValuesOf<AchievementId>(), Name);
    ask(GetEventMissionTypeString, Engine::ValuesOf<EventMissionType>(), LocalizedMissionParameter::Description);
    EXPECT_NE(GetDailyMissionString("MIS001--", LocalizedMissionParameter::Name), "");
    EXPECT_THAT(GetQuickChatByType(QuickChatType::Attack), SizeIs(29));
    // A name can fall back to its code, as KSA037 does above, so a text that is not empty is no
    // proof that it exists. The empty log, at every level, covers more.
    EXPECT_THAT(log.Lines(), IsEmpty());
}

TEST_F(LocalizedDataTest, ATemplateNamesItsWord) {
    Pack([](Content::Packer& out) { out.AddWords({{"greeting", "Hello", "Halo"}}); });
    // The template gives only the key. The component finds the word and puts it into the Text on
    // the same object, which is read after one frame.
    const auto label =
        Engine::Instantiate(Engine::ReadTemplate("Label", Engine::Json::Parse(R"({"name": "Label", "components": [
        {"class": "Engine::Text"},
        {"class": "Client::LocalizedText", "fields": {"localizedString": {"key": "greeting"}}}]})")));
    app.RunFrames(1);
    EXPECT_EQ(label->Get<Engine::Text>()->GetText(), "Hello");
}

}  // namespace
}  // namespace Client
