// `SettingsData`: the player's settings, each an observable value.
//
//     PersistentLocalData::Settings().graphic.Changed.Add(this, &Camera::SetQuality);
//
// They are read and followed here, and changed through the setters of `PersistentLocalData`, which also save them. What
// the message of the settings' file has a field for is kept, the rest lasts until the program ends.
#pragma once

#include "game/mvc/Observable.h"

namespace Trivanta::LocalData {
class ProtoSettingsData;
}

namespace Client {

/// Type, field, setter, default, and whether the setter writes the file.
#define CLIENT_SETTINGS(SETTING)                                                        \
    SETTING(bool, outline, SetOutline, false, true)                                     \
    SETTING(int, graphic, SetGraphic, 1, true)                                          \
    SETTING(int, cameraDistance, SetCameraDistance, 1, true)                            \
    SETTING(bool, shadow, SetShadow, true, true)                                        \
    SETTING(bool, damageText, SetDamageText, true, true)                                \
    SETTING(bool, highFrameRate, SetHighFrameRate, false, true)                         \
    SETTING(bool, networkSpeedMode, SetNetworkSpeedMode, false, true)                   \
    SETTING(bool, equipInfo, SetEquipInfo, true, true)                                  \
    SETTING(bool, targetInfo, SetTargetInfo, false, true)                               \
    SETTING(bool, extrapolation, SetExtrapolation, false, true)                         \
    SETTING(int, avgThresholdExtrapolation, SetExtrapolationAvgPingThreshold, 0, false) \
    SETTING(int, spikeThresholdExtrapolation, SetExtrapolationSpikeThreshold, 0, false) \
    SETTING(bool, jungleDecal, SetJungleDecal, true, false)                             \
    SETTING(bool, laneDecal, SetLaneDecal, true, false)                                 \
    SETTING(bool, allMesh, SetAllMesh, true, false)                                     \
    SETTING(int, aimingMethod, SetAimingMethod, 0, true)                                \
    SETTING(int, targetPriority, SetTargetPriority, 0, true)                            \
    SETTING(bool, autoAttack, SetAutoAttack, false, true)                               \
    SETTING(bool, heroLock, SetHeroLock, false, true)                                   \
    SETTING(bool, autoLevelUpSkill, SetAutoLevelUpSkill, false, true)                   \
    SETTING(bool, autoBuyEquipment, SetAutoBuyEquipment, false, true)                   \
    SETTING(int, skillCancelation, SetSkillCancelation, 0, true)                        \
    SETTING(int, movementWheelType, SetMovementWheelType, 0, true)                      \
    SETTING(float, skillWheelSensitivity, SetSkillWheelSensitivity, 1, true)            \
    SETTING(bool, bgm, SetBgm, true, true)                                              \
    SETTING(bool, sfx, SetSfx, true, true)                                              \
    SETTING(float, bgmVolume, SetBgmVolume, 100, true)                                  \
    SETTING(float, sfxVolume, SetSfxVolume, 100, true)                                  \
    SETTING(float, micVolume, SetMicVolume, 0, true)                                    \
    SETTING(float, chatVolume, SetChatVolume, 0, true)                                  \
    SETTING(int, language, SetLanguage, 0, true)

class SettingsData {
public:
    /// Begins with the graphics that suit this device.
    SettingsData();

    /// Takes over what the message says, and the defaults of what it never says. Only what changes is announced.
    void Load(const Trivanta::LocalData::ProtoSettingsData& message);
    Trivanta::LocalData::ProtoSettingsData ToProto() const;

#define CLIENT_DECLARE_SETTING(Type, field, Setter, standard, saves) Game::ObservableValue<Type> field = Type(standard);
    CLIENT_SETTINGS(CLIENT_DECLARE_SETTING)
#undef CLIENT_DECLARE_SETTING
};

}  // namespace Client
