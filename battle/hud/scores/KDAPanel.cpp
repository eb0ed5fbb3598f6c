// `KDAPanel`: how many the player has killed, how often he has died, and how often he has helped.
#include "battle/ClientGameManager.h"
#include "battle/views/KsatriyaView.h"
#include "engine/core/Subscriptions.h"
#include "engine/ui/Image.h"
#include "engine/ui/Look.h"
#include "engine/ui/Sheet.h"
#include "engine/ui/Text.h"

namespace Game {

using namespace Engine;

// Shows three counters of the player whose hero is followed, and changes each text when its
// counter changes. A new hero drops all subscriptions to the former player before the new ones are
// made. The end of the game hides the panel.
class KDAPanel : public Component {
public:
    void OnCreated() override;
    void Fields(FieldList& f) override;

private:
    void OnPlayerKsatriyaChanged(KsatriyaView* view);

    Ref<Text> killCount, deathCount, assistCount;
    Subscriptions player;
};

ENGINE_COMPONENT(KDAPanel);
ENGINE_SHEET(KDAPanel, "@corner [killCount '/' deathCount '/' assistCount]");

void KDAPanel::Fields(FieldList& f) { f("killCount", killCount)("deathCount", deathCount)("assistCount", assistCount); }

void KDAPanel::OnCreated() {
    // Names and bars pass behind it.
    if (const SceneObject* plate = GetObject().Find("Ground/Panel")) plate->Get<Image>()->SetSprite(FindLook("panel"));
    const auto manager = ClientGameManager::Current();
    manager->PlayerKsatriyaChanged.Add(this, &KDAPanel::OnPlayerKsatriyaChanged);
    manager->GameFinished.Add(this, [this] { GetObject().SetActive(false); });
}

void KDAPanel::OnPlayerKsatriyaChanged(KsatriyaView* view) {
    // Otherwise the former player's counters would go on writing into the same texts. Without a
    // view, mode or player, the method stops after this and the last numbers stay.
    player.Clear();
    const BaseGameMode* mode = ClientGameManager::Current()->GetGameMode();
    Player* current = view && mode ? mode->FindPlayerByObjectId(view->GetObjectId()) : nullptr;
    if (!current) return;
    const auto show = [this](ObservableValue<int>& count, const Ref<Text>& text) {
        // The handler outlives this call, so it holds its own copy of the text's reference. The
        // line after it shows the present count, which the event wouldn't report.
        count.Changed.Add(&player, [text](int now) { text->SetText(std::to_string(now)); });
        text->SetText(count.ToString());
    };
    show(current->killCount, killCount);
    show(current->deathCount, deathCount);
    show(current->assistCount, assistCount);
}

}  // namespace Game
