// `AFKNotificationController`: warns the player whom the server takes for absent.
#include "battle/ClientGameManager.h"
#include "battle/hud/Page.h"
#include "battle/hud/PanelShift.h"
#include "battle/views/KsatriyaView.h"
#include "client/texts/LocalizedData.h"
#include "engine/animation/Tween.h"
#include "engine/core/Subscriptions.h"
#include "engine/scene/Component.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Sheet.h"
#include "engine/ui/Text.h"

namespace Game {

using namespace Engine;

// Follows the `afk` flag of the player's own hero: `OnPlayerKsatriyaChanged` subscribes to it, and
// each change goes through `OnAfkChanged`, which shows or hides the canvas and starts the slide.
class AFKNotificationController : public Component {
public:
    void OnCreated() override;
    void Fields(FieldList& f) override;

private:
    void OnPlayerKsatriyaChanged(KsatriyaView* view);
    void OnAfkChanged(bool afk);
    void MoveTo(float x) { shift.Move(GetObject(), {x, 0}); }

    Ref<Text> warningText;
    // Holds the subscription to the present player's `afk`; it is cleared whenever the hero
    // changes, so that a former player's flag can't move the warning.
    Subscriptions player;
    Tween tweener;
    PanelShift shift;
    // Starts false to match the canvas, which `OnCreated` switches off.
    bool isShown = false;
};

ENGINE_COMPONENT(AFKNotificationController);
ENGINE_SHEET(AFKNotificationController, "@middle [warningText]");

void AFKNotificationController::OnCreated() {
    Get<Canvas>()->SetEnabled(false);
    SetAbovePages(*this, true);
    const auto manager = ClientGameManager::Current();
    manager->PlayerKsatriyaChanged.Add(this, &AFKNotificationController::OnPlayerKsatriyaChanged);
    manager->GameFinished.Add(this, [this] { GetObject().SetActive(false); });
}

void AFKNotificationController::OnPlayerKsatriyaChanged(KsatriyaView* view) {
    player.Clear();
    BaseGameMode* mode = ClientGameManager::Current()->GetGameMode();
    Player* own = view && mode ? mode->FindPlayerByObjectId(view->GetObjectId()) : nullptr;
    if (!own) return;
    own->afk.Changed.Add(&player, [this, own](bool afk) {
        warningText->SetText(
            Client::LocalizedData::GetLocalizedValue(own->IsBot() ? "ingame_afkbot" : "ingame_afkwarning"));
        OnAfkChanged(afk);
    });
}

void AFKNotificationController::OnAfkChanged(bool afk) {
    constexpr float Way = 600, Seconds = 0.5f;
    // Stores the new state and stops if it is the old one, so that a repeated value doesn't
    // restart the slide.
    if (std::exchange(isShown, afk) == afk) return;
    Get<Canvas>()->SetEnabled(afk);
    // A slide still under way would go on setting the same shift as the new one.
    tweener.Kill();
    // Puts the text at the start of its way before the tween takes over: a warning that appears
    // starts at -600 and reaches 0 in half a second.
    MoveTo(afk ? -Way : 0);
    tweener = TweenNumber(this, afk ? -Way : 0, afk ? 0 : -Way, Seconds, &AFKNotificationController::MoveTo);
}

void AFKNotificationController::Fields(FieldList& f) { f.Beside<Canvas>()("warningText", warningText); }

}  // namespace Game
