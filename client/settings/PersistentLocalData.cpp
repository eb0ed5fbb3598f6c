/*
 * Keeps the player's choices in one cached object, backed by four packed files. Each getter and
 * setter goes through `CachedData`, which reads all four files when the cache isn't current; a
 * setter then changes the cache and rewrites the one file that the choice belongs to. `ClearData`
 * only marks the cache as old, so the settings object and its listeners live on and take over new
 * values at the next reading. Teardown is what destroys the object.
 */
#include "client/settings/PersistentLocalData.h"

#include <algorithm>
#include <optional>

#include "client/settings/LocalSettings.pb.h"
#include "engine/core/App.h"
#include "engine/core/Deflate.h"
#include "engine/core/Files.h"
#include "engine/core/Log.h"
#include "engine/core/Message.h"
#include "engine/device/Folders.h"

namespace Client::PersistentLocalData {

using namespace Game;
using namespace Trivanta::LocalData;

namespace {

// The limit holds for the packed file and again for its unpacked content, so a small file can't
// unpack to any size.
constexpr std::size_t LargestFile = 1 << 20;

std::optional<PersistentData> cached;
// Kept apart from `cached`, because the files must be read again without destroying the settings
// that others follow.
bool isCurrent = false;

void Clear() {
    cached.reset();
    isCurrent = false;
}
ENGINE_PHASE(Engine::Phase::Teardown, Clear);

std::string PathOf(const char* file) { return Engine::GetFolders().data + "/" + file; }

/// On a full disk a choice holds until the program ends.
void Save(const char* file, const google::protobuf::Message& message) {
    // The cache already holds the new value here, so a failed write costs the player nothing until
    // the files are read again.
    try {
        Engine::Files::Keep(PathOf(file), Engine::Deflate(message.SerializeAsString()));
    } catch (const std::exception& error) {
        Engine::Log::Exception(error);
    }
}

// ---- One file each ----

void SaveSettingsData() { Save(SettingsFile, cached->settingsData.ToProto()); }
void SaveQuickChatData() { Save(QuickChatFile, cached->quickChatData.ToProto()); }
void SaveMapData() { Save(MapFile, cached->mapData.ToProto()); }
// Heroes and the mount share a file, so changing either writes both.
void SaveKsatriyaData() {
    ProtoKsatriyaLocalData message;
    for (const auto& [hero, data] : cached->ksatriyaLocalData) {
        auto& entry = *message.add_data();
        entry.set_key(static_cast<int>(hero));
        *entry.mutable_value() = data.ToProto();
    }
    message.set_used_vahana(static_cast<int>(cached->vahana));
    Save(KsatriyaFile, message);
}

/// Hands the message of a file to `takeOver`. Without one that can be read it takes `standard`, which then becomes the
/// file.
template <class Message>
void Load(const char* file, void (*takeOver)(const Message&), void (*save)(), const Message& standard = {}) {
    // Reading, unpacking and parsing each give nothing on failure, and the next step is then
    // skipped. `packed` alone tells a missing file, which is normal at the first start, from a
    // broken one, which is logged.
    const auto packed = Engine::Files::Read(PathOf(file), LargestFile);
    // No choices at all still pack to some bytes: an empty file is what a failed disk leaves.
    const auto bytes = packed && !packed->empty() ? Engine::Inflate(*packed, LargestFile) : std::nullopt;
    const auto message = bytes ? Engine::ParseMessage<Message>(*bytes) : std::nullopt;
    // Comes before `save`, which writes what the cache holds and not the message.
    takeOver(message ? *message : standard);
    if (message) return;
    if (packed) Engine::Log::Error("{} is broken and begins anew", file);
    save();
}

// Needs a filled `cached`: call `CachedData` first, except while loading.
KsatriyaAdjustmentData* Find(KsatriyaId hero) {
    auto& heroes = cached->ksatriyaLocalData;
    const auto found = std::ranges::find(heroes, hero, [](const auto& entry) { return entry.first; });
    return found == heroes.end() ? nullptr : &found->second;
}

void LoadKsatriyaData(const ProtoKsatriyaLocalData& message) {
    // The cache outlives `ClearData`, so the heroes of the last reading would otherwise be taken
    // for duplicates below.
    cached->ksatriyaLocalData.clear();
    for (const auto& entry : message.data()) {
        const KsatriyaId hero{entry.key()};
        // An entry needs its builds, and the first entry of a hero wins. A hero skipped here gets
        // the first choices when next asked for, and the next save of this file leaves the broken
        // entry out.
        if (entry.value().has_equipment_build_collection() && !Find(hero)) {
            cached->ksatriyaLocalData.emplace_back(hero, entry.value());
        } else {
            Engine::Log::Error("{} has a broken entry for {}", KsatriyaFile, TextOf(hero));
        }
    }
    cached->vahana = VahanaSkinId(message.used_vahana());
}
void LoadQuickChatData(const ProtoQuickChatData& message) { cached->quickChatData = QuickChatLocalData(message); }
void LoadMapData(const ProtoMapData& message) { cached->mapData = MapLocalData(message); }
void LoadSettingsData(const ProtoSettingsData& message) { cached->settingsData.Load(message); }

// ---- All of it ----

PersistentData& CachedData() {
    // The flag is set before anything is read. A settings handler that asks for a choice during
    // the reading thus gets the cache as it stands, instead of starting the reading over.
    if (!std::exchange(isCurrent, true)) {
        if (!cached) cached.emplace();
        Load(KsatriyaFile, LoadKsatriyaData, SaveKsatriyaData);
        Load(QuickChatFile, LoadQuickChatData, SaveQuickChatData);
        Load(MapFile, LoadMapData, SaveMapData);
        // Last, because handlers of the settings may ask for anything else.
        Load(SettingsFile, LoadSettingsData, SaveSettingsData, SettingsData().ToProto());
    }
    return *cached;
}

KsatriyaAdjustmentData& AdjustmentOf(KsatriyaId hero) {
    // Must come before `Find`, since this call creates and fills the cache.
    auto& heroes = CachedData().ksatriyaLocalData;
    KsatriyaAdjustmentData* data = Find(hero);
    // Adding to the end of a deque leaves references to its other elements valid, so a build
    // handed out earlier survives a question about a new hero. The new entry reaches the disk with
    // the next save of the heroes' file.
    return data ? *data : heroes.emplace_back(hero, hero).second;
}

}  // namespace

void ClearData() { isCurrent = false; }

SettingsData& Settings() { return CachedData().settingsData; }

#define CLIENT_DEFINE_SETTER(Type, field, Setter, standard, saves) \
    void Setter(Type value) {                                      \
        Settings().field = value;                                  \
        if (saves) SaveSettingsData();                             \
    }
// Makes one setter for each entry of `CLIENT_SETTINGS`. The assignment comes first, because the
// save writes the cache; entries whose `saves` is false change in memory only.
CLIENT_SETTINGS(CLIENT_DEFINE_SETTER)
#undef CLIENT_DEFINE_SETTER

// ---- Heroes ----

MantraId GetMantra(KsatriyaId hero) { return AdjustmentOf(hero).usedMantra; }
void SetMantra(KsatriyaId hero, MantraId mantra) {
    if (mantra == MantraId::NONE) return;
    AdjustmentOf(hero).usedMantra = mantra;
    SaveKsatriyaData();
}

int GetEquipmentBuildSelectedIndex(KsatriyaId hero) { return AdjustmentOf(hero).equipmentBuild.selectedIndex; }
void SetEquipmentBuildSelectedIndex(KsatriyaId hero, int index) {
    AdjustmentOf(hero).equipmentBuild.selectedIndex = index;
    SaveKsatriyaData();
}

const EquipmentBuild& GetEquipmentBuild(KsatriyaId hero, int slot) {
    return AdjustmentOf(hero).equipmentBuild.At(slot);
}
void SetEquipmentBuild(KsatriyaId hero, std::vector<EquipmentId> build, int slot) {
    // A slot that doesn't exist throws here, before anything is saved.
    AdjustmentOf(hero).equipmentBuild.At(slot).build = std::move(build);
    SaveKsatriyaData();
}
void SetEquipmentBuildName(KsatriyaId hero, std::string name, int slot) {
    AdjustmentOf(hero).equipmentBuild.At(slot).name = std::move(name);
    SaveKsatriyaData();
}

KsatriyaSkinId GetLastUsedSkin(KsatriyaId hero) {
    const KsatriyaSkinId skin = AdjustmentOf(hero).usedSkin;
    // A stored `NONE` stands for the hero's own looks: hero 12 gets 1200.
    return skin == KsatriyaSkinId::NONE ? GetBaseSkin(hero) : skin;
}
void SetLastUsedSkin(KsatriyaId hero, KsatriyaSkinId skin) {
    AdjustmentOf(hero).usedSkin = skin;
    SaveKsatriyaData();
}

int GetLastUsedYantraPage(KsatriyaId hero) { return AdjustmentOf(hero).usedYantra; }
void SetLastUsedYantraPage(KsatriyaId hero, int page) {
    AdjustmentOf(hero).usedYantra = page;
    SaveKsatriyaData();
}

VahanaSkinId GetLastUsedVahana() { return CachedData().vahana; }
void SetLastUsedVahana(VahanaSkinId skin) {
    CachedData().vahana = skin;
    SaveKsatriyaData();
}

// ---- Quick chat and maps ----

const QuickChatLocalData& QuickChat() { return CachedData().quickChatData; }
void SetBasicChat(std::vector<QuickChatId> lines) {
    CachedData().quickChatData.listQCBasic = std::move(lines);
    SaveQuickChatData();
}
void SetAttackChat(std::vector<QuickChatId> lines) {
    CachedData().quickChatData.listQCAttack = std::move(lines);
    SaveQuickChatData();
}
void SetDefenseChat(std::vector<QuickChatId> lines) {
    CachedData().quickChatData.listQCDefense = std::move(lines);
    SaveQuickChatData();
}

const std::vector<MapSkinId>& GetUsedMapSkin() { return CachedData().mapData.usedSkin; }
MapSkinId GetUsedMapSkin(int gameMode) {
    // Mode 3 reads index 2, and falls back to skin 300 if that holds `NONE`. Mode 0 turns into a
    // huge index, so `at` throws.
    const MapSkinId used = GetUsedMapSkin().at(static_cast<std::size_t>(gameMode - 1));
    return used == MapSkinId::NONE ? MapSkinId(gameMode * 100) : used;
}
void SetUsedMap(MapSkinId skin) {
    // Throws for an unknown map, which leaves both the cache and the file as they were.
    CachedData().mapData.SetUsedSkin(skin);
    SaveMapData();
}

}  // namespace Client::PersistentLocalData
