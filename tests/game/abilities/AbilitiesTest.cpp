/*
 * Builds skills, mantras, combos and passive equipment from protobuf text and checks how they
 * take, keep and write back network state. Read parses the text, Make finds the controller class
 * by name, and Register gives the controller its model before both enter the battle's registry,
 * through which heroes and abilities find each other. Tell writes changes of observable values
 * into heard, and Take hands them over and empties the list. The templates in the asset bundles
 * are checked too, which is why the suite prepares the content first.
 */
#include <google/protobuf/text_format.h>
#include <google/protobuf/util/message_differencer.h>

#include "foundation/ResourceManager.h"
#include "game/abilities/Combo.h"
#include "game/abilities/Mantra.h"
#include "game/abilities/PassiveEquipment.h"
#include "game/abilities/Skill.h"
#include "game/protocol/Event.pb.h"
#include "game/targeting/OwnerFinder.h"
#include "game/units/KsatriyaController.h"
#include "tests/game/TestBattle.h"
#include "tests/game/tables/TablesFixture.h"

namespace Game::AbilitiesTest {

using testing::ElementsAre;
using trivanta::game::ObjectNetworkData;

// Throws with the text itself when it doesn't parse, so a misspelt field ends the test instead of
// leaving a half-filled message.
template <class Message>
Message Read(const std::string& text) {
    Message message;
    if (!google::protobuf::TextFormat::ParseFromString(text, &message)) throw std::invalid_argument(text);
    return message;
}

/// The fields without which no skill or mantra is sent.
const std::string aim = " target_position {} direction {}";

class AbilitiesTest : public testing::Test {
protected:
    static void SetUpTestSuite() { Content::Prepare(); }

    /// As the battle makes one: from the template that is named after its id.
    template <class Model>
    Controller<Model>& Make(const std::string& name, const std::string& state) {
        // The aim is appended here, so the state must not name target_position or direction: the
        // text parser refuses a singular field that is given twice.
        return Register(Add(name), MakeModel<Model>(Read<ObjectNetworkData>(state + aim)));
    }
    // The name picks the class, so SKI00101 becomes Game::SKI00101Controller. A class of that name
    // has to exist, as the result is dereferenced directly.
    static Engine::Component& Add(const std::string& name) {
        return Engine::SceneObject::Create(name).Add(*Engine::FindClass("Game::" + name + "Controller"));
    }
    // The component must be a controller of exactly this model type for the cast to succeed.
    // Initialization comes first, so the battle never holds a controller without a model.
    template <class Model>
    Controller<Model>& Register(Engine::Component& component, const std::shared_ptr<Model>& model) {
        auto& controller = *Engine::As<Controller<Model>>(&component);
        controller.Initialize(model);
        battle.Register(model);
        battle.Register(controller);
        return controller;
    }
    // Adds an empty position to the state, so callers leave that field out. The hero's class is
    // fixed and needs no lookup by name.
    KsatriyaController& MakeHero(const std::string& state) {
        auto& hero = Engine::SceneObject::Create("hero").Add<KsatriyaController>();
        Register(hero, MakeModel<KsatriyaModel>(Read<ObjectNetworkData>(state + " position {}")));
        return hero;
    }
    template <class T>
    void Tell(IObservable<T>& value, const std::string& name) {
        // The name is captured by copy because the handler outlives the argument. The battle is
        // passed as the handler's owner.
        value.Changed.Add(&battle, [=, this](const T& now) { heard.push_back(fmt::format("{} {}", name, now)); });
    }
    std::vector<std::string> Take() { return std::exchange(heard, {}); }

    // Declared before the app, so it is destroyed after it and handlers that run while the app
    // ends still have a list to write to.
    std::vector<std::string> heard;
    Engine::App app;
    // Comes after the app, since members are initialized in order and the battle's scene object is
    // created here.
    TestBattle& battle = TestBattle::Make();
};

// Reads a state into a model and expects the same state when it is written. The second round shows
// that writing doesn't pile up entries in repeated fields such as skill_entities. Both sides are
// compared as printed messages, so the order of fields in the text doesn't matter.
template <class Model>
void ExpectSameBack(const std::string& text) {
    const auto state = Read<ObjectNetworkData>(text);
    const auto model = MakeModel<Model>(state);
    for (int i = 0; i < 2; ++i) {
        EXPECT_EQ(model->GenerateObjectNetworkData().DebugString(), state.DebugString());
    }
}

TEST_F(AbilitiesTest, WriteBackTheirStates) {
    const std::string cast =
        "faction: 2 owner_id: 7 target_id: 8 target_position { x: 1 y: 2 } direction { x: 0.5 y: -1 } casting: true "
        "cast_time_stamp: 10 cooldown_timestamp: 20 cast_point_progress: 0.25 current_limit_index: 3 ";
    const std::string entity = "type: 1 id: 2 spawn_time_stamp: 30 position { x: 4 y: 5 } rotation: 90 ";
    ExpectSameBack<SkillModel>(
        "object_id: 1 object_type: 5 skill_id: 101 level: 4 special_start_timestamp: 40 special_timestamp: 50 "
        "current_charge_amount: 2 recharge_finished_timestamp: 60 skill_entities { level: 3 already_hit_list: [8, 9] "
        "bool0: true int0: 5 float0: 1.5 vector0 { x: 1 } vector1 { y: 2 } " +
        entity + "} " + cast);
    ExpectSameBack<MantraModel>("object_id: 2 object_type: 10 mantra_id: 3 mantra_entities { " + entity + "} " + cast);
    // The second entity has only an id and an empty position. An empty submessage still counts as
    // present, so the model has to write a position even when it is zero, while other zero fields
    // stay out.
    ExpectSameBack<ComboModel>(
        "object_id: 3 object_type: 4 faction: 1 combo_id: 5 owner_id: 7 combo_entities { already_hit_list: 8 " +
        entity + "} combo_entities { id: 3 position {} }");
    ExpectSameBack<PassiveEquipmentModel>(
        "object_id: 4 object_type: 20 faction: 1 equipment_passive_id: 1021 owner_id: 7 equipment_slot: 5");
}

// The time stamp and the target are told before casting, so a listener to casting can already read
// both. Sending the same state again repeats the time stamp for both kinds, the target for
// neither, and casting for the mantra alone.
TEST_F(AbilitiesTest, TellWhatASkillOrAMantraBegins) {
    const auto skill = MakeModel<SkillModel>(Read<ObjectNetworkData>("object_id: 1" + aim));
    const auto mantra = MakeModel<MantraModel>(Read<ObjectNetworkData>("object_id: 2" + aim));
    for (CastModel* model : std::initializer_list<CastModel*>{skill.get(), mantra.get()}) {
        Tell(model->casting, "casting");
        Tell(model->targetUnitId, "target");
        Tell(model->castTimeStamp, "at");
        const auto state = Read<ObjectNetworkData>("casting: true target_id: 7 cast_time_stamp: 5" + aim);
        for (int i = 0; i < 2; ++i) model->SynchronizeModel(state);
    }
    EXPECT_THAT(Take(), ElementsAre("at 5", "target 7", "casting true", "at 5",                    // the skill
                                    "at 5", "target 7", "casting true", "at 5", "casting true"));  // the mantra
}

// An unknown id with content adds an entity, a known one changes it, and a bare id removes it.
TEST_F(AbilitiesTest, FollowEachOfTheirEntities) {
    auto& controller = Make<SkillModel>("SKI00101", "object_id: 1 skill_entities { id: 4 spawn_time_stamp: 9 }");
    auto& skill = *Engine::As<ISkillController>(&controller);
    const auto& entities = controller.GetModel().skillEntities;
    const auto change = [&](const std::string& text) {
        skill.UpdateSkillEntity(Read<trivanta::game::SkillEntityChanged>(text));
    };
    change("skill_entity { id: 5 type: 2 spawn_time_stamp: 10 vector0 { x: 3 } already_hit_list: [7, 8] }");
    // Entity 5 is known by now: its hit list is replaced, from 7 and 8 to 9, and its position
    // moves. The absent vector0 keeps its 3, and type and spawn time stay at 2 and 10 although the
    // message says 6 and 11.
    change("skill_entity { id: 5 type: 6 spawn_time_stamp: 11 position { x: 1 } already_hit_list: 9 }");
    ASSERT_EQ(entities.size(), 2);
    const SkillEntity& moved = entities[1];
    EXPECT_THAT(moved.alreadyHitList, ElementsAre(9));
    EXPECT_EQ(moved.position.x, 1);
    EXPECT_EQ(moved.vector0.x, 3);
    EXPECT_EQ(moved.entityType, 2);
    EXPECT_EQ(moved.spawnTimeStamp, 10);

    change("skill_entity { id: 4 }");
    // Id 6 was never there, so a bare message for it must not create an entity. With 4 removed,
    // only 5 is left.
    change("skill_entity { id: 6 }");
    ASSERT_EQ(entities.size(), 1);
    EXPECT_EQ(entities[0].entityID, 5);
}

// A broken entity change is logged and dropped, while a broken state for the whole model throws.
// Either way nothing may be half applied: the last message names no owner, yet the owner stays 7.
TEST_F(AbilitiesTest, KeepTheirStateWhenAMessageIsBroken) {
    auto& controller =
        Make<ComboModel>("CMB001", "object_id: 1 owner_id: 7 combo_entities { spawn_time_stamp: 9 position { x: 1 } }");
    auto& combo = *Engine::As<IComboController>(&controller);
    Engine::Log::Capture log;
    combo.UpdateComboEntity({});
    // Without an id the change addresses entity 0, the one made above, so the NaN would land in
    // existing data if it were let through.
    combo.UpdateComboEntity(
        Read<trivanta::game::ComboEntityChanged>("combo_entity { spawn_time_stamp: 1 rotation: nan }"));
    EXPECT_THROW(combo.UpdateComboModel(Read<ObjectNetworkData>("combo_entities { position { y: inf } }")),
                 std::invalid_argument);
    EXPECT_THAT(log.Lines(), testing::SizeIs(2));
    EXPECT_EQ(controller.GetModel().ownerId, 7);
    ASSERT_EQ(controller.GetModel().comboEntities.size(), 1);
    EXPECT_EQ(controller.GetModel().comboEntities[0].position.x, 1);
}

// Abilities refer to their hero by object id, and the link is looked up when asked for. A skill
// made before its hero therefore has no owner at first and gains one once the hero is registered.
TEST_F(AbilitiesTest, BelongToAHeroWhoeverComesFirst) {
    auto& early = Make<SkillModel>("SKI00101", "object_id: 1 skill_id: 101 owner_id: 7 target_id: 7");
    EXPECT_EQ(OwnerFinder::Find(&early), nullptr);
    // The slots hold object ids, not skill ids: slot 0 has object 2, which is SKI00102, slot 1 has
    // object 1, and slot 2 is empty. Skill 3 is in the list but in no slot, so it is found by its
    // skill id only.
    KsatriyaController& hero =
        MakeHero("object_id: 7 skill_list: [1, 2, 3] skill_slot: [2, 1] mantra_list: 4 mantra_slot: 4");
    auto& late = Make<SkillModel>("SKI00102", "object_id: 2 skill_id: 102 owner_id: 7");
    auto& passive = Make<SkillModel>("SKI00104", "object_id: 3 skill_id: 104 owner_id: 7");
    auto& mantra = Make<MantraModel>("MAN001", "object_id: 4 mantra_id: 1 owner_id: 7");
    auto& item = Make<PassiveEquipmentModel>("EPAS0104_Poison", "object_id: 5 owner_id: 7");

    EXPECT_EQ(early.GetModel().GetTargetUnit(), &hero);
    for (IObject* ability : std::initializer_list<IObject*>{&early, &late, &passive, &mantra, &item}) {
        EXPECT_EQ(OwnerFinder::Find(ability), &hero) << ability->GetObjectId();
    }
    // Object ids in this test start at 1, so 0 can stand for an empty slot.
    const auto idOf = [](const IObject* object) { return object ? object->GetObjectId() : 0; };
    const auto skills = hero.GetCurrentSkillControllers();
    EXPECT_THAT((std::array{idOf(skills[0]), idOf(skills[1]), idOf(skills[2])}), ElementsAre(2, 1, 0));
    EXPECT_EQ(idOf(hero.GetCurrentMantraControllers()[0]), 4);
    EXPECT_EQ(idOf(hero.FindSkillController(SkillId::SKI00104)), 3);

    // Once the hero's model is destroyed, lookups give null instead of a pointer to something
    // gone.
    hero.GetModel().Destroy();
    EXPECT_EQ(OwnerFinder::Find(&late), nullptr);
    EXPECT_EQ(early.GetModel().GetTargetUnit(), nullptr);
}

TEST_F(AbilitiesTest, ASkillLevelsUpAfterItsHeroPaid) {
    KsatriyaController& hero = MakeHero("object_id: 7 skill_point: 3");
    auto& skill = Make<SkillModel>("SKI00101", "object_id: 1 skill_id: 101 owner_id: 7");
    Tell(hero.GetModel().skillPoint, "points");
    Tell(skill.GetModel().currentLimitIndex, "limit");
    Tell(skill.GetModel().level, "level");
    // The arguments are level, remaining points and limit, but they take effect as points, limit,
    // level. A listener to the level thus finds the hero's points already reduced to 1 and the new
    // limit of 2 in place.
    Engine::As<IActiveSkillController>(&skill)->UpdateSkillLevel(3, 1, 2);
    EXPECT_THAT(Take(), ElementsAre("points 1", "limit 2", "level 3"));
}

TEST_F(AbilitiesTest, EachHasATemplateWithItsController) {
    using namespace Foundation;
    // SKI02001 is loaded as SKI02001_Controller from ingame/object/skill/ski02001. Gives null when
    // there is no such asset.
    const auto make = [](const std::string& bundle, const std::string& name) {
        const auto found = ResourceManager::Load<Engine::SceneObject>(AssetSource::AssetBundle,
                                                                      "ingame/object/" + bundle, name + "_Controller");
        return found ? Instantiate(found).Get() : nullptr;
    };
    const struct {
        const char *bundle, *name;
        // Compared exactly, so the values are float literals: 1.6 as a double would differ from
        // the stored float.
        float startHeight;
    } shooters[] = {{"skill/ski02001", "SKI02001", 1},    {"skill/ski02002", "SKI02002", 1.6f},
                    {"skill/ski02703", "SKI02703", 1.4f}, {"skill/ski03004", "SKI03004", 1},
                    {"combo/cmb003", "CMB003", 1},        {"combo/cmb028", "CMB028", 1}};
    for (const auto& [bundle, name, startHeight] : shooters) {
        const Engine::SceneObject* object = make(bundle, name);
        ASSERT_TRUE(object) << name;
        const auto* shooter = object->Get<IProjectileOwner>();
        ASSERT_TRUE(shooter) << name;
        EXPECT_EQ(shooter->GetProjectileStartHeight(), startHeight) << name;
    }
    EXPECT_TRUE(make("skill/rak001", "RAK001")->Get<IActiveSkillController>());
    // The template loads, but its controller lacks this ability, so the lookup by type gives null.
    // The combo below is likewise no shooter.
    EXPECT_FALSE(make("skill/ski90104", "SKI90104")->Get<IActiveSkillController>());
    EXPECT_FALSE(make("combo/cmb004", "CMB004")->Get<IProjectileOwner>());
    EXPECT_TRUE(make("mantra/man202", "MAN202")->Get<IMantraController>());
    EXPECT_TRUE(make("equipment/epas5204_blessing", "EPAS5204_Blessing")->Get<Controller<PassiveEquipmentModel>>());
}

}  // namespace Game::AbilitiesTest
