// The colours of texts. Texts are white unless their meaning has a colour.
#include "client/ids/FontMaterialId.h"
#include "content/Packer.h"

namespace Content {

namespace {

using namespace Client;
using enum FontMaterialId;

constexpr struct {
    FontMaterialId id;
    const char* color;
} Colors[] = {
    {A5, "#AEFCFF"},
    {A8, "#FFC0CD"},
    {HDR001, "#6FB7FF"},
    {HDR002, "#FF7F70"},
    {SKI006, "#8C93A0"},
    {SPC001, "#FF6A5A"},
    {PRI003, "#8C93A0"},
    // Players: there, busy, in a battle, away
    {STA001, "#6BE27A"},
    {STA002, "#F2D24B"},
    {STA003, "#F0735A"},
    {STA004, "#9AA3B2"},
    // Roles: fighter, marksman, support, assassin, tank, mage
    {ROL001, "#F08A4B"},
    {ROL002, "#F2D24B"},
    {ROL003, "#6BE27A"},
    {ROL004, "#D16BE0"},
    {ROL005, "#5FA8F0"},
    {ROL006, "#7F7BF5"},
    // Ranks
    {RNK001, "#B58B66"},
    {RNK002, "#B8C2CC"},
    {RNK003, "#F2D24B"},
    {RNK004, "#6BE2C8"},
    {RNK005, "#5FA8F0"},
    {RNK006, "#D16BE0"},
    {RNK007, "#FF6A5A"},
};

void PackTextMaterials(Packer& out) {
    for (const FontMaterialId id : Engine::ValuesOf<FontMaterialId>()) {
        const auto own = std::ranges::find(Colors, id, [](const auto& each) { return each.id; });
        out.AddMaterial("resources", "Fonts & Materials/" + FontMaterialIdUtil::AssetPath(id),
                        Engine::Json().Set("color", own == std::end(Colors) ? "#FFFFFF" : own->color));
    }
}
CONTENT(PackTextMaterials);

}  // namespace
}  // namespace Content
