// The choices for a player's picture: `AvatarListItem` is a picture, `AvatarFrameListItem` a frame around it. Those
// that the player doesn't own are locked.
#pragma once

#include "engine/ui/Text.h"
#include "foundation/Tappable.h"
#include "menu/widgets/players/AvatarFrame.h"
#include "menu/widgets/players/AvatarIcon.h"

namespace Menu::Profile {

class DecorationItem : public Foundation::Tappable {
public:
    /// Nothing while nobody knows: it has no lock then, and can't be chosen.
    void SetOwned(std::optional<bool> owned);
    bool IsOwned() const { return isOwned; }
    int GetId() const { return id; }
    void SetSelected(bool isSelected) { selectedFrameObject->SetActive(isSelected); }
    void Fields(Engine::FieldList& f) override;

protected:
    int id = 0;

private:
    Engine::Ref<Engine::SceneObject> lockLayer, selectedFrameObject;
    bool isOwned = false;
};

class AvatarListItem : public DecorationItem {
public:
    void SetData(int avatar) { avatarIcon->SetIconData(id = avatar, 0); }
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<AvatarIcon> avatarIcon;
};

class AvatarFrameListItem : public DecorationItem {
public:
    void SetData(int frameId);
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<AvatarFrame> avatarFrame;
    Engine::Ref<Engine::Text> frameName, frameInfo;
};

}  // namespace Menu::Profile
