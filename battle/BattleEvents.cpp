/*
 * Carries the server's event messages into the client's battle. ApplyEvent picks a case by the
 * kind of event, and small helpers find the object that the message names, ask whether it has the
 * needed ability, and let it act. News about one unit goes to its controller, news for the screen
 * to a view, and news that others listen for to the global event system or to the battle's own
 * signals. An object that isn't found or lacks the ability makes the helpers do nothing, so an
 * event for it passes without an error.
 */
#include "battle/BattleEvents.h"

#include "battle/ClientGameManager.h"
#include "battle/input/AttackInput.h"
#include "battle/views/KsatriyaView.h"
#include "battle/views/ViewCapabilities.h"
#include "battle/views/world/GameCamera.h"
#include "foundation/ResourceManager.h"
#include "game/mode/Classic.h"
#include "game/protocol/Event.pb.h"
#include "game/protocol/PackedPlaces.h"
#include "game/units/KsatriyaController.h"

namespace Game {

using Engine::As;
using trivanta::game::Event;

namespace {

// Converts before dividing, so fractions survive: 2500 becomes 2.5.
constexpr float SecondsOf(int milliseconds) { return float(milliseconds) / 1000; }

// Copies a repeated field of a message into a vector and converts each number, for instance to
// EquipmentId. The conversion is a plain cast, so a number that the enum has no name for goes
// through unchanged.
template <class To, class Numbers>
std::vector<To> ListOf(const Numbers& numbers) {
    std::vector<To> list;
    list.reserve(std::size_t(numbers.size()));
    for (const auto number : numbers) list.push_back(To(number));
    return list;
}

// Goes through the current application and not through the battle that ApplyEvent was given, so
// both must belong to the same match.
IController* FindController(int objectId) { return Application::Current()->GetController(objectId); }

/// Lets the unit that a message names act, if it has that ability.
template <class Ability, class M, class Act>
void On(const M& message, Act act) {
    int objectId = 0;
    // Messages about buffs name their unit in `buffable`, others in `object_id`. The choice is
    // made when the template is compiled, so a message type that has neither field doesn't build.
    if constexpr (requires { message.buffable(); }) {
        objectId = message.buffable();
    } else {
        objectId = message.object_id();
    }
    // This is where events for unknown units end: As gives null and nothing is called. The same
    // happens when the unit exists but lacks the ability.
    if (auto* unit = As<Ability>(FindController(objectId))) act(*unit, message);
}
/// The same for messages about a unit's buffs.
template <class M, class Act>
void OnBuff(const M& message, Act act) {
    // A message field that isn't set reads as an empty default in protobuf, so without this check
    // a nameless buff would reach the unit. Unlike an unknown unit, this is treated as an error of
    // the message and throws.
    if (!message.has_buff()) throw std::invalid_argument("Which buff isn't said");
    On<IBuffable>(message, act);
}
/// Calls `act` with an object's view, if it has that ability.
template <class Ability, class Act>
void OnView(int objectId, Act act) {
    // Like On, but it asks for the view and takes a bare id, because the id's field differs: some
    // callers pass an object, others a camp.
    if (auto* view = As<Ability>(Application::Current()->GetView(objectId))) act(*view);
}
template <class Act>
void OnSurrender(const ClientGameManager& battle, Act act) {
    // A game mode without surrender ignores these events.
    if (auto* surrender = As<ISurrender>(battle.GetGameMode())) act(*surrender);
}

constexpr auto IsPlayersHero = ClientGameManager::IsPlayersHero;

// Stands apart from On because it needs two objects: the unit that is hurt and the source, which
// can be a skill as well as a unit.
void Damage(const trivanta::game::Damaged& e) {
    auto* unit = As<IDamageable>(FindController(e.object_id()));
    if (!unit) return;
    IObject* source = FindController(e.source_id());
    const auto* skill = As<ISkillController>(source);
    // The camera shakes only when this skill hits the hero of the player at this screen. Hits on
    // others by the same skill leave it still.
    if (skill && skill->GetSkillId() == SkillId::RAK002 && IsPlayersHero(e.object_id())) {
        if (const auto camera = GameCamera::Current()) camera->StartShaking();
    }
    // The source is passed on even if it wasn't found, so the number still counts when the client
    // doesn't know who caused it.
    unit->Damage(source, e.value(), DamageType(e.damage_type()), DamageSourceType(e.damage_source_type()),
                 e.is_critical(), e.time_stamp(), e.combo_index());
}

// An id of zero or less means no target and clears the old one with null. An id above zero must
// lead to something that can be damaged; 42 changes the target only if object 42 is known and is
// an IDamageable.
void ChangeTarget(IAttack& unit, int targetId) {
    auto* target = targetId > 0 ? As<IDamageable>(FindController(targetId)) : nullptr;
    // A new target that the client doesn't know yet is ignored: the unit keeps its old one.
    if (target || targetId <= 0) unit.ChangeTarget(target);
}

}  // namespace

// Every case ends in a return, so one event runs one case. The switch has no default on purpose: a
// compiler that warns about unhandled enum values can then point to a kind of event that was added
// to the protocol but not here. A new case should return as well, or it runs on into the next.
void ApplyEvent(ClientGameManager& battle, const Event& event) {
    GlobalEventSystem& events = battle.GetGlobalEventSystem();
    // False for a referee. It guards news that is meant for somebody who plays, such as chat,
    // pings and notices, while the state of units is updated for every role.
    const bool isPlayer = battle.GetUserRole() == UserRole::Player;

    switch (event.event_case()) {
        // ---- Places and movement ----
        case Event::kMoved:
            return On<IMovement>(event.moved(), [](auto& unit, auto& e) {
                // Place and yaw travel packed in one number, so both are set together. The event
                // below brings a yaw alone and leaves the place as it is.
                const MapPlace place = UnpackPlace(e.position_64());
                unit.SetPosition(place.position, place.yaw);
            });
        case Event::kRotated:
            return On<IMovement>(event.rotated(),
                                 [](auto& unit, auto& e) { unit.SetRotation(UnpackYaw(e.rotation())); });
        case Event::kForcemoved:
            return On<IForceMove>(event.forcemoved(), [](auto& unit, auto& e) { unit.SetForceMoveSpeed(e.speed()); });
        case Event::kBlinked:
            return On<IBlinkable>(event.blinked(), [](auto& unit, auto& e) { unit.Blink({e.x(), e.y()}); });
        case Event::kMovementInput:
            return On<IControllable>(event.movement_input(),
                                     [](auto& unit, auto& e) { unit.InputMove(UnpackDirection(e.input())); });

        // ---- Sight ----
        case Event::kInBushChanged:
            return On<IBushUser>(event.in_bush_changed(),
                                 [](auto& unit, auto& e) { e.in_bush() ? unit.EnterBush() : unit.ExitBush(); });
        case Event::kVisionChanged:
            return On<IVision>(event.vision_changed(), [](auto& unit, auto& e) {
                // The value is a sign: 1 means that the faction now sees the unit, -1 that it no
                // longer does. Other values change nothing.
                if (e.seen() == 1) unit.Seen(Faction(e.faction()));
                if (e.seen() == -1) unit.Unseen(Faction(e.faction()));
            });

        // ---- Life, mana, growth ----
        case Event::kStateChanged:
            return On<IState>(event.statechanged(),
                              [](auto& unit, auto& e) { unit.SetState(ObjectState(e.new_state())); });
        case Event::kDamaged:
            return Damage(event.damaged());
        case Event::kHealed:
            // This brings an amount with its source and time, whereas the next event brings the
            // current life itself. Mana has the same pair below, so Heal and Restore take changes,
            // and SyncHp and SyncMana take totals.
            return On<IHp>(event.healed(), [](auto& unit, auto& e) {
                unit.Heal(FindController(e.source_id()), e.value(), e.time_stamp());
            });
        case Event::kHpChanged:
            return On<IHp>(event.hp_changed(), [](auto& unit, auto& e) { unit.SyncHp(e.current_hp()); });
        case Event::kShieldValueChanged:
            return On<IShield>(event.shield_value_changed(),
                               [](auto& unit, auto& e) { unit.SyncShield(e.shield_value()); });
        case Event::kDeath:
            return On<IDeath>(event.death(),
                              [](auto& unit, auto& e) { unit.Die(e.time_stamp(), FindController(e.source_id())); });
        // Goes to the global event system and not to the dead unit, which learns of its own end
        // through the event above.
        case Event::kKsatriyaKilled: {
            const auto& e = event.ksatriya_killed();
            return events.OnKsatriyaKilled(e.dead_object_id(), e.killer_object_id(),
                                           ListOf<int>(e.assist_object_ids()));
        }
        // The view gets the whole message, so fields that are added to it need no change here.
        case Event::kDeathSummaryShown:
            return OnView<IDeathSummarizableView>(event.death_summary_shown().object_id(), [&](auto& view) {
                view.ReceiveDeathSummary(event.death_summary_shown());
            });
        case Event::kManaRestored:
            return On<IMana>(event.mana_restored(),
                             [](auto& unit, auto& e) { unit.Restore(e.value(), e.time_stamp()); });
        case Event::kManaChanged:
            return On<IMana>(event.mana_changed(), [](auto& unit, auto& e) { unit.SyncMana(e.current_mana()); });
        case Event::kExpGained:
            return On<IExp>(event.expgained(), [](auto& unit, auto& e) { unit.SetExp(e.received_exp()); });
        case Event::kLvlChanged: {
            const auto& e = event.lvlchanged();
            // The unit is updated first, so listeners of the event that follows find the new level
            // on it. That event is sent even if the unit isn't known.
            On<ILevel>(e, [](auto& unit, auto& e) { unit.SetLevel(e.new_level(), e.skill_point()); });
            // The time is the battle's current one, as it isn't taken from the message.
            return events.OnLevelGained(e.object_id(), e.new_level(), e.skill_point(), battle.GetCurrentTimeStamp());
        }

        // ---- Buffs ----
        case Event::kBuffApplied:
            // The three buff events go through OnBuff, so a message without a buff throws before
            // the unit is touched.
            return OnBuff(event.buff_applied(), [](auto& unit, auto& e) { unit.UpdateBuffApplied(e.buff()); });
        case Event::kBuffRemoved:
            // The flag tells the unit whether the buff goes for good or makes room for another.
            return OnBuff(event.buff_removed(),
                          [](auto& unit, auto& e) { unit.UpdateBuffRemoved(e.buff(), e.is_replacing()); });
        case Event::kBuffExpired:
            return OnBuff(event.buff_expired(), [](auto& unit, auto& e) { unit.UpdateBuffExpired(e.buff()); });
        // Names an object and a target but carries no buff to check, so it goes to the listeners
        // directly and not through OnBuff.
        case Event::kSpecialbuffEvent: {
            const auto& e = event.specialbuff_event();
            return events.CallSpecialBuffEvent(e.object_id(), e.target_id(),
                                               SpeciallBuffEventId(e.specialbuff_eventid()));
        }

        // ---- Normal attacks ----
        case Event::kTargetChanged:
            return On<IAttack>(event.targetchanged(), [](auto& unit, auto& e) { ChangeTarget(unit, e.target_id()); });
        // Followed for the player's own hero alone; for other heroes the event is dropped before
        // their controller is looked up.
        case Event::kTargettrackerTargetidChanged:
            if (!IsPlayersHero(event.targettracker_targetid_changed().object_id())) return;
            return On<ITargetTracker>(event.targettracker_targetid_changed(), [](auto& unit, auto& e) {
                unit.SetTargetTrackerTargetId(e.targettracker_targetid());
            });
        // Passes on the target's id and not the target, so this works even if the client doesn't
        // know the target.
        case Event::kAttackPoint:
            return On<ICombo>(event.attackpoint(), [](auto& unit, auto& e) {
                unit.TriggerAttackPointReached(e.target_id(), e.combo_index(), e.time_stamp());
            });
        case Event::kComboChanged:
            return On<ICombo>(event.combochanged(), [](auto& unit, auto& e) { unit.SetCombo(e.combo_index()); });
        // This time and the cooldown below are handed over in the message's own unit. SecondsOf
        // isn't applied here, unlike with the jungle's timers.
        case Event::kComboTimeStampChanged:
            return On<ICombo>(event.combotimestampchanged(),
                              [](auto& unit, auto& e) { unit.SetComboWindowTime(e.combo_time_stamp()); });
        case Event::kComboCooldownTimeChanged:
            return On<ICombo>(event.combocooldowntimechanged(),
                              [](auto& unit, auto& e) { unit.SetComboCooldown(e.combo_cooldown()); });
        // Here the object id names the combo and not its hero, since combos have controllers of
        // their own. Skills, mantras and temples are updated in the same way.
        case Event::kComboModelChanged:
            return On<IComboController>(event.combo_model_changed(),
                                        [](auto& combo, auto& e) { combo.UpdateComboModel(e); });
        case Event::kComboEntityChanged:
            return On<IComboController>(event.combo_entity_changed(),
                                        [](auto& combo, auto& e) { combo.UpdateComboEntity(e); });

        // ---- Skills ----
        case Event::kSkillModelChanged:
            return On<ISkillController>(event.skill_model_changed(),
                                        [](auto& skill, auto& e) { skill.UpdateSkillModel(e); });
        case Event::kSkillEntityChanged:
            return On<ISkillController>(event.skill_entity_changed(),
                                        [](auto& skill, auto& e) { skill.UpdateSkillEntity(e); });
        // The new level comes with the remaining points and the current limit, so that the three
        // change in one call.
        case Event::kSkillLevelChanged:
            return On<IActiveSkillController>(event.skill_level_changed(), [](auto& skill, auto& e) {
                skill.UpdateSkillLevel(e.new_level(), e.skill_point(), e.curr_limit_index());
            });
        // Needs the KsatriyaController itself, so slots of other units are left alone.
        case Event::kChangedSkillSlot:
            return On<KsatriyaController>(event.changedskillslot(), [](auto& hero, auto& e) {
                hero.ReplaceSkill(e.slot_index(), e.new_skill_index());
            });
        case Event::kCastingSkillslotChanged:
            return On<ISkillHolder>(event.casting_skillslot_changed(),
                                    [](auto& unit, auto& e) { unit.SetCastingSkillSlot(e.slot_index()); });
        // The events from here to the channelling ones are passed on as ids, without a look at
        // whether caster or skill is known. Their listeners have to cope with an id that they
        // can't resolve.
        case Event::kSkillActivated: {
            const auto& e = event.skill_activated();
            return events.OnSkillActivated(e.caster_object_id(), e.skill_object_id());
        }
        case Event::kSkillCancelled: {
            const auto& e = event.skill_cancelled();
            return events.OnSkillCancelled(e.caster_object_id(), e.skill_object_id());
        }
        case Event::kSpecialskillEvent: {
            const auto& e = event.specialskill_event();
            return events.OnSpecialSkillCalled(e.object_id(), e.target_id(),
                                               SpecialSkillEventId(e.specialskill_eventid()));
        }
        case Event::kBeginChannelling: {
            const auto& e = event.begin_channelling();
            return events.OnChannellingBegin(e.caster_object_id(), e.channeling_time());
        }
        case Event::kStopChannelling:
            return events.OnChannellingStop(event.stop_channelling().caster_object_id());
        case Event::kCancelChannellingSfx:
            return events.OnChannellChargeCancelSFX(event.cancel_channelling_sfx().caster_object_id());
        // Touches the view only; the controller isn't told.
        case Event::kInterrupted:
            return OnView<KsatriyaView>(event.interrupted().object_id(),
                                        [](auto& view) { view.KsatriyaInterrupted(); });
        case Event::kMinimapProjectionSkill:
            if (!isPlayer) return;
            // The controller isn't used, but looking it up is a condition: the signal is raised
            // only when the message names a known skill.
            return On<ISkillController>(event.minimap_projection_skill(), [&](auto&, auto& e) {
                battle.MinimapProjectionUpdated.Raise(e.object_id(), e.entity_rotation(),
                                                      {e.position_x(), e.position_y()}, e.is_remove());
            });

        // ---- Mantras, items, temples ----
        case Event::kMantraModelChanged:
            return On<IMantraController>(event.mantra_model_changed(),
                                         [](auto& mantra, auto& e) { mantra.UpdateMantraModel(e); });
        case Event::kChangedMantraSlot:
            return On<KsatriyaController>(event.changedmantraslot(), [](auto& hero, auto& e) {
                hero.ReplaceMantra(e.slot_index(), e.new_mantra_index());
            });
        case Event::kMantraActivated: {
            const auto& e = event.mantra_activated();
            return events.OnMantraActivated(e.caster_object_id(), e.mantra_object_id());
        }
        case Event::kEquipmentChanged:
            // The gold is stored before the list of equipment changes, so whatever reacts to the
            // new list already reads the new amount. For other heroes only the equipment is
            // updated.
            if (IsPlayersHero(event.equipment_changed().object_id())) {
                ClientGameManager::CurrentPlayer()->goldCount = event.equipment_changed().goldcount();
            }
            return On<IEquipable>(event.equipment_changed(), [](auto& unit, auto& e) {
                unit.UpdateEquipmentList(ListOf<EquipmentId>(e.equipment_id()));
            });
        // Tells listeners about the gain, but doesn't change goldCount, which is set with the
        // equipment above.
        case Event::kGoldGained: {
            const auto& e = event.goldgained();
            return events.ClientOnGoldBountyGained(e.object_id(), e.received_gold(), e.gold_source_id());
        }
        case Event::kTempleModelChanged:
            return On<ITempleController>(event.temple_model_changed(),
                                         [](auto& temple, auto& e) { temple.UpdateTempleModel(e); });
        case Event::kArtifactObtained:
            return On<ITempleUser>(event.artifact_obtained(),
                                   [](auto& unit, auto& e) { unit.ObtainArtifact(ArtifactId(e.artifact_id())); });
        case Event::kWhiteRuneInRanged:
            // Asks for the referee by name and not for isPlayer, so a further role would pass this
            // half of the test. The player's hero is required in any case.
            if (battle.GetUserRole() == UserRole::Referee || !IsPlayersHero(event.whiteruneinranged().object_id())) {
                return;
            }
            return On<IYantra>(event.whiteruneinranged(), [&](auto&, auto& e) {
                // The input may be missing, and then there is no icon to update. As with the
                // minimap, the unit itself isn't used, only required to be an IYantra.
                if (auto* input = battle.GetAttackInput()) input->UpdateIconPickUpRune(e.near_white_rune());
            });

        // ---- The jungle ----
        case Event::kCreepStateChanged:
            return On<ICreepBehaviour>(event.creepstatechanged(), [](auto& creep, auto& e) {
                creep.SetCreepState(CreepAIState(e.new_creep_state()));
            });
        case Event::kCreepOutsideCampTimerChanged:
            return On<ICreepBehaviour>(event.creepoutsidecamptimerchanged(), [](auto& creep, auto& e) {
                // Timers of the jungle come in milliseconds and are kept in seconds, so 1500 is
                // set as 1.5. The raksasa's and the yaksa's timers follow the same rule.
                creep.SetCreepOutsideCampTimer(SecondsOf(e.outsidecamp_timer()));
            });
        // The camp is found by its own id and told which creep is new. Ordinary creeps aren't
        // announced any further.
        case Event::kCreepSpawned: {
            const auto& e = event.creepspawned();
            return OnView<ICreepCampView>(e.camp_id(), [&](auto& camp) { camp.CreepSpawned(e.object_id()); });
        }
        case Event::kRaksasaStateChanged:
            return On<IRaksasaBehaviour>(event.raksasastatechanged(), [](auto& raksasa, auto& e) {
                raksasa.SetRaksasaState(SpecialCreepAIState(e.new_raksasa_state()));
            });
        case Event::kRaksasaOutsideCampTimerChanged:
            return On<IRaksasaBehaviour>(event.raksasaoutsidecamptimerchanged(), [](auto& raksasa, auto& e) {
                raksasa.SetRaksasaOutsideCampTimer(SecondsOf(e.outsidecamp_timer()));
            });
        // Unlike a creep, this one is announced to the global listeners too. The camp's view hears
        // of it first, and the announcement goes out even when the camp has no view.
        case Event::kRaksasaSpawned: {
            const auto& e = event.raksasaspawned();
            OnView<IRaksasaCampView>(e.camp_id(), [&](auto& camp) { camp.RaksasaSpawned(e.object_id()); });
            return events.OnRaksasaSpawned(e.object_id(), e.camp_id());
        }
        case Event::kRaksasaCampStateChanged:
            return On<IRaksasaCampController>(event.raksasacampstatechanged(), [](auto& camp, auto& e) {
                camp.SetRaksasaCampState(CampState(e.new_raksasa_camp_state()));
            });
        // The yaksa's four events mirror the raksasa's and use the same state enums, so a change
        // to one group usually belongs in the other.
        case Event::kYaksaStateChanged:
            return On<IYaksaBehaviour>(event.yaksastatechanged(), [](auto& yaksa, auto& e) {
                yaksa.SetYaksaState(SpecialCreepAIState(e.new_yaksa_state()));
            });
        case Event::kYaksaOutsideCampTimerChanged:
            return On<IYaksaBehaviour>(event.yaksaoutsidecamptimerchanged(), [](auto& yaksa, auto& e) {
                yaksa.SetYaksaOutsideCampTimer(SecondsOf(e.outsidecamp_timer()));
            });
        case Event::kYaksaSpawned: {
            const auto& e = event.yaksaspawned();
            OnView<IYaksaCampView>(e.camp_id(), [&](auto& camp) { camp.YaksaSpawned(e.object_id()); });
            return events.OnYaksaSpawned(e.object_id(), e.camp_id());
        }
        case Event::kYaksaCampStateChanged:
            return On<IYaksaCampController>(event.yaksacampstatechanged(), [](auto& camp, auto& e) {
                camp.SetYaksaCampState(CampState(e.new_yaksa_camp_state()));
            });

        // ---- Heroes who become others ----
        case Event::kKsatriyaIdChanged:
            // Changes which hero the unit is, while its object id stays the same and later events
            // still find it.
            return On<IChangeableId>(event.ksatriyaidchanged(),
                                     [](auto& hero, auto& e) { hero.SetNewId(KsatriyaId(e.ksatriya_id())); });
        case Event::kFormChanged: {
            const auto& e = event.form_changed();
            // Written straight into the model, as no controller or view takes part. An object that
            // isn't a KsatriyaModel is passed over.
            if (auto* hero = As<KsatriyaModel>(battle.GetModel(e.object_id()))) hero->formId = e.form_id();
            return;
        }
        // The view alone is told here, while the return to the old form below also goes to the
        // global listeners.
        case Event::kRaksatriyaTransformed: {
            const auto& e = event.raksatriya_transformed();
            return OnView<IRaksatriyaView>(e.object_id(),
                                           [&](auto& view) { view.ClientRaksatriyaTransform(e.raksatriya_level()); });
        }
        case Event::kRaksatriyaReverted: {
            const int objectId = event.raksatriya_reverted().object_id();
            // The view changes back before the listeners are called, so they meet the hero in its
            // old form.
            OnView<IRaksatriyaView>(objectId, [](auto& view) { view.ClientRaksatriyaRevert(); });
            return events.CallClientRaksatriyaRevert(objectId);
        }

        // ---- Players ----
        case Event::kQuickChatChosed: {
            const auto& e = event.quick_chat_chosed();
            // Chat and pings are dropped for anybody who doesn't play, before a signal is raised.
            if (!isPlayer) return;
            return battle.QuickChatNotificationReceived.Raise(e.object_id(), QuickChatId(e.quick_chat_id()),
                                                              e.target_id());
        }
        case Event::kMapPinged: {
            const auto& e = event.map_pinged();
            if (!isPlayer) return;
            return battle.MapPingReceived.Raise(e.object_id(), {e.pos_x(), e.pos_y()}, PingState(e.ping_state()));
        }
        // Only the object id is passed on, so the receiver has to find out whose hero it is.
        case Event::kBuybackNotif:
            if (isPlayer) battle.BuybackNotification.Raise(event.buyback_notif().object_id());
            return;
        // Another player's leaving changes nothing here. Only for one's own hero are the menus
        // opened.
        case Event::kPlayerLeaveGame:
            // The server says which player by the hero's object id.
            if (isPlayer && IsPlayersHero(event.playerleavegame().player_index())) ClientGameManager::OpenMenus();
            return;

        // ---- The match ----
        case Event::kVoteSurrender:
            // The counts, the voters and the start time are handed over together, so the game mode
            // gets the whole state of the vote and needn't add up single votes.
            return OnSurrender(battle, [&, &e = event.vote_surrender()](ISurrender& surrender) {
                surrender.VoteSurrender(Faction(e.faction()), e.surrender_yes_count(), e.surrener_no_count(),
                                        ListOf<int>(e.voted_id()), e.start_surrender_time());
            });
        case Event::kStopSurrender:
            // The flag says whether the vote ended the game.
            return OnSurrender(battle,
                               [&](auto& surrender) { surrender.StopSurrender(event.stop_surrender().game_end()); });
        case Event::kEnableSurrender:
            return OnSurrender(battle,
                               [&](auto& surrender) { surrender.EnableSurrender(event.enable_surrender().value()); });
        // Only raises the notice for a player. The vote itself is left to the events above.
        case Event::kNotifSurrender:
            if (isPlayer) battle.SurrenderSuccessNotification.Raise(Faction(event.notif_surrender().faction()));
            return;
        case Event::kMegaAncientWarningEvent:
            // Carries no data and is raised for every role, so a referee gets the warning too.
            return battle.MegaAncientWarningEvent.Raise();

        // ---- Objects ----
        case Event::kObjectCreated:
            // The battle does this itself, because the helpers above work on objects that already
            // exist. Events for the new object have effect only after this one.
            return battle.ObjectCreated(event.object_created());
        case Event::kObjectRemoved:
            // An object that the client doesn't have needs no removal, so a second message about
            // the same one does no harm once its model is gone.
            if (Model* model = battle.GetModel(event.object_removed().object_id())) model->Destroy();
            return;

        // Ignored: events whose news other events bring, too, and events of newer servers.
        case Event::kSkillCasted:
        // Listed by name because the switch has no default. A kind of event that this client's
        // protocol lacks is read by protobuf as an unknown field, which leaves the event unset and
        // brings it here as EVENT_NOT_SET.
        case Event::kMantraCasted:
        case Event::kBuffReplaced:
        case Event::kTempleEntityChanged:
        case Event::EVENT_NOT_SET:
            return;
    }
}

}  // namespace Game
