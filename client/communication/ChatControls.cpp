#include "client/communication/ChatControls.h"

#include "client/communication/VoiceCommunicator.h"
#include "engine/core/ScopeGuard.h"
#include "engine/ui/Sheet.h"

namespace Client {

using namespace Engine;

// ---- Panels that fold ----

ENGINE_COMPONENT(TextChatControlLobby);

void TextChatControlLobby::Fields(FieldList& f) {
    f.Beside<Image>()("maximizeButton", maximizeButton)("minimizeButton", minimizeButton);
    f("maximizedBackground", maximizedBackground)("minimizedBackground", minimizedBackground);
}

void TextChatControlLobby::OnCreated() {
    maximizeButton->ButtonUp.Add(this, &TextChatControlLobby::Maximize);
    minimizeButton->ButtonUp.Add(this, &TextChatControlLobby::Minimize);
}

void TextChatControlLobby::Fold(bool isLow) {
    isLow ? minimizeButton->Hide() : minimizeButton->Show();
    isLow ? maximizeButton->Show() : maximizeButton->Hide();
    GetObject().GetRect()->SetHeight(isLow ? LowPanel : HighPanel);
    Get<Image>()->SetSprite(isLow ? minimizedBackground : maximizedBackground);
}

ENGINE_COMPONENT(TextChatControlDrafting);

void TextChatControlDrafting::Fields(FieldList& f) {
    f("minimizeButton", minimizeButton)("chatInput", chatInput)("chatBox", chatBox);
    f.Optional("notification", notification);
}

void TextChatControlDrafting::OnCreated() {
    minimizeButton->ButtonUp.Add(this, &TextChatControlDrafting::Minimize);
    chatInput->Selected.Add(this, [this] { Maximize(); });
}

void TextChatControlDrafting::Fold(bool isAway) {
    isAway ? minimizeButton->Hide() : minimizeButton->Show();
    chatBox->SetActive(!isAway);
    if (notification) notification->SetEnabled(isAway);
}

// ---- Microphone and voice ----

ENGINE_COMPONENT(VoiceChatControl);
ENGINE_SHEET(VoiceChatControl, "micButton'' voiceButton''");

void VoiceChatControl::Fields(FieldList& f) {
    f("micButton", micButton)("voiceButton", voiceButton)("micIcon", micIcon)("voiceIcon", voiceIcon);
    f("micEnabledSprite", micEnabledSprite)("micDisabledSprite", micDisabledSprite);
    f.Optional("micNotActiveSprite", micNotActiveSprite);
    f("voiceEnabledSprite", voiceEnabledSprite)("voiceDisabledSprite", voiceDisabledSprite);
}

void VoiceChatControl::CompletePlainly() {
    for (const auto& [button, icon] : {std::pair(micButton, micIcon), {voiceButton, voiceIcon}}) {
        icon->GetObject().SetParent(&button->GetObject());
        icon->GetObject().SetName("Icon");
    }
}

void VoiceChatControl::OnCreated() {
    micButton->ButtonUp.Add(this, &VoiceChatControl::ToggleMic);
    voiceButton->ButtonUp.Add(this, &VoiceChatControl::ToggleVoice);
    UpdateUI();
}

void VoiceChatControl::UpdateUI() {
    const VoiceCommunicator& voice = VoiceCommunicator::Instance();
    const bool isOn = voice.IsVoiceEnabled();
    voiceIcon->SetSprite(isOn ? voiceEnabledSprite : voiceDisabledSprite);
    if (micNotActiveSprite) {
        micIcon->SetSprite(!isOn ? micNotActiveSprite : voice.IsMuted() ? micDisabledSprite : micEnabledSprite);
    } else {
        isOn ? micButton->Show() : micButton->Hide();
    }
}

void VoiceChatControl::ToggleMic() {
    VoiceCommunicator& voice = VoiceCommunicator::Instance();
    voice.SetMuted(!voice.IsMuted());
    UpdateUI();
}

Task<void> VoiceChatControl::ToggleVoice() {
    micButton->DisableInput();
    voiceButton->DisableInput();
    const ScopeGuard done([this] {
        micButton->EnableInput();
        voiceButton->EnableInput();
        UpdateUI();
    });
    VoiceCommunicator& voice = VoiceCommunicator::Instance();
    co_await voice.SetVoice(!voice.IsVoiceEnabled());
}

}  // namespace Client
