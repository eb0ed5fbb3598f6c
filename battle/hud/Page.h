// `Page`: a large panel over the battle. One is open at a time: it closes the one before.
//
//     void SettingsController::Show() {
//         TakeScreen();
//         Get<Canvas>()->SetEnabled(true);
//     }
#pragma once

#include "engine/core/Ref.h"
#include "engine/scene/Component.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Look.h"

namespace Game {

class Page : public Engine::Component {
public:
    virtual void Hide() = 0;

    /// Whether one covers the battle.
    static bool IsOpen() {
        const auto* canvas = latest ? latest->Get<Engine::Canvas>() : nullptr;
        return canvas && canvas->IsEnabled();
    }
    /// What the Back key does in a battle. False when no page is open.
    static bool HideLatest() {
        const Engine::Ref<Page> page = std::exchange(latest, nullptr);
        if (page) page->Hide();
        return static_cast<bool>(page);
    }

protected:
    void TakeScreen() {
        if (const Engine::Ref<Page> before = std::exchange(latest, this); before && before != this) before->Hide();
    }

private:
    inline static Engine::Ref<Page> latest;
};

/// Puts a panel above open pages, on a ground on which it can be read there: for what has a clock, or has to be known at
/// once. Returns the ground; none in an artist's template, which decides for itself.
inline Engine::Image* SetAbovePages(const Engine::Component& panel, bool on) {
    constexpr int AbovePages = 6;
    const Engine::SceneObject* plate = panel.GetObject().Find("Ground/Panel");
    if (!plate) return nullptr;
    panel.Get<Engine::Canvas>()->SetSortingOrder(on ? AbovePages : 0);
    auto* ground = plate->Get<Engine::Image>();
    ground->SetSprite(Engine::FindLook("window"));
    return ground;
}

}  // namespace Game
