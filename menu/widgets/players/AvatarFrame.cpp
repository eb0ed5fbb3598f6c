/*
 * Shows the frame for an id, and shifts it down while the id isn't the default one.
 */
#include "menu/widgets/players/AvatarFrame.h"

#include "client/ClientResourceManager.h"
#include "engine/ui/Sheet.h"

namespace Menu {

ENGINE_COMPONENT(AvatarFrame);
ENGINE_SHEET(AvatarFrame, "frame:1");

void AvatarFrame::SetIconData(Client::FrameId newId) {
    constexpr float Lower = 5;
    frameId = newId;
    frame->SetSprite(Client::ClientResourceManager::LoadAvatarFrameSprite(frameId));
    // Moves by the difference, so that repeated calls don't add up: from no frame to one is 0 - 5
    // = -5, to another frame 0, and back to none +5.
    const float before = std::exchange(lowered, frameId == Client::FrameId{} ? 0 : Lower);
    frame->GetObject().GetRect()->Move({0, before - lowered});
}

}  // namespace Menu
