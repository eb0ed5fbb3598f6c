/*
 * Turns damage, healing, gold and buff events into texts above units. Each handler first decides
 * whether the player should see the event, then passes a whole number and a kind to SpawnAbove.
 * That adds the number to a text still open for the same unit and kind, or else takes one from the
 * kind's pooler and shows it at the unit's position.
 */
#include "battle/views/world/WorldTextSystem.h"

#include <algorithm>
#include <optional>

#include "battle/ClientGameManager.h"
#include "battle/views/world/VisionSystem.h"
#include "client/settings/PersistentLocalData.h"
#include "engine/core/Round.h"
#include "game/units/KsatriyaController.h"

namespace Game {

using Engine::As;

namespace {

constexpr auto IsPlayersHero = ClientGameManager::IsPlayersHero;

/// Units without `IVision` can always be seen, and players without a side see everything.
bool CanBeSeen(IObject& unit) {
    const auto* seen = As<IVision>(&unit);
    const Faction vision = VisionSystem::Current()->GetCurrentVision();
    // The neutral side is tested before SeenBy, so a referee's view never depends on the unit's
    // own answer.
    return !seen || vision == Faction::Neutral || seen->SeenBy(vision);
}

/// Whether to show the damage: always for heroes' combos and skills, else only if the player's hero deals or takes it.
bool IsTold(IObject& unit, DamageSourceType type, IObject& source) {
    if (type == DamageSourceType::Combo && As<IComboController>(&source)) return true;
    const auto* skill = type == DamageSourceType::Skill ? As<ISkillController>(&source) : nullptr;
    // Skills whose owner isn't a hero fall through to the test for the player's hero below.
    if (const auto* hero = skill ? As<KsatriyaController>(skill->GetOwner()) : nullptr) {
        const ISkillController* passive = hero->GetPassiveSkillController();
        // For a hero's skill this alone decides, even for the player's own: it must be the passive
        // one or in the hero's list, and without a passive controller nothing is shown.
        return passive && (passive == skill || hero->GetListSkillController().Has(&source));
    }
    return IsPlayersHero(unit.GetObjectId()) || IsPlayersHero(source.GetObjectId());
}

std::optional<TextType> TypeOf(DamageType damageType, bool isCritical) {
    switch (damageType) {
        case DamageType::Physical:
            return isCritical ? TextType::PhysicalCriticalDamage : TextType::PhysicalDamage;
        case DamageType::Magical:
            return isCritical ? TextType::MagicalCriticalDamage : TextType::MagicalDamage;
        case DamageType::Pure:
            return TextType::PureDamage;
    }
    // A damage type outside the three cases gives no text.
    return {};
}

}  // namespace

void WorldTextSystem::Initialize(GlobalEventSystem& events) {
    for (const TextType type : Engine::ValuesOf<TextType>()) {
        // HealMP gets no pooler, so its template isn't loaded, and SpawnAbove and SpawnText ignore
        // that kind.
        if (type != TextType::HealMP) worldTextPoolers.emplace(type, type);
    }
    events.DamageEvent.Add(this, &WorldTextSystem::OnDamaged);
    events.HealingEvent.Add(this, &WorldTextSystem::OnHealed);
    events.ClientGoldGainBountyEvent.Add(this, &WorldTextSystem::OnGoldGainBounty);
    events.ApplyBuffEvent.Add(this, &WorldTextSystem::OnBuffApplied);
}

void WorldTextSystem::OnDamaged(IObject& unit, IObject* source, float damage, DamageType damageType,
                                DamageSourceType damageSourceType, bool isCritical, int, int) {
    if (!Client::PersistentLocalData::Settings().damageText) return;
    // Written as a negation so that NaN is refused along with zero and negative damage.
    if (!source || !(damage > 0) || !CanBeSeen(unit)) return;
    if (!IsTold(unit, damageSourceType, *source)) return;
    if (const auto type = TypeOf(damageType, isCritical)) {
        // The fraction is cut off, not rounded: 57.9 is shown as 57.
        SpawnAbove(unit.GetObjectId(), Engine::Truncate(damage), *type);
    }
}

void WorldTextSystem::OnHealed(IHp& unit, IObject*, float healAmount, int) {
    if (!Client::PersistentLocalData::Settings().damageText) return;
    // Healing is left out when the unit's hit points are at the maximum at the time of the event.
    if (!(healAmount > 0) || unit.GetCurrentHp() >= unit.GetTotalMaxHp() || !CanBeSeen(unit)) return;
    if (IsPlayersHero(unit.GetObjectId())) {
        SpawnAbove(unit.GetObjectId(), Engine::Truncate(healAmount), TextType::Heal);
    }
}

void WorldTextSystem::OnGoldGainBounty(int objectId, int goldGain, int sourceId) {
    const IObject* source = Application::Current()->GetController(sourceId);
    if (!source || !IsPlayersHero(objectId)) return;
    switch (source->GetObjectType()) {
        case ObjectType::Minion:
        case ObjectType::Creep:
            // The gold rises above the unit that gave it.
            SpawnAbove(sourceId, goldGain, TextType::SharedBounty);
            break;
        case ObjectType::Tower:
        case ObjectType::Raksasa:
        case ObjectType::Yaksa:
            // For these larger targets the gold rises above the player's hero instead.
            SpawnAbove(objectId, goldGain, TextType::SharedBounty);
            break;
        default:
            break;
    }
}

void WorldTextSystem::OnBuffApplied(const std::shared_ptr<Buff>& buff, IBuffable& unit, int) {
    constexpr BuffType Told[] = {BuffType::Stun,   BuffType::Silence,      BuffType::Track,
                                 BuffType::Shield, BuffType::Invulnerable, BuffType::PhysicalImmunity,
                                 BuffType::Leash,  BuffType::Knockup};
    if (std::ranges::count(Told, buff->buffType) && CanBeSeen(unit)) {
        // The number handed over is the buff's type, not an amount.
        SpawnAbove(buff->targetId, int(buff->buffType), TextType::Status);
    }
}

void WorldTextSystem::SpawnAbove(int objectId, int value, TextType textType) {
    const IView* view = Application::Current()->GetView(objectId);
    const auto pooler = worldTextPoolers.find(textType);
    if (!view || pooler == worldTextPoolers.end()) return;
    // Status numbers are types, so adding two of them would give a different, meaningless type.
    // Each status therefore gets a text of its own.
    const bool isSum = textType != TextType::Status;
    // Two hits of 40 and 25 on one unit thus become a single 65, as long as the text takes more
    // and the kind is the same.
    if (auto* latest = isSum ? pooler->second.FindLatest(objectId) : nullptr) return latest->Add(value);
    SpawnText(value, view->GetTransform().GetPosition(), textType, objectId);
}

void WorldTextSystem::SpawnText(int value, const Engine::Vec3& position, TextType textType, int objectId) {
    const auto pooler = worldTextPoolers.find(textType);
    if (pooler == worldTextPoolers.end()) return;
    BaseWorldText& text = pooler->second.Get();
    // FindLatest searches by this id. A reused text still carries its former unit's, so it must be
    // replaced.
    text.unit = objectId;
    text.Show(position, value);
}

}  // namespace Game
