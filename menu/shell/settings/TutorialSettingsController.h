// `TutorialSettingsController`: the settings' page where players can repeat tutorials.
#pragma once

#include "client/ids/TutorialState.h"
#include "engine/core/Enum.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollRect.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"

namespace Menu::Shell {

ENGINE_ENUM(ReplayTutorialType, std::int32_t, Basic = 0, Yantra = 1);

/// A tile with a tutorial's name, and a button to start it.
class IReplayTutorialListItem : public Engine::Component {
public:
    virtual ReplayTutorialType GetTutorialType() const = 0;
    /// Shows a tutorial's row: "Basic tutorial".
    void SetData(const std::string& typeValue);
    Engine::Event<ReplayTutorialType, const std::string&> ReplayTutorialEvent;

    void OnCreated() override;
    void OnDestroyed() override { ReplayTutorialEvent.Clear(); }
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Image> picture;
    Engine::Ref<Engine::Text> type;
    Engine::Ref<Foundation::Button> goButton;
    /// Only used by artists' templates.
    std::vector<Engine::Ref<Engine::SceneObject>> rewardItemsList, claimedLayerList;
};

class TutorialSettingsController : public Foundation::SubMenuController, public Engine::IPlainTemplate {
public:
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

    /// Converts the step of an older tutorial into milestones. It does so only once on each device; later it returns
    /// `target` unchanged. Nothing calls this yet.
    static int ConvertTutorialState(int target);

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnHidden(const std::string&) override { scrollRect->SetEnabled(false); }
    void OnClosed(const std::string&) override { scrollRect->SetEnabled(false); }
    void OnUnhidden(const std::string& path) override;

private:
    void PlaceTiles(int shownCount);
    float GetItemWidth() const;
    Engine::Task<> LoadData();
    Engine::Task<> ReplayTutorial(ReplayTutorialType replayType, std::string typeText);

    Engine::Ref<Engine::ScrollRect> scrollRect;
    std::vector<Engine::Ref<IReplayTutorialListItem>> listTutorial;
};

}  // namespace Menu::Shell
