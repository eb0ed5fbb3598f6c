/*
 * Draws one player's place in the accept list: picture, frame, and a mark for ready or not ready.
 * A slot starts cleared, is filled by SetMatchPlayerData, and can be set to ready without new
 * data. Both ways end in SetReady, which keeps exactly one of the two marks visible.
 */
#include "menu/match/lobby/ConfirmMatchSlot.h"

#include "client/session/Cell.h"
#include "engine/ui/Sheet.h"
#include "services/schemas/LobbyServiceModel.pb.h"

namespace Menu::Match {

ENGINE_COMPONENT(ConfirmMatchSlot);
ENGINE_SHEET(ConfirmMatchSlot, "150x170 avatarIcon+avatarFrame / (readyIcon+notReady'...'):44");

void ConfirmMatchSlot::SetMatchPlayerData(const trivanta::services::lobby::model::MatchAcceptData& data) {
    avatarIcon->SetActive(true);
    avatarIcon->SetIconData(data.avatar(), data.user_id());
    avatarFrame->SetIconData(data.frame());
    ownHighlight->SetActive(data.user_id() == int(Client::SessionData::UserId()));
    SetReady(data.accept());
}

void ConfirmMatchSlot::Clear() {
    avatarIcon->SetActive(false);
    avatarFrame->SetIconData(0);
    // With both marks off an unknown player looks different from one who hasn't accepted yet.
    for (const auto& mark : {ownHighlight, notReady}) mark->SetActive(false);
    readyIcon->GetObject().SetActive(false);
}

void ConfirmMatchSlot::SetReady(bool isReady) {
    notReady->SetActive(!isReady);
    readyIcon->GetObject().SetActive(isReady);
}

void ConfirmMatchSlot::Fields(Engine::FieldList& f) {
    f("avatarIcon", avatarIcon)("avatarFrame", avatarFrame)("readyIcon", readyIcon)("notReady", notReady);
    f("ownHighlight", ownHighlight);
}

}  // namespace Menu::Match
