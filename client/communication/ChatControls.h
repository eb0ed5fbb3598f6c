// What stands around a text chat: the controls that fold it, and the switches for microphone and voice. Screens without
// an artist's template get their panel with them:
//
//     f.Child<Client::LobbyChat>("textChat").Link("textChat", textChat);
#pragma once

#include "client/communication/TextChat.h"
#include "foundation/Button.h"

namespace Client {

/// Makes the chat panel of parties and rooms lower.
class TextChatControlLobby : public Engine::Component, public Engine::IPlainTemplate {
public:
    static constexpr float HighPanel = 600, LowPanel = 220;

    void Maximize() { Fold(false); }
    void Minimize() { Fold(true); }

    void OnCreated() override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    void Fold(bool isLow);

    Engine::Ref<Foundation::Button> maximizeButton, minimizeButton;
    Engine::SpriteRef maximizedBackground, minimizedBackground;
};

/// While heroes are drafted the panel goes away until the player writes; a mark tells of new messages.
class TextChatControlDrafting : public Engine::Component, public Engine::IPlainTemplate {
public:
    void Maximize() { Fold(false); }
    void Minimize() { Fold(true); }

    void OnCreated() override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    void Fold(bool isAway);

    Engine::Ref<Foundation::Button> minimizeButton;
    /// For players who want to read without writing. A plain panel has one.
    Engine::Ref<Foundation::Button> maximizeButton;
    Engine::Ref<Engine::InputField> chatInput;
    Engine::Ref<Engine::SceneObject> chatBox;
    Engine::Ref<TextChatNotification> notification;
};

class VoiceChatControl : public Engine::Component, public Engine::IPlainTemplate {
public:
    void UpdateUI();
    void ToggleMic();
    Engine::Task<void> ToggleVoice();

    void OnCreated() override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Foundation::Button> micButton, voiceButton;
    Engine::Ref<Engine::Image> micIcon, voiceIcon;
    Engine::SpriteRef micEnabledSprite, micDisabledSprite, voiceEnabledSprite, voiceDisabledSprite;
    /// Without this picture the button goes away while voice is off.
    Engine::SpriteRef micNotActiveSprite;
};

class LobbyChat : public TextChat {
public:
    void Fields(Engine::FieldList& f) override;
};

class DraftingChat : public TextChat {
public:
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;
};

}  // namespace Client
