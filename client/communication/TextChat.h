// `TextChat`: the panel that shows what is written in a chat channel, and writes there. `TextChatNotification`: the
// mark on a folded panel that something new has come.
//
//     textChat->JoinChannel(co_await VoiceCommunicator::Instance().JoiningChannel);
#pragma once

#include "engine/core/Subscriptions.h"
#include "engine/device/VoiceChat.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ScrollRect.h"
#include "engine/ui/Text.h"

namespace Client {

class TextChatNotification : public Engine::Component {
public:
    void Show();
    void Hide();
    void SetEnabled(bool enabled);
    /// On a plain template: its mark is a dot on that button.
    void StandOn(Engine::SceneObject& button);

    void OnCreated() override { Hide(); }
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::SceneObject> targetObject;
    bool active = true;
};

class TextChat : public Engine::Component, public Engine::IPlainTemplate {
public:
    /// Shows what waits there and what comes, and nothing more of the channel before it.
    void JoinChannel(const Engine::Ref<Engine::ChatChannel>& channel);
    void SendText(const std::string& text);
    /// Goes to the newest line, once the panel is laid out.
    void ShowNewest() { goingDown = GoDown(); }

    void OnCreated() override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    Engine::Ref<TextChatNotification> notification;

private:
    Engine::Task<void> GoDown();
    void OnNewMessage();
    void ShowMessages();
    void AddLine(const std::string& line);
    Engine::Task<void> JoinAgain();

    Engine::Ref<Engine::Text> chatLog;
    Engine::Ref<Engine::ScrollRect> chatLogScrollRect;
    Engine::Ref<Engine::InputField> chatInput;
    Engine::Ref<Engine::ChatChannel> currentChannel;
    Engine::Subscriptions following;
    Engine::Task<void> goingDown;
};

}  // namespace Client
