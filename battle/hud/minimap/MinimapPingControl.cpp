/*
 * Sends the player's pings and shows those that arrive. A tap on the enlarged map is matched with
 * the icons near it to choose a `PingState`, then raised as `MapPinged`; nothing is drawn at that
 * moment. Pings from the battle come in through `ShowPing`, which filters by side, closes the map
 * and plays the effect and voice from the `pings` table. Damage to a tower of the player's side
 * takes the same path, limited by a timer.
 */
#include "battle/hud/minimap/MinimapPingControl.h"

#include "battle/ClientGameManager.h"
#include "battle/hud/minimap/Minimap.h"
#include "battle/hud/minimap/MinimapSkillControl.h"
#include "battle/views/KsatriyaView.h"
#include "client/AudioEvent.h"
#include "engine/audio/Sound.h"

namespace Game {

using Engine::Vec2;

ENGINE_COMPONENT(MinimapPingControl);

struct MinimapPingControl::PingRow {
    PingState state;
    // A pointer to a member, because the table is shared while the effects belong to each control.
    Engine::Ref<Engine::ParticleEffect> MinimapPingControl::*effect;
    std::string_view voice;
};

namespace Ping = Client::AudioEvent::Game::Ping;

// Several kinds share an effect and differ by voice. A state without a row here, such as `None`,
// shows and plays nothing.
const MinimapPingControl::PingRow MinimapPingControl::pings[] = {
    {PingState::AttackTower, &MinimapPingControl::onPingAttackVFX, Ping::AttackTower},
    {PingState::Gather, &MinimapPingControl::onPingAlertVFX, Ping::Gather},
    {PingState::DefendTower, &MinimapPingControl::onPingDangerVFX, Ping::DefendTower},
    {PingState::DefendAncient, &MinimapPingControl::onPingAlertVFX, Ping::DefendAncient},
    {PingState::AttackRaksasa, &MinimapPingControl::onPingDangerVFX, Ping::AttackRaksasa},
    {PingState::AttackYaksa, &MinimapPingControl::onPingDangerVFX, Ping::AttackYaksa},
    {PingState::AttackAncient, &MinimapPingControl::onPingAttackVFX, Ping::AttackAncient},
    {PingState::TowerUnderAttack, &MinimapPingControl::onPingDangerVFX, Ping::TowerUnderAttack},
};

void MinimapPingControl::Fields(Engine::FieldList& f) {
    f.Link("minimap", minimap).Optional("onPingAttackVFX", onPingAttackVFX);
    f.Optional("onPingAlertVFX", onPingAlertVFX).Optional("onPingDangerVFX", onPingDangerVFX);
}

void MinimapPingControl::OnCreated() {
    const auto battle = ClientGameManager::Current();
    battle->PlayerKsatriyaChanged.Add(this, [this](KsatriyaView* view) { playerKsatriya = view; });
    battle->MapPingReceived.Add(this, &MinimapPingControl::ShowPing);
    battle->GetGlobalEventSystem().DamageEvent.Add(this, [this](IObject& unit, auto&&...) { OnDamaged(unit); });
}

// ---- The player pings ----

void MinimapPingControl::OnPointerUp(const Engine::PointerEvent& event) {
    // A tap that chooses a skill's target isn't a ping.
    const auto* skills = Get<MinimapSkillControl>();
    // Both controls get the same release. If the skill control took it first and finished its
    // choice, the map is small again and the check of `IsZoomInMap` stops the ping instead.
    const bool isSelecting = skills && skills->IsSelecting();
    const bool plays = playerKsatriya && ClientGameManager::Current()->GetUserRole() == UserRole::Player;
    if (event.dragging || event.cancelled || !minimap->IsZoomInMap() || !plays || isSelecting) return;
    const std::optional<Vec2> place = minimap->FindPlace(event.position);
    const PingState state = place ? CheckPingOnBuilding(*place) : PingState::None;
    if (state == PingState::None) return;
    // This holds the zoom button for 3 seconds; the map itself is closed by `ShowPing`.
    minimap->CooldownMapPing();
    MapPinged.Raise(playerKsatriya->GetObjectId(), *place, state);
}

namespace {

/// The first icon of that type at the place of a tap, or none.
const MinimapIcon* FindIcon(const Minimap& minimap, ObjectType type, Vec2 place) {
    // The reach is a square around the tap, not a circle. An icon at (100, 50) is hit by a tap at
    // (135, 20), as 35 and 30 are both within 40. If several are in reach, the first in the list
    // wins, not the nearest.
    constexpr float Reach = 40;
    for (const MinimapIcon* icon : minimap.GetIcons(type)) {
        const Vec2 way = icon->GetIconPos() - place;
        // A free icon keeps its last place, so it has to be ruled out by its missing target.
        if (icon->GetTarget() && std::abs(way.x) <= Reach && std::abs(way.y) <= Reach) return icon;
    }
    return nullptr;
}

bool IsProtected(IView& building) {
    auto* unit = Engine::As<IBuffableView>(&building);
    // A building whose view has no buffs counts as unprotected.
    return unit && (unit->GetBuffList().Has(BuffId::UNTARGETABLE) || unit->GetBuffList().Has(BuffId::INVULNERABLE));
}

}  // namespace

// Towers are tried before ancients, and both before camps, so a tower wins where icons overlap. A
// tap near none of them means `Gather`.
PingState MinimapPingControl::CheckPingOnBuilding(Vec2 place) const {
    using enum PingState;
    constexpr struct {
        ObjectType type;
        PingState defend, attack;
    } Buildings[] = {{ObjectType::Tower, DefendTower, AttackTower},
                     {ObjectType::Ancient, DefendAncient, AttackAncient}};
    for (const auto& [type, defend, attack] : Buildings) {
        const MinimapIcon* icon = FindIcon(*minimap, type, place);
        if (!icon) continue;
        if (icon->GetTarget()->GetFaction() == playerKsatriya->GetFaction()) return defend;
        // A protected enemy building gives no ping at all; the tap doesn't fall through to
        // `Gather`.
        return IsProtected(*icon->GetTarget()) ? None : attack;
    }
    for (const auto& [type, attack] :
         {std::pair{ObjectType::YaksaCamp, AttackYaksa}, std::pair{ObjectType::RaksasaCamp, AttackRaksasa}}) {
        const MinimapIcon* icon = FindIcon(*minimap, type, place);
        const auto* camp = icon ? Engine::As<ICampView>(icon->GetTarget().Get()) : nullptr;
        // An empty camp is passed over, so a tap on it can still end as `Gather`.
        if (camp && camp->IsSpawned()) return attack;
    }
    return Gather;
}

// ---- Pings are shown ----

void MinimapPingControl::ShowPing(int objectId, Vec2 place, PingState state) {
    const IView* view = Application::Current()->GetView(objectId);
    if (!view) return;
    const bool isReferee = ClientGameManager::Current()->GetUserRole() == UserRole::Referee;
    // A referee sees the pings of both sides, others just those of their own.
    if (!isReferee && (!playerKsatriya || view->GetFaction() != playerKsatriya->GetFaction())) return;
    // Closing the map also gives up a skill choice in progress, as `MinimapSkillControl` cancels
    // on `Minimized`. It happens even if the state has no effect to play.
    minimap->ZoomMap(false);
    const auto* ping = std::ranges::find(pings, state, &PingRow::state);
    // The effects are optional in the scene. Without one the sounds are left out too.
    if (ping == std::end(pings) || !(this->*ping->effect)) return;
    Engine::ParticleEffect& effect = *(this->*ping->effect);
    effect.GetTransform().SetLocalPosition({place.x, place.y, 0});
    effect.Play();
    Engine::Sound::Post(ping->voice, GetObject());
    Engine::Sound::Post(Ping::SFX, GetObject());
}

void MinimapPingControl::OnDamaged(const IObject& unit) {
    // In milliseconds, and one timer serves all towers. After a ping at 50 000 further hits are
    // ignored up to and including 70 000, even on another tower.
    constexpr int TowerUnderAttackCooldown = 20'000;
    const int now = ClientGameManager::Current()->GetCurrentTimeStamp();
    if (unit.GetObjectType() != ObjectType::Tower || now <= towerUnderAttackResetTime) return;
    if (!playerKsatriya || unit.GetFaction() != playerKsatriya->GetFaction()) return;
    for (const MinimapIcon* icon : minimap->GetIcons(ObjectType::Tower)) {
        if (!icon->GetTarget() || icon->GetTarget()->GetObjectId() != unit.GetObjectId()) continue;
        ShowPing(unit.GetObjectId(), icon->GetIconPos(), PingState::TowerUnderAttack);
        // The timer starts only when an icon was found for the tower.
        towerUnderAttackResetTime = now + TowerUnderAttackCooldown;
        return;
    }
}

}  // namespace Game
