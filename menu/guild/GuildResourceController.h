// `GuildResourceController`: what is in the guild's treasury.
#pragma once

#include "engine/ui/Text.h"

namespace Menu::Guilds {

class GuildResourceController : public Engine::Component {
public:
    Engine::Task<void> UpdateResources();

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override { f("coinText", coinText)("citrineText", citrineText); }

private:
    Engine::Ref<Engine::Text> coinText, citrineText;
};

}  // namespace Menu::Guilds
