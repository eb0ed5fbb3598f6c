/*
 * Turns what the server tells of an object into a registered model, with a controller and a view
 * where its factory gives them. Static registrations fill one shared map of makers, and the
 * constructor calls each maker once, so every ObjectFactories owns a fresh set. Create then picks
 * from that set by object type.
 */
#include "battle/ObjectFactories.h"

#include "engine/core/Cast.h"
#include "engine/core/Log.h"
#include "game/mvc/GameApplication.h"
#include "game/protocol/ObjectNetworkData.pb.h"
#include "game/units/KsatriyaModel.h"

namespace Game {

using Engine::As;
using trivanta::game::ObjectNetworkData;

namespace {

// A local static exists from the first call on, so registrations can run from other source files
// in whatever order those are initialized.
std::map<ObjectType, ObjectFactories::Make>& Kinds() {
    static std::map<ObjectType, ObjectFactories::Make> kinds;
    return kinds;
}

}  // namespace

ObjectFactories::Registration::Registration(ObjectType type, Make make) { Kinds()[type] = make; }

ObjectFactories::ObjectFactories() {
    for (const auto& [type, make] : Kinds()) factories[type] = make();
}

void ObjectFactories::Create(const ObjectNetworkData& data) {
    const auto factory = factories.find(ObjectType(data.object_type()));
    if (factory == factories.end()) {
        Engine::Log::Error("No Model factory for object type {}", data.object_type());
        return;
    }
    const auto application = Application::Current();
    const std::shared_ptr<Model> model = factory->second->CreateModel(data);
    if (!model) return;
    application->Register(model);
    try {
        if (IController* controller = factory->second->CreateController(model)) application->Register(*controller);
        if (IView* view = factory->second->CreateView(model)) application->Register(*view);
    } catch (...) {
        model->Destroy();  // the next snapshot brings it again
        throw;
    }
}

std::string GetSkinSuffix(const Model* hero) {
    constexpr std::size_t HeroLength = 6;  // of "KSA001_01"
    const auto* model = As<const KsatriyaModel>(hero);
    if (!model || int(model->ksatriyaSkinId.GetValue()) % 10 == 0) return {};
    // "KSA001_01" without its first 6 characters leaves "_01". The length check also keeps substr
    // from throwing on a shorter name.
    const std::string_view skin = NameOf(model->ksatriyaSkinId.GetValue());
    return skin.size() > HeroLength ? std::string(skin.substr(HeroLength)) : std::string();
}

}  // namespace Game
