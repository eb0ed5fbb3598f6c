// `BatteryIndicator`: how full the phone's battery is, and whether it is being charged.
#pragma once

#include "engine/scene/Component.h"
#include "engine/ui/Image.h"

namespace Game {

class BatteryIndicator : public Engine::Component {
public:
    void OnCreated() override;
    void OnStarted() override { Forget(Watch()); }
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Task<void> Watch();
    void CheckBattery();

    Engine::Ref<Engine::Image> batteryIcon, chargeIcon;
    Engine::SpriteRef battery25, battery50, battery75, battery100;
};

}  // namespace Game
