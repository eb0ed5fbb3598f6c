// `NotificationIcon`: a unit of an announcement: a hero's portrait, or what stands for other units, in its side's
// frame.
#pragma once

#include "engine/scene/Component.h"
#include "engine/ui/Image.h"
#include "game/ObjectType.h"

namespace Game {

class IObject;

class NotificationIcon : public Engine::Component {
public:
    /// None hides it.
    void SetNotificationIcon(const IObject* unit, bool isAlly);
    /// Shows a whole kind of unit. Only minions have such a picture.
    void SetNotificationIcon(ObjectType objectType, bool isAlly);

    void Fields(Engine::FieldList& f) override;

private:
    void SetFrame(bool isAlly);

    Engine::Ref<Engine::Image> unitIcon, frame;
    Engine::SpriteRef blueFrame, redFrame;
};

}  // namespace Game
