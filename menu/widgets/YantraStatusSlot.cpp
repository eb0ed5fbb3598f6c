/*
 * Writes the description of a status and its value into two texts. The table of runes decides
 * which values get a percent sign.
 */
#include "menu/widgets/YantraStatusSlot.h"

#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"
#include "game/tables/YantraData.h"

namespace Menu {

ENGINE_COMPONENT(YantraStatusSlot);
ENGINE_SHEET(YantraStatusSlot, "statusName:3 statusValue:1");

void YantraStatusSlot::SetData(Game::RuneParameter status, float value) {
    statusName->SetText(DescriptionOf(status));
    // The value is not scaled: a percentage has to arrive as 5, not as 0.05.
    statusValue->SetText(Engine::Format("{0}", value) + (Game::YantraData::IsParameterPercentage(status) ? "%" : ""));
}

}  // namespace Menu
