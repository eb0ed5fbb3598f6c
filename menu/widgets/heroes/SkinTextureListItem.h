// `SkinTextureListItem`: one of the looks that a part of a skin can have, to be chosen.
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "foundation/Tappable.h"
#include "game/tables/KsatriyaData.h"

namespace Menu {

/// Shows a texture. Most are plain colours. The first one of a slot, and those that the content doesn't know, have a
/// picture, or else an icon.
void ShowTexture(Engine::Image& image, const Game::SkinTexture& texture, const Engine::SpriteRef& defaultSprite,
                 const Engine::SpriteRef& nodataSprite);

/// The texture of a part with that id. Its id is 0 when there is none.
Game::SkinTexture FindTexture(const Game::SkinPart& part, int id);

/// "Body Gold": the name of the part, and the texture's name or its number. Empty when there is no texture.
std::string GetTextureName(const Game::SkinTexture& texture);

class SkinTextureListItem : public Foundation::Tappable, public Engine::IPlainTemplate {
public:
    Engine::Event<int> TextureSelected;

    void UpdateTextureData(const Game::SkinTexture& texture, bool isOwned);
    void ChangeTextureState(bool selected);
    const Game::SkinTexture& GetCurrentTexture() const { return currentTexture; }

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;
    void CompletePlainly() override;

private:
    Engine::Ref<Engine::Image> textureIcon, border, lockIcon;
    Engine::SpriteRef defaultSprite, nodataSprite, activeSprite, passiveSprite;
    Game::SkinTexture currentTexture;
};

}  // namespace Menu
