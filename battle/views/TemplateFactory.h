// `TemplateFactory`: makes the objects of one kind from templates. Most kinds are a row, which stands beside their
// view:
//
//     BATTLE_OBJECT(Tower, TowerModel, .controller = "tower:Base_Tower_Controller", .view = "tower:Tower{team}_View",
//                   .bar = {"TowerObjectInfo", 3.5f}, .showsBuffs = true);
//
// One that needs more derives a factory from it, or from `IFactory`, and ends with `BATTLE_FACTORY(Ksatriya, Class)`.
#pragma once

#include "battle/ObjectFactories.h"
#include "battle/TemplateName.h"
#include "battle/views/BuffView.h"
#include "battle/views/overhead/ObjectInfo.h"
#include "engine/core/Log.h"
#include "game/mvc/Controller.h"
#include "game/mvc/View.h"
#include "game/protocol/ObjectNetworkData.pb.h"

namespace Game {

/// Tutorials have bosses and ancients of their own, which look like the others: "RAKTUT", "TUT_ANC001A".
std::string WithoutTutorial(std::string id);

/// The bar above a view: its template in "ingameui/spatialui", and where it stands.
struct OverheadBar {
    const char* asset;
    float height, scale = 1;
};

/// What to do when the content has no template for an object's view: throw, write a line to the log, or nothing.
enum class Lack : std::uint8_t { Fault, Told, Fine };

/// In names of templates, {id} is the object's id, {team} the ending of its side, and {skin} the ending of its hero's
/// skin.
template <class M>
struct TemplateRow {
    const char* controller;
    /// None for objects that are never seen.
    const char* view = nullptr;
    std::string (*id)(const M& model) = nullptr;
    std::string (*skin)(const M& model) = nullptr;
    OverheadBar bar{};
    bool showsBuffs = false;
    Lack lack = Lack::Fault;
};

/// The components of the bar above a view, which follow it.
template <class... Infos, class View>
void AddBar(View& view, const OverheadBar& bar) {
    const TemplateName name(std::string("spatialui:") + bar.asset, "ingameui/");
    const Engine::Ref<Engine::SceneObject> object = Engine::Instantiate(name.LoadNeeded(), &view.GetObject());
    object->GetTransform().SetLocalPosition({0, bar.height, 0});
    if (bar.scale != 1) object->GetTransform().SetLocalScale(bar.scale);
    const auto initialize = [&](auto* info) {
        if (!info) name.ThrowLack("component that such a bar has");
        info->Initialize(view);
    };
    (initialize(object->template Get<Infos>()), ...);
}

template <class View>
void AddBuffView(View& view) {
    auto* buffable = Engine::As<IBuffableView>(&view);
    if (buffable) view.GetObject().template Add<BuffView>().Initialize(*buffable);
}

template <class M>
class TemplateFactory : public IFactory {
public:
    explicit TemplateFactory(const TemplateRow<M>& row) : row(row) {}

    std::shared_ptr<Model> CreateModel(const trivanta::game::ObjectNetworkData& data) override {
        return MakeModel<M>(data);
    }
    IController* CreateController(const std::shared_ptr<Model>& model) override {
        const auto own = std::static_pointer_cast<M>(model);
        const TemplateName name = Fill(row.controller, *own, {});
        return &Bind<Controller<M>>(name, name.LoadNeeded(), own);
    }
    IView* CreateView(const std::shared_ptr<Model>& model) override {
        if (!row.view) return nullptr;
        const auto own = std::static_pointer_cast<M>(model);
        const std::string skin = row.skin ? row.skin(*own) : std::string();
        TemplateName name = Fill(row.view, *own, skin);
        Engine::Ref<Engine::SceneObject> source = name.Load();
        if (!source && !skin.empty() && row.lack != Lack::Fault) {
            Engine::Log::Info("{} doesn't have a different VFX for this skin, creating default View", row.id(*own));
            name = Fill(row.view, *own, {});
            source = name.LoadNeeded();
        }
        if (!source && row.lack == Lack::Fault) name.ThrowLack("template");
        if (!source && row.lack == Lack::Told) Engine::Log::Info("There is no view for {}", row.id(*own));
        if (!source) return nullptr;
        auto& made = Bind<View<M>>(name, source, own);
        Dress(made);
        return &made;
    }

protected:
    /// Adds what a view has besides its template.
    virtual void Dress(View<M>& view) {
        if (row.showsBuffs) AddBuffView(view);
        if (row.bar.asset) AddBar<ObjectInfo>(view, row.bar);
    }

private:
    TemplateName Fill(const char* pattern, const M& model, const std::string& skin) const {
        const Faction side = model.GetFaction();
        const char* team = side == Faction::TeamA ? "_TeamA" : side == Faction::TeamB ? "_TeamB" : "";
        return TemplateName(fmt::format(fmt::runtime(pattern), fmt::arg("id", row.id ? row.id(model) : std::string()),
                                        fmt::arg("skin", skin), fmt::arg("team", team)));
    }

    const TemplateRow<M> row;
};

#define BATTLE_OBJECT(type, Model, ...)                                                                       \
    static const ::Game::ObjectFactories::Registration factoryOf##type(                                       \
        ::Game::ObjectType::type, []() -> std::unique_ptr<::Game::IFactory> {                                 \
            return std::make_unique<::Game::TemplateFactory<Model>>(::Game::TemplateRow<Model>{__VA_ARGS__}); \
        })

}  // namespace Game
