/*
 * Settings, hero choices, quick chat and maps are set here, dropped from memory with ClearData and
 * then read again from their files. ClearData leaves the files alone, so whatever is seen after it
 * was really stored. Some tests open or replace a file directly, as a compressed protobuf message
 * or as raw bytes, to check what was written or to imitate old and broken files. The device's
 * memory size is fixed for each test, because default settings depend on it.
 */
#include "client/settings/PersistentLocalData.h"

#include <gmock/gmock.h>
#include <sys/mman.h>
#include <sys/wait.h>
#include <unistd.h>

#include <atomic>

#include "client/settings/LocalSettings.pb.h"
#include "engine/core/App.h"
#include "engine/core/Deflate.h"
#include "engine/core/Files.h"
#include "engine/core/Log.h"
#include "engine/core/Message.h"
#include "engine/device/DeviceInfo.h"
#include "tests/client/DataFolder.h"

namespace Client {
namespace {

using namespace Game;
using namespace Trivanta::LocalData;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::SizeIs;

struct PersistentLocalDataTest : testing::Test {
    // The device description is shared by the whole program, so the real memory size is put back
    // for the tests that follow.
    ~PersistentLocalDataTest() override { Engine::ThisDevice().memoryMegabytes = memory; }

    template <class Message>
    Message Read(const char* file) {
        // A missing, oversized or damaged file makes value() throw, which fails the test instead
        // of handing back an empty message.
        const auto packed = Engine::Files::Read(folder.path + "/" + file, 1 << 20);
        return Engine::ParseMessage<Message>(Engine::Inflate(packed.value(), 1 << 20).value()).value();
    }
    void Write(const char* file, const google::protobuf::Message& message) {
        WriteBytes(file, Engine::Deflate(message.SerializeAsString()));
    }
    void WriteBytes(const char* file, std::string_view bytes) { Engine::Files::Write(folder.path + "/" + file, bytes); }

    // Takes effect before the app is made, and 2000 MB lies in the middle range. That is why
    // untouched graphics are 1 throughout these tests.
    const int memory = std::exchange(Engine::ThisDevice().memoryMegabytes, 2000);
    const DataFolder folder;
    Engine::App app;
};

TEST_F(PersistentLocalDataTest, BeginsWithWhatTheDeviceCanBear) {
    struct {
        int memory, graphic;
        bool outline, shadow, highFrameRate;
    } const cases[] = {{2500, 2, true, true, true},
                       {2499, 1, false, true, false},
                       {1250, 1, false, true, false},
                       {1249, 0, false, false, false}};
    // The cases sit on both sides of the limits, which are inclusive: 2500 gets the best settings
    // and 2499 does not, 1250 still has shadows and 1249 does not.
    for (const auto& expected : cases) {
        Engine::ThisDevice().memoryMegabytes = expected.memory;
        // A fresh object takes its defaults from the memory size just set, without reading any
        // file.
        const SettingsData settings;
        EXPECT_EQ(settings.graphic, expected.graphic) << expected.memory;
        EXPECT_EQ(settings.outline, expected.outline) << expected.memory;
        EXPECT_EQ(settings.shadow, expected.shadow) << expected.memory;
        EXPECT_EQ(settings.highFrameRate, expected.highFrameRate) << expected.memory;
    }
    // This first look is enough to create all four files, not only the one for settings.
    EXPECT_EQ(PersistentLocalData::Settings().bgmVolume, 100);
    EXPECT_THAT(Engine::Files::List(folder.path), ElementsAre("KPlayerKsatriyasFile.dat", "PlayerMapFile.dat",
                                                              "PlayerQuickChatFile.dat", "PlayerSettingsFile.dat"));
    EXPECT_EQ(Read<ProtoQuickChatData>("PlayerQuickChatFile.dat").chatattack(7), 227);
    EXPECT_THAT(Read<ProtoMapData>("PlayerMapFile.dat").used_skin(), ElementsAre(0, 100, 200));
    EXPECT_THAT(Read<ProtoKsatriyaLocalData>("KPlayerKsatriyasFile.dat").data(), IsEmpty());
}

TEST_F(PersistentLocalDataTest, SettingsAreKeptAsTheyWereSet) {
    // Zero is a real choice here and must not come back as though nothing had been set.
    PersistentLocalData::SetSkillWheelSensitivity(0);
    PersistentLocalData::SetAutoAttack(true);
    PersistentLocalData::SetBgmVolume(40);
    PersistentLocalData::SetAllMesh(false);
    // The file is read with no call to save in between, so each setter has to write by itself.
    const auto stored = Read<ProtoSettingsData>("PlayerSettingsFile.dat");
    EXPECT_TRUE(stored.auto_attack());
    EXPECT_EQ(stored.bgmvolume(), 40);

    // With 500 MB a new file would begin with graphic 0, so the 1 found below can only come from
    // the stored file.
    Engine::ThisDevice().memoryMegabytes = 500;  // the file came from a better device
    PersistentLocalData::ClearData();
    const SettingsData& settings = PersistentLocalData::Settings();
    EXPECT_EQ(settings.skillWheelSensitivity, 0);
    EXPECT_EQ(settings.graphic, 1);
    EXPECT_TRUE(settings.autoAttack);
    EXPECT_TRUE(settings.allMesh) << "lasts only while the program runs";
}

TEST_F(PersistentLocalDataTest, OneVolumeOfOldBecomesTwo) {
    ProtoSettingsData old;
    // When the single old volume is present it decides both new ones, and the 80 beside it is
    // ignored.
    old.set_gamevolume(40);
    old.set_bgmvolume(80);
    Write("PlayerSettingsFile.dat", old);
    EXPECT_EQ(PersistentLocalData::Settings().bgmVolume, 40);
    EXPECT_EQ(PersistentLocalData::Settings().sfxVolume, 40);
    // Saving must also leave the old volume behind. If it were still in the file, the next reading
    // would turn 50 back into 40.
    PersistentLocalData::SetBgmVolume(50);
    PersistentLocalData::ClearData();
    EXPECT_EQ(PersistentLocalData::Settings().bgmVolume, 50);
    EXPECT_EQ(PersistentLocalData::Settings().sfxVolume, 40);
}

TEST_F(PersistentLocalDataTest, WhoeverFollowsTheSettingsGoesOnAfterAnotherAccountSignedIn) {
    Engine::Owner camera;
    std::vector<int> heard;
    // The listener hangs on the setting itself, so ClearData has to renew the values in place. A
    // new settings object would lose whoever follows the old one.
    PersistentLocalData::Settings().graphic.Changed.Add(&camera, [&](int quality) { heard.push_back(quality); });
    PersistentLocalData::ClearData();
    PersistentLocalData::SetGraphic(2);
    // Only the 2 was heard: clearing and reading back an unchanged value tells nobody.
    EXPECT_THAT(heard, ElementsAre(2));

    // Starting from the stored message keeps all other settings the same, so graphic alone differs
    // on the next reading, and that difference is announced.
    ProtoSettingsData changed = Read<ProtoSettingsData>("PlayerSettingsFile.dat");
    changed.set_graphic(0);
    Write("PlayerSettingsFile.dat", changed);
    PersistentLocalData::ClearData();
    EXPECT_EQ(PersistentLocalData::Settings().graphic, 0);
    EXPECT_THAT(heard, ElementsAre(2, 0));
}

TEST_F(PersistentLocalDataTest, AHeroBeginsWithTheBuildsThatTheGameSuggests) {
    Content::Packer content;
    Engine::Json builds;
    for (int i = 1; i <= 3; ++i) {
        builds.Add(
            Engine::Json().Set("BuildName", "B" + std::to_string(i)).Set("Equipments", Engine::Json().Add(i).Add(107)));
    }
    content.AddJson("data/equipmentbuild", "KSA003", Engine::Json().Set("Builds", builds));
    // Shipped before the hero is first asked for, because a hero's entry is made at the first
    // look.
    folder.Ship(content);

    // Builds count from 0, so index 2 is B3 with equipment 3 and 107. Index 3 is already outside,
    // and so is -1, even for a setter.
    const auto& build = PersistentLocalData::GetEquipmentBuild(KsatriyaId::KSA003, 2);
    EXPECT_EQ(build.name, "B3");
    EXPECT_THAT(build.build, ElementsAre(EquipmentId::EQU0003, EquipmentId::EQU0107));
    EXPECT_EQ(PersistentLocalData::GetMantra(KsatriyaId::KSA003), MantraId::MAN001);
    EXPECT_EQ(PersistentLocalData::GetLastUsedSkin(KsatriyaId::KSA003), KsatriyaSkinId::KSA003_00);
    EXPECT_THROW(PersistentLocalData::GetEquipmentBuild(KsatriyaId::KSA003, 3), std::out_of_range);
    EXPECT_THROW(PersistentLocalData::SetEquipmentBuildName(KsatriyaId::KSA003, "", -1), std::out_of_range);

    const Engine::Log::Capture log;
    EXPECT_EQ(PersistentLocalData::GetEquipmentBuild(KsatriyaId::KSA004, 0).name, "Build A") << "without suggestions";
}

TEST_F(PersistentLocalDataTest, ChoicesForHeroesAreKeptInTheOrderOfTheFirstLook) {
    // Merely asking makes an entry, and as the first look it comes first in the file.
    PersistentLocalData::GetMantra(KsatriyaId::KSA030);
    // Choosing NONE for a hero not yet seen stores nothing, so two entries are expected for three
    // heroes.
    PersistentLocalData::SetMantra(KsatriyaId::KSA010, MantraId::NONE);
    PersistentLocalData::SetMantra(KsatriyaId::KSA004, MantraId::MAN003);
    // An emptied build has to stay empty after reading, and naming it afterwards must not fill it
    // again.
    PersistentLocalData::SetEquipmentBuild(KsatriyaId::KSA004, {}, 1);
    PersistentLocalData::SetEquipmentBuildName(KsatriyaId::KSA004, "Mine", 1);
    PersistentLocalData::SetEquipmentBuildSelectedIndex(KsatriyaId::KSA004, 1);
    PersistentLocalData::SetLastUsedSkin(KsatriyaId::KSA004, KsatriyaSkinId::KSA004_02);
    PersistentLocalData::SetLastUsedYantraPage(KsatriyaId::KSA004, 4);
    PersistentLocalData::SetLastUsedVahana(VahanaSkinId::VHN002);
    const auto stored = Read<ProtoKsatriyaLocalData>("KPlayerKsatriyasFile.dat");
    ASSERT_THAT(stored.data(), SizeIs(2));
    EXPECT_EQ(stored.data(0).key(), 30);

    PersistentLocalData::ClearData();
    EXPECT_EQ(PersistentLocalData::GetMantra(KsatriyaId::KSA004), MantraId::MAN003);
    EXPECT_EQ(PersistentLocalData::GetEquipmentBuild(KsatriyaId::KSA004, 1).name, "Mine");
    EXPECT_THAT(PersistentLocalData::GetEquipmentBuild(KsatriyaId::KSA004, 1).build, IsEmpty());
    EXPECT_EQ(PersistentLocalData::GetEquipmentBuildSelectedIndex(KsatriyaId::KSA004), 1);
    EXPECT_EQ(PersistentLocalData::GetLastUsedSkin(KsatriyaId::KSA004), KsatriyaSkinId::KSA004_02);
    EXPECT_EQ(PersistentLocalData::GetLastUsedYantraPage(KsatriyaId::KSA004), 4);
    EXPECT_EQ(PersistentLocalData::GetLastUsedVahana(), VahanaSkinId::VHN002);
}

TEST_F(PersistentLocalDataTest, QuickChatAndMapsAreKept) {
    // An empty list is replaced by the eight default lines when it is read again, while a list
    // with a single line is kept as it is.
    PersistentLocalData::SetAttackChat({});
    PersistentLocalData::SetBasicChat({QuickChatId::QC102});
    PersistentLocalData::SetUsedMap(MapSkinId::MAP001_01);
    EXPECT_THROW(PersistentLocalData::SetUsedMap(MapSkinId::NONE), std::out_of_range);
    PersistentLocalData::ClearData();
    EXPECT_THAT(PersistentLocalData::QuickChat().listQCBasic, ElementsAre(QuickChatId::QC102));
    EXPECT_THAT(PersistentLocalData::QuickChat().listQCAttack, SizeIs(8)) << "nobody is left without lines";
    EXPECT_EQ(PersistentLocalData::GetUsedMapSkin(1), MapSkinId::MAP001_01);
    // The answer for 3 is a skin of MAP002, whereas 100 is refused.
    EXPECT_EQ(PersistentLocalData::GetUsedMapSkin(3), MapSkinId::MAP002_00);
    EXPECT_THROW(PersistentLocalData::GetUsedMapSkin(100), std::out_of_range);
}

TEST_F(PersistentLocalDataTest, ABrokenFileCostsOnlyItself) {
    const Engine::Log::Capture log;
    // Differs from the default of 1, so a fall back to defaults can be seen below.
    PersistentLocalData::SetGraphic(2);
    PersistentLocalData::SetLastUsedVahana(VahanaSkinId::VHN002);
    const std::string whole = Engine::Files::Read(folder.path + "/PlayerSettingsFile.dat", 1 << 20).value();
    // In turn: an empty file, one cut in half, one that is not compressed at all, and a small one
    // that unpacks to 2 MiB of zeros.
    const std::string broken[] = {"", whole.substr(0, whole.size() / 2), "no settings at all",
                                  Engine::Deflate(std::string(2 << 20, '\0'))};
    for (const std::string& bytes : broken) {
        WriteBytes("PlayerSettingsFile.dat", bytes);
        PersistentLocalData::ClearData();
        EXPECT_EQ(PersistentLocalData::Settings().graphic, 1) << bytes.size();
        // The vahana lives in another file and must survive each round.
        EXPECT_EQ(PersistentLocalData::GetLastUsedVahana(), VahanaSkinId::VHN002);
        // The bad file has been replaced by a readable one holding the defaults.
        EXPECT_EQ(Read<ProtoSettingsData>("PlayerSettingsFile.dat").graphic(), 1) << "mended";
    }

    ProtoKsatriyaLocalData heroes;
    // Hero 3 appears twice and hero 4 has a key without a value. Neither may cost the entries
    // around it, so hero 5, which comes last, is checked too.
    for (const int hero : {3, 3, 4, 5}) {
        auto& entry = *heroes.add_data();
        entry.set_key(hero);
        if (hero != 4) entry.mutable_value()->mutable_equipment_build_collection()->add_builds()->set_name("Kept");
    }
    Write("KPlayerKsatriyasFile.dat", heroes);
    PersistentLocalData::ClearData();
    EXPECT_EQ(PersistentLocalData::GetEquipmentBuild(KsatriyaId::KSA003, 0).name, "Kept");
    EXPECT_NE(PersistentLocalData::GetEquipmentBuild(KsatriyaId::KSA004, 0).name, "Kept");
    EXPECT_EQ(PersistentLocalData::GetEquipmentBuild(KsatriyaId::KSA005, 0).name, "Kept");
}

TEST_F(PersistentLocalDataTest, NothingIsLostWhenTheProgramIsKilledWhileItWrites) {
    // Shared memory lets parent and child see the same counter; after a fork an ordinary variable
    // would be a separate copy in each process.
    const auto shared =
        mmap(nullptr, sizeof(std::atomic<int>), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0);
    auto& written = *new (shared) std::atomic<int>(0);  // the last value whose setter returned
    // Gives the file a value that matches the counter before the first round.
    PersistentLocalData::SetTargetPriority(0);
    for (int round = 0; round < 30; ++round) {
        const int before = written;
        const pid_t writer = fork();
        if (writer == 0) {
            // The child never leaves this loop, so it cannot run on into the rest of the test. The
            // counter moves only after the setter has returned.
            for (int value = before + 1;; ++value) {
                PersistentLocalData::SetTargetPriority(value);
                written = value;
            }
        }
        while (written == before && waitpid(writer, nullptr, WNOHANG) == 0) usleep(10);
        ASSERT_GT(written, before) << "the writer ended by itself";
        // Each round waits 11 microseconds longer, from 0 to 319, so that the kill falls at
        // different moments of a write.
        usleep(unsigned(round * 11));
        kill(writer, SIGKILL);
        // Waiting for the child's end makes sure that nothing touches the file or the counter
        // while they are compared.
        waitpid(writer, nullptr, 0);

        // The parent still holds its own older values, so they are dropped to make it read the
        // file.
        PersistentLocalData::ClearData();
        const int kept = PersistentLocalData::Settings().targetPriority;
        // If the child had counted 5 and was killed during 6, the file may hold 5, or 6 when the
        // write was done but not yet counted. Anything else means a lost or torn write.
        EXPECT_TRUE(kept == written || kept == written + 1) << kept << " after " << written;
        EXPECT_TRUE(PersistentLocalData::Settings().equipInfo);
        // Brings the counter level with the file, so the next writer starts one above what is
        // stored.
        written = kept;
    }
    munmap(shared, sizeof(written));
}

}  // namespace
}  // namespace Client
