/*
 * Writes each new ping into the text and colours it by how bad it is. The text is emptied when the
 * server is lost, and the object is switched off after the match.
 */
#include "battle/hud/signs/PingStatus.h"

#include "battle/ClientGameManager.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(PingStatus);
ENGINE_SHEET(PingStatus, "@measures pingText");

void PingStatus::OnCreated() {
    const auto battle = ClientGameManager::Current();
    battle->PingUpdated.Add(this, &PingStatus::OnPingUpdated);
    battle->server.Disconnected.Add(this, [this] { pingText->SetText(""); });  // until there is a new one
    battle->GameFinished.Add(this, [this] { GetObject().SetActive(false); });
}

void PingStatus::OnPingUpdated(float ping) {
    constexpr float Longest = 999, Good = 100, Fair = 200;
    ping = std::clamp(ping, 0.0f, Longest);
    // The limits belong to the better colour: 100 is still normal, and 200 still a warning. The
    // colour goes by the exact value, so 100.4 reads "100 ms" but is already a warning.
    pingText->SetColor(ping <= Good ? Palette::Text : ping <= Fair ? Palette::Warning : Palette::Bad);
    pingText->SetText(fmt::format("{:.0f} ms", ping));
}

void PingStatus::Fields(FieldList& f) { f.Beside<Canvas>()("pingText", pingText); }

}  // namespace Game
