/*
 * Folds the chat panels of lobby and draft, and switches microphone and voice. `Fields` names the
 * parts, `CompletePlainly` dresses those of a plain panel, and `OnCreated` ties buttons to
 * actions, so it needs the parts that the other two have filled in. Both folding controls send
 * their buttons through one `Fold`, which changes buttons and panel together and then brings the
 * chat to its newest line. The voice switch keeps no state of its own: it asks `VoiceCommunicator`
 * and draws the answer.
 */
#include "client/communication/ChatControls.h"

#include "client/communication/VoiceCommunicator.h"
#include "engine/core/ScopeGuard.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Look.h"
#include "engine/ui/Sheet.h"
#include "foundation/CanvasOrder.h"

namespace Client {

using namespace Engine;

// ---- Panels that fold ----

ENGINE_COMPONENT(TextChatControlLobby);
ENGINE_COMPONENT(LobbyChat);
ENGINE_SHEET(
    LobbyChat,
    "_:28 / (_:20 (chatLogScrollRect / (chatInput:1 (maximizeButton''+minimizeButton''):88 voice:188)) _:20) / _:20");

namespace {

void AddIcon(Foundation::Button& button, const char* icon) {
    SceneObject::Create("Icon", &button.GetObject()).Add<Image>().SetSprite(FindIcon(icon));
}

/// For a panel that has another height now.
void ShowNewest(const Component& control) {
    // A control may stand where no chat is found below it; then there is nothing to scroll.
    if (const auto chat = control.FindBelow<TextChat>()) chat->ShowNewest();
}

}  // namespace

void LobbyChat::Fields(FieldList& f) {
    TextChat::Fields(f);
    f.Beside<TextChatControlLobby>();
}

void TextChatControlLobby::Fields(FieldList& f) {
    f.Beside<Image>()("maximizeButton", maximizeButton)("minimizeButton", minimizeButton);
    f("maximizedBackground", maximizedBackground)("minimizedBackground", minimizedBackground);
}

// Begins with the look that `Fold(true)` gives: the low background, and only the button that
// enlarges. The height stays what the layout made it until the first `Fold`.
void TextChatControlLobby::CompletePlainly() {
    maximizedBackground = FindLook("window");
    minimizedBackground = FindLook("panel");
    Get<Image>()->SetSprite(minimizedBackground);
    // The background is a mere picture and shall not catch touches.
    Get<Image>()->SetTakesTouches(false);
    GetObject().GetRect()->SetPivot({0.5f, 0});  // it grows upwards
    AddIcon(*maximizeButton, "enlarge");
    AddIcon(*minimizeButton, "reduce");
    minimizeButton->Hide();
}

void TextChatControlLobby::OnCreated() {
    maximizeButton->ButtonUp.Add(this, &TextChatControlLobby::Maximize);
    minimizeButton->ButtonUp.Add(this, &TextChatControlLobby::Minimize);
}

// `isLow` chooses everything at once, so that the two buttons never show together and the
// background fits the height. From low to high the panel grows from 220 to 600; on a plain panel,
// whose pivot is at the lower edge, these 380 units are added on top.
void TextChatControlLobby::Fold(bool isLow) {
    isLow ? minimizeButton->Hide() : minimizeButton->Show();
    isLow ? maximizeButton->Show() : maximizeButton->Hide();
    GetObject().GetRect()->SetHeight(isLow ? LowPanel : HighPanel);
    Get<Image>()->SetSprite(isLow ? minimizedBackground : maximizedBackground);
    ShowNewest(*this);
}

ENGINE_COMPONENT(TextChatControlDrafting);
ENGINE_COMPONENT(DraftingChat);
ENGINE_SHEET(DraftingChat, "chatInput:1 (maximizeButton''+minimizeButton''):88 voice:188");

void DraftingChat::Fields(FieldList& f) {
    TextChat::Fields(f);
    f.Beside<TextChatControlDrafting>().Beside<TextChatNotification>().Child<Foundation::Button>("maximizeButton");
}

// The base has to complete its own parts first. The mark then stands on the button that enlarges,
// which is the one seen while the messages are folded away.
void DraftingChat::CompletePlainly() {
    TextChat::CompletePlainly();
    notification = Get<TextChatNotification>();
    notification->StandOn(*GetObject().Find("maximizeButton"));
}

// An artist's panel may lack the mark and the button that enlarges. Therefore `OnCreated` and
// `Fold` check these two for null, and use the other parts without asking.
void TextChatControlDrafting::Fields(FieldList& f) {
    f("minimizeButton", minimizeButton)("chatBox", chatBox).Link("chatInput", chatInput);
    f.Optional("notification", notification).Optional("maximizeButton", maximizeButton);
}

/// The messages open above the line in which the player writes, and above the screen.
void TextChatControlDrafting::CompletePlainly() {
    constexpr float Height = 420, Rim = 10, Margin = 32;  // a window's picture ends a little inside its place
    RectTransform& box = *chatBox->GetRect();
    // Both anchors lie on the panel's upper edge, so the offsets alone give the height: 420 above
    // that edge. Sideways the box sticks out by 10 at each end; over a panel 600 wide it is 620
    // wide.
    box.SetAnchors({0, 1}, {1, 1});
    box.SetPivot({0.5f, 0});
    box.SetOffsets({-Rim, 0}, {Rim, Height});
    // The box needs a canvas of its own: without overriding the sorting, it would be drawn in the
    // order of the panel around it and the order set here would have no effect.
    auto& canvas = chatBox->Add<Canvas>();
    canvas.SetOverridesSorting(true);
    canvas.SetSortingOrder(Foundation::CanvasOrder::AboveModels);
    chatBox->Add<Image>().SetSprite(FindLook("window"));
    // The chat's own list is moved into the box, so hiding the box hides the messages, while the
    // input line stays where it was.
    auto& list = *FindBelow<ScrollRect>(true);
    list.PlaceParts();
    SceneObject& log = list.GetObject();
    log.SetParent(chatBox.Get());
    // The box already shows a window behind the messages; an alpha of 0 keeps the list's own
    // picture from covering it.
    list.Get<Image>()->SetColor({0, 0, 0, 0});
    log.GetRect()->Stretch();
    // After stretching, the offsets leave 32 free on each side: of the box's height of 420 the
    // list gets 356.
    log.GetRect()->SetOffsets({Margin, Margin}, {-Margin, -Margin});
    // Starts folded, as does the hidden `minimizeButton` below; the two have to agree until `Fold`
    // sets them.
    chatBox->SetActive(false);

    chatInput = FindBelow<InputField>(true);
    notification = Get<TextChatNotification>();
    // The child of this name must exist on a plain panel, as the result is used unchecked;
    // `DraftingChat::Fields` asks for it.
    maximizeButton = GetObject().Find("maximizeButton")->Get<Foundation::Button>();
    AddIcon(*maximizeButton, "enlarge");
    AddIcon(*minimizeButton, "reduce");
    minimizeButton->Hide();
}

void TextChatControlDrafting::OnCreated() {
    if (maximizeButton) maximizeButton->ButtonUp.Add(this, &TextChatControlDrafting::Maximize);
    minimizeButton->ButtonUp.Add(this, &TextChatControlDrafting::Minimize);
    // Selecting the input line opens the messages, which is the only way to open them by touch
    // where a template has no `maximizeButton`.
    chatInput->Selected.Add(this, [this] { Maximize(); });
}

// The mark works only while the messages are away, since an open box shows new ones itself.
// Scrolling comes last, when the box has its new state.
void TextChatControlDrafting::Fold(bool isAway) {
    isAway ? minimizeButton->Hide() : minimizeButton->Show();
    if (maximizeButton) isAway ? maximizeButton->Show() : maximizeButton->Hide();
    chatBox->SetActive(!isAway);
    if (notification) notification->SetEnabled(isAway);
    ShowNewest(*this);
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

// Has to be called after each change of voice or mute made here, as the pictures don't follow by
// themselves.
void VoiceChatControl::UpdateUI() {
    const VoiceCommunicator& voice = VoiceCommunicator::Instance();
    const bool isOn = voice.IsVoiceEnabled();
    voiceIcon->SetSprite(isOn ? voiceEnabledSprite : voiceDisabledSprite);
    if (micNotActiveSprite) {
        // Voice being off outweighs the mute state: a muted microphone shows the inactive picture
        // while voice is off, and the disabled one once it is on.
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

// Both buttons are locked while the switch is under way, so that a second tap can't ask for the
// opposite in between. The guard unlocks them and redraws on every way out, also when `SetVoice`
// throws; the pictures then show what was really reached.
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
