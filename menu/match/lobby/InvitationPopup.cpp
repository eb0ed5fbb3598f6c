/*
 * Asks the player about an invitation and gives the answer to the waiting caller. AskInvitation
 * packs its arguments into screen data, which OnShow and NameMode read back by position: picture,
 * name, user id and, if there is one, the mode. The buttons finish the popup with 1 or -1, and
 * that number is what the caller's co_await returns.
 */
#include "menu/match/lobby/InvitationPopup.h"

#include "client/settings/NonPersistentLocalData.h"
#include "client/texts/LocalizedData.h"
#include "engine/audio/Sound.h"
#include "engine/ui/Sheet.h"
#include "game/ids/GameModeId.h"

namespace Menu::Match {

using namespace Engine;
using Client::LocalizedData::GetLocalizedValue;

FOUNDATION_POPUP("invitation", InvitationPopup);
FOUNDATION_EXAMPLE(InvitationPopup, 3, "Rina", 57, 1);
ENGINE_SHEET(InvitationPopup,
             "avatar (#playerName / message) / declineButton'@common_decline' acceptButton'@common_accept'!");

Task<int> AskInvitation(int avatarIcon, std::string username, int userId, std::optional<int> gameMode) {
    using Foundation::ScreenData;
    // The mode is left out rather than sent as a special number, so the count of values is 3 or 4.
    // NameMode relies on that.
    return Foundation::MenuManager::ShowPopup<int>(
        "invitation",
        gameMode ? ScreenData{avatarIcon, username, userId, *gameMode} : ScreenData{avatarIcon, username, userId});
}

namespace {

std::string NameMode(const Foundation::ScreenData& data) {
    // Three values mean that no mode was given, so the invitation is for a custom room.
    if (data.Count() < 4) return GetLocalizedValue("common_gamemodecustom");
    switch (Game::ServerGameMode(data.Get<int>(3))) {
        case Game::ServerGameMode::CLASSIC_CUSTOM:
            return GetLocalizedValue("common_gamemodeclassic");
        case Game::ServerGameMode::RANK_BLIND_PICK:
        case Game::ServerGameMode::RANK_DRAFTING:
            return GetLocalizedValue("common_gamemoderanked");
        // A mode without a name here leaves its place in the message empty.
        default:
            return "";
    }
}

}  // namespace

void InvitationPopup::OnShow(const Foundation::ScreenData& data) {
    Sound::Post("Play_Notification", GetObject());
    avatar->SetIconData(data.Get<int>(0), data.Get<int>(2));
    playerName->SetText(Text::Plain(data.Get<std::string>(1)));
    // The first two parts are joined without a space, so any space between them has to come from
    // the translated text.
    message->SetText(fmt::format("{}{} {}", GetLocalizedValue("common_invitationmessage"), NameMode(data),
                                 GetLocalizedValue("common_svaka")));
    acceptButton->ButtonUp.Add(this, [this] { Finish(1); });
    declineButton->ButtonUp.Add(this, [this] { Finish(-1); });
}

void InvitationPopup::OnClose() {
    Client::NonPersistentLocalData::CheckLocalProfilePictureFileNames(Client::ProfilePictureFileNameType::Friend);
}

void InvitationPopup::Fields(FieldList& f) {
    Popup::Fields(f);
    f("avatar", avatar)("playerName", playerName)("message", message);
    f("declineButton", declineButton)("acceptButton", acceptButton);
}

}  // namespace Menu::Match
