// `FragmentCounter`: shows how many fragments the player has of those that a hero or a skin costs.
#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

namespace Menu::Heroes {

class FragmentCounter : public Engine::Component {
public:
    void Show(const Engine::SpriteRef& picture, int count);
    void Hide() { GetObject().SetActive(false); }
    void Fields(Engine::FieldList& f) override { f("fragmentIcon", fragmentIcon)("fragmentQty", fragmentQty); }

private:
    Engine::Ref<Engine::Image> fragmentIcon;
    Engine::Ref<Engine::Text> fragmentQty;
};

}  // namespace Menu::Heroes
