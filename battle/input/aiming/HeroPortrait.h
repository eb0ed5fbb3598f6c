// `HeroPortrait`: a hero in a fan of portraits. Allies have a ring for their hit points.
#pragma once

#include "engine/ui/Image.h"

namespace Game {

class KsatriyaView;

class HeroPortrait : public Engine::Component {
public:
    static constexpr bool NeedsRect = true;

    /// Hides the portrait when there is no hero.
    void SetTarget(KsatriyaView* hero);
    const Engine::Ref<KsatriyaView>& GetTarget() const { return target; }
    /// He lives, and the player's side sees him.
    bool CanBeChosen() const;
    void Refresh(bool isSelected);

    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Image> portrait, hpCircle, thisTriangle;
    Engine::SpriteRef activeTriangleSprite, passiveTriangleSprite;
    Engine::Ref<KsatriyaView> target;
};

}  // namespace Game
