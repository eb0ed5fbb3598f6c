/*
 * Shows one texture of a skin part as a button, and offers the picture and name of a texture to
 * other widgets too. `FindTexture` gives an id without data the name `NoData`, and `ShowTexture`
 * and `GetTextureName` both recognise that name, so the three must agree on it. An item keeps its
 * texture from `UpdateTextureData` and reports its id when tapped.
 */
#include "menu/widgets/heroes/SkinTextureListItem.h"

#include "client/texts/LocalizedData.h"
#include "client/texts/Translation.h"
#include "engine/core/AtOrNone.h"
#include "engine/ui/Look.h"
#include "engine/ui/Sheet.h"
#include "game/ids/SkinNumbers.h"

namespace Menu {

using namespace Engine;

namespace {
constexpr const char* NoData = "nodata";
/// Of parts as they come: head, body, weapon.
constexpr std::array PartIcons{"ksatriya", "profile", "attack"};
}  // namespace

void ShowTexture(Image& image, const Game::SkinTexture& texture, const SpriteRef& defaultSprite,
                 const SpriteRef& nodataSprite) {
    // Ids that end in 0 are defaults, such as 200. This is tested first, so a default without data
    // still gets its part's icon, not the one for unknown textures.
    const bool isDefault = texture.id % 10 == 0, isUnknown = !isDefault && texture.name == NoData;
    if (isDefault) {
        const auto* const icon = AtOrNone(PartIcons, Game::SlotOf(texture.id));
        // A sprite from the template goes first. A slot outside `PartIcons` falls back to the
        // first icon.
        image.SetSprite(defaultSprite ? defaultSprite : FindIcon(icon ? *icon : PartIcons.front()));
    } else if (isUnknown) {
        image.SetSprite(nodataSprite ? nodataSprite : FindIcon("help"));
    } else {
        image.SetSprite(FindLook("round"));
    }
    // Only the plain round shape takes the texture's own colour. Setting the colour each time also
    // clears the one of a texture shown before.
    image.SetColor(isDefault || isUnknown ? Color{} : texture.color);
}

Game::SkinTexture FindTexture(const Game::SkinPart& part, int id) {
    const auto found = std::ranges::find(part.textures, id, &Game::SkinTexture::id);
    // The result is a copy that keeps the id asked for, so an unknown texture can still be shown,
    // numbered and reported.
    return found == part.textures.end() ? Game::SkinTexture{id, NoData, {0, 0, 0, 1}} : *found;
}

std::string GetTextureName(const Game::SkinTexture& texture) {
    if (texture.id == 0) return "";
    const auto& part = Client::LocalizedData::GetLocalizedValue(fmt::format("skinpart_{}", Game::SlotOf(texture.id)));
    const bool hasName = !texture.name.empty() && texture.name != NoData;
    // A texture without a name is numbered within its part, from 1: 203 ends in "4".
    return part + " " + (hasName ? Client::Translate(texture.name) : std::to_string(texture.id % 100 + 1));
}

ENGINE_COMPONENT(SkinTextureListItem);
ENGINE_SHEET(SkinTextureListItem, "88x88 textureIcon");

void SkinTextureListItem::Fields(FieldList& f) {
    Tappable::Fields(f);
    f("textureIcon", textureIcon)("border", border)("lockIcon", lockIcon);
    f.Optional("defaultSprite", defaultSprite).Optional("nodataSprite", nodataSprite);
    f.Optional("activeSprite", activeSprite).Optional("passiveSprite", passiveSprite);
}

void SkinTextureListItem::CompletePlainly() {
    activeSprite = FindLook("chosen");
    // The border covers the whole item, and must let taps through to it.
    border->SetTakesTouches(false);
    border->GetObject().GetRect()->Stretch();
    constexpr float LockSide = 34;
    RectTransform& lock = *lockIcon->GetObject().GetRect();
    lock.SetAnchors({1, 0}, {1, 0});
    // The pivot is the same corner as the anchor, so the lock lies inside the item's lower right
    // corner.
    lock.SetPivot({1, 0});
    lock.SetSizeDelta({LockSide, LockSide});
    lockIcon->SetTakesTouches(false);
}

void SkinTextureListItem::OnCreated() {
    // Reads the id at the time of the tap, so the item can be given another texture without
    // subscribing again.
    Tapped.Add(this, [this] { TextureSelected.Raise(currentTexture.id); });
}

void SkinTextureListItem::UpdateTextureData(const Game::SkinTexture& texture, bool isOwned) {
    currentTexture = texture;
    ShowTexture(*textureIcon, texture, defaultSprite, nodataSprite);
    lockIcon->GetObject().SetActive(!isOwned);
}

void SkinTextureListItem::ChangeTextureState(bool selected) {
    border->SetSprite(selected ? activeSprite : passiveSprite);
}

}  // namespace Menu
