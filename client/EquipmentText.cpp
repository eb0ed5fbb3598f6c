/*
 * Builds a card's rich text from the equipment tables: the figures inside one colour tag, then the
 * passives with a coloured name each.
 */
#include "client/EquipmentText.h"

#include "client/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/ui/PlainLayout.h"
#include "game/tables/EquipmentData.h"

namespace Client {

std::string DescribeEquipment(Game::EquipmentId item) {
    using Game::EquipmentData;
    using enum LocalizedParameter;
    std::string text = "<color=#FADF9F>";
    for (const Game::EquipmentParameter figure : EquipmentData::GetParameters(item)) {
        // A figure ends with a line break and a passive begins with one, so a blank line parts the
        // two groups.
        text += Engine::Format("{0} +{1}\n", Engine::LabelOf(TextOf(figure)), EquipmentData::GetFloat(item, figure));
    }
    text += "</color>";
    for (const Game::EquipmentPassiveId passive : EquipmentData::GetPassives(item)) {
        text += Engine::Format("\n<color=#88E95D>{0}</color> : {1}",
                               LocalizedData::GetEquipmentPassiveString(passive, Name),
                               LocalizedData::GetEquipmentPassiveString(passive, Description));
    }
    return text;
}

}  // namespace Client
