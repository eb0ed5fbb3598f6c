// What each event of the server does to whom.
#include <gmock/gmock.h>

#include "game/protocol/Event.pb.h"
#include "game/units/BuffList.h"
#include "tests/battle/ScriptedBattle.h"
#include "tests/game/TestBattle.h"

namespace Game {
namespace {

using trivanta::game::BuffState;
using trivanta::game::ObjectNetworkData;

/// The calls, with their arguments: "Heal 7 25 1000".
std::vector<std::string> calls;

// Turns an argument into the text that the table below expects. The branch is chosen at compile
// time, and the first that fits wins, so a new kind of argument has to go before any branch that
// would also accept it.
template <class T>
std::string Text(const T& value) {
    // Enums are written as their number, which is also how the events carry them: damage_type: 1
    // becomes "1".
    if constexpr (std::is_enum_v<T>) {
        return std::to_string(int(value));
    } else if constexpr (std::is_same_v<T, Engine::Vec2>) {
        // Four significant digits, so y -327.68 reads -327.7 in the table.
        return fmt::format("({:.4g}, {:.4g})", value.x, value.y);
    } else if constexpr (requires { value->GetObjectId(); }) {
        // Takes any pointer to something with an object id. Null becomes "none", which lets a row
        // tell an unknown source from a known one.
        return value ? std::to_string(value->GetObjectId()) : "none";
    } else if constexpr (requires { value.begin(); }) {
        // The elements go through Text again and follow the same rules. For the items 3 and 1,
        // "[3" is followed by " 1" and then by "]".
        std::string all;
        for (const auto& each : value) all += (all.empty() ? "[" : " ") + Text(each);
        return all + "]";
    } else if constexpr (std::is_floating_point_v<T>) {
        // The same four digits as for a place; trailing zeros are dropped, so 2.5f gives "2.5" and
        // 55.0f gives "55".
        return fmt::format("{:.4g}", value);
    } else if constexpr (std::is_arithmetic_v<T>) {
        // Whole numbers, and bool as "true" or "false".
        return fmt::to_string(value);
    } else {
        // A type that none of the branches knows still compiles; it shows up as a question mark in
        // the note.
        return "?";
    }
}
// Adds the arguments from left to right, each after a space. Without arguments the name stands
// alone, as in "EnterBush".
template <class... Args>
void Note(std::string call, const Args&... args) {
    ((call += " " + Text(args)), ...);
    // Recorder and Listener write to the same list, so a row also checks the order between them:
    // lvlChanged must reach the unit's SetLevel before LevelGainEvent is raised.
    calls.push_back(std::move(call));
}

/// A unit that can do everything, and notes what it is told.
class Recorder : public Controller<TestModel>,
                 public virtual IForceMove,
                 public virtual IBlinkable,
                 public virtual IControllable,
                 public virtual IBushUser,
                 public virtual IDamageable,
                 public virtual IAttack,
                 public virtual ITargetTracker,
                 public virtual IState,
                 public virtual IHp,
                 public virtual IShield,
                 public virtual IDeath,
                 public virtual IMana,
                 public virtual ILevel,
                 public virtual IBuffable,
                 public virtual ISkillHolder,
                 public virtual ICombo,
                 public virtual IEquipable,
                 public virtual IYantra,
                 public virtual IChangeableId,
                 public virtual IActiveSkillController,
                 public virtual IMantraController,
                 public virtual IComboController,
                 public virtual ICreepBehaviour,
                 public virtual IRaksasaBehaviour,
                 public virtual IYaksaBehaviour,
                 public virtual IRaksasaCampController,
                 public virtual IYaksaCampController,
                 public virtual ITempleController,
                 public virtual ITempleUser {
public:
    // All three values come packed in position_64, 16 bits each from the lowest up. 0xFFFF is -1
    // and gives x -0.01, 0x8000 is -32768 and gives y -327.68, 0x1194 is 4500 and gives yaw 90.
    // The top 16 bits are ignored.
    void SetPosition(Engine::Vec2 place, float yaw) override { Note("SetPosition", place, yaw); }
    // Rotations are sent in fiftieths of a degree: -2250 / 50 = -45.
    void SetRotation(float yaw) override { Note("SetRotation", yaw); }
    void SetForceMoveSpeed(float speed) override { Note("SetForceMoveSpeed", speed); }
    void Blink(Engine::Vec2 target) override { Note("Blink", target); }
    // Two signed hundredths in one number, x in the low 16 bits and y above them: -6553500 is -100
    // * 65536 + 100, so x is 1 and y is -1.
    void InputMove(Engine::Vec2 direction) override { Note("InputMove", direction); }
    // The sign of the event's seen field chooses between this and Unseen; with zero neither is
    // called.
    void Seen(Faction faction) override { Note("Seen", faction); }
    void Unseen(Faction faction) override { Note("Unseen", faction); }
    // One event serves both ways: in_bush: true comes here, and a missing in_bush means false and
    // goes to ExitBush.
    void EnterBush() override { Note("EnterBush"); }
    void ExitBush() override { Note("ExitBush"); }
    void Damage(IObject* source, float damage, DamageType type, DamageSourceType from, bool isCritical, int timeStamp,
                int comboIndex) override {
        // A source that isn't in the battle doesn't stop the damage. The row with source_id: 99
        // expects "none" in its place, and zeros for what the event leaves out.
        Note("Damage", source, damage, type, from, isCritical, timeStamp, comboIndex);
    }
    // Three cases are told apart: a known id gives that unit, no id gives null and clears the
    // target, and an unknown id such as 99 must not lead to a call at all.
    void ChangeTarget(IDamageable* target) override { Note("ChangeTarget", target); }
    // The table has a row for this event that expects no call. It is noted here so that a call
    // would make that row fail.
    void SetTargetTrackerTargetId(int id) override { Note("SetTargetTrackerTargetId", id); }
    void SetState(ObjectState state) override { Note("SetState", state); }
    void SyncHp(float hp) override { Note("SyncHp", hp); }
    void Heal(IObject* source, float amount, int timeStamp) override { Note("Heal", source, amount, timeStamp); }
    void SyncShield(float value) override { Note("SyncShield", value); }
    // Takes the time stamp first and the source second, the other way round than Heal and Damage,
    // and the note keeps that order.
    void Die(int timeStamp, IObject* source) override { Note("Die", timeStamp, source); }
    void SyncMana(float mana) override { Note("SyncMana", mana); }
    void Restore(float amount, int timeStamp) override { Note("Restore", amount, timeStamp); }
    void SetExp(int experience) override { Note("SetExp", experience); }
    void SetLevel(int level, int skillPoint) override { Note("SetLevel", level, skillPoint); }
    // The id alone stands for the whole buff in the notes of these three methods.
    void UpdateBuffApplied(const BuffState& buff) override { Note("UpdateBuffApplied", buff.buff_id()); }
    void UpdateBuffRemoved(const BuffState& buff, bool isReplacing) override {
        Note("UpdateBuffRemoved", buff.buff_id(), isReplacing);
    }
    void UpdateBuffExpired(const BuffState& buff) override { Note("UpdateBuffExpired", buff.buff_id()); }
    void SetCastingSkillSlot(int slot) override { Note("SetCastingSkillSlot", slot); }
    void SetCombo(int index) override { Note("SetCombo", index); }
    // Fed by comboTimeStampChanged: the event's combo_time_stamp arrives here unchanged as the
    // window's time.
    void SetComboWindowTime(float time) override { Note("SetComboWindowTime", time); }
    void SetComboCooldown(float cooldown) override { Note("SetComboCooldown", cooldown); }
    void TriggerAttackPointReached(int target, int comboIndex, int timeStamp) override {
        Note("TriggerAttackPointReached", target, comboIndex, timeStamp);
    }
    // The order of the items counts: [3, 1] has to arrive as 3 and then 1.
    void UpdateEquipmentList(std::vector<EquipmentId> items) override { Note("UpdateEquipmentList", items); }
    void SetNewId(KsatriyaId id) override { Note("SetNewId", id); }
    // The level stands for the whole message here, as it does for the mantra, combo and temple
    // models. It is enough to show that the data was passed on.
    void UpdateSkillModel(const ObjectNetworkData& data) override { Note("UpdateSkillModel", data.level()); }
    // Only the call itself is noted, so a row can't check what the message contains.
    void UpdateSkillEntity(const trivanta::game::SkillEntityChanged&) override { Note("UpdateSkillEntity"); }
    void UpdateSkillLevel(int level, int point, int limit) override { Note("UpdateSkillLevel", level, point, limit); }
    void UpdateMantraModel(const ObjectNetworkData& data) override { Note("UpdateMantraModel", data.level()); }
    void UpdateComboModel(const ObjectNetworkData& data) override { Note("UpdateComboModel", data.level()); }
    void UpdateComboEntity(const trivanta::game::ComboEntityChanged&) override { Note("UpdateComboEntity"); }
    void SetCreepState(CreepAIState state) override { Note("SetCreepState", state); }
    // The event counts in thousandths: 2500 has to arrive as 2.5. The timers of the Raksasa and
    // the Yaksa are converted alike.
    void SetCreepOutsideCampTimer(float timer) override { Note("SetCreepOutsideCampTimer", timer); }
    void SetRaksasaState(SpecialCreepAIState state) override { Note("SetRaksasaState", state); }
    void SetRaksasaOutsideCampTimer(float timer) override { Note("SetRaksasaOutsideCampTimer", timer); }
    void SetYaksaState(SpecialCreepAIState state) override { Note("SetYaksaState", state); }
    void SetYaksaOutsideCampTimer(float timer) override { Note("SetYaksaOutsideCampTimer", timer); }
    void SetRaksasaCampState(CampState state) override { Note("SetRaksasaCampState", state); }
    void SetYaksaCampState(CampState state) override { Note("SetYaksaCampState", state); }
    void UpdateTempleModel(const ObjectNetworkData& data) override { Note("UpdateTempleModel", data.level()); }
    void ObtainArtifact(ArtifactId artifact) override { Note("ObtainArtifact", artifact); }

    // These tests don't ask for any of it.
    Engine::Vec2 GetPosition() const override { return {}; }
    float GetRotation() const override { return 0; }
    bool SeenBy(Faction) const override { return true; }
    float GetProjectileStartHeight() const override { return 0; }
    Engine::Vec3 GetTargetPosition() const override { return {}; }
    ObjectState GetState() const override { return {}; }
    // Returns a reference, so there has to be a member behind it. The maximum of mana uses the
    // same one.
    IObservable<float>& GetTotalMaxHp() override { return number; }
    float GetCurrentHp() const override { return 0; }
    bool IsDead() const override { return false; }
    IObservable<float>& GetTotalMaxMana() override { return number; }
    float GetCurrentMana() const override { return 0; }
    int GetLevel() const override { return 0; }
    float GetTotalStatusResist() const override { return 0; }
    BuffList& GetBuffList() override { return buffs; }
    bool HasBuff(BuffType) const override { return false; }
    bool HasBuff(BuffId) const override { return false; }
    std::shared_ptr<Buff> GetBuff(BuffId) const override { return nullptr; }
    bool CanCastSkill(StateBypassFlag) const override { return false; }
    ObservableList<EquipmentId>& GetEquipmentList() override { return items; }
    IObject* GetOwner() const override { return nullptr; }
    SkillId GetSkillId() const override { return SkillId::RAK002; }

private:
    // These three exist only so that the getters above have something to refer to; no note is
    // taken of them.
    ObservableValue<float> number;
    BuffList buffs;
    ObservableList<EquipmentId> items;
};

/// Notes what the battle's events tell.
class Listener : public Engine::Owner {
public:
    explicit Listener(ClientGameManager& battle) {
        GlobalEventSystem& events = battle.GetGlobalEventSystem();
// Used for each entry of the project's list of global events. The name becomes both the text of
// the note and the member to subscribe to, while the other two columns are ignored. An event added
// to that list is heard without a change here.
#define ROW(Event, Operation, Handler) Hear(#Event, events.Event);
        GAME_GLOBAL_EVENTS(ROW)
#undef ROW
        Hear("QuickChatNotificationReceived", battle.QuickChatNotificationReceived);
        // The battle's own events aren't taken from that list, so each of them has to be added by
        // hand, with the name that the table uses.
        Hear("MapPingReceived", battle.MapPingReceived);
        Hear("SurrenderSuccessNotification", battle.SurrenderSuccessNotification);
        Hear("BuybackNotification", battle.BuybackNotification);
        Hear("MinimapProjectionUpdated", battle.MinimapProjectionUpdated);
        Hear("MegaAncientWarningEvent", battle.MegaAncientWarningEvent);
    }

private:
    template <class... Args>
    void Hear(std::string name, Engine::Event<Args...>& event) {
        // The name is copied into the handler, because the handler is called long after Hear has
        // returned. Stripping the reference from Args makes each parameter a const reference, even
        // if the event was declared with a plain one.
        event.Add(this, [name](const std::remove_reference_t<Args>&... args) { Note(name, args...); });
    }
};

// Each row sends one event through the whole way from message to call and compares everything that
// was noted. Unit 7 is the one concerned, 8 is the other one, as source, target or killer, and 99
// belongs to nobody.
TEST(BattleEvents, ReachWhomTheyConcern) {
    const struct {
        const char* event;
        // The exact calls in their order; an empty list means that nothing may happen. Inside the
        // loop below, each.calls is this list and plain calls is the one that Note fills.
        std::vector<std::string> calls;
    } cases[] = {
        // x -0.01, y -327.68, yaw 90, and bits that mean nothing
        {"moved { object_id: 7 position_64: 0x7FFF11948000FFFF }", {"SetPosition (-0.01, -327.7) 90"}},
        {"rotated { object_id: 7 rotation: -2250 }", {"SetRotation -45"}},
        {"forcemoved { object_id: 7 speed: 3.5 }", {"SetForceMoveSpeed 3.5"}},
        {"blinked { object_id: 7 x: 1 y: 2 }", {"Blink (1, 2)"}},
        {"movement_input { object_id: 7 input: -6553500 }", {"InputMove (1, -1)"}},
        {"vision_changed { object_id: 7 faction: 2 seen: 1 }", {"Seen 2"}},
        {"vision_changed { object_id: 7 faction: 1 seen: -1 }", {"Unseen 1"}},
        {"vision_changed { object_id: 7 faction: 1 }", {}},
        {"in_bush_changed { object_id: 7 in_bush: true }", {"EnterBush"}},
        {"in_bush_changed { object_id: 7 }", {"ExitBush"}},
        {"damaged { object_id: 7 source_id: 8 value: 25 damage_type: 1 damage_source_type: 2 is_critical: true "
         "time_stamp: 900 combo_index: 3 }",
         {"Damage 8 25 1 2 true 900 3"}},
        {"damaged { object_id: 7 source_id: 99 value: 1 }", {"Damage none 1 0 0 false 0 0"}},
        {"targetChanged { object_id: 7 target_id: 8 }", {"ChangeTarget 8"}},
        {"targetChanged { object_id: 7 target_id: 99 }", {}},
        {"targetChanged { object_id: 7 }", {"ChangeTarget none"}},
        {"stateChanged { object_id: 7 new_state: 4 }", {"SetState 4"}},
        {"hp_changed { object_id: 7 current_hp: 55 }", {"SyncHp 55"}},
        {"healed { object_id: 7 source_id: 8 value: 5 time_stamp: 900 }", {"Heal 8 5 900"}},
        {"shield_value_changed { object_id: 7 shield_value: 5 }", {"SyncShield 5"}},
        {"death { object_id: 7 source_id: 8 time_stamp: 900 }", {"Die 900 8"}},
        {"mana_changed { object_id: 7 current_mana: 5 }", {"SyncMana 5"}},
        {"mana_restored { object_id: 7 value: 5 time_stamp: 900 }", {"Restore 5 900"}},
        {"expGained { object_id: 7 received_exp: 5 }", {"SetExp 5"}},
        {"lvlChanged { object_id: 7 new_level: 5 skill_point: 2 }", {"SetLevel 5 2", "LevelGainEvent 7 5 2 {now}"}},
        {"lvlChanged { object_id: 99 new_level: 5 skill_point: 2 }", {"LevelGainEvent 99 5 2 {now}"}},
        {"buff_applied { buffable: 7 buff { buff_id: 3 } }", {"UpdateBuffApplied 3"}},
        {"buff_removed { buffable: 7 buff { buff_id: 3 } is_replacing: true }", {"UpdateBuffRemoved 3 true"}},
        {"buff_expired { buffable: 7 buff { buff_id: 3 } }", {"UpdateBuffExpired 3"}},
        {"specialbuff_event { object_id: 7 target_id: 8 specialbuff_eventid: 1 }", {"SpecialBuffEvent 7 8 1"}},
        {"attackPoint { object_id: 7 target_id: 8 combo_index: 2 time_stamp: 900 }",
         {"TriggerAttackPointReached 8 2 900"}},
        {"comboChanged { object_id: 7 combo_index: 2 }", {"SetCombo 2"}},
        {"comboTimeStampChanged { object_id: 7 combo_time_stamp: 2.5 }", {"SetComboWindowTime 2.5"}},
        {"comboCooldownTimeChanged { object_id: 7 combo_cooldown: 2.5 }", {"SetComboCooldown 2.5"}},
        {"combo_model_changed { object_id: 7 level: 2 }", {"UpdateComboModel 2"}},
        {"combo_entity_changed { object_id: 7 }", {"UpdateComboEntity"}},
        {"skill_model_changed { object_id: 7 level: 2 }", {"UpdateSkillModel 2"}},
        {"skill_entity_changed { object_id: 7 }", {"UpdateSkillEntity"}},
        {"skill_level_changed { object_id: 7 new_level: 2 skill_point: 3 curr_limit_index: 4 }",
         {"UpdateSkillLevel 2 3 4"}},
        {"casting_skillslot_changed { object_id: 7 slot_index: 2 }", {"SetCastingSkillSlot 2"}},
        {"skill_activated { caster_object_id: 7 skill_object_id: 8 }", {"ActivateSkillEvent 7 8"}},
        {"skill_cancelled { caster_object_id: 7 skill_object_id: 8 }", {"CancelSkillEvent 7 8"}},
        {"specialskill_event { object_id: 7 target_id: 8 specialskill_eventid: 10031 }",
         {"SpecialSkillEvent 7 8 10031"}},
        {"begin_channelling { caster_object_id: 7 channeling_time: 1.5 }", {"BeginChannellingEvent 7 1.5"}},
        {"stop_channelling { caster_object_id: 7 }", {"StopChannellingEvent 7"}},
        {"cancel_channelling_sfx { caster_object_id: 7 }", {"CancelChannelChargeSFXEvent 7"}},
        {"minimap_projection_skill { object_id: 7 entity_rotation: 90 position_x: 1 position_y: 2 is_remove: true }",
         {"MinimapProjectionUpdated 7 90 (1, 2) true"}},
        {"mantra_model_changed { object_id: 7 level: 2 }", {"UpdateMantraModel 2"}},
        {"mantra_activated { caster_object_id: 7 mantra_object_id: 8 }", {"ActivateMantraEvent 7 8"}},
        {"equipment_changed { object_id: 7 equipment_id: [3, 1] }", {"UpdateEquipmentList [3 1]"}},
        {"goldGained { object_id: 7 received_gold: 30 gold_source_id: 8 }", {"ClientGoldGainBountyEvent 7 30 8"}},
        {"temple_model_changed { object_id: 7 level: 2 }", {"UpdateTempleModel 2"}},
        {"artifact_obtained { object_id: 7 artifact_id: 2 }", {"ObtainArtifact 2"}},
        {"creepStateChanged { object_id: 7 new_creep_state: 2 }", {"SetCreepState 2"}},
        {"creepOutsideCampTimerChanged { object_id: 7 outsidecamp_timer: 2500 }", {"SetCreepOutsideCampTimer 2.5"}},
        {"raksasaStateChanged { object_id: 7 new_raksasa_state: 2 }", {"SetRaksasaState 2"}},
        {"raksasaOutsideCampTimerChanged { object_id: 7 outsidecamp_timer: 2500 }", {"SetRaksasaOutsideCampTimer 2.5"}},
        {"raksasaCampStateChanged { object_id: 7 new_raksasa_camp_state: 2 }", {"SetRaksasaCampState 2"}},
        {"raksasaSpawned { object_id: 7 camp_id: 99 }", {"RaksasaSpawnedEvent 7 99"}},
        {"yaksaStateChanged { object_id: 7 new_yaksa_state: 2 }", {"SetYaksaState 2"}},
        {"yaksaOutsideCampTimerChanged { object_id: 7 outsidecamp_timer: 2500 }", {"SetYaksaOutsideCampTimer 2.5"}},
        {"yaksaCampStateChanged { object_id: 7 new_yaksa_camp_state: 2 }", {"SetYaksaCampState 2"}},
        {"yaksaSpawned { object_id: 7 camp_id: 99 }", {"YaksaSpawnedEvent 7 99"}},
        {"ksatriyaIdChanged { object_id: 7 ksatriya_id: 3 }", {"SetNewId 3"}},
        {"raksatriya_reverted { object_id: 7 }", {"ClientRaksatriyaRevert 7"}},
        {"ksatriya_killed { dead_object_id: 7 killer_object_id: 8 assist_object_ids: [5, 6] }",
         {"KsatriyaKilledEvent 7 8 [5 6]"}},
        {"quick_chat_chosed { object_id: 7 quick_chat_id: 3 target_id: 8 }", {"QuickChatNotificationReceived 7 3 8"}},
        {"map_pinged { object_id: 7 pos_x: 1 pos_y: 2 ping_state: 3 }", {"MapPingReceived 7 (1, 2) 3"}},
        {"notif_surrender { faction: 2 }", {"SurrenderSuccessNotification 2"}},
        {"buyback_notif { object_id: 7 }", {"BuybackNotification 7"}},
        {"megaAncient_warning_event {}", {"MegaAncientWarningEvent"}},
        // What isn't for this hero, has no meaning, or isn't sound
        {"targettracker_targetid_changed { object_id: 7 targettracker_targetid: 8 }", {}},
        {"skill_casted { object_id: 7 }", {}},
        {"hp_changed { object_id: 99 current_hp: 55 }", {}},
        {"blinked { object_id: 7 x: nan }", {}},
        {"hp_changed { object_id: 7 current_hp: inf }", {}},
        {"buff_removed { buffable: 7 }", {}},
        {"", {}},
    };

    ScriptedBattle battle;
    battle.Show("");
    // Both units have to be there before the first row, since many events name 8 as well and look
    // it up by its id.
    for (const int id : {7, 8}) {
        const auto model = MakeTestModel(id);
        battle.manager->Register(model);
        MakeUnit<Recorder>(model);
    }
    // Needs a name, so that it goes on listening through all the rows. Being declared after the
    // battle, it is also destroyed before it.
    const Listener listener(*battle.manager);
    for (const auto& each : cases) {
        // Removes the notes of the row before, and for the first row whatever the setup has
        // caused.
        calls.clear();
        std::vector<std::string> expected;
        for (const std::string& call : each.calls) {
            // Puts the battle's present time stamp where a row says {now}. It is read before the
            // event is told, so the event must carry that same stamp. Any other brace in an
            // expected call would be taken for a placeholder as well.
            expected.push_back(fmt::format(fmt::runtime(call), fmt::arg("now", battle.manager->GetCurrentTimeStamp())));
        }
        battle.Tell(each.event);
        // The lists must be equal, so a call too many fails just like a missing one. The event's
        // text is added to the message to show which row it was.
        EXPECT_EQ(calls, expected) << each.event;
    }
    // Checked once for the whole table, in the order of its rows. Only the two numbers that aren't
    // finite and the missing buff are errors; an unknown object or an event without a meaning for
    // this hero must not add a line at this level.
    EXPECT_EQ(battle.log.Lines(Engine::Log::Level::Error),
              (std::vector<std::string>{R"({"blinked":{"objectId":7,"x":"NaN"}}A number in it is none)",
                                        R"({"hpChanged":{"objectId":7,"currentHp":"Infinity"}}A number in it is none)",
                                        R"({"buffRemoved":{"buffable":7}}Which buff isn't said)"}));
    // One for each of the three messages above: the line counts them too, and no other row may
    // raise the count.
    EXPECT_EQ(battle.line->errors, 3);
}

}  // namespace
}  // namespace Game
