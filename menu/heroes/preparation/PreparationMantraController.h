// `PreparationMantraController`: the page that describes the mantras. The player chooses one only in the draft.
#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/ScrollRect.h"
#include "engine/ui/Text.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "foundation/Tappable.h"
#include "game/ids/MantraId.h"

namespace Menu::Heroes::Preparation {

// Doesn't remember its mantra: the page has the id as the button's key and in the handler of its
// tap.
class MantraButton : public Foundation::Tappable {
public:
    void UpdateMantraData(Game::MantraId mantra);
    /// Marks the mantra that is described.
    void SetButtonState(bool isActive) { selectedFrame->SetActive(isActive); }

    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Image> mantraIcon;
    Engine::Ref<Engine::Text> mantraNameText;
    Engine::Ref<Engine::SceneObject> selectedFrame;
};

// Shows what it is given and raises no events; the page decides which mantra it describes.
class PreparationMantraDetailPanel : public Engine::Component {
public:
    void UpdateMantraData(Game::MantraId mantra);
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Image> mantraIcon;
    Engine::Ref<Engine::Text> mantraNameText, mantraDescText;
};

class PreparationMantraController : public Foundation::SubMenuController {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    // Uses neither the path nor the data, so a caller can't open the page at a certain mantra.
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;

private:
    // The one place that changes the details and the mark, so that both tell of the same mantra.
    void ShowMantraDetails(Game::MantraId mantra);

    Engine::Ref<Engine::ScrollRect> scrollRect;
    // Handed to `buttons` as the template for its rows.
    Engine::Ref<MantraButton> mantraButtonPrefab;
    Engine::Ref<PreparationMantraDetailPanel> mantraDetailPanel;
    // Filled once in `OnAwake`; later calls only look the buttons up.
    Foundation::KeyedRows<Game::MantraId, MantraButton> buttons;
};

}  // namespace Menu::Heroes::Preparation
