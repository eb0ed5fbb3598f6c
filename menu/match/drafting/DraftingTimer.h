// `DraftingTimer`: how long the players may still choose. It goes on by itself between the server's words, and shows
// its last ten seconds as large numbers. In those, players who choose all at once can't change their hero any more.
#pragma once

#include <vector>

#include "engine/animation/Tween.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

namespace Menu::Match {

class DraftingTimer : public Engine::Component, public Engine::IPlainTemplate {
public:
    /// In seconds, not counting the last ten: in those it goes below 0.
    void SetTime(float timeLeft);

    void OnCreated() override;
    void OnFrame(float dt) override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    void Redraw();
    void ShowStylized(int number);

    Engine::Ref<Engine::Text> draftingTimer;
    Engine::Ref<Engine::Image> stylizedTimer;
    /// The pictures of the large numbers, by number.
    std::vector<Engine::SpriteRef> stylizedNumberSprites;

    float currentTime = 0;
    std::optional<int> currentDisplayedTime;
    bool timeSet = false;
    Engine::Sequence sequence;
};

}  // namespace Menu::Match
