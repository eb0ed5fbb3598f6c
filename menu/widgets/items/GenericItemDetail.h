// `GenericItemDetail`: describes a tile's item while a finger is held on the tile.
//
//     GenericItemDetail::AddTo(*itemPrefab);           // to a plain template's tile, in `CompletePlainly`
//
// For other kinds of tiles, derive a class that provides the description.
#pragma once

#include "engine/core/RequestNumber.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/Text.h"
#include "menu/widgets/items/GenericItemBox.h"

namespace Menu {

class GenericItemDetail : public Engine::Component {
public:
    static void AddTo(GenericItemBox& tile);
    /// The panel that it shows, for a plain template.
    void AddPanel();

    Engine::Task<void> Show(Client::QuantitativeItem item);
    void Hide();

    void OnCreated() override { Hide(); }
    void OnPointerDown(const Engine::PointerEvent& event) override;
    void OnPointerUp(const Engine::PointerEvent& event) override { Hide(); }
    void OnPointerExited(const Engine::PointerEvent& event) override { Hide(); }
    void Fields(Engine::FieldList& f) override;

protected:
    struct Told {
        std::string name, category, description;
    };
    virtual Engine::Task<Told> Tell(Client::QuantitativeItem item);

private:
    void Place();

    Engine::Ref<Engine::Canvas> canvas;
    Engine::Ref<Engine::SceneObject> detailObject;
    Engine::Ref<Engine::Text> itemName, itemCategory, itemDescription;
    Engine::Ref<GenericItemBox> itemBox;
    Engine::RequestNumber requests;
};

}  // namespace Menu
