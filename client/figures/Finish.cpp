#include "client/figures/Finish.h"

#include "client/settings/PersistentLocalData.h"
#include "engine/scene/Component.h"

namespace Client {

namespace {

int moons = 0;  // in the open scenes

}  // namespace

class Moon : public Engine::Component {
public:
    void OnEnabled() override { ++moons; }
    void OnDisabled() override { --moons; }
};
ENGINE_COMPONENT(Moon);

Finish GetBattleFinish() {
    const SettingsData& settings = PersistentLocalData::Settings();
    return (settings.outline ? Finish::Outlined : Finish::None) | (settings.shadow ? Finish::Shadowed : Finish::None) |
           (moons > 0 ? Finish::Moonlit : Finish::None);
}

Engine::Color GetMapLight() { return moons > 0 ? Moonlight : Engine::Color{}; }

}  // namespace Client
