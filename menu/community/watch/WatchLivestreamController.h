// `WatchLivestreamController`: the page of the watch screen on which the player will broadcast his own matches. It has
// its controls, and no service behind them yet.
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "engine/ui/InputField.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "foundation/ToggleButton.h"

namespace Menu::Community {

class WatchLivestreamController : public Foundation::SubMenuController, public Engine::IPlainTemplate {
public:
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;

private:
    void SetRecording(bool on);

    Engine::Ref<Foundation::TabGroup> subTab;
    Engine::Ref<Engine::InputField> titleInput;
    Engine::Ref<Foundation::ToggleButton> micToggleButton, camToggleButton;
    Engine::Ref<Foundation::RadioButton> qualityRadioButton;
    Engine::Ref<Foundation::Button> startButton;
    Engine::Ref<Engine::Image> indicatorImage;
    Engine::Ref<Engine::Text> indicatorText;
    /// The start button's label.
    Engine::Ref<Engine::Text> startText;
    bool recording = false;
};

}  // namespace Menu::Community
