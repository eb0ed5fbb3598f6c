// `AvatarFrame`: the frame that a player has chosen for his picture.
#pragma once

#include "client/ids/AvatarId.h"
#include "engine/ui/Image.h"

namespace Menu {

class AvatarFrame : public Engine::Component {
public:
    void SetIconData(Client::FrameId newId);
    void SetIconData(int frameIndex) { SetIconData(Client::FrameId(frameIndex)); }
    void SetActive(bool isActive) { frame->GetObject().SetActive(isActive); }
    Client::FrameId GetFrameId() const { return frameId; }

    void Fields(Engine::FieldList& f) override { f("frame", frame); }

private:
    Engine::Ref<Engine::Image> frame;
    Client::FrameId frameId{};
    /// A frame hangs a little lower than the picture.
    float lowered = 0;
};

}  // namespace Menu
