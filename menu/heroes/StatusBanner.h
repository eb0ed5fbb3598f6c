// `StatusBanner`: a strip on a hero's or a skin's card that tells why the player can use it: free this week, on trial,
// or rented.
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

namespace Menu::Heroes {

class StatusBanner : public Engine::Component, public Engine::IPlainTemplate {
public:
    /// `word` is only shown when there is no picture.
    void Show(const Engine::SpriteRef& picture, const std::string& word);
    void Hide() { GetObject().SetActive(false); }

    void Fields(Engine::FieldList& f) override { f.Beside<Engine::Image>()("words", words); }
    void CompletePlainly() override;

private:
    Engine::Ref<Engine::Text> words;
};

}  // namespace Menu::Heroes
