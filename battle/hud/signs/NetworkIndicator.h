// `NetworkIndicator`: which network the phone uses, and how strong its signal is. It has no bars while the battle server
// can't be reached.
#pragma once

#include <array>

#include "engine/device/Handset.h"
#include "engine/scene/Component.h"
#include "engine/ui/Image.h"

namespace Game {

class NetworkIndicator : public Engine::Component {
public:
    void OnCreated() override;
    void OnStarted() override { Forget(Watch()); }
    void Fields(Engine::FieldList& f) override;

private:
    /// By the number of bars.
    using Bars = std::array<Engine::SpriteRef, 5>;

    Engine::Task<void> Watch();
    void CheckNetwork();
    void Show(const Bars& bars, int level);

    /// All bars, behind those that are lit.
    Engine::Ref<Engine::Image> networkBaseIcon;
    Engine::Ref<Engine::Image> networkIcon;
    Bars data, wifi;

    Engine::Reachability lastNetworkReachability = Engine::Reachability::None;
    int lastLevel = -1;
    bool isServerLost = false;
};

}  // namespace Game
