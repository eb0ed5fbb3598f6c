/*
 * Shows a button for one other player's voice and mutes him on a tap. `SetUserId` chooses the
 * player and `CheckParticipant` looks him up; voice events repeat the search or report him
 * directly. All of them end in `SetParticipant`, which alone decides whether the button is seen.
 */
#include "client/communication/MuteButton.h"

#include "services/clients/Credential.h"

namespace Client {

using namespace Engine;

ENGINE_COMPONENT(MuteButton);

void MuteButton::Fields(FieldList& f) {
    f("muteIcon", muteIcon)("muteSprite", muteSprite)("unmuteSprite", unmuteSprite);
}

void MuteButton::OnCreated() {
    SetParticipant(currentParticipant);  // who may have been found before the button was shown
    VoiceCommunicator& voice = VoiceCommunicator::Instance();
    voice.VoiceEnabledChanged.Add(this, &MuteButton::CheckParticipant);
    voice.ChannelJoined.Add(this, &MuteButton::CheckParticipant);
    voice.ParticipantJoined.Add(this, [this](ChatParticipant& who) {
        if (IsMine(who)) SetParticipant(&who);
    });
    voice.ParticipantLeave.Add(this, [this](ChatParticipant& who) {
        if (IsMine(who)) SetParticipant(nullptr);
    });
}

bool MuteButton::IsMine(const ChatParticipant& participant) const {
    // Voice accounts are named by the user's number as text: 42 matches "42".
    return participant.GetAccount().name == std::to_string(userId);
}

void MuteButton::SetUserId(int newUserId) {
    // Answers still under way for the former player must not count any more. The player's own
    // number becomes 0, which `CheckParticipant` turns away.
    checks.Drop();
    SetParticipant(nullptr);
    userId = newUserId == Services::Credential::Current().UserId() ? 0 : newUserId;
    Forget(CheckParticipant());
}

Task<void> MuteButton::CheckParticipant() {
    if (userId < 1) co_return;
    const auto request = checks.Next();
    const auto participant = co_await VoiceCommunicator::Instance().GetParticipant(userId);
    if (participant && request.IsLatest()) SetParticipant(participant);
}

void MuteButton::SetParticipant(const VoiceCommunicator::Participant& participant) {
    // Drops the handler on the former participant, whose mute changes would otherwise still change
    // this icon.
    following.Clear();
    currentParticipant = participant;
    GetObject().SetActive(participant && VoiceCommunicator::Instance().IsVoiceEnabled());
    if (!participant) return;
    participant->MuteChanged.Add(&following, [this](bool muted) { ShowMuted(muted); });
    ShowMuted(participant->IsMuted());
}

/// The icon tells what a tap does.
void MuteButton::ShowMuted(bool muted) { muteIcon->SetSprite(muted ? unmuteSprite : muteSprite); }

void MuteButton::OnPointerUp(const PointerEvent& event) {
    // A tap counts only if it began on this button; `pressed` is reset even when nobody can be
    // muted.
    if (std::exchange(pressed, false) && currentParticipant && currentParticipant->inAudio) {
        currentParticipant->SetMuted(!currentParticipant->IsMuted());
    }
}

}  // namespace Client
