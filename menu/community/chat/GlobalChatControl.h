// `GlobalChatControl`: the chat of all players on the home screen. It is folded away until the player wants it; a dot
// on its button tells of new lines.
#pragma once

#include "engine/animation/Tween.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ScrollRect.h"
#include "foundation/Button.h"
#include "menu/community/chat/GlobalChat.h"
#include "menu/widgets/HomeWidget.h"

namespace Menu::Community {

/// What was said, and a field to join in.
class GlobalChatPanel : public Engine::Component, public Engine::IPlainTemplate {
public:
    void ShowHistory(std::string text);

    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

    Engine::Ref<Foundation::Button> closeButton;
    Engine::Ref<Engine::InputField> chatInput;

private:
    Engine::Ref<Engine::Text> chatHistory;
    Engine::Ref<Engine::ScrollRect> scrollRect;
};

class GlobalChatControl : public HomeWidget, public Engine::IPlainTemplate {
public:
    void OnMenuChanged(const std::string& path) override { Forget(IsHome(path) ? Show() : Hide()); }

    void OnCreated() override;
    void OnStarted() override { chat.Start(); }
    void OnFrame(float dt) override;
    void OnDestroyed() override { fade.Kill(); }
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    void SetOpen(bool isOpen);
    void SendText(const std::string& text);

    Engine::Ref<Foundation::Button> openButton;
    Engine::Ref<Engine::Image> chatIcon;
    Engine::Ref<Engine::SceneObject> notificationDot;
    Engine::Ref<GlobalChatPanel> chatPanel;
    GlobalChat chat;
    Engine::Tween fade;
};

}  // namespace Menu::Community
