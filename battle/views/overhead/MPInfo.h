// `MPInfo`: the mana of a hero, on the bar above it.
#pragma once

#include "battle/views/KsatriyaView.h"
#include "engine/ui/Image.h"

namespace Game {

class MPInfo : public Engine::Component {
public:
    void Initialize(KsatriyaView& newView) { view = &newView; }
    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override { f("mpBar", mpBar); }

private:
    Engine::Ref<KsatriyaView> view;
    Engine::Ref<Engine::Image> mpBar;
};

}  // namespace Game
