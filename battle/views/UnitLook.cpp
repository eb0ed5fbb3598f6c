/*
 * Keeps the figures below a view in step with its unit. `OnStarted` finds the view and the
 * figures, and subscribes to changes of the current vision and of the player's hero, which both
 * lead to `TellSide`. Stuns and hit points are polled instead: `OnFrame` compares the hit points
 * with those of the frame before. The free functions turn a faction or a view into a side, seen
 * from the current vision.
 */
#include "battle/views/UnitLook.h"

#include "battle/ClientGameManager.h"
#include "battle/views/KsatriyaView.h"
#include "battle/views/world/VisionSystem.h"
#include "client/figures/Figure.h"
#include "engine/ui/Palette.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(UnitLook);

Client::Side GetSide(Faction faction) {
    if (faction == Faction::Neutral) return Client::Side::Nobody;
    const auto vision = VisionSystem::Current();
    const bool isTeamB = vision && vision->GetCurrentVision() == Faction::TeamB;
    return faction == (isTeamB ? Faction::TeamB : Faction::TeamA) ? Client::Side::Ally : Client::Side::Enemy;
}

Color GetTeamColor(Faction faction) {
    // Only `Enemy` is told apart, so neutral units get the colour of the own team too.
    return GetSide(faction) == Client::Side::Enemy ? Palette::OtherTeam : Palette::OwnTeam;
}

Client::Side GetSide(const IView& view) {
    const auto battle = ClientGameManager::Current();
    const auto hero = battle ? battle->GetPlayerKsatriya() : nullptr;
    // The hero is recognised by its object id, before its faction is looked at; without a battle
    // or a hero the faction decides.
    return hero && hero->GetObjectId() == view.GetObjectId() ? Client::Side::Own : GetSide(view.GetFaction());
}

void UnitLook::OnStarted() {
    view = Get<IView>();
    for (Client::Figure* figure : FindAllBelow<Client::Figure>(true)) {
        // A figure that shows the ruin keeps looking like one.
        if (figure->GetCondition() != Client::Condition::Fallen) figures.emplace_back(figure);
    }
    if (const auto vision = VisionSystem::Current()) vision->VisionChanged.Add(this, &UnitLook::TellSide);
    if (const auto battle = ClientGameManager::Current()) {
        battle->PlayerKsatriyaChanged.Add(this, [this](KsatriyaView*) { TellSide(); });
    }
    TellSide();
}

void UnitLook::TellSide() {
    if (!view) return;
    for (auto* shown : FindAllBelow<Client::IShowsSide>(true)) shown->SetSide(GetSide(*view));
}

void UnitLook::OnFrame(float) {
    if (!view) return;
    if (auto* unit = As<IBuffableView>(view.Get())) {
        const BuffList& buffs = unit->GetBuffList();
        const bool isStunned = buffs.Count() > 0 && buffs.Has(BuffType::Stun);
        for (const auto& figure : figures) {
            if (figure) figure->SetStunned(isStunned);
        }
    }
    auto* mortal = As<IHpView>(view.Get());
    // A view without hit points counts as 0 in each frame. It therefore returns before the loop
    // below, which may use `mortal` without a check.
    const float before = std::exchange(hp, mortal ? mortal->GetCurrentHp().GetValue() : 0);
    // The old hit points belong to another unit, so comparing them could flash for a hit that
    // never happened. The first frame usually ends here too, as `unit` starts at 0.
    if (std::exchange(unit, view->GetObjectId()) != view->GetObjectId()) return TellSide();  // another unit now
    if (hp == before) return;
    for (const auto& figure : figures) {
        if (!figure) continue;
        if (hp < before) figure->Flash();
        if (!figure->IsBuilding()) continue;
        // With a maximum of 1000, a building is whole at 500, damaged at 499 and fallen at 0.
        // Healing takes it back through the same steps.
        const bool isDamaged = hp < mortal->GetMaxHp().GetValue() / 2;
        figure->SetCondition(hp <= 0     ? Client::Condition::Fallen
                             : isDamaged ? Client::Condition::Damaged
                                         : Client::Condition::Whole);
    }
}

}  // namespace Game
