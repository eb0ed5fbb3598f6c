/*
 * Fills the rows from which a player picks his picture or frame, and keeps for each row its id and
 * whether he owns it. The menu sets the data first and the ownership later, once the inventory is
 * known. Until then a row counts as not owned.
 */
#include "menu/profile/picture/AvatarListItem.h"

#include "client/texts/LocalizedData.h"
#include "engine/ui/Sheet.h"

namespace Menu::Profile {

using Client::LocalizedParameter;
using Client::LocalizedData::GetAvatarFrameString;

ENGINE_COMPONENT(AvatarListItem);
ENGINE_SHEET(AvatarListItem, "200x200 avatarIcon+(_ / (_ lockLayer:56):56):1");
ENGINE_COMPONENT(AvatarFrameListItem);
ENGINE_SHEET(AvatarFrameListItem, "300x300 avatarFrame+(_ / (_ lockLayer:56):56):1 / frameName / frameInfo");

// The lock needs a definite no. True gives owned without a lock, false gives not owned with a
// lock, and nothing gives not owned without a lock.
void DecorationItem::SetOwned(std::optional<bool> owned) {
    isOwned = owned.value_or(false);
    lockLayer->SetActive(owned && !*owned);
}

void DecorationItem::Fields(Engine::FieldList& f) {
    Tappable::Fields(f);
    f("lockLayer", lockLayer)("selectedFrameObject", selectedFrameObject);
}

void AvatarListItem::Fields(Engine::FieldList& f) {
    f("avatarIcon", avatarIcon);
    DecorationItem::Fields(f);
}

void AvatarFrameListItem::SetData(int frameId) {
    id = frameId;
    const auto frame = Client::FrameId(id);
    avatarFrame->SetIconData(frame);
    frameName->SetText(GetAvatarFrameString(frame, LocalizedParameter::Name));
    frameInfo->SetText(GetAvatarFrameString(frame, LocalizedParameter::Info));
}

void AvatarFrameListItem::Fields(Engine::FieldList& f) {
    f("avatarFrame", avatarFrame)("frameName", frameName)("frameInfo", frameInfo);
    DecorationItem::Fields(f);
}

}  // namespace Menu::Profile
