// `EquipmentStatusBox`: one figure that an item gives to its hero: "Attack Damage 32".
#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Parameters.h"

namespace Game {

class EquipmentStatusBox : public Engine::Component {
public:
    void SetData(EquipmentParameter parameter, float value);
    /// For an item with fewer figures. One that does nothing at all says so.
    void Clear(bool doesNothing);

    void Fields(Engine::FieldList& f) override;

private:
    void Show(const Engine::SpriteRef& frame, const std::string& name, const std::string& value,
              const Engine::Color& color);

    Engine::Ref<Engine::Image> statusFrameImage;
    Engine::SpriteRef activeFramesSprite, passiveFrameSprite;
    Engine::Ref<Engine::Text> statusName, statusValue;
};

}  // namespace Game
