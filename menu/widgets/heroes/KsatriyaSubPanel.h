// `KsatriyaSubPanel`: the base of the pages that a hero screen shows beside its model, one at a time. The screen finds
// its pages by itself among the objects below it. A page's path is that of its tab.
//
//     class StoryController : public KsatriyaSubPanel {
//         std::string GetPath() const override { return "story"; }
//         void Show(KsatriyaSkinId skin) override { KsatriyaSubPanel::Show(skin); ... }
#pragma once

#include <map>
#include <string>

#include "engine/core/Cancel.h"
#include "engine/scene/Component.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/CanvasGroup.h"
#include "game/ids/KsatriyaSkinId.h"

namespace Menu {

class KsatriyaSubPanel : public Engine::Component {
public:
    virtual std::string GetPath() const = 0;
    virtual void Show(Game::KsatriyaSkinId skin) {
        showing.Renew();
        Get<Engine::Canvas>()->SetEnabled(true);
    }
    virtual void Hide() {
        showing.Cancel();
        Get<Engine::Canvas>()->SetEnabled(false);
    }

    void OnCreated() final {
        Get<Engine::Canvas>()->SetEnabled(false);
        OnAwake();
    }
    void Fields(Engine::FieldList& f) override { f.Beside<Engine::Canvas>().Beside<Engine::CanvasGroup>(); }

    /// The panels of a screen, by their paths.
    static std::map<std::string, Engine::Ref<KsatriyaSubPanel>> FindAll(const Engine::SceneObject& screen) {
        std::map<std::string, Engine::Ref<KsatriyaSubPanel>> panels;
        for (auto* panel : screen.FindAllBelow<KsatriyaSubPanel>(true)) panels[panel->GetPath()] = panel;
        return panels;
    }

protected:
    virtual void OnAwake() {}

    /// Canceled when the panel goes, or shows another skin.
    Engine::CancelToken GetShowing() const { return showing.GetToken(); }

private:
    Engine::CancelSource showing;
};

/// The events of a page for choosing skins.
class ISkinCustomizationController {
public:
    virtual ~ISkinCustomizationController() = default;
    Engine::Event<Game::KsatriyaSkinId> SkinSelected;
    /// The player tries on a texture for a part of the skin. The hundreds digit of its id is the part's slot, from 1.
    Engine::Event<int> TextureSelected;
};

}  // namespace Menu
