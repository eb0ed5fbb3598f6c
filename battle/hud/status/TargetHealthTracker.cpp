// `TargetHealthTracker`: shows the hit points of the unit that the player's hero attacks. Players can switch it on in
// the settings. It never shows minions.
#include "battle/ClientGameManager.h"
#include "battle/views/KsatriyaView.h"
#include "battle/views/UnitLook.h"
#include "client/ClientResourceManager.h"
#include "client/settings/PersistentLocalData.h"
#include "engine/core/Format.h"
#include "engine/core/Subscriptions.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"
#include "engine/ui/Text.h"

namespace Game {

using namespace Engine;

// Two groups of subscriptions follow two things: `hero` tells which unit is the target, and
// `target` tells that unit's hit points. Changes of hero, target or setting all go through
// `SetHealthTrackerTarget`, which decides anew whether the canvas is shown.
class TargetHealthTracker : public Component {
public:
    void OnCreated() override;
    void Fields(FieldList& f) override;

private:
    void SetOwner(KsatriyaView* view);
    void SetHealthTrackerTarget(IView* target);
    void SetTargetDisplay(const IView& target);
    void UpdateHpBar();

    Ref<Image> targetIcon, healthBar;
    Ref<Text> healthText;

    Subscriptions hero, target;
    // Kept even while the tracker is hidden, so that switching the setting on can show the present
    // target.
    Ref<IView> targetView;
    // An event brings one of the two numbers, but the bar needs both, so the last of each is kept.
    float currentHp = 0, maxHp = 0;
};

ENGINE_COMPONENT(TargetHealthTracker);
ENGINE_SHEET(TargetHealthTracker, "@side [targetIcon:85 (healthText / healthBar):290]");

void TargetHealthTracker::Fields(FieldList& f) {
    f.Beside<Canvas>()("targetIcon", targetIcon)("healthBar", healthBar)("healthText", healthText);
}

void TargetHealthTracker::OnCreated() {
    Get<Canvas>()->SetEnabled(false);
    const auto manager = ClientGameManager::Current();
    manager->PlayerKsatriyaChanged.Add(this, &TargetHealthTracker::SetOwner);
    manager->GameFinished.Add(this, [this] { GetObject().SetActive(false); });
    // Passing the same target again makes the setting count at once, without waiting for the hero
    // to choose another.
    Client::PersistentLocalData::Settings().targetInfo.Changed.Add(
        this, [this](bool) { SetHealthTrackerTarget(targetView.Get()); });
}

void TargetHealthTracker::SetOwner(KsatriyaView* view) {
    hero.Clear();
    if (!view) return SetHealthTrackerTarget(nullptr);
    const auto follow = [this](int objectId) { SetHealthTrackerTarget(Application::Current()->GetView(objectId)); };
    const ObservableValue<int>& id = view->GetModel().targetTrackerTargetId;
    view->GetModel().targetTrackerTargetId.Changed.Add(&hero, follow);
    // The event tells of later targets; this applies the one that the hero has already.
    follow(id);
}

void TargetHealthTracker::SetHealthTrackerTarget(IView* newTarget) {
    // Must come before the new target is followed, or the former one would go on writing its hit
    // points into the same two numbers.
    target.Clear();
    targetView = newTarget;
    const bool isShown = newTarget && newTarget->GetObjectType() != ObjectType::Minion &&
                         Client::PersistentLocalData::Settings().targetInfo;
    Get<Canvas>()->SetEnabled(isShown);
    if (!isShown) return;
    if (auto* unit = As<IHpView>(newTarget)) {
        // `shown` stands for `currentHp` or `maxHp`, which are members and not locals. That is why
        // the stored handler may keep a reference to it after this method returns.
        const auto follow = [this](IObservable<float>& value, float& shown) {
            value.Changed.Add(&target, [this, &shown](float now) {
                shown = now;
                UpdateHpBar();
            });
            shown = value;
        };
        follow(unit->GetCurrentHp(), currentHp);
        follow(unit->GetMaxHp(), maxHp);
        // Drawn once both numbers are read. Drawing after the first would measure the new target's
        // hit points against the former one's maximum.
        UpdateHpBar();
    }
    SetTargetDisplay(*newTarget);
}

void TargetHealthTracker::SetTargetDisplay(const IView& unit) {
    // Types that are missing here keep the picture set below: the portrait of a hero, or none.
    constexpr struct {
        ObjectType type;
        const char *theirs, *ours;
    } Icons[] = {
        {ObjectType::Tower, "TowerRed", "TowerBlue"},
        {ObjectType::Ward, "TowerRed", "TowerBlue"},
        {ObjectType::Ancient, "AncientRed", "AncientBlue"},
        {ObjectType::MegaAncient, "AncientRed", "AncientBlue"},
        {ObjectType::Creep, "JungleCreep", "JungleCreep"},
        {ObjectType::Raksasa, "Rakshasa", "Rakshasa"},
        {ObjectType::Yaksa, "Yaksha", "Yaksha"},
    };
    constexpr float Side = 85;
    const auto* ksatriya = As<const KsatriyaView>(&unit);
    // Summoned units have no picture.
    targetIcon->SetSprite(ksatriya ? Client::ClientResourceManager::LoadKsatriyaSprite(ksatriya->GetOriginalId())
                                   : nullptr);
    const Client::Side side = GetSide(unit.GetFaction());
    // Units that belong to nobody count as theirs for the picture, so such a tower shows
    // "TowerRed". Their bar still gets a color of its own.
    const bool isTheirs = side != Client::Side::Ally;
    healthBar->SetColor(side == Client::Side::Nobody ? Palette::Accent : GetTeamColor(unit.GetFaction()));
    for (const auto& [type, theirs, ours] : Icons) {
        if (type != unit.GetObjectType()) continue;
        targetIcon->SetSprite(Client::ClientResourceManager::LoadSprite("common/objecticon", isTheirs ? theirs : ours));
    }
    // A hero's portrait is twice as wide as it is high, 170 by 85. Other pictures are 85 by 85.
    targetIcon->GetObject().GetRect()->SetSizeDelta({ksatriya ? 2 * Side : Side, Side});
}

void TargetHealthTracker::UpdateHpBar() {
    // 450 of 600 hit points fill 0.75 of the bar.
    healthBar->SetFillAmount(currentHp / maxHp);
    healthText->SetText(Format("{0:0} / {1:0}", currentHp, maxHp));
}

}  // namespace Game
