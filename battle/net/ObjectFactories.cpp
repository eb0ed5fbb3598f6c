/*
 * Turns the server's description of a battle object into a model, a controller and, for what can
 * be seen, a view. `Create` picks a factory by object type and asks it for the three in that
 * order, registering each before the next is made. Most factories are a `TemplateFactory`: it
 * fills the object's id, team and skin into a name pattern, loads the template of that name and
 * binds the controller or view to it. Heroes, minions and projectiles have factories of their own.
 * The patterns in the constructor must match the names in the content.
 */
#include "battle/net/ObjectFactories.h"

#include <algorithm>

#include "battle/hud/KsatriyaObjectInfo.h"
#include "battle/net/TemplateName.h"
#include "battle/views/BuffView.h"
#include "battle/views/KsatriyaViewSkinPart.h"
#include "battle/views/MinionPooler.h"
#include "battle/views/MinionView.h"
#include "battle/views/ProjectileFactory.h"
#include "engine/core/Log.h"
#include "foundation/ResourceManager.h"
#include "game/abilities/Combo.h"
#include "game/abilities/Mantra.h"
#include "game/abilities/PassiveEquipment.h"
#include "game/abilities/Skill.h"
#include "game/mvc/Controller.h"
#include "game/protocol/ObjectNetworkData.pb.h"
#include "game/units/Boss.h"
#include "game/units/Building.h"
#include "game/units/Camp.h"
#include "game/units/Creep.h"
#include "game/units/SummonedUnit.h"
#include "game/units/Temple.h"
#include "game/units/VisionEntity.h"
#include "game/units/Ward.h"
#include "game/units/WhiteRune.h"

namespace Game {

using Engine::As;
using Engine::Ref;
using Engine::SceneObject;
using trivanta::game::ObjectNetworkData;

// ---- Names ----

std::string GetSkinSuffix(const Model* hero) {
    // The hero's part is cut off and the underscore stays: "KSA001_01" gives "_01", which fits
    // into a pattern as it is.
    constexpr std::size_t HeroLength = 6;  // of "KSA001_01"
    const auto* model = As<const KsatriyaModel>(hero);
    // A model that isn't a hero gives no suffix, nor does a skin whose number is a multiple of
    // ten: 20 stops here, 21 goes on to its name.
    if (!model || int(model->ksatriyaSkinId.GetValue()) % 10 == 0) return {};
    const std::string_view skin = NameOf(model->ksatriyaSkinId.GetValue());
    return skin.size() > HeroLength ? std::string(skin.substr(HeroLength)) : std::string();
}

namespace {

constexpr std::string_view GetTeamSuffix(Faction faction) {
    // Any faction but the two teams gets an empty ending, so {team} then leaves no trace in the
    // name.
    return faction == Faction::TeamA ? "_TeamA" : faction == Faction::TeamB ? "_TeamB" : "";
}

/// Tutorials have bosses and ancients of their own, which look like the others: "RAKTUT", "TUT_ANC001A".
std::string WithoutTutorial(std::string id) {
    // Besides the prefix this drops the last letter: of the 11 characters of "TUT_ANC001A" it
    // keeps 6 from the fifth on, which gives "ANC001".
    if (id.starts_with("TUT_")) return id.substr(4, id.size() - 5);
    // Here only the ending goes, so "RAKTUT" becomes "RAK".
    if (id.ends_with("TUT")) id.resize(id.size() - 3);
    return id;
}

/// What an object is, as names of templates have it. Most kinds have only one sort.
std::string GetId(const Model&) { return {}; }
// The compiler prefers these overloads to the one for `Model`. A new kind whose pattern contains
// {id} needs its own, or its id is silently empty.
std::string GetId(const SkillModel& model) { return TextOf(model.skillId); }
std::string GetId(const MantraModel& model) { return TextOf(model.mantraId); }
std::string GetId(const ComboModel& model) { return TextOf(model.comboId); }
std::string GetId(const PassiveEquipmentModel& model) { return TextOf(model.equipmentPassiveId); }
std::string GetId(const CreepModel& model) { return TextOf(model.creepId); }
std::string GetId(const RaksasaModel& model) { return WithoutTutorial(TextOf(model.raksasaId)); }
std::string GetId(const YaksaModel& model) { return WithoutTutorial(TextOf(model.yaksaId)); }
std::string GetId(const AncientModel& model) { return WithoutTutorial(TextOf(model.ancientId.GetValue())); }
std::string GetId(const MegaAncientModel& model) { return WithoutTutorial(TextOf(model.megaAncientId.GetValue())); }
std::string GetId(const TempleModel& model) { return TextOf(model.templeId.GetValue()); }
std::string GetId(const SummonedUnitModel& model) { return TextOf(model.summonedUnitId); }
std::string GetId(const KsatriyaModel& model) {
    const KsatriyaSkinId skin = model.ksatriyaSkinId;
    // A hero's id includes the skin, so the hero's pattern needs no {skin}. Without a skin, an
    // original id "KSA001" becomes "KSA001_00".
    return skin == KsatriyaSkinId::NONE ? TextOf(model.originalId) + "_00" : TextOf(skin);
}

// Combos and skills take the skin of their owner, which is looked up by its id. For the other
// kinds this fallback leaves {skin} empty.
std::string GetSkin(const Model&) { return {}; }
std::string GetSkin(const ComboModel& model) { return GetSkinSuffix(Application::Current()->GetModel(model.ownerId)); }
std::string GetSkin(const SkillModel& model) {
    constexpr int LastOfHeroes = 99900;
    // Numbers above 99900 return before the owner is looked up; 99900 itself still takes the skin
    // of its owner.
    if (int(model.skillId) > LastOfHeroes) return {};
    return GetSkinSuffix(Application::Current()->GetModel(model.ownerId));
}

// A null `asset` means no bar. The height is measured from the view's own origin.
struct Bar {
    const char* asset;
    float height, scale = 1;
};

/// The components of the bar above a view, which follow it.
template <class... Infos, class View>
void AddBar(View& view, const Bar& bar) {
    const TemplateName name(std::string("spatialui:") + bar.asset, "ingameui/");
    const Ref<SceneObject> object = Instantiate(name.LoadNeeded(), &view.GetObject());
    object->GetTransform().SetLocalPosition({0, bar.height, 0});
    // At 1 the scale isn't touched, so whatever the template has stays.
    if (bar.scale != 1) object->GetTransform().SetLocalScale(bar.scale);
    // Each component named in `Infos` must be on the bar's object, or the bar counts as faulty
    // content. They are initialized in the order in which the caller lists them.
    const auto initialize = [&](auto* info) {
        if (!info) name.ThrowLack("component that such a bar has");
        info->Initialize(view);
    };
    (initialize(object->Get<Infos>()), ...);
}

template <class View>
void AddBuffView(View& view) {
    // A view that doesn't implement `IBuffableView` is passed over without an error, so asking for
    // buffs has no effect on it.
    if (auto* buffable = As<IBuffableView>(&view)) view.GetObject().template Add<BuffView>().Initialize(*buffable);
}

// ---- Factories ----

/// What becomes of an object for whose view the content has no template.
enum class Lack : std::uint8_t { Fault, Told, Fine };

// The defaults describe the strictest and plainest case: no bar, no buffs, and a missing template
// is an error.
struct Extras {
    Bar bar{};
    bool showsBuffs = false;
    Lack lack = Lack::Fault;
};

// Serves a kind of object whose model, controller and view differ from other kinds only in the
// type `M`, the name patterns and the extras.
template <class M>
class TemplateFactory : public IFactory {
public:
    /// In the names of templates, {id} is what the object is, {team} its side's ending, and {skin} that of the skin
    /// which its hero wears. None as `view`: nothing is seen of such an object.
    TemplateFactory(const char* controller, const char* view, const Extras& extras = {})
        : controller(controller), view(view), extras(extras) {}

    std::shared_ptr<Model> CreateModel(const ObjectNetworkData& data) override { return MakeModel<M>(data); }

    // The cast isn't checked at run time: `model` must be one that this factory's `CreateModel`
    // has made. The skin is left empty because controllers don't depend on it.
    IController* CreateController(const std::shared_ptr<Model>& model) override {
        const auto own = std::static_pointer_cast<M>(model);
        const TemplateName name = Fill(controller, *own, {});
        return &Bind<Controller<M>>(name, name.LoadNeeded(), own);
    }

    IView* CreateView(const std::shared_ptr<Model>& model) override {
        if (!view) return nullptr;
        const auto own = std::static_pointer_cast<M>(model);
        const std::string skin = GetSkin(*own);
        TemplateName name = Fill(view, *own, skin);
        Ref<SceneObject> source = name.Load();
        // A combo or skill may lack a view for its owner's skin. With the suffix "_01" the name
        // ending in "_View_01" is tried first, then the one ending in "_View". Kinds with
        // `Lack::Fault` skip this second try and fail below.
        if (!source && !skin.empty() && extras.lack != Lack::Fault) {
            Engine::Log::Info("{} doesn't have a different VFX for this skin, creating default View", GetId(*own));
            name = Fill(view, *own, {});
            source = name.LoadNeeded();
        }
        // Without a template there are three outcomes: `Fault` throws, `Told` writes to the log
        // and gives no view, `Fine` gives no view without a word.
        if (!source && extras.lack == Lack::Fault) name.ThrowLack("template");
        if (!source && extras.lack == Lack::Told) Engine::Log::Info("There is no view for {}", GetId(*own));
        if (!source) return nullptr;
        // After the second try `name` is the one without the skin, so it still belongs to
        // `source`.
        auto& made = Bind<View<M>>(name, source, own);
        Dress(made);
        return &made;
    }

protected:
    /// Adds what belongs to the view and isn't part of its template.
    virtual void Dress(View<M>& view) {
        // `Create` registers the view only after this, so it already has its buffs and its bar by
        // then.
        if (extras.showsBuffs) AddBuffView(view);
        if (extras.bar.asset) AddBar<ObjectInfo>(view, extras.bar);
    }

private:
    static TemplateName Fill(const char* pattern, const M& model, const std::string& skin) {
        // For a tower of team A, "tower:Tower{team}_View" becomes "tower:Tower_TeamA_View". A
        // pattern needn't use all three arguments. As it is only known at run time, a mistake in
        // it shows when an object is made, not when the code is compiled.
        return TemplateName(fmt::format(fmt::runtime(pattern), fmt::arg("id", GetId(model)), fmt::arg("skin", skin),
                                        fmt::arg("team", GetTeamSuffix(model.GetFaction()))));
    }

    // Only the pointers are kept, so the patterns must outlive the factory, as string literals do.
    const char *const controller, *const view;
    const Extras extras;
};

// Heroes share one controller template, while each skin has a view template of its own.
class KsatriyaFactory final : public TemplateFactory<KsatriyaModel> {
public:
    KsatriyaFactory() : TemplateFactory("ksatriya/base:Base_Ksatriya_Controller", "ksatriya/{id}:{id}_View") {}

protected:
    void Dress(View<KsatriyaModel>& view) override {
        // Each part is given each id in the model's order; nothing here decides which id belongs
        // to which part.
        for (auto* part : view.FindAllBelow<KsatriyaViewSkinPart>()) {
            for (const int id : view.GetModel().ksatriyaSkinPart) part->SetSkinTexture(id);
        }
        // This replaces the base's `Dress` without calling it, so buffs and bar have to be added
        // here.
        AddBuffView(view);
        constexpr float Height = 2.5f;
        // The view bound to a hero must be a `KsatriyaView`, since the result of the cast is used
        // at once.
        auto& hero = *As<KsatriyaView>(&view);
        // `MPInfo` is asked for only with Prana, because `AddBar` treats a listed component that
        // is absent as an error.
        if (hero.GetResource() == SkillResource::Prana) {
            AddBar<KsatriyaObjectInfo, ComboInfo, MPInfo>(hero, {"KsatriyaObjectInfo", Height});
        } else {
            AddBar<KsatriyaObjectInfo, ComboInfo>(hero, {"KsatriyaObjectInfoNoPrana", Height});
        }
    }
};

/// Views of minions are used again and again.
class MinionFactory final : public TemplateFactory<MinionModel> {
public:
    // All templates are looked up once, when the factory is made. The view pattern is null because
    // `CreateView` below doesn't use it. A pair of team and minion without a template gets no
    // pooler.
    MinionFactory() : TemplateFactory("minion:Base_Minion_Controller", nullptr) {
        for (const MinionId id : Engine::ValuesOf<MinionId>()) {
            for (const Faction team : {Faction::TeamA, Faction::TeamB}) {
                const TemplateName name(fmt::format("minion:{}{}_Minion_View", NameOf(id), GetTeamSuffix(team)));
                if (const auto source = name.Load()) minionPoolers.try_emplace({team, id}, source);
            }
        }
    }

    IView* CreateView(const std::shared_ptr<Model>& model) override {
        const auto minion = std::static_pointer_cast<MinionModel>(model);
        const auto pooler = minionPoolers.find({minion->GetFaction(), minion->minionId});
        // A minion without a pooler, such as one of neither team, has a model and a controller but
        // no view.
        return pooler == minionPoolers.end() ? nullptr : &pooler->second.GetPooledMinion(minion);
    }

private:
    std::map<std::pair<Faction, MinionId>, MinionPooler> minionPoolers;
};

// `M` can't be deduced from the arguments, so each call names the model class.
template <class M>
std::unique_ptr<IFactory> Of(const char* controller, const char* view, const Extras& extras = {}) {
    return std::make_unique<TemplateFactory<M>>(controller, view, extras);
}

}  // namespace

// Fills the table that `Create` searches. A type without an entry here is logged there and not
// created.
ObjectFactories::ObjectFactories() {
    using enum ObjectType;
    factories[Ksatriya] = std::make_unique<KsatriyaFactory>();
    factories[Minion] = std::make_unique<MinionFactory>();
    factories[Projectile] = std::make_unique<ProjectileFactory>();

    // {skin} stands only in the view patterns of combos and skills. Many of them may have nothing
    // to show, so a missing view isn't even logged.
    factories[Combo] = Of<ComboModel>("combo/{id}:{id}_Controller", "combo/{id}:{id}_View{skin}", {.lack = Lack::Fine});
    factories[Skill] = Of<SkillModel>("skill/{id}:{id}_Controller", "skill/{id}:{id}_View{skin}", {.lack = Lack::Fine});
    factories[Mantra] = Of<MantraModel>("mantra/{id}:{id}_Controller", "mantra/{id}:{id}_View");
    factories[EquipmentPassive] =
        Of<PassiveEquipmentModel>("equipment/{id}:{id}_Controller", "equipment/{id}:{id}_View", {.lack = Lack::Told});

    factories[Creep] = Of<CreepModel>("creep:Base_Creep_Controller", "creep:{id}_Creep_View",
                                      {.bar = {"CreepObjectInfo", 1.5f}, .showsBuffs = true});
    // The bar's numbers are its height and its scale: here 4 up and three times the size.
    factories[Raksasa] = Of<RaksasaModel>("specialcreep:Base_Raksasa_Controller", "specialcreep:{id}_Raksasa_View",
                                          {.bar = {"RaksasaObjectInfo", 4, 3}});
    factories[Yaksa] = Of<YaksaModel>("specialcreep:Base_Yaksa_Controller", "specialcreep:{id}_Yaksa_View",
                                      {.bar = {"YaksaObjectInfo", 3, 2.5f}});
    factories[CreepCamp] = Of<CreepCampModel>("creep:Base_CreepCamp_Controller", "creep:CreepCamp_View");
    factories[RaksasaCamp] =
        Of<RaksasaCampModel>("specialcreep:Base_RaksasaCamp_Controller", "specialcreep:RaksasaCamp_View");
    factories[YaksaCamp] = Of<YaksaCampModel>("specialcreep:Base_YaksaCamp_Controller", "specialcreep:YaksaCamp_View");

    factories[Tower] = Of<TowerModel>("tower:Base_Tower_Controller", "tower:Tower{team}_View",
                                      {.bar = {"TowerObjectInfo", 3.5f}, .showsBuffs = true});
    factories[Ancient] = Of<AncientModel>("ancient:Base_Ancient_Controller", "ancient:{id}{team}_View",
                                          {.bar = {"AncientObjectInfo", 3.5f}});
    factories[MegaAncient] =
        Of<MegaAncientModel>("megaancient:Base_MegaAncient_Controller", "megaancient:{id}{team}_View",
                             {.bar = {"MegaAncientObjectInfo", 3.5f}});
    factories[Fountain] = Of<FountainModel>("fountain:Base_Fountain_Controller", "fountain:Fountain{team}_View");

    factories[Temple] = Of<TempleModel>("temple:Base_Temple_Controller", "temple:{id}_View");
    factories[Rune] = Of<WhiteRuneModel>("whiterune:Base_WhiteRune_Controller", "whiterune:WhiteRune_View");
    factories[Ward] = Of<WardModel>("ward:Ward_Controller", "ward:Ward_View", {.bar = {"WardObjectInfo", 1.5f}});
    factories[SummonedUnit] = Of<SummonedUnitModel>("summonedunit:Base_SummonedUnit_Controller",
                                                    "summonedunit:{id}_View", {.showsBuffs = true});
    // With a null view pattern `CreateView` returns at once, so such an object has only a model
    // and a controller.
    factories[VisionEntity] = Of<VisionEntityModel>("visionentity:VisionEntity_Controller", nullptr);
}

// Makes one object from its network data. An unknown type or a model that can't be made ends the
// call quietly for the caller; a failure in making the controller or view is thrown on.
void ObjectFactories::Create(const ObjectNetworkData& data) {
    const auto factory = factories.find(ObjectType(data.object_type()));
    if (factory == factories.end()) {
        Engine::Log::Error("No Model factory for object type {}", data.object_type());
        return;
    }
    const std::shared_ptr<Model> model = factory->second->CreateModel(data);
    if (!model) return;
    const auto application = Application::Current();
    // From here on the application knows the model, so a failure below has to destroy it again;
    // otherwise it would stay without its controller or view.
    application->Register(model);
    try {
        // Null is a valid answer for both and means that there is nothing to register.
        if (IController* controller = factory->second->CreateController(model)) application->Register(*controller);
        if (IView* view = factory->second->CreateView(model)) application->Register(*view);
    } catch (...) {
        model->Destroy();  // the next snapshot brings it again
        throw;
    }
}

}  // namespace Game
