// `ReplayTutorialItem`: a tile for a part of the tutorial that the player may see again.
#pragma once

#include "engine/core/Enum.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"

namespace Menu::Shell {

ENGINE_ENUM(ReplayTutorialType, std::int32_t, Basic = 0, Yantra = 1);

class ReplayTutorialItem : public Engine::Component {
public:
    virtual ReplayTutorialType GetTutorialType() const = 0;
    /// What the tutorial is about.
    void SetData(const std::string& typeValue);
    /// The player wants to see it. With what the tile says.
    Engine::Event<ReplayTutorialType, const std::string&> ReplayTutorialEvent;

    void OnCreated() override;
    void OnDestroyed() override { ReplayTutorialEvent.Clear(); }
    void Fields(Engine::FieldList& f) override { f("picture", picture)("type", type)("goButton", goButton); }

private:
    Engine::Ref<Engine::Image> picture;
    Engine::Ref<Engine::Text> type;
    Engine::Ref<Foundation::Button> goButton;
};

class ReplayTutorialBasicItem : public ReplayTutorialItem {
public:
    ReplayTutorialType GetTutorialType() const override { return ReplayTutorialType::Basic; }
};
class ReplayTutorialYantraItem : public ReplayTutorialItem {
public:
    ReplayTutorialType GetTutorialType() const override { return ReplayTutorialType::Yantra; }
};

}  // namespace Menu::Shell
