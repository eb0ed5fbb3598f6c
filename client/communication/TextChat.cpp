/*
 * Shows the messages of one chat channel in a scrolling log and sends what the player submits.
 * After JoinChannel, each MessageArrived runs OnNewMessage, which takes the waiting messages into
 * the log, keeps the view at the bottom if it was there, and shows the mark. SendText writes to
 * the same channel, or starts another join when its text link isn't connected.
 */
#include "client/communication/TextChat.h"

#include "client/communication/ChatControls.h"
#include "client/communication/ChatText.h"
#include "client/communication/VoiceCommunicator.h"
#include "client/texts/LocalizedData.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/LayoutGroup.h"
#include "engine/ui/Sheet.h"

namespace Client {

using namespace Engine;

ENGINE_COMPONENT(TextChat);
ENGINE_COMPONENT(TextChatNotification);
ENGINE_SHEET(TextChat, "chatLogScrollRect / (voice:188 _) / chatInput");

// ---- The mark ----

void TextChatNotification::Fields(FieldList& f) { f("targetObject", targetObject); }

void TextChatNotification::Show() {
    if (active) targetObject->SetActive(true);
}
void TextChatNotification::Hide() { targetObject->SetActive(false); }

void TextChatNotification::SetEnabled(bool enabled) {
    // Only Show looks at this flag. Enabling again brings no mark back; the next message does.
    active = enabled;
    if (!enabled) Hide();
}

void TextChatNotification::StandOn(SceneObject& button) {
    targetObject->SetName("messageNotification");
    targetObject->SetParent(&button);
}

// ---- The panel ----

void TextChat::Fields(FieldList& f) {
    f("chatLog", chatLog)("chatLogScrollRect", chatLogScrollRect)("chatInput", chatInput);
    f.Optional("notification", notification);
}

void TextChat::CompletePlainly() {
    SceneObject& content = chatLogScrollRect->GetContent()->GetObject();
    chatLog->GetObject().SetParent(&content);
    auto& column = content.Add<VerticalLayout>();
    column.SetFitsChildren(false, true);
    column.SetFillsRoom(true, false);
    SceneObject& voice = SceneObject::Create("voice", &GetObject());
    voice.Add<Canvas>();  // without a canvas it would be laid out as a row
    voice.Add<VoiceChatControl>();
    // Qualified, because the member of the same name would hide the engine's function here.
    Engine::CompletePlainly(voice);
}

void TextChat::OnCreated() { chatInput->Submitted.Add(this, &TextChat::SendText); }

void TextChat::JoinChannel(const Ref<ChatChannel>& channel) {
    // Joining the current channel again must not empty the log, and a null channel leaves the old
    // one in place.
    if (!channel || channel == currentChannel) return;
    currentChannel = channel;
    // Ends the subscription to the old channel first: its arrivals would otherwise still call
    // OnNewMessage, which reads from the new one.
    following.Clear();
    channel->MessageArrived.Add(&following, [this] { OnNewMessage(); });
    chatLog->SetText("");
    // What arrived before the subscription raises no event here, so it is fetched once by hand.
    ShowMessages();
    ShowNewest();
}

void TextChat::ShowMessages() {
    for (const auto& [sender, text] : currentChannel->TakeMessages()) {
        AddLine(ShowChatText(sender) + " : " + ShowChatText(text));
    }
}

/// A folded panel has room for one or two lines: none may be empty.
void TextChat::AddLine(const std::string& line) {
    const std::string& log = chatLog->GetText();
    chatLog->SetText(log.empty() ? line : log + "\n" + line);
}

Task<void> TextChat::GoDown() {
    co_await NextFrame();
    chatLogScrollRect->SetVerticalPosition(0);
}

void TextChat::OnNewMessage() {
    // Read before ShowMessages, since new lines change the scrolled content. A second message in
    // the same frame finds the view not yet moved, so a running GoDown counts as being at the
    // bottom.
    const bool isAtBottom = chatLogScrollRect->GetVerticalPosition() <= 0 || goingDown.IsRunning();
    ShowMessages();
    if (isAtBottom) ShowNewest();  // a player who has scrolled up goes on reading there
    if (notification) notification->Show();
}

void TextChat::SendText(const std::string& text) {
    if (text.find_first_not_of(" \t\r\n") == text.npos) return;
    if (!currentChannel || currentChannel->GetTextState() != ChatLinkState::Connected) {
        // The line stays: it can be sent when the chat is there.
        const std::string& notice = LocalizedData::GetLocalizedValue("chat_offline");
        // Pressing send repeatedly while offline adds the notice once, as long as it is still the
        // last thing in the log.
        if (!chatLog->GetText().ends_with(notice)) AddLine(notice);
        ShowNewest();
        return Forget(JoinAgain());
    }
    Forget(currentChannel->SendText(text));
    chatInput->SetText("");
}

Task<void> TextChat::JoinAgain() {
    auto& voice = VoiceCommunicator::Instance();
    voice.JoinAgain();
    // If the join yields the channel that is already shown, JoinChannel returns early and the log
    // keeps its lines.
    if (voice.JoiningChannel) JoinChannel(co_await voice.JoiningChannel);
}

}  // namespace Client
