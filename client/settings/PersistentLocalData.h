// `PersistentLocalData`: what the player chose on this device. Four small files hold it, for all accounts alike.
//
//     if (PersistentLocalData::Settings().autoAttack) ...
//     PersistentLocalData::SetGraphic(2);                     // tells whoever follows it, and is on the disk on return
//     PersistentLocalData::SetMantra(hero, MantraId::MAN002);
//
// The files are read at the first question. One that can't be read counts as missing: its part begins anew, the others
// stay. A choice that can't be written is logged, and holds until the program ends. References to heroes' builds last
// until the next `ClearData`; the settings and whoever follows them outlast it.
#pragma once

#include <deque>
#include <utility>
#include <vector>

#include "client/settings/KsatriyaAdjustmentData.h"
#include "client/settings/LocalChoices.h"
#include "client/settings/SettingsData.h"
#include "game/ids/VahanaSkinId.h"

namespace Client {

struct PersistentData {
    SettingsData settingsData;
    QuickChatLocalData quickChatData;
    /// In the order in which they were first asked for.
    std::deque<std::pair<Game::KsatriyaId, KsatriyaAdjustmentData>> ksatriyaLocalData;
    Game::VahanaSkinId vahana = Game::VahanaSkinId::VHN000;
    MapLocalData mapData;
};

namespace PersistentLocalData {

// In the device's folder for data.
inline constexpr const char* KsatriyaFile = "KPlayerKsatriyasFile.dat";
inline constexpr const char* MapFile = "PlayerMapFile.dat";
inline constexpr const char* QuickChatFile = "PlayerQuickChatFile.dat";
inline constexpr const char* SettingsFile = "PlayerSettingsFile.dat";

/// Reads the files again at the next question.
void ClearData();

// ---- Settings ----
SettingsData& Settings();
#define CLIENT_DECLARE_SETTER(Type, field, Setter, standard, saves) void Setter(Type value);
CLIENT_SETTINGS(CLIENT_DECLARE_SETTER)
#undef CLIENT_DECLARE_SETTER

// ---- For each hero. A slot without a build throws ----
Game::MantraId GetMantra(Game::KsatriyaId hero);
/// `NONE` changes nothing.
void SetMantra(Game::KsatriyaId hero, Game::MantraId mantra);
int GetEquipmentBuildSelectedIndex(Game::KsatriyaId hero);
void SetEquipmentBuildSelectedIndex(Game::KsatriyaId hero, int index);
const EquipmentBuild& GetEquipmentBuild(Game::KsatriyaId hero, int slot);
void SetEquipmentBuild(Game::KsatriyaId hero, std::vector<Game::EquipmentId> build, int slot);
void SetEquipmentBuildName(Game::KsatriyaId hero, std::string name, int slot);
Game::KsatriyaSkinId GetLastUsedSkin(Game::KsatriyaId hero);
void SetLastUsedSkin(Game::KsatriyaId hero, Game::KsatriyaSkinId skin);
int GetLastUsedYantraPage(Game::KsatriyaId hero);
void SetLastUsedYantraPage(Game::KsatriyaId hero, int page);

// ---- Mount ----
Game::VahanaSkinId GetLastUsedVahana();
void SetLastUsedVahana(Game::VahanaSkinId skin);

// ---- Quick chat ----
const QuickChatLocalData& QuickChat();
void SetBasicChat(std::vector<Game::QuickChatId> lines);
void SetAttackChat(std::vector<Game::QuickChatId> lines);
void SetDefenseChat(std::vector<Game::QuickChatId> lines);

// ---- Maps ----
const std::vector<MapSkinId>& GetUsedMapSkin();
/// The chosen skin of the mode's map, or else the map's first one. Throws for a mode without a map of its own.
MapSkinId GetUsedMapSkin(int gameMode);
void SetUsedMap(MapSkinId skin);

}  // namespace PersistentLocalData
}  // namespace Client
