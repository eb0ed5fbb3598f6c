/*
 * Runs what the steps have in common: ShowTutorial starts one and hands out a task, OnFrame hides
 * it and the mascot while something else covers them, and Finish completes the task.
 */
#include "menu/tutorial/TutorialStep.h"

#include "engine/scene/SceneObject.h"
#include "foundation/CanvasOrder.h"
#include "foundation/MenuManager.h"

namespace Menu::Tutorial {

using Foundation::MenuManager;

void TutorialStep::OnCreated() {
    canvas = Get<Engine::Canvas>();
    if (const auto* menus = MenuManager::GetInstance()) canvas->SetCamera(menus->GetUICamera());
    canvas->SetSortingOrder(Foundation::CanvasOrder::Tutorial);
}

Engine::Task<int> TutorialStep::ShowTutorial(Engine::Ref<TutorialMascotController> tutorialMascot) {
    mascot = tutorialMascot;
    GetObject().SetActive(true);
    canvas->SetEnabled(true);
    reply = Engine::TaskSource<int>(0);
    // Taken from a new source before Begin, so that a step which finishes right there still
    // delivers its result.
    auto task = reply.GetTask();
    Begin();
    return task;
}

// With one popup of its own, a step is covered from the second on.
bool TutorialStep::IsCovered() const { return MenuManager::HasFirst() || MenuManager::GetPopupCount() > CountPopups(); }

void TutorialStep::OnFrame(float) {
    canvas->SetEnabled(!IsCovered());
    if (mascot) mascot->SetCovered(IsCovered());
}

void TutorialStep::Finish(int result) {
    if (mascot) mascot->Hide();
    Engine::Destroy(&GetObject());
    reply.TrySet(result);
}

}  // namespace Menu::Tutorial
