// `NewsPageButton`: leads to a page of the news by its number.
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Text.h"
#include "foundation/Tappable.h"

namespace Menu::Rewards {

class NewsPageButton : public Foundation::Tappable, public Engine::IPlainTemplate {
public:
    Engine::Event<int> ButtonUp;

    void SetIndex(int number);
    /// Marks the button when its page is shown.
    void UpdateView(int currentIndex);

    void OnCreated() override;
    void OnDestroyed() override { ButtonUp.Clear(); }
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Image> buttonImage;
    Engine::Ref<Engine::Text> buttonText;
    Engine::SpriteRef activeSprite, normalSprite;
    int index = 0;
};

}  // namespace Menu::Rewards
