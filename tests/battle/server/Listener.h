// `Listener`: knows of a match only what its server tells step by step, as a client does.
//
//     Listener listener(match.MakeSnapshot());
//     listener.Hear(*match.Step());
//     EXPECT_EQ(listener.CompareWith(match.MakeSnapshot()), "");
#pragma once

#include <google/protobuf/util/message_differencer.h>

#include <algorithm>
#include <map>
#include <string>

#include "game/ObjectState.h"
#include "game/ObjectType.h"
#include "game/protocol/GameState.pb.h"
#include "game/protocol/Incremental.pb.h"
#include "game/protocol/PackedPlaces.h"

namespace Peers {

// Rebuilds a match from one snapshot and the events after it, and reports where the result differs
// from a later snapshot. Frames must be heard in order and once each, because some events change
// what is there instead of replacing it. Each event goes first through a table of simple field
// changes and, if no row fits, to a switch for the rest. Both write into the same map of objects
// by id, which CompareWith reads.
class Listener {
public:
    using Object = trivanta::game::ObjectNetworkData;

    // Takes each object whole. If an id came twice, the last would count.
    explicit Listener(const trivanta::game::GameState& snapshot) {
        for (const Object& object : snapshot.object_network_data()) objects[object.object_id()] = object;
    }

    void Hear(const trivanta::game::IncrementalFrame& frame) {
        for (const trivanta::game::Event& event : frame.event()) {
            // An event found in the table doesn't reach the switch, so a case added there for such
            // an event would have no effect.
            if (!HearChange(event)) Hear(event);
        }
    }

    /// The hero of the first player.
    const Object& GetFirstHero() const {
        // The map is sorted by id, so this is the hero with the lowest id. There must be one, as
        // the result of the search is used unchecked.
        return std::ranges::find_if(objects, [](const auto& each) { return IsHero(each.second); })->second;
    }

    /// What a snapshot has that differs from what was heard.
    std::string CompareWith(const trivanta::game::GameState& snapshot) const {
        // Sorted by id like objects, so the report comes in a steady order.
        std::map<int, Object> others;
        for (const Object& object : snapshot.object_network_data()) others[object.object_id()] = object;
        std::string report;
        for (const auto& [id, object] : objects) {
            // Looks for objects that are known here and missing in the snapshot; the loop below
            // goes the other way.
            if (!others.contains(id) && !IsOwnAffair(object)) report += fmt::format("object {} is gone\n", id);
        }
        for (auto& [id, object] : others) {
            if (IsOwnAffair(object)) continue;
            const auto known = objects.find(id);
            if (known == objects.end()) {
                report += fmt::format("object {} is unknown\n", id);
                continue;
            }
            google::protobuf::util::MessageDifferencer differencer;
            std::string differences;
            // Has to be set before Compare, which writes its findings into the string. Both are
            // made anew for each object, so no text carries over to the next.
            differencer.ReportDifferencesToString(&differences);
            // Clients work it out themselves.
            differencer.IgnoreField(Object::descriptor()->FindFieldByName("respawn_time"));
            // The heard object comes first, so "current_hp: 80 -> 75" means that 80 was heard and
            // the server has 75. Floats must be exactly equal.
            if (!differencer.Compare(known->second, object)) {
                report += fmt::format("object {} of type {}: {}", id, object.object_type(), differences);
            }
        }
        return report;
    }

private:
    static bool IsHero(const Object& object) { return object.object_type() == int(Game::ObjectType::Ksatriya); }
    /// Clients fly missiles, and only snapshots tell of camps.
    static bool IsOwnAffair(const Object& object) {
        using enum Game::ObjectType;
        constexpr Game::ObjectType types[] = {Projectile, CreepCamp, RaksasaCamp, YaksaCamp};
        return std::ranges::find(types, Game::ObjectType(object.object_type())) != std::end(types);
    }

    /// Events that say what a field is now.
    bool HearChange(const trivanta::game::Event& event) {
        // Each row names an event, the field to read from it and the field of the object to write.
        // The names must match the protocol's letter by letter, as they are looked up at run time
        // and a wrong one finds no field.
        static constexpr struct {
            const char *event, *value, *field;
        } Changes[] = {
            {"stateChanged", "new_state", "state"},
            {"targetChanged", "target_id", "attack_target_id"},
            {"hp_changed", "current_hp", "current_hp"},
            {"mana_changed", "current_mana", "current_mana"},
            {"shield_value_changed", "shield_value", "shield"},
            {"lvlChanged", "new_level", "level"},
            {"lvlChanged", "skill_point", "skill_point"},
            {"skill_level_changed", "new_level", "level"},
            {"comboChanged", "combo_index", "current_combo_count"},
            {"comboTimeStampChanged", "combo_time_stamp", "combo_window_time"},
            {"casting_skillslot_changed", "slot_index", "casting_skill_slot"},
            {"forcemoved", "speed", "force_move_speed"},
            {"creepStateChanged", "new_creep_state", "creep_state"},
            {"creepOutsideCampTimerChanged", "outsidecamp_timer", "outside_camp_timer"},
            {"raksasaStateChanged", "new_raksasa_state", "raksasa_state"},
            {"raksasaOutsideCampTimerChanged", "outsidecamp_timer", "outside_camp_timer"},
            {"yaksaStateChanged", "new_yaksa_state", "yaksa_state"},
            {"yaksaOutsideCampTimerChanged", "outsidecamp_timer", "outside_camp_timer"},
            {"artifact_obtained", "artifact_id", "artifact_id"},
            {"ksatriyaIdChanged", "ksatriya_id", "ksatriya_id"},
            {"form_changed", "form_id", "form_id"},
        };
        // The case of the event is also the number of its field, which leads to the name the table
        // is searched for. The event must have a case set.
        const auto* kind = event.GetDescriptor()->FindFieldByNumber(event.event_case());
        const google::protobuf::Message& message = event.GetReflection()->GetMessage(event, kind);
        const auto* from = message.GetReflection();
        bool isOne = false;
        // Goes on after a match, because an event may have several rows. A lvlChanged with
        // new_level 4 and skill_point 1 sets both fields of the hero.
        for (const auto& [name, value, field] : Changes) {
            if (kind->name() != name) continue;
            isOne = true;
            const auto fieldOf = [&](const char* name) { return message.GetDescriptor()->FindFieldByName(name); };
            // An unknown id makes an empty object here, which then shows up in CompareWith instead
            // of being lost.
            Object& object = objects[from->GetInt32(message, fieldOf("object_id"))];
            const auto* to = Object::descriptor()->FindFieldByName(field);
            // Reflection demands the accessor of the exact type. Rows may therefore join only two
            // floats or two int32 fields; another type needs a branch of its own.
            if (to->cpp_type() == google::protobuf::FieldDescriptor::CPPTYPE_FLOAT) {
                object.GetReflection()->SetFloat(&object, to, from->GetFloat(message, fieldOf(value)));
            } else {
                object.GetReflection()->SetInt32(&object, to, from->GetInt32(message, fieldOf(value)));
            }
        }
        // This event concerns two objects. The table has set the level of the skill, and the
        // points left belong to its owner, whom the rows can't reach because they write to
        // object_id.
        if (event.has_skill_level_changed()) {
            const auto& change = event.skill_level_changed();
            objects[change.owner_object_id()].set_skill_point(change.skill_point());
        }
        return isOne;
    }

    void Hear(const trivanta::game::Event& event) {
        using namespace trivanta::game;
        // remove_if moves the entries to keep to the front, and erase cuts off the rest.
        const auto remove = [](auto& list, auto fits) {
            list.erase(std::remove_if(list.begin(), list.end(), fits), list.end());
        };
        // The same buff may be on an object several times, so its start time counts too. Of two
        // buffs with id 7 that began at 100 and 300, removing the one from 100 leaves the other.
        const auto removeBuff = [&](const auto& change) {
            remove(*objects[change.buffable()].mutable_buffs(), [&](const BuffState& buff) {
                return buff.buff_id() == change.buff().buff_id() && buff.start_time() == change.buff().start_time();
            });
        };
        switch (event.event_case()) {
            case Event::kObjectCreated:
                objects[event.object_created().object_id()] = event.object_created();
                break;
            // This event and the next two carry a complete object, which replaces the known one
            // with all its fields.
            case Event::kSkillModelChanged:
                objects[event.skill_model_changed().object_id()] = event.skill_model_changed();
                break;
            case Event::kTempleModelChanged:
                objects[event.temple_model_changed().object_id()] = event.temple_model_changed();
                break;
            case Event::kMantraModelChanged:
                objects[event.mantra_model_changed().object_id()] = event.mantra_model_changed();
                break;
            case Event::kObjectRemoved:
                objects.erase(event.object_removed().object_id());
                break;
            case Event::kMoved: {
                // Both coordinates and the rotation come packed in one number.
                const auto place = Game::UnpackPlace(event.moved().position_64());
                Position& position = *objects[event.moved().object_id()].mutable_position();
                position.set_position_x(place.position.x);
                position.set_position_y(place.position.y);
                position.set_rotation(place.yaw);
                break;
            }
            case Event::kDamaged: {
                Object& object = objects[event.damaged().object_id()];
                // Stops at zero: 30 hp less 50 damage leaves 0 and not -20.
                const float hp = std::max(0.0f, object.current_hp() - event.damaged().value());
                // For a hero the damage isn't subtracted; his hp follows hp_changed in the table.
                if (!IsHero(object)) object.set_current_hp(hp);
                break;
            }
            case Event::kDeath: {
                Object& object = objects[event.death().object_id()];
                // Other types keep their time of death unchanged, and CompareWith would report a
                // snapshot that says otherwise.
                if (IsHero(object) || object.object_type() == int(Game::ObjectType::Minion)) {
                    object.set_death_timestamp(event.death().time_stamp());
                }
                break;
            }
            // Adds without looking for the same buff, which is one reason why a frame must not be
            // heard twice.
            case Event::kBuffApplied:
                *objects[event.buff_applied().buffable()].add_buffs() = event.buff_applied().buff();
                break;
            case Event::kBuffRemoved:
                removeBuff(event.buff_removed());
                break;
            case Event::kBuffExpired:
                removeBuff(event.buff_expired());
                break;
            case Event::kVisionChanged: {
                const VisionChanged& change = event.vision_changed();
                Object& object = objects[change.object_id()];
                // The object holds who sees it twice, as flags and as bits, and both must agree
                // with the snapshot. Only flags that exist are changed; none is added for a new
                // faction.
                for (BoolMap& flag : *object.mutable_seen_by()) {
                    if (flag.key() == change.faction()) flag.set_value(change.seen() == 1);
                }
                // Faction 1 has the bit 2. Vision 1 becomes 3 when that faction sees the object
                // and 1 again when it no longer does.
                const int bit = 1 << change.faction();
                object.set_vision(change.seen() == 1 ? object.vision() | bit : object.vision() & ~bit);
                break;
            }
            case Event::kInBushChanged:
                objects[event.in_bush_changed().object_id()].set_in_bush(event.in_bush_changed().in_bush());
                break;
            case Event::kChangedSkillSlot: {
                // The passive skill stands among the others and isn't counted.
                constexpr int passive = 3;
                const ChangedSkillSlot& change = event.changedskillslot();
                Object& hero = objects[change.object_id()];
                const int index = change.new_skill_index();
                // Indices 0 to 2 are used as they are, and 3 leads to entry 4 of skill_list, past
                // the passive skill.
                hero.set_skill_slot(change.slot_index(), hero.skill_list(index < passive ? index : index + 1));
                break;
            }
            case Event::kChangedMantraSlot: {
                const ChangedMantraSlot& change = event.changedmantraslot();
                Object& hero = objects[change.object_id()];
                // Unlike with skills, the index fits the list directly.
                hero.set_mantra_slot(change.slot_index(), hero.mantra_list(change.new_mantra_index()));
                break;
            }
            case Event::kExpGained:
                // The value replaces the experience and isn't added to it, despite the name of the
                // event. It is a thousandth of what the object holds, so 3 becomes 3000.
                objects[event.expgained().object_id()].set_experience(event.expgained().received_exp() * 1000);
                break;
            // Brings all the equipment at once, so emptied slots need no event of their own.
            case Event::kEquipmentChanged:
                *objects[event.equipment_changed().object_id()].mutable_equipments() =
                    event.equipment_changed().equipment_id();
                break;
            case Event::kSkillEntityChanged: {
                const SkillEntityState& state = event.skill_entity_changed().skill_entity();
                auto& entities = *objects[event.skill_entity_changed().object_id()].mutable_skill_entities();
                // Found before the list may change. The removal below makes this iterator useless,
                // so only the other branches use it.
                const auto known = std::ranges::find(entities, state.id(), &SkillEntityState::id);
                // A spawn time of 0 says that the entity has ended. Any other replaces the entity
                // with the same id in its place, or is added at the end.
                if (state.spawn_time_stamp() == 0) {
                    remove(entities, [&](const SkillEntityState& each) { return each.id() == state.id(); });
                } else if (known != entities.end()) {
                    *known = state;
                } else {
                    *entities.Add() = state;
                }
                break;
            }
            // Other events are passed over. If one of them changed a field of an object,
            // CompareWith would show it.
            default:
                break;
        }
    }

    // The order by id is needed by GetFirstHero, and references to entries stay valid while others
    // are added.
    std::map<int, Object> objects;
};

}  // namespace Peers
