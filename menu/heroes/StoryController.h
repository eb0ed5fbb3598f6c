// `StoryController`: the page that tells where a hero comes from.
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "engine/ui/ScrollRect.h"
#include "engine/ui/Text.h"
#include "menu/widgets/heroes/KsatriyaSubPanel.h"

namespace Menu::Heroes {

// Show is given a skin, but the texts are looked up by its hero, so skins of the same hero lead to
// the same story.
class StoryController : public KsatriyaSubPanel, public Engine::IPlainTemplate {
public:
    std::string GetPath() const override { return "story"; }
    void Show(Game::KsatriyaSkinId skin) override;
    void Fields(Engine::FieldList& f) override;
    // Puts the story's text into the scroll area.
    void CompletePlainly() override;

private:
    Engine::Ref<Engine::Text> loreTitle, lore;
    Engine::Ref<Engine::ScrollRect> scrollRect;
};

}  // namespace Menu::Heroes
