// What a guild's emblem can be put together from: its shapes and its colours, as tiles.
#pragma once

#include "foundation/Tappable.h"
#include "menu/widgets/players/GuildEmblem.h"

namespace Menu::Guilds {

/// One of several that are alike; a frame marks the chosen one.
class EmblemTile : public Foundation::Tappable {
public:
    void SetSelected(bool isSelected) { selectedObject->SetActive(isSelected); }
    void Fields(Engine::FieldList& f) override {
        Tappable::Fields(f);
        f("selectedObject", selectedObject);
    }

private:
    Engine::Ref<Engine::SceneObject> selectedObject;
};

class EmblemListItem : public EmblemTile {
public:
    /// Ignores invalid ids.
    void SetData(int id);
    void Fields(Engine::FieldList& f) override {
        EmblemTile::Fields(f);
        f("iconImage", iconImage);
    }

private:
    Engine::Ref<Engine::Image> iconImage;
};

class EmblemColorListItem : public EmblemTile {
public:
    void SetData(int id);
    void Fields(Engine::FieldList& f) override {
        EmblemTile::Fields(f);
        f("colorImage", colorImage);
    }

private:
    Engine::Ref<Engine::Image> colorImage;
};

}  // namespace Menu::Guilds
