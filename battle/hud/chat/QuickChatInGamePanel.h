// `QuickChatInGamePanel`: the player says one of his prepared lines to the team: a button for each kind opens those
// that he has chosen. Then he has to wait a little.
#pragma once

#include <array>
#include <vector>

#include "battle/hud/chat/QuickChatButton.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Text.h"
#include "game/ids/QuickChatId.h"

namespace Game {

/// One of the lines.
class QuickChatInGameSlot : public Engine::Component, public Engine::IPlainTemplate {
public:
    Engine::Event<QuickChatId> OnChooseChat;

    void Initialize();
    void UpdateData(QuickChatId id);

    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Text> chatText;
    Engine::Ref<Foundation::Button> chooseButton;
    QuickChatId chatId = QuickChatId::None;
};

class QuickChatInGamePanel : public Engine::Component, public Engine::IPlainTemplate {
public:
    Engine::Event<int, QuickChatId> ShowQuickChatEvent;  // with the own hero's object id

    void OnCreated() override;
    void OnFrame(float dt) override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    struct Category {
        QuickChatType type;
        Engine::Ref<QuickChatButton> button;
        std::vector<QuickChatId> lines;
    };

    void RefreshQcList(const Category& category);
    void SetOpen(bool on);
    void Close();
    void ChooseChatEventHandler(QuickChatId chatId);
    void CooldownButton();

    std::array<Category, 3> categories{{{QuickChatType::Attack}, {QuickChatType::Defense}, {QuickChatType::Basic}}};
    /// Areas beside the list that close it. They leave the stick free.
    Engine::Ref<Foundation::Button> hideTopLeftButton, hideHalfRightButton;
    Engine::Ref<Engine::SceneObject> qcListCanvas;
    std::vector<Engine::Ref<QuickChatInGameSlot>> inGameChatList;

    QuickChatType currType = QuickChatType::None;
    float cooldownTime = 0;
};

}  // namespace Game
