// `StatusTable`: a hero's statistics at the highest level, a line for each.
#pragma once

#include "engine/ui/Text.h"
#include "game/ids/KsatriyaId.h"

namespace Menu::Heroes {

class StatusTable : public Engine::Component {
public:
    void Show(Game::KsatriyaId hero);
    void Fields(Engine::FieldList& f) override;

private:
    std::vector<Engine::Ref<Engine::Text>> values;
};

}  // namespace Menu::Heroes
