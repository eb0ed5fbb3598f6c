// `BuffUIManager`: the buffs of the player's hero in a row. Holding one tells what it does. A raksatriya has none to
// show.
#pragma once

#include <vector>

#include "battle/hud/status/BuffUIIcon.h"
#include "engine/core/Subscriptions.h"
#include "engine/ui/Canvas.h"

namespace Game {

class KsatriyaView;

class BuffUIManager : public Engine::Component {
public:
    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    void OnPlayerKsatriyaChanged(KsatriyaView* view);
    void OnKsatriyaBuffListChanged();
    void OnBuffIconInputDown(int slotIndex);
    void OnBuffIconInputUp();

    Engine::Ref<Engine::SceneObject> buffList, descriptionContainer;
    std::vector<Engine::Ref<BuffUIIcon>> iconList;
    Engine::Ref<Engine::Text> descriptionText;

    Engine::Ref<KsatriyaView> ksatriyaView;
    Engine::Subscriptions hero;
};

}  // namespace Game
