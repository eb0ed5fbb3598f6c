/*
 * Draws one slot of the circle in one of three states: locked, open but empty, or holding a rune.
 * The stored optional tells them apart: no value is locked, NONE is empty. SetData derives every
 * icon and text from it and animates a rune only when it differs from the one before. SetColor is
 * independent of this and just picks the sprites for the socket and the glow.
 */
#include "menu/runes/YantraCircleRuneButton.h"

#include "client/ClientResourceManager.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"
#include "menu/runes/RuneTexts.h"

namespace Menu::Runes {

using namespace Engine;
using Client::ClientResourceManager::LoadSprite;

ENGINE_COMPONENT(YantraCircleRuneButton);

void YantraCircleRuneButton::Fields(FieldList& f) {
    Tappable::Fields(f);
    f("fx", fx)("socket", socket)("runeIcon", runeIcon)("addIcon", addIcon)("lockIcon", lockIcon);
    f("runeLevel", runeLevel)("runeName", runeName);
}

void YantraCircleRuneButton::CompletePlainly() {
    constexpr float GlowEdge = 38, StoneEdge = 16;
    constexpr Vec2 SignSize{52, 52}, LineSize{230, 30};
    Get<Image>()->SetColor({0, 0, 0, 0});  // invisible, but it takes touches
    const auto inset = [](const Component& part, float edge) {
        RectTransform& rect = *part.GetObject().GetRect();
        rect.Stretch();
        // A positive edge shrinks the part and a negative one lets it stick out, so the glow
        // reaches 38 beyond the button on each side.
        rect.SetOffsets({edge, edge}, {-edge, -edge});
    };
    inset(*fx, -GlowEdge);
    inset(*socket, 0);
    inset(*runeIcon, StoneEdge);
    for (SceneObject* part : runeIcon->GetObject().GetChildren()) part->GetRect()->Stretch();
    for (const auto& [sign, name] : {std::pair(addIcon, "add"), std::pair(lockIcon, "lock")}) {
        sign->SetSprite(FindIcon(name));
        sign->GetObject().GetRect()->SetSizeDelta(SignSize);
    }
    float below = -2;
    for (const auto& line : {runeLevel, runeName}) {
        RectTransform& rect = *line->GetObject().GetRect();
        // Anchored at the button's bottom edge and hung from their own top, the lines stand below
        // the button.
        rect.SetAnchors({0.5f, 0}, {0.5f, 0});
        rect.SetPivot({0.5f, 1});
        rect.SetSizeDelta(LineSize);
        rect.SetAnchoredPosition({0, below});
        line->SetFontSize(24);
        line->SetBold(true);
        line->SetAlignment(Alignment::MiddleCenter);
        line->SetOutlineColor(Palette::Ground);
        // Moves down by 26, less than the height of 30, so the boxes overlap a little: the level
        // is at -2 and the name at -28.
        below -= LineSize.y - 4;
    }
    for (Graphic* each : FindAllBelow<Graphic>(true)) {
        // Touches are left to the button's own image, so that no part drawn over it catches them.
        if (each != Get<Image>()) each->SetTakesTouches(false);
    }
}

void YantraCircleRuneButton::SetColor(int colorCode) {
    const std::string color = ColorWord(colorCode);
    // Code 0, for example, loads "rune.red_base".
    socket->SetSprite(LoadSprite("asset/ui/yantra", "rune." + color + "_base"));
    fx->SetSprite(LoadSprite("asset/ui/yantra", "rune." + color + "_glow"));
}

void YantraCircleRuneButton::SetData(std::optional<Game::RuneId> newRune) {
    constexpr float From = 1.5f, Seconds = 0.35f;
    const Game::RuneId shown = newRune.value_or(Game::RuneId::NONE);
    // Must be worked out before the next line overwrites the old rune.
    const bool isRune = shown != Game::RuneId::NONE, isNew = isRune && rune != newRune;
    rune = newRune;
    runeIcon->SetData(shown);
    ShowLevel(*runeLevel, shown);
    runeName->SetText(isRune && showsName ? NameOfRune(shown) : "");
    // The plus sign needs an open, empty slot on a page that can be changed; showsName stands for
    // one that can't.
    addIcon->SetEnabled(rune && !isRune && !showsName);
    lockIcon->SetEnabled(!rune);
    fx->SetEnabled(isRune);
    // Setting the same rune again stops here, so a refresh doesn't replay the animation.
    if (!isNew) return;
    landing.Kill();
    runeIcon->GetTransform().SetLocalScale({From, From, 1});
    // The icon shrinks from 1.5 to its normal size; the easing goes slightly past 1 before it
    // settles.
    landing = TweenScale(runeIcon, 1, Seconds).SetEase(Ease::OutBack);
}

}  // namespace Menu::Runes
