// `MapDisplay`: three pictures of a map's skin, which the player can swipe through. It also shows whether he owns the
// skin.
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Image.h"
#include "menu/heroes/CatalogueCard.h"
#include "menu/heroes/TrialTime.h"

namespace Menu::Heroes {

/// The area in which the player swipes.
class MapSlider : public Engine::Component {
public:
    /// 1 for the next picture, -1 for the one before.
    Engine::Event<int> Slide;

    void OnDragEnded(const Engine::PointerEvent& event) override;
    void OnDestroyed() override { Slide.Clear(); }
};

class MapDisplay : public Engine::Component, public Engine::IPlainTemplate {
public:
    void UpdateMapInfo(const CatalogueItem& skin, int trialDuration);
    void Close();

    void OnCreated() override;
    void OnFrame(float dt) override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    void Slide(int direction);
    void ShowPreview();

    Engine::Ref<Engine::Text> mapName, mapState;
    std::vector<Engine::Ref<Engine::Image>> previewIndicator;
    Engine::Ref<Engine::Image> previewA, previewB;
    Engine::SpriteRef activeIndicator, inactiveIndicator;
    Engine::Ref<MapSlider> slider;

    int shownId = 0, currentSlideIndex = 0;
    bool isA = true;
    std::vector<Engine::SpriteRef> loadedPreviews;
    TrialTime trial;
};

}  // namespace Menu::Heroes
