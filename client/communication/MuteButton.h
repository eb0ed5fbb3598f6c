// `MuteButton`: silences another player, for this player only. It is seen while he is in the voice chat.
//
//     row->muteButton->SetUserId(player.userId);
#pragma once

#include "client/communication/VoiceCommunicator.h"
#include "engine/ui/Image.h"

namespace Client {

class MuteButton : public Engine::Component {
public:
    /// Shows the button for a player. There is none for the player himself.
    void SetUserId(int newUserId);

    void OnCreated() override;
    void OnPointerDown(const Engine::PointerEvent& event) override { pressed = true; }
    void OnPointerUp(const Engine::PointerEvent& event) override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Task<void> CheckParticipant();
    void SetParticipant(const VoiceCommunicator::Participant& participant);
    void ShowMuted(bool muted);
    bool IsMine(const Engine::ChatParticipant& participant) const;

    Engine::Ref<Engine::Image> muteIcon;
    Engine::SpriteRef muteSprite, unmuteSprite;
    bool pressed = false;
    int userId = 0;
    VoiceCommunicator::Participant currentParticipant;
    Engine::Subscriptions following;
    Engine::RequestNumber checks;
};

}  // namespace Client
