/*
 * Lets the player edit an emblem of several layers, each a pair of shape id and colour number, and
 * holds the result in `emblem`. SetEmblem takes in a whole emblem and opens its lowest layer
 * through EditLayer, as a chosen tab does for its own layer. Taps on tiles go to ChooseShape and
 * ChooseColor, which write to the layer in `selectedTab`, update the picture and move the mark.
 */
#include "menu/guild/EmblemEditor.h"

#include "engine/ui/Sheet.h"

namespace Menu::Guilds {

ENGINE_COMPONENT(EmblemEditor);
ENGINE_SHEET(EmblemEditor, "[emblemImage:1]:420 (tabbing / shapesContainer / _ / colorsContainer):1");

namespace {

// The order matters: a tab's position here is the index of its layer in `emblem`, so "Part2" edits
// layer 1.
const std::vector<std::string> Parts{"Part1", "Part2", "Part3"};

}  // namespace

void EmblemEditor::CompletePlainly() { tabbing->AddPlainTabs(Parts, "guild_emblem"); }

void EmblemEditor::OnCreated() {
    tabbing->TabSelected.Add(this, [this](const std::string& tab) {
        const auto part = std::ranges::find(Parts, tab);
        if (part != Parts.end()) EditLayer(std::size_t(part - Parts.begin()));
    });
    itemList.SetUp(emblemListItem, shapesContainer);
    int count = 0;
    // Tiles are keyed by shape id but placed by a running count, so gaps between the ids leave no
    // gaps on screen.
    for (const auto shape : Engine::ValuesOf<Client::GuildEmblemId>()) {
        const int id = int(shape);
        const auto item = itemList.Place(id, count++);
        item->SetData(id);
        item->Tapped.Add(this, [this, id] { ChooseShape(id); });
    }
    colorList.SetUp(emblemColorListItem, colorsContainer);
    for (int color = 0; color < GuildEmblem::Colors; ++color) {
        const auto item = colorList.Place(color, color);
        item->SetData(color);
        item->Tapped.Add(this, [this, color] { ChooseColor(color); });
    }
    // Comes after the tiles are placed, since SetEmblem takes a shape without a tile for an
    // invalid one. It also replaces an emblem that was set before this point.
    SetEmblem(DefaultEmblem);
}

void EmblemEditor::SetEmblem(const EmblemLayers& layers) {
    emblem = layers;
    for (std::size_t i = 0; i < emblem.size(); ++i) {
        // The whole pair is replaced, so the colour falls back along with the shape.
        if (!itemList.Find(emblem[i].first)) emblem[i] = DefaultEmblem[i];  // a guild that never chose one
    }
    emblemImage->SetEmblem(emblem);
    EditLayer(0);
}

void EmblemEditor::EditLayer(std::size_t layer) {
    // Must be set before the two choices below, or they would write this layer's shape and colour
    // into the layer edited before.
    selectedTab = layer;
    tabbing->SetSelected(Parts.at(layer));
    for (const int id : itemList.GetKeys()) {
        // The hundreds of a shape id tell its layer: 203 / 100 is 2, so that tile shows for layer
        // 1 and is hidden for the others.
        itemList.Find(id)->GetObject().SetActive(std::size_t(id) / 100 == layer + 1);
    }
    // Choosing the stored values again leaves the emblem as it is, but marks the tiles that belong
    // to this layer.
    ChooseShape(emblem.at(layer).first);
    ChooseColor(emblem.at(layer).second);
}

void EmblemEditor::ChooseShape(int id) {
    emblem.at(selectedTab).first = id;
    emblemImage->SetEmblemData(id);
    itemList.Select(id);
}

void EmblemEditor::ChooseColor(int color) {
    emblem.at(selectedTab).second = color;
    emblemImage->SetEmblemColor(color, int(selectedTab));
    colorList.Select(color);
}

void EmblemEditor::Fields(Engine::FieldList& f) {
    f("emblemImage", emblemImage)("tabbing", tabbing)("shapesContainer", shapesContainer);
    f("colorsContainer", colorsContainer).Template("emblemListItem", emblemListItem);
    f.Template("emblemColorListItem", emblemColorListItem);
}

}  // namespace Menu::Guilds
