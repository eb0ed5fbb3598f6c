/*
 * Writes a statistic's name and value, with a percent sign where the parameter is a percentage,
 * and flashes the value when it changes.
 */
#include "menu/widgets/items/YantraStatusSlot.h"

#include "client/texts/PropertyText.h"
#include "engine/animation/WidgetTweens.h"
#include "engine/core/Format.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"
#include "game/tables/YantraData.h"

namespace Menu {

ENGINE_COMPONENT(YantraStatusSlot);
ENGINE_SHEET(YantraStatusSlot, "statusName:3 statusValue:1");

void YantraStatusSlot::SetData(Game::RuneParameter newStatus, float newValue) {
    status = newStatus;
    value = newValue;
    statusName->SetText(Client::GetPropertyName(DescriptionOf(status)));
    statusValue->SetText(Engine::Format("{0}", value) + (Game::YantraData::IsParameterPercentage(status) ? "%" : ""));
}

void YantraStatusSlot::ChangeTo(float newValue) {
    constexpr float Seconds = 1.5f;
    if (newValue == value) return;
    // During a fade the text has a colour in between, so the rest colour is read only when no fade
    // is running; otherwise quick changes would leave the text tinted.
    if (!fading.IsRunning()) restColor = statusValue->GetColor();
    fading.Kill();
    statusValue->SetColor(newValue > value ? Engine::Palette::Good : Engine::Palette::Bad);
    fading = Engine::TweenColor(statusValue, restColor, Seconds).SetEase(Engine::Ease::InQuad);
    // Comes last because it overwrites value, which the comparisons above need.
    SetData(status, newValue);
}

}  // namespace Menu
