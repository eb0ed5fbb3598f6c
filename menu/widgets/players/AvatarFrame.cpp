#include "menu/widgets/players/AvatarFrame.h"

#include "client/ClientResourceManager.h"
#include "engine/ui/Sheet.h"

namespace Menu {

ENGINE_COMPONENT(AvatarFrame);
ENGINE_SHEET(AvatarFrame, "frame:1");

void AvatarFrame::SetIconData(Client::FrameId newId) {
    constexpr float Lower = 5;
    frameId = newId;
    Engine::RectTransform& rect = *frame->GetObject().GetRect();
    const Engine::Vec2 place = rect.GetAnchoredPosition();
    if (!defaultY) defaultY = place.y;
    frame->SetSprite(Client::ClientResourceManager::LoadAvatarFrameSprite(frameId));
    rect.SetAnchoredPosition({place.x, *defaultY - (frameId == Client::FrameId{} ? 0 : Lower)});
}

}  // namespace Menu
