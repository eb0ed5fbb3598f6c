// `KsatriyaIcon`: the portrait of a hero.
#pragma once

#include "engine/ui/Image.h"
#include "game/ids/KsatriyaId.h"

namespace Menu {

// Displays one hero and remembers which. SetData is virtual, so a subclass can react to a new
// hero.
class KsatriyaIcon : public Engine::Component {
public:
    virtual void SetData(Game::KsatriyaId ksaId);
    Game::KsatriyaId GetKsatriyaId() const { return ksatriyaId; }

    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Image> ksatriyaIcon;
    // Optional picture for NONE.
    Engine::SpriteRef noKsatriyaSprite;
    Game::KsatriyaId ksatriyaId = Game::KsatriyaId::NONE;
};

}  // namespace Menu
