/*
 * Colours and mirrors a unit's bar by the side that the unit is on. It starts as nobody's, then
 * compares the side in each late frame and repaints only when that changed.
 */
#include "battle/hud/BarLook.h"

#include "battle/views/UnitLook.h"
#include "engine/scene/RectTransform.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(BarLook);

void BarLook::Fields(FieldList& f) { f("bars", bars)("hpBar", hpBar).Optional("levelBox", levelBox); }

void BarLook::OnStarted() {
    view = FindAbove<IView>();
    // Needed for neutral units: `side` is Nobody already, so OnLateFrame would see no change and
    // never paint them.
    Show(Client::Side::Nobody);
}

void BarLook::OnLateFrame() {
    if (!view) return;
    if (const Client::Side now = GetSide(*view); now != side) Show(now);
    auto* mortal = As<IHpView>(view.Get());
    if (!levelBox && mortal) bars->SetActive(mortal->GetCurrentHp().GetValue() < mortal->GetMaxHp().GetValue());
}

void BarLook::Show(Client::Side newSide) {
    side = newSide;
    constexpr Color Own = Color::FromBytes(0x5F, 0xD6, 0x8A), Nobodys = Color::FromBytes(0xFF, 0xB1, 0x4A);
    const Color color = side == Client::Side::Own      ? Own
                        : side == Client::Side::Nobody ? Nobodys
                                                       : Client::GetMarkColor(side);
    hpBar->SetColor(color);
    const float direction = Client::IsTheirs(side) ? -1 : 1;
    bars->GetTransform().SetLocalScale(Vec3{direction, 1, 1});
    if (!levelBox) return;
    constexpr float Usual = 20, Larger = 26;
    hpBar->GetObject().GetRect()->SetHeight(side == Client::Side::Own ? Larger : Usual);
    const Color mark = Client::GetMarkColor(side);
    levelBox->SetColor({mark.r * 0.5f, mark.g * 0.5f, mark.b * 0.5f, 1});
    RectTransform& box = *levelBox->GetObject().GetRect();
    // The absolute value lets this run repeatedly: a box at 40 or -40 goes to -40 when direction
    // is 1, and to 40 when it is -1.
    box.SetAnchoredPosition({-std::abs(box.GetAnchoredPosition().x) * direction, box.GetAnchoredPosition().y});
}

}  // namespace Game
