// `TutorialMascotController`: the mascot as the tutorial's guide. It stands in a corner of the screen and says a line.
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
    /// Where it speaks, for what stands below that.
    const Engine::RectTransform& GetBubble() const { return *dialogueBox; }
    /// The bubble reaches so much further down.
    void SetRoomBelow(float height);

    void OnCreated() override;
    void OnDestroyed() override { StandAlone(false); }
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    /// The one beside the home screen steps aside for it.
    static void StandAlone(bool isAlone);

    Engine::Ref<Engine::Canvas> canvas;
    Engine::Ref<Engine::RectTransform> holder, dialogueBox;
    Engine::Ref<Engine::RectTransform> dialogueWindow;
    Engine::Ref<Engine::Text> dialogueText;
    Engine::Ref<Engine::SkeletonGraphic> binaraSkeleton;
    MascotAnchorPosition currentAnchorPosition = MascotAnchorPosition::BottomRight;
    /// Left corners mirror it, so that it looks into the screen.
    static constexpr float holderWidth = 725;
};

}  // namespace Menu::Tutorial
