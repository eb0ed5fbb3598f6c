// `AvatarIcon`: the picture of a player: one of the game's avatars, or one that the player uploaded.
//
//     avatarIcon->SetIconData(info.avatar_icon(), info.user_id());          // the picture may come later
#pragma once

#include "engine/ui/Image.h"
#include "foundation/Patience.h"

namespace Menu {

class AvatarIcon : public Engine::Component {
public:
    /// `avatarIndex` is 0 for an uploaded picture.
    void SetIconData(int avatarIndex, int userId, bool forceShowLoading = false);
    /// Does nothing when there is a picture.
    void SetDefaultAvatarIcon();
    void SetLoading(bool on);
    bool IsLoading() const { return isLoading; }
    void SetActive(bool isActive) { icon->GetObject().SetActive(isActive); }

    void OnCreated() override;
    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override { f("icon", icon)("loadingIcon", loadingIcon); }

private:
    /// False when the picture can't be had yet.
    Engine::Task<bool> Load(int userId, Foundation::Patience::Request request);

    Engine::Ref<Engine::Image> icon;
    Engine::Ref<Engine::SceneObject> loadingIcon;
    Engine::SpriteRef noAvaSprite, defaultSprite;
    /// The last uploaded picture, and its round part that is shown.
    Engine::SpriteRef uploaded, round;
    bool isLoading = false;
    Foundation::Patience loading;
    int shownUser = 0;
};

}  // namespace Menu
