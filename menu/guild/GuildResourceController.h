// `GuildResourceController`: what is in the guild's treasury.
#pragma once

#include "engine/ui/Text.h"
#include "menu/widgets/Reading.h"

namespace Menu::Guilds {

// The event handlers are added once in OnCreated and stay while it is disabled. Only the reading
// follows the enabled state: OnEnabled begins it, OnDisabled stops it.
class GuildResourceController : public Engine::Component {
public:
    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override { reading.Stop(); }
    void Fields(Engine::FieldList& f) override { f("coinText", coinText)("citrineText", citrineText); }

private:
    Engine::Task<void> UpdateResources();

    Engine::Ref<Engine::Text> coinText, citrineText;
    Reading reading;
};

}  // namespace Menu::Guilds
