// `TutorialMascotController`: the mascot in the tutorial. It stands in a corner of the screen and talks to the player.
//
//     mascot->Show(MascotAnchorPosition::BottomRight);
//     mascot->Talk(GetLocalizedValue("tutorial_yantra_binara01"));
#pragma once

#include "engine/core/Enum.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Text.h"
#include "menu/tutorial/mascot/MascotFigure.h"

namespace Menu::Tutorial {

ENGINE_ENUM(MascotAnchorPosition, std::int32_t, TopLeft = 0, TopRight = 1, BottomLeft = 2, BottomRight = 3);

class TutorialMascotController : public Engine::Component, public Engine::IPlainTemplate {
public:
    void Show(MascotAnchorPosition anchorPosition);
    void Hide();
    void Talk(std::string dialogue) { dialogueText->SetText(std::move(dialogue)); }

    /// While something else speaks to the player it isn't seen.
    void SetCovered(bool isCovered);
    /// The speech bubble, for widgets that are placed below it.
    const Engine::RectTransform& GetBubble() const { return *dialogueBox; }
    /// Makes the bubble that much higher, with free room at its bottom.
    void SetRoomBelow(float height);

    void OnCreated() override;
    void OnDestroyed() override { StandAlone(false); }
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    /// Hides the home screen's mascot while this one is shown.
    static void StandAlone(bool isAlone);

    Engine::Ref<Engine::Canvas> canvas;
    Engine::Ref<Engine::RectTransform> holder, dialogueBox;
    Engine::Ref<Engine::RectTransform> dialogueWindow;
    Engine::Ref<Engine::Text> dialogueText;
    Engine::Ref<Engine::SkeletonGraphic> binaraSkeleton;
    MascotAnchorPosition currentAnchorPosition = MascotAnchorPosition::BottomRight;
    /// In the left corners the mascot is mirrored, so that it looks to the middle of the screen.
    static constexpr float holderWidth = 725;
};

}  // namespace Menu::Tutorial
