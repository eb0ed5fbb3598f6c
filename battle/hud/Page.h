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

}  // namespace Game
