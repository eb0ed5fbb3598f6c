// `CommandChatPanel`: the lines that the player can say to another player, below that player's tile in the header. Only
// one such panel is open at a time, and a touch anywhere else closes it. After a command the player has to wait in all of
// them.
#pragma once

#include <vector>

#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "game/ids/QuickChatId.h"

namespace Game {

class CommandChatButton : public Engine::Component, public Engine::IPlainTemplate {
public:
    Engine::Event<int, QuickChatId> OnPressed;  // with the hero's object id

    void SetTarget(int id) { targetId = id; }
    void SetCooldownTime(double newEndTime, double maxTime);

    void OnCreated() override;
    void OnFrame(float dt) override { UpdateCooldownUI(); }
    void OnPointerDown(const Engine::PointerEvent&) override { pressed = true; }
    void OnPointerExited(const Engine::PointerEvent&) override { pressed = false; }
    void OnPointerUp(const Engine::PointerEvent&) override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

    QuickChatId quickChatId = QuickChatId::None;

private:
    void UpdateCooldownUI();

    Engine::Ref<Engine::Image> cooldownImg;
    Engine::Ref<Engine::Text> chatText;
    bool pressed = false;
    int targetId = 0;
    double maxCooldownTime = 1, endTime = 0;  // in real time
};

class CommandChatPanel : public Engine::Component, public Engine::IPlainTemplate {
public:
    /// Raised by each panel that is shown.
    inline static Engine::Event<CommandChatPanel*> Shown;
    inline static Engine::Event<double> ApplyCooldown;

    void SetKsatriya(int objectId);
    void ToggleCommandChat();

    void OnCreated() override;
    void OnFrame(float dt) override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

    /// Opens and closes the panel. It isn't a part of the panel's object.
    Engine::Ref<Foundation::Button> commandChatButton;

private:
    void OnCommandChatPressed(int targetId, QuickChatId quickChatId);
    void OnShow(const CommandChatPanel* panel);

    std::vector<Engine::Ref<CommandChatButton>> commands;
    int ksatriyaObjectId = 0;
    Engine::Vec2 place;                         // its place while nothing is announced
    double cooldownEndTime = 0, shownTime = 0;  // in real time
};

}  // namespace Game
