/*
 * Turns a status into an icon and a word through `SignOf`, then sets the look of both widgets. The
 * icon comes from one bundle for all callers, while the word's key begins with what the caller
 * passes.
 */
#include "menu/widgets/players/Presence.h"

#include "client/ClientResourceManager.h"
#include "client/texts/LocalizedData.h"
#include "services/clients/ids/PlayerStatus.h"

namespace Menu {

using Client::ClientResourceManager::LoadSprite;

namespace {

struct Sign {
    const char* icon = nullptr;
    const char* word = nullptr;
};

// Several statuses share a sign: `Away` looks like `Offline`, and `Finding` has the icon of
// `Lobby` but a word of its own. A number outside the enum falls through the switch to an empty
// sign.
Sign SignOf(Services::PlayerStatus status) {
    using enum Services::PlayerStatus;
    switch (status) {
        case Online:
            return {"status.online_icon", "statusonline"};
        case Lobby:
        case CustomMatch:
            return {"status.idle_icon", "statusinlobby"};
        case Finding:
            return {"status.idle_icon", "statussearchingmatch"};
        case InGame:
            return {"status.busy_icon", "statusplaying"};
        case Offline:
        case Away:
            return {"status.offline_icon", "statusoffline"};
    }
    return {};
}

}  // namespace

void ShowPresence(int status, const std::string& words, Engine::Image& icon, Engine::Text& text) {
    // A null icon marks a status without a sign; the picture and the word then stay as they are.
    if (const Sign sign = SignOf(Services::PlayerStatus(status)); sign.icon) {
        icon.SetSprite(LoadSprite("common/friendstatusicon", sign.icon));
        // With `words` "x_" and the status `Lobby`, the key is "x_statusinlobby".
        text.SetText(Client::LocalizedData::GetLocalizedValue(words + sign.word));
    }
    icon.SetEnabled(true);
    text.SetColor({1, 1, 1, 1});  // the letters bring their colour, and the grey of rows would darken it
    text.SetMaterial(Client::PlayerResourceManager::GetStatusFontMaterial(status));
}

}  // namespace Menu
