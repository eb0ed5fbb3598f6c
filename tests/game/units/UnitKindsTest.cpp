// What each kind of unit keeps of its states, and how it takes what happens to it.
#include <google/protobuf/descriptor.h>

#include "content/game/Controllers.h"
#include "engine/physics/NavAgent.h"
#include "foundation/ResourceManager.h"
#include "game/protocol/Event.pb.h"
#include "game/units/Boss.h"
#include "game/units/Building.h"
#include "game/units/Camp.h"
#include "game/units/Creep.h"
#include "game/units/Minion.h"
#include "game/units/Projectile.h"
#include "game/units/SummonedUnit.h"
#include "game/units/Temple.h"
#include "game/units/VisionEntity.h"
#include "game/units/Ward.h"
#include "game/units/WhiteRune.h"
#include "tests/game/TestBattle.h"
#include "tests/game/tables/TablesFixture.h"

namespace Game::UnitKindsTest {

using trivanta::game::ObjectNetworkData;

// Makes a model of one type and hands it to the controller on the object, which has to carry a
// Controller of that type already. Returning the base class gives all instances one signature, so
// the table of kinds can hold them as plain function pointers.
template <class T>
std::shared_ptr<Model> Bind(Engine::SceneObject& object, const ObjectNetworkData& state) {
    auto model = MakeModel<T>(state);
    object.Get<Controller<T>>()->Initialize(model);
    return model;
}

// These lists end with a space so that more names can follow directly; Filter needs a space on
// both sides of each name.
const std::string Seen = "vision seen_by in_bush ";
const std::string Fighter =
    Seen + "state level current_hp attack_point_progress attack_cooldown attack_target_id force_move_speed ";
const std::string Boss = Fighter + "outside_camp_timer casting_skill_slot ";
const std::string Building =
    "state current_hp attack_point_progress attack_cooldown attack_target_id death_timestamp buffs ";
const std::string Camp = "state next_spawn_time level experience ";

// One row for each kind, used by two tests: one compares the fields that survive a round trip, the
// other the story. In the stories a unit has 50 of 200 hit points and takes 70 damage. Most end at
// 0, whereas a ward goes to -20. Healing by 1000 fills a creep to 200 but leaves buildings and
// wards as they are.
const struct Kind {
    /// Where its template is.
    const char *folder, *controller;
    // An instance of Bind for the model type, which the rest of the row can't name.
    std::shared_ptr<Model> (*bind)(Engine::SceneObject&, const ObjectNetworkData&);
    /// The fields that it keeps, besides what all objects have.
    std::string fields;
    /// The text that `Try` answers with.
    const char* story;
} Kinds[] = {
    {"creep", "Base_Creep_Controller", Bind<CreepModel>, Fighter + "buffs creep_id creep_state outside_camp_timer",
     "seen, turned, walks 3, pushed, hit at 0.5, shoots from 0.5, hurt to 0, healed to 200, grows, buffed, dies"},
    {"minion", "Base_Minion_Controller", Bind<MinionModel>, Fighter + "buffs minion_id LaneType death_timestamp",
     "seen, moved, walks 3, pushed, hit at 0.5, shoots from 0.5, hurt to 0, healed to 200, buffed, dies, knows when"},
    {"summonedunit", "Base_SummonedUnit_Controller", Bind<SummonedUnitModel>,
     Seen + "state level buffs summoned_unit_id owner_id death_timestamp", "seen, moved, walks 3, dies"},
    {"specialcreep", "Base_Raksasa_Controller", Bind<RaksasaModel>, Boss + "buffs raksasa_id raksasa_state",
     "seen, moved, walks 3, hit at 1.5, shoots from 0.5, hurt to 0, healed to 200, grows, buffed, stunned, dies"},
    {"specialcreep", "Base_Yaksa_Controller", Bind<YaksaModel>, Boss + "yaksa_id yaksa_state",
     "seen, moved, walks 3, hit at 1, shoots from 0.5, hurt to 0, healed to 200, grows, dies"},
    {"ward", "Ward_Controller", Bind<WardModel>, Seen + "current_hp buffs ExpireTime owner_id",
     "seen, moved, hit at 0.5, hurt to -20, healed to -20, buffed, dies, hurt when dead"},
    {"visionentity", "VisionEntity_Controller", Bind<VisionEntityModel>, Seen, "seen, moved, never dies"},
    {"tower", "Base_Tower_Controller", Bind<TowerModel>, Building + "tower_id LaneType",
     "seen, placed, hit at 1.35, shoots from 3, hurt to 0, healed to 0, buffed, dies"},
    {"ancient", "Base_Ancient_Controller", Bind<AncientModel>, Building + "ancient_id",
     "seen, placed, hit at 1.5, shoots from 3, hurt to 0, healed to 0, buffed, dies"},
    {"megaancient", "Base_MegaAncient_Controller", Bind<MegaAncientModel>,
     Building + "megaAncient_id casting_skill_slot",
     "seen, moved, hit at 2, shoots from 2, hurt to 0, healed to 0, buffed, stunned, dies"},
    {"fountain", "Base_Fountain_Controller", Bind<FountainModel>,
     "state attack_point_progress attack_cooldown attack_target_id buffs", "hidden, placed, shoots from 3, buffed"},
    {"temple", "Base_Temple_Controller", Bind<TempleModel>, "temple_id cooldown_timestamp combo_index temple_entities",
     "placed"},
    {"whiterune", "Base_WhiteRune_Controller", Bind<WhiteRuneModel>, "state death_timestamp", "moved"},
    {"common", "Projectile_Controller", Bind<ProjectileModel>, "owner_id target_id projectile_speed combo_index",
     "moved"},
    {"creep", "Base_CreepCamp_Controller", Bind<CreepCampModel>, Camp + "creep_camp_id creep_ids", "placed"},
    {"specialcreep", "Base_RaksasaCamp_Controller", Bind<RaksasaCampModel>, Camp + "raksasa_camp_id raksasa_id",
     "placed"},
    {"specialcreep", "Base_YaksaCamp_Controller", Bind<YaksaCampModel>, Camp + "yaksa_camp_id yaksa_id", "placed"},
};

/// Fills each field with its own number, which stays whole when it is divided by 1000 and multiplied again.
void FillWithNumbers(google::protobuf::Message& message) {
    using google::protobuf::FieldDescriptor;
    // Reflection reaches every field of the message, so a field added to the protocol takes part
    // without a change here.
    const auto* type = message.GetDescriptor();
    const auto* access = message.GetReflection();
    for (int i = 0; i < type->field_count(); ++i) {
        const FieldDescriptor* field = type->field(i);
        // 125 thousandths are one eighth, which a float holds exactly: field 3 gets 375, and 0.375
        // times 1000 is 375 again. Different numbers also reveal two fields that were swapped.
        const int number = field->number() * 125;
        // A list gets a single element.
        const bool isList = field->is_repeated();
        switch (field->cpp_type()) {
            case FieldDescriptor::CPPTYPE_INT32:
                isList ? access->AddInt32(&message, field, number) : access->SetInt32(&message, field, number);
                break;
            case FieldDescriptor::CPPTYPE_FLOAT: {
                const auto real = static_cast<float>(number);
                isList ? access->AddFloat(&message, field, real) : access->SetFloat(&message, field, real);
                break;
            }
            case FieldDescriptor::CPPTYPE_BOOL:
                // Sets a single flag only; a list of flags would need AddBool.
                access->SetBool(&message, field, true);
                break;
            default:
                // Whatever isn't an int32, a float or a bool is taken for a message and filled in
                // turn. Strings, enums or 64-bit numbers would need cases of their own, and a
                // message that contains itself would never come to an end.
                FillWithNumbers(isList ? *access->AddMessage(&message, field)
                                       : *access->MutableMessage(&message, field));
        }
    }
}

// A state with every field set, so that what a model fails to keep can be told from what was never
// there. The values that can't come back as generated numbers are replaced or cleared afterwards.
ObjectNetworkData FullState() {
    ObjectNetworkData state;
    FillWithNumbers(state);
    // The generated number is replaced by a real side.
    state.set_faction(int(Faction::TeamA));
    state.mutable_buffs(0)->clear_end_time();  // the document tells these
    state.mutable_buffs(0)->clear_max_stack();
    state.mutable_temple_entities(0)->clear_owner_id();  // the owner isn't there
    state.mutable_temple_entities(0)->clear_level();
    // One bit for each faction: bits 0 and 2 are set, which has to agree with the flags of seen_by
    // below.
    state.set_vision(0b101);
    // Drops the generated entry, whose key is no faction, before the three real ones are added.
    state.clear_seen_by();
    for (int faction = 0; faction < 3; ++faction) {
        auto* flag = state.add_seen_by();
        flag->set_key(faction);
        flag->set_value(faction != 1);
    }
    return state;
}

/// Leaves only the fields that are named.
ObjectNetworkData Filter(ObjectNetworkData state, const std::string& names) {
    // Works on its own copy of the state, so the caller's stays whole.
    const auto* type = state.GetDescriptor();
    for (int i = 0; i < type->field_count(); ++i) {
        // The spaces keep a name from matching inside a longer one: "state" must not be found in
        // "creep_state". The list of names therefore has to begin and end with a space.
        const std::string name = " " + type->field(i)->name() + " ";
        if (names.find(name) == std::string::npos) state.GetReflection()->ClearField(&state, type->field(i));
    }
    return state;
}

/// Hits, heals and kills a stunned unit that has 50 hit points and that team B sees. Answers with what happened.
std::string Try(IController& unit, Model& model, Engine::SceneObject& object) {
    // Asks the unit for one interface after another and adds a word for each that it has; a cast
    // that gives null leaves no word. The order is part of the expected text, and death comes last
    // but for one more hit, as the earlier steps need a living unit.
    std::vector<std::string> story;
    const auto tell = [&]<class... T>(fmt::format_string<T...> text, T&&... values) {
        story.push_back(fmt::format(text, std::forward<T>(values)...));
    };
    if (auto* vision = Engine::As<IVision>(&unit)) tell("{}", vision->SeenBy(Faction::TeamB) ? "seen" : "hidden");

    // Starts from what the model itself writes, so the place and the rotation are all that
    // changes.
    ObjectNetworkData state = model.GenerateObjectNetworkData();
    state.mutable_position()->set_position_x(8);
    state.mutable_position()->set_rotation(90);
    model.SynchronizeModel(state);
    // A rotation of 90 degrees makes the object face along x. Both changes together are "moved",
    // the rotation alone is "turned" and the place alone is "placed"; when neither reaches the
    // object, nothing is told.
    if (object.GetTransform().GetForward().x > 0.9f) {
        tell("{}", object.GetTransform().GetPosition().x == 8 ? "moved" : "turned");
    } else if (object.GetTransform().GetPosition().x == 8) {
        tell("placed");
    }
    if (const auto* agent = object.Get<Engine::NavAgent>()) tell("walks {}", agent->speed);
    // Having the interface is enough for this word; no push takes place.
    if (Engine::As<IForceMove>(&unit)) tell("pushed");
    if (auto* target = Engine::As<IProjectileTarget>(&unit)) tell("hit at {}", target->GetTargetPosition().y);
    if (auto* owner = Engine::As<IProjectileOwner>(&unit)) tell("shoots from {}", owner->GetProjectileStartHeight());

    auto* hp = Engine::As<IHp>(&unit);
    // The attacker is null, and 70 is more than the 50 hit points that the unit has. The cast
    // isn't checked, so a unit with IHp has to be IDamageable as well.
    const auto hurt = [&] {
        Engine::As<IDamageable>(&unit)->Damage(nullptr, 70, DamageType::Physical, DamageSourceType::NormalAttack, true,
                                               0, 0);
    };
    if (hp) {
        hurt();
        tell("hurt to {}", hp->GetCurrentHp());
        // Far more than any of the units can hold, so the answer also shows the upper limit.
        hp->Heal(nullptr, 1000, 0);
        tell("healed to {}", hp->GetCurrentHp());
    }
    if (Engine::As<ILevel>(&unit)) tell("grows");
    if (Engine::As<IBuffable>(&unit)) tell("buffed");
    if (auto* holder = Engine::As<ISkillHolder>(&unit)) {
        // The state brings the buff ASSIST, which the fixture packs as a stun. It stops only a
        // unit that keeps its buffs and lets them count.
        if (!holder->CanCastSkill(StateBypassFlag::BypassStun)) tell("stunned");
    }
    // The state is set before Die, for those kinds that have one.
    if (auto* state = Engine::As<IState>(&unit)) state->SetState(ObjectState::Dead);
    if (auto* death = Engine::As<IDeath>(&unit)) {
        death->Die(900, nullptr);
        tell("{}", death->IsDead() ? "dies" : "never dies");
        // Only a kind that takes the time from Die writes 900 back. Towers and summoned units keep
        // the field as well, but this call doesn't set it for them.
        if (model.GenerateObjectNetworkData().death_timestamp() == 900) tell("knows when");
    }
    if (hp) {
        // Compares before and after instead of expecting a number, as the kinds reach this point
        // with different hit points.
        const float before = hp->GetCurrentHp();
        hurt();
        if (hp->GetCurrentHp() != before) tell("hurt when dead");
    }
    return fmt::format("{}", fmt::join(story, ", "));
}

// Packs the templates of the controllers and the figures of every unit that the tests make, so a
// test only has to pack what differs.
class UnitKindsTest : public TablesTest {
protected:
    UnitKindsTest() {
        // All units share these figures, which keeps the stories comparable: 300 is a walk of 3
        // metres a second, and level 2 has 200 hit points. The radius comes back as the vision
        // range of a ward.
        constexpr auto Figures = R"({"MaxHp": [100, 200], "AttackDamage": 10, "MovementSpeed": 300, "Radius": 700})";
        // The templates have to be in the packer before Pack, as Create loads them from there.
        Content::PackControllers(packer);
        Pack({{"data/creep", "CRE001", Figures},
              {"data/minion", "MNI001", Figures},
              {"data/summonedunit", "SU_SKI02902_1", Figures},
              {"data/rakshasa", "RAK", Figures},
              {"data/yaksha", "YAK", Figures},
              {"data/building/tower", "TWR001", Figures},
              {"data/building/ancient", "ANC001", Figures},
              {"data/building/megaancient", "MEGA001", Figures},
              {"data/mantra", "MAN010", Figures},
              {"data/buff", "ASSIST", R"({"Type": "Stun"})"}});
    }
    // Each call instantiates a new object from the template, so no test sees what another did to
    // its unit.
    static Engine::SceneObject& Create(const Kind& kind) {
        using namespace Foundation;
        return *Engine::Instantiate(ResourceManager::Load<Engine::SceneObject>(
            AssetSource::AssetBundle, std::string("ingame/object/") + kind.folder, kind.controller));
    }
    // Takes rows of any type that has a buff and a type, since each test declares its own. All
    // buffs get the value 50, and the rows have to name different buffs because the type sits in
    // the document.
    void PackBuffs(const auto& rows) {
        for (const auto& row : rows) {
            packer.AddJson("data/buff", std::string(NameOf(row.buff)),
                           Engine::Json().Set("Type", std::string(NameOf(row.type))).Set("Value", 50));
        }
        Pack({});
    }

    TestBattle& battle = TestBattle::Make();
};

TEST_F(UnitKindsTest, WriteBackWhatTheyKeepOfAState) {
    const ObjectNetworkData state = FullState();
    for (const Kind& kind : Kinds) {
        SCOPED_TRACE(kind.controller);
        // One full state serves all kinds: each model picks its own fields, and those of the other
        // kinds must not come back.
        const auto model = kind.bind(Create(kind), state);
        model->SetObjectNetworkData(state);  // some have hidden themselves
        ObjectNetworkData expected = Filter(state, " object_id object_type faction position " + kind.fields + " ");
        // The type belongs to the model and isn't taken from the state, so the generated number
        // can't be expected here.
        expected.set_object_type(int(model->GetObjectType()));
        // Camps keep only the place on the ground.
        if (Engine::As<CampModel>(model.get())) {
            expected.mutable_position()->clear_rotation();
            expected.mutable_position()->clear_height();
        }
        EXPECT_EQ(model->GenerateObjectNetworkData().DebugString(), expected.DebugString());
    }
}

TEST_F(UnitKindsTest, TakeWhatHappensInTheirOwnWay) {
    // Carries an id for each kind, so the same state can be bound to all of them. Level 2, 50 hit
    // points and the bit that lets team B see the unit are what the stories build on.
    ObjectNetworkData state;
    state.set_object_id(7);
    state.mutable_position();
    state.set_creep_id(1);
    state.set_minion_id(1);
    state.set_summoned_unit_id(int(SummonedUnitId::SU_SKI02902_1));
    state.set_raksasa_id(1);
    state.set_yaksa_id(1);
    state.set_tower_id(1);
    state.set_ancient_id(1);
    state.set_megaancient_id(1);
    state.add_buffs()->set_buff_id(int(BuffId::ASSIST));
    state.set_level(2);
    state.set_current_hp(50);
    state.set_vision(0b100);
    for (const Kind& kind : Kinds) {
        Engine::SceneObject& object = Create(kind);
        const auto model = kind.bind(object, state);
        // Every kind gets a new object and model, since Try leaves its unit dead.
        EXPECT_EQ(Try(*object.Get<IController>(), *model, object), kind.story) << kind.controller;
    }
}

TEST_F(UnitKindsTest, TutorialsHaveUnitsForEitherSide) {
    // Puts the same id into the fields of all three kinds; each model reads only its own.
    const auto unit = [](int id, Faction faction) {
        ObjectNetworkData state;
        state.mutable_position();
        state.set_minion_id(id);
        state.set_tower_id(id);
        state.set_ancient_id(id);
        state.set_faction(int(faction));
        return state;
    };
    const auto minion = [&](int id, Faction side) { return MakeModel<MinionModel>(unit(id, side))->minionId; };
    EXPECT_EQ(minion(1003, Faction::TeamA), MinionId::TUT_MNI003A);
    // The same number gives another minion for the other side, so the faction has to be known when
    // the id is looked up.
    EXPECT_EQ(minion(1003, Faction::TeamB), MinionId::TUT_MNI003B);
    // Here the number itself names a B minion, although the side is team A.
    EXPECT_EQ(minion(1012, Faction::TeamA), MinionId::TUT_MNI006B);
    EXPECT_EQ(minion(4, Faction::TeamA), MinionId::MNI004);

    const auto tower = [&](int id) { return MakeModel<TowerModel>(unit(id, Faction::TeamA))->towerId.GetValue(); };
    EXPECT_EQ(tower(3), TowerId::TWR003);
    // Tower numbers go straight on from the ordinary ones: 3 is the ordinary TWR003 and 4 the
    // first of the tutorial. 9 gives a B tower for team A, so its number settles it and not the
    // side.
    EXPECT_EQ(tower(4), TowerId::TUT_TWR001A);
    EXPECT_EQ(tower(9), TowerId::TUT_TWR003B);

    const auto ancient = [&](int id, Faction side) {
        return MakeModel<AncientModel>(unit(id, side))->ancientId.GetValue();
    };
    // A small number means the ordinary ancient, while 1001 depends on the side.
    EXPECT_EQ(ancient(1, Faction::TeamB), AncientId::ANC001);
    EXPECT_EQ(ancient(1001, Faction::TeamA), AncientId::TUT_ANC001A);
    EXPECT_EQ(ancient(1001, Faction::TeamB), AncientId::TUT_ANC001B);
}

/// How often a camp tells its state when the second of three states repeats the first.
template <class T>
int CountTold(Engine::Owner& listener) {
    // The listener is added once the model exists, so what the model tells while it is made
    // doesn't count. The handler is tied to the given owner.
    ObjectNetworkData state;
    state.mutable_position();
    const auto camp = MakeModel<T>(state);
    int told = 0;
    camp->state.Changed.Add(&listener, [&] { ++told; });
    for (const CampState next : {CampState::Spawned, CampState::Spawned, CampState::Respawning}) {
        state.set_state(int(next));
        camp->SynchronizeModel(state);
    }
    return told;
}

TEST_F(UnitKindsTest, BossCampsTellOnlyWhatTheyTurnTo) {
    // A creep camp tells all three states, the repeated one too. The boss camps stay silent on the
    // repetition, which leaves Spawned and Respawning. Listeners of a creep camp therefore have to
    // cope with being told the same state twice.
    EXPECT_EQ(CountTold<CreepCampModel>(battle), 3);
    EXPECT_EQ(CountTold<RaksasaCampModel>(battle), 2);
    EXPECT_EQ(CountTold<YaksaCampModel>(battle), 2);
}

/// A figure of a unit with one buff, which comes after the figure was asked for.
template <class T>
float Figure(Statistic statistic, BuffId buff) {
    // The state has no level, so the first hit points of the list, 100, are the base. The figure
    // is observed before the buff is there, which shows that it follows later changes; its value
    // is read on return, while the unit still exists.
    ObjectNetworkData state;
    state.mutable_position();
    state.set_creep_id(1);
    state.set_raksasa_id(1);
    state.set_tower_id(1);
    state.set_megaancient_id(1);
    const auto unit = MakeModel<T>(state);
    const IObservable<float>& figure = unit->Get(statistic);
    auto& added = *state.add_buffs();
    added.set_buff_id(int(buff));
    // The number is in the state as well as in the document, so a type that has no effect isn't
    // just short of a value.
    added.add_floats(50);
    unit->SynchronizeModel(state);
    return figure;
}

TEST_F(UnitKindsTest, FewBuffsCountForCreepsAndNoneForBosses) {
    // For creeps, 50% more speed turns 3 into 4.5 and a root gives 0. AllStatusModifier raises
    // their damage from 10 to 15 but not their hit points, which stay at 100. The column for
    // bosses holds the plain figures throughout: 3, 100 and 10.
    const struct {
        BuffId buff;
        BuffType type;
        Statistic statistic;
        float creeps, bosses;
    } rows[] = {
        {BuffId::RAK001_Slow, BuffType::MoveSpeedModifierPercentage, Statistic::TotalMovementSpeed, 4.5f, 3},
        {BuffId::LINGER, BuffType::Root, Statistic::TotalMovementSpeed, 0, 3},
        {BuffId::RAK002_Stun, BuffType::MoveSpeedModifierPercentageStack, Statistic::TotalMovementSpeed, 3, 3},
        {BuffId::YAK001_Stun, BuffType::MaxHpModifier, Statistic::TotalMaxHp, 100, 100},
        {BuffId::MEGA002_Stun, BuffType::AllStatusModifier, Statistic::TotalMaxHp, 100, 100},
        {BuffId::MEGA002_Knockup, BuffType::AllStatusModifier, Statistic::TotalAttackDamage, 15, 10},
        {BuffId::MEGA003_Slow, BuffType::AttackDamageModifierObservering, Statistic::TotalAttackDamage, 10, 10},
    };
    // The documents have to be packed before the first model looks its buff up.
    PackBuffs(rows);
    for (const auto& row : rows) {
        EXPECT_EQ(Figure<CreepModel>(row.statistic, row.buff), row.creeps) << NameOf(row.type);
        EXPECT_EQ(Figure<RaksasaModel>(row.statistic, row.buff), row.bosses) << NameOf(row.type);
    }
}

TEST_F(UnitKindsTest, FewerBuffsCountForBuildings) {
    // A buff on hit points counts for mega ancients but not for towers: 100 becomes 150 with 50
    // more as well as with 50%. Flat armor and magic defense count for both, and there the base is
    // 0, so the result is the 50 of the buff itself.
    const struct {
        BuffId buff;
        BuffType type;
        Statistic statistic;
        float towers, megaAncients;
    } rows[] = {
        {BuffId::RAK001_Slow, BuffType::MaxHpModifier, Statistic::TotalMaxHp, 100, 150},
        {BuffId::RAK002_Stun, BuffType::MaxHpModifierStack, Statistic::TotalMaxHp, 100, 100},
        {BuffId::YAK001_Stun, BuffType::AllStatusModifier, Statistic::TotalMaxHp, 100, 150},
        {BuffId::MEGA002_Stun, BuffType::MagicDefenseModifier, Statistic::TotalMagicDefense, 50, 50},
        {BuffId::MEGA002_Knockup, BuffType::MagicDefenseModifierStack, Statistic::TotalMagicDefense, 0, 0},
        {BuffId::MEGA003_Slow, BuffType::ArmorModifier, Statistic::TotalArmor, 50, 50},
    };
    PackBuffs(rows);
    for (const auto& row : rows) {
        EXPECT_EQ(Figure<TowerModel>(row.statistic, row.buff), row.towers) << NameOf(row.type);
        EXPECT_EQ(Figure<MegaAncientModel>(row.statistic, row.buff), row.megaAncients) << NameOf(row.type);
    }
}

TEST_F(UnitKindsTest, BossesGrowInDamageAndMegaAncientsCountWhole) {
    constexpr auto figures = R"({"AttackDamage": [10, 20], "MaxHp": 100.5})";
    // Packs new figures for these three, with damage for each level and hit points that aren't
    // whole.
    Pack({{"data/rakshasa", "RAK", figures},
          {"data/yaksha", "YAK", figures},
          {"data/building/megaancient", "MEGA001", figures}});
    ObjectNetworkData state;
    state.mutable_position();
    state.set_raksasa_id(1);
    state.set_yaksa_id(1);
    state.set_megaancient_id(1);
    const std::shared_ptr<BossModel> bosses[] = {MakeModel<RaksasaModel>(state), MakeModel<YaksaModel>(state)};
    for (const auto& boss : bosses) {
        // Observed once, before the levels are set, so the same reference has to show 10 at level
        // 1 and 20 at level 2.
        const IObservable<float>& damage = boss->Get(Statistic::AttackDamage);
        for (const int level : {1, 2}) {
            state.set_level(level);
            boss->SynchronizeModel(state);
            EXPECT_EQ(damage, float(level) * 10) << boss->GetObjectType();
        }
    }
    // 100.5 is cut to 100.
    EXPECT_EQ(MakeModel<MegaAncientModel>(state)->Get(Statistic::TotalMaxHp), 100);
}

TEST_F(UnitKindsTest, ATemplesEntitiesComeMoveAndGo) {
    ObjectNetworkData state;
    state.mutable_position();
    const auto temple = MakeModel<TempleModel>(state);
    // The entity names unit 5 as its owner, so that unit has to exist before the first change
    // arrives.
    const auto& owner = MakeUnit<TestUnit<>>(MakeTestModel(5));
    trivanta::game::TempleEntityChanged change;
    // A reference into the message, so the edits below are part of the next update.
    auto& entity = *change.mutable_temple_entity();
    entity.set_id(8);
    entity.set_owner_id(5);
    entity.set_spawn_time_stamp(100);
    temple->UpdateTempleEntity(change);
    entity.set_rotation(90);
    // The same id comes a second time: the entity has to be changed in place, not added again,
    // which is why the size stays 1.
    temple->UpdateTempleEntity(change);
    ASSERT_EQ(temple->templeEntities.size(), 1);
    EXPECT_EQ(temple->templeEntities[0].rotation, 90);
    EXPECT_EQ(temple->GenerateObjectNetworkData().temple_entities(0).owner_id(), 5);

    // Once the owner is gone the temple writes 0 for it, while the entity itself stays.
    owner.GetModel().Destroy();
    EXPECT_EQ(temple->GenerateObjectNetworkData().temple_entities(0).owner_id(), 0);
    // A change without a spawn time takes the entity with that id away.
    entity.clear_spawn_time_stamp();
    temple->UpdateTempleEntity(change);
    EXPECT_TRUE(temple->templeEntities.empty());
}

TEST_F(UnitKindsTest, WardsLastForTheirTime) {
    // The ward lasts from the current time of the battle: 1000 + 90000 = 91000.
    battle.now = 1000;
    const auto ward = MakeWardModel(Faction::TeamA, 90000, 7);
    EXPECT_EQ(ward->expireTime, 91000);
    // Its 2 hit points don't come from the figures above, which would give 100 or 200.
    EXPECT_EQ(ward->Get(Statistic::TotalMaxHp), 2);
    EXPECT_EQ(ward->Get(Statistic::VisionRange), 700);
}

}  // namespace Game::UnitKindsTest
