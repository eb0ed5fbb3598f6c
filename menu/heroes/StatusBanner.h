// `StatusBanner`: a strip on a card that says how the player comes to play it: free this week, on trial, rented.
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

namespace Menu::Heroes {

class StatusBanner : public Engine::Component, public Engine::IPlainTemplate {
public:
    /// The picture may say it already; a plain strip needs the word.
    void Show(const Engine::SpriteRef& picture, const std::string& word);
    void Hide() { GetObject().SetActive(false); }

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override { f.Beside<Engine::Image>()("words", words); }
    void CompletePlainly() override;

private:
    Engine::Ref<Engine::Text> words;
};

}  // namespace Menu::Heroes
