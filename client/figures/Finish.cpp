/*
 * Joins the player's settings for outline and shadow with a single night flag, shared by all maps,
 * into the finish for battles, and takes the map's light from that flag.
 */
#include "client/figures/Finish.h"

#include "client/settings/PersistentLocalData.h"

namespace Client {

namespace {

bool isNight = false;

}  // namespace

void SetNight(bool on) { isNight = on; }

Finish GetBattleFinish() {
    const SettingsData& settings = PersistentLocalData::Settings();
    return (settings.outline ? Finish::Outlined : Finish::None) | (settings.shadow ? Finish::Shadowed : Finish::None) |
           (isNight ? Finish::Moonlit : Finish::None);
}

Engine::Color GetMapLight() { return isNight ? Moonlight : Engine::Color{}; }

}  // namespace Client
