/*
 * Carries a battle object from its first state to its end. It begins from a server state or under
 * a fresh client id, then takes whole states, each applied before `Synchronized` is raised. The
 * virtual `Fields` serves reading, writing and disposal alike, depending on the `StateFields` it
 * is given.
 */
#include "game/mvc/Model.h"

#include <cmath>
#include <stdexcept>

#include "game/mvc/Application.h"
#include "game/mvc/StateFields.h"

namespace Game {

Model::Model() = default;
Model::~Model() = default;

void Model::Begin(const trivanta::game::ObjectNetworkData& data) {
    objectId = data.object_id();
    faction = Faction(std::uint8_t(data.faction()));
    SynchronizeModel(data);
}

void Model::Begin(Faction newFaction) {
    objectId = Application::Current()->RequestNewObjectId();
    faction = newFaction;
}

void Model::SynchronizeModel(const trivanta::game::ObjectNetworkData& data) {
    const auto self = shared_from_this();  // a handler may end the object
    SetObjectNetworkData(data);
    Synchronized.Raise();
}

void Model::SetObjectNetworkData(const trivanta::game::ObjectNetworkData& data) {
    // Checked before any field is written, so a refused state leaves the model as it was.
    if (const char* fault = FindFault(data)) throw std::invalid_argument(fault);
    const auto self = shared_from_this();
    auto fields = StateFields::Reading(data);
    Fields(fields);
}

trivanta::game::ObjectNetworkData& Model::GenerateObjectNetworkData() {
    if (!objectNetworkData) objectNetworkData = std::make_unique<trivanta::game::ObjectNetworkData>();
    objectNetworkData->set_object_id(objectId);
    objectNetworkData->set_object_type(int(GetObjectType()));
    objectNetworkData->set_faction(int(faction));
    auto fields = StateFields::Writing(*objectNetworkData);
    Fields(fields);
    return *objectNetworkData;
}

void Model::Destroy() {
    if (destroyed) return;
    const auto self = shared_from_this();  // the registry may hold the last share
    // Set before the event, so a handler that calls `Destroy` again returns at once.
    destroyed = true;
    SetDying();
    Engine::Loop::Call("the end of a battle object", [this] { DestroyedEvent.Raise(); });
    // Comes after the event because removal disposes the model, which clears the handlers that had
    // to hear of its end.
    if (const auto application = Application::Current()) application->Remove(*this);
}

void Model::Dispose() {
    DestroyedEvent.Clear();
    Synchronized.Clear();
    auto fields = StateFields::Ending();
    Fields(fields);
}

const char* ObjectModel::FindFault(const trivanta::game::ObjectNetworkData& data) const {
    const auto& place = data.position();
    // One sum tests all four numbers: an infinity or NaN in any of them keeps the sum from being
    // finite.
    const bool isPlace = std::isfinite(place.position_x() + place.position_y() + place.rotation() + place.height());
    return data.has_position() && isPlace ? nullptr : "an object on the map has a position";
}

void ObjectModel::Fields(StateFields& f) {
    f.Read([&](const auto& data) {
        position = {data.position().position_x(), data.position().position_y()};
        rotation = data.position().rotation();
        height = data.position().height();
    });
    f.Write([&](auto& data) { ProtoTool::Fill(data.mutable_position(), position, rotation, height); });
    // `Read` and `Write` do nothing at disposal, so this row is what drops the handlers of these
    // three.
    f.Unsent(position, rotation, height);
}

}  // namespace Game
