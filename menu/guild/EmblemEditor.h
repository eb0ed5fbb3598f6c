// `EmblemEditor`: where players put a guild's emblem together, one layer at a time.
//
//     editor->SetEmblem(DefaultEmblem);
//     const EmblemLayers wanted = editor->GetEmblem();
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "foundation/KeyedRows.h"
#include "foundation/TabGroup.h"
#include "menu/guild/EmblemTiles.h"

namespace Menu::Guilds {

class EmblemEditor : public Engine::Component, public Engine::IPlainTemplate {
public:
    /// Begins with the lowest layer.
    void SetEmblem(const EmblemLayers& layers);
    const EmblemLayers& GetEmblem() const { return emblem; }

    void OnCreated() override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    void EditLayer(std::size_t layer);
    void ChooseShape(int id);
    void ChooseColor(int color);

    Engine::Ref<GuildEmblem> emblemImage;
    Engine::Ref<Foundation::TabGroup> tabbing;
    Engine::Ref<Engine::SceneObject> shapesContainer, colorsContainer;
    Engine::Ref<EmblemListItem> emblemListItem;
    Engine::Ref<EmblemColorListItem> emblemColorListItem;
    Foundation::KeyedRows<int, EmblemListItem> itemList;
    Foundation::KeyedRows<int, EmblemColorListItem> colorList;

    EmblemLayers emblem = DefaultEmblem;
    std::size_t selectedTab = 0;
};

}  // namespace Menu::Guilds
