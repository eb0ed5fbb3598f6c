#include "game/mvc/Model.h"

#include <stdexcept>

#include "game/mvc/Application.h"
#include "game/protocol/ObjectNetworkData.pb.h"
#include "game/protocol/ProtoTool.h"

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
    SetObjectNetworkData(data);
    Synchronized.Raise();
}

trivanta::game::ObjectNetworkData& Model::GenerateObjectNetworkData() {
    if (!objectNetworkData) objectNetworkData = std::make_unique<trivanta::game::ObjectNetworkData>();
    objectNetworkData->set_object_id(objectId);
    objectNetworkData->set_object_type(int(GetObjectType()));
    objectNetworkData->set_faction(int(faction));
    return *objectNetworkData;
}

void Model::Destroy() {
    if (destroyed) return;
    const auto self = shared_from_this();  // the registry may hold the last share
    destroyed = true;
    SetDying();
    DestroyedEvent.Raise();
    if (const auto application = Application::Current()) application->Remove(*this);
}

void Model::Dispose() {
    DestroyedEvent.Clear();
    Synchronized.Clear();
}

void ObjectModel::SetObjectNetworkData(const trivanta::game::ObjectNetworkData& data) {
    if (!data.has_position()) throw std::invalid_argument("The state of an object on the map has no position");
    position = {data.position().position_x(), data.position().position_y()};
    rotation = data.position().rotation();
    height = data.position().height();
}

trivanta::game::ObjectNetworkData& ObjectModel::GenerateObjectNetworkData() {
    trivanta::game::ObjectNetworkData& data = Model::GenerateObjectNetworkData();
    ProtoTool::Fill(data.mutable_position(), position, rotation, height);
    return data;
}

void ObjectModel::Dispose() {
    Model::Dispose();
    position.Dispose();
    rotation.Dispose();
    height.Dispose();
}

}  // namespace Game
