/*
 * Converts one hero's choices to protobuf messages and back, and supplies the first choices for a
 * hero without stored ones. Ids and skins travel as plain numbers and are cast back without a
 * check of their range. A collection made from a hero or a message has three builds, taken from
 * the game's tables, the message or the fixed items below, so slots 0 to 2 can be asked for either
 * way.
 */
#include "client/settings/KsatriyaAdjustmentData.h"

#include <stdexcept>

#include "client/settings/IdList.h"
#include "client/settings/LocalSettings.pb.h"
#include "client/tables/EquipmentBuildData.h"

namespace Client {

using Game::EquipmentId;
using Game::KsatriyaId;
using Trivanta::LocalData::ProtoEquipmentBuildCollection;
using Trivanta::LocalData::ProtoKsatriyaAdjustmentData;

EquipmentBuildCollection::EquipmentBuildCollection(const ProtoEquipmentBuildCollection& message)
    : selectedIndex(message.selected_index()) {
    SetDefaultEquipment();  // a file may hold fewer
    // Stored builds replace the fixed ones slot by slot, and those beyond the third are dropped.
    // With one stored build, slot 0 comes from the message while slots 1 and 2 keep Build B and
    // Build C.
    for (std::size_t i = 0; i < std::min(builds.size(), std::size_t(message.builds_size())); ++i) {
        const auto& build = message.builds(static_cast<int>(i));
        builds[i] = {build.name(), ReadIds<EquipmentId>(build.build())};
    }
}

ProtoEquipmentBuildCollection EquipmentBuildCollection::ToProto() const {
    ProtoEquipmentBuildCollection message;
    message.set_selected_index(selectedIndex);
    for (const EquipmentBuild& build : builds) {
        auto& stored = *message.add_builds();
        stored.set_name(build.name);
        WriteIds(build.build, *stored.mutable_build());
    }
    return message;
}

void EquipmentBuildCollection::SetDefaultEquipment() {
    using enum EquipmentId;
    builds = {{"Build A", {EQU0107, EQU5204, EQU4102, EQU3103, EQU3104, EQU2209}},
              {"Build B", {EQU0106, EQU5202, EQU3106, EQU2209, EQU5202, EQU3105}},
              {"Build C", {EQU0105, EQU5201, EQU3103, EQU3001, EQU3107, EQU3103}}};
}

void EquipmentBuildCollection::SetDefaultEquipment(KsatriyaId hero) {
    if (hero == KsatriyaId::NONE) return SetDefaultEquipment();
    try {
        // Gathered apart from `builds`, so that the three never mix: if the tables lack slot 2,
        // the suggestions for 0 and 1 are dropped too.
        std::vector<EquipmentBuild> suggested;
        for (int slot = 0; slot < 3; ++slot) {
            suggested.push_back(
                {EquipmentBuildData::GetName(hero, slot), ReadIds<EquipmentId>(EquipmentBuildData::GetIntArray(
                                                              hero, EquipmentBuildParameter::Equipments, slot))});
        }
        builds = std::move(suggested);
    } catch (const std::out_of_range&) {
        // Other exceptions than a missing entry go on to the caller.
        SetDefaultEquipment();
    }
}

// The base skin is the hero's number times 100, so hero 12 begins with skin 1200.
KsatriyaAdjustmentData::KsatriyaAdjustmentData(KsatriyaId hero)
    : usedSkin(GetBaseSkin(hero)), usedMantra(Game::MantraId::MAN001), usedYantra(0), equipmentBuild(hero) {}

KsatriyaAdjustmentData::KsatriyaAdjustmentData(const ProtoKsatriyaAdjustmentData& message)
    : usedSkin(Game::KsatriyaSkinId(message.used_skin())),
      usedMantra(Game::MantraId(message.used_mantra())),
      usedYantra(message.used_yantra()),
      equipmentBuild(message.equipment_build_collection()) {}

ProtoKsatriyaAdjustmentData KsatriyaAdjustmentData::ToProto() const {
    ProtoKsatriyaAdjustmentData message;
    message.set_used_skin(static_cast<int>(usedSkin));
    message.set_used_mantra(static_cast<int>(usedMantra));
    message.set_used_yantra(usedYantra);
    *message.mutable_equipment_build_collection() = equipmentBuild.ToProto();
    return message;
}

}  // namespace Client
