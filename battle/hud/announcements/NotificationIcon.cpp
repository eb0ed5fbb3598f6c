/*
 * Fills one icon beside an announcement with a picture and the colour of a side. Both setters
 * switch the object on or off, let `SetFrame` mark the side and then choose the sprite: heroes
 * have portraits of their own, other units share a picture for their kind. The object is used
 * again for each line, so whatever a call doesn't set stays from the one before.
 */
#include "battle/hud/announcements/NotificationIcon.h"

#include "client/ClientResourceManager.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"
#include "game/mvc/Application.h"
#include "game/units/KsatriyaModel.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(NotificationIcon);
ENGINE_SHEET(NotificationIcon, "104x92 frame+unitIcon:80");

namespace {

/// The name of a unit's picture; empty for those that have none.
std::string FindPicture(ObjectType type, bool isAlly) {
    // Only part of the names carry the side: an allied tower gives "TowerBlue", while a creep is
    // "JungleCreep" for both.
    const char* const side = isAlly ? "Blue" : "Red";
    switch (type) {
        case ObjectType::Minion:
            return std::string("Minion") + side;
        case ObjectType::Tower:
            return std::string("Tower") + side;
        case ObjectType::Fountain:
            return std::string("Fountain") + side;
        case ObjectType::Ancient:
        case ObjectType::MegaAncient:
            return std::string("Ancient") + side;
        case ObjectType::Creep:
            return "JungleCreep";
        case ObjectType::Raksasa:
            return "Rakshasa";
        case ObjectType::Yaksa:
            return "Yaksha";
        default:
            return "";
    }
}

SpriteRef LoadPicture(const std::string& name) {
    return Client::ClientResourceManager::LoadSprite("common/objecticon", name);
}

}  // namespace

void NotificationIcon::SetNotificationIcon(const IObject* unit, bool isAlly) {
    GetObject().SetActive(unit != nullptr);
    if (!unit) return;
    SetFrame(isAlly);
    // The model tells a hero from other units, and its `originalId` picks the portrait.
    const auto* hero = As<KsatriyaModel>(Application::Current()->GetModel(unit->GetObjectId()));
    if (hero) {
        unitIcon->SetSprite(Client::ClientResourceManager::LoadKsatriyaSprite(hero->originalId));
        return;
    }
    const std::string picture = FindPicture(unit->GetObjectType(), isAlly);
    // A kind without a picture gets the new frame but keeps the sprite of the last call.
    if (!picture.empty()) unitIcon->SetSprite(LoadPicture(picture));
}

void NotificationIcon::SetNotificationIcon(ObjectType objectType, bool isAlly) {
    GetObject().SetActive(true);
    SetFrame(isAlly);
    if (objectType == ObjectType::Minion) unitIcon->SetSprite(LoadPicture(FindPicture(objectType, isAlly)));
}

void NotificationIcon::SetFrame(bool isAlly) {
    const SpriteRef& own = isAlly ? blueFrame : redFrame;
    // Without a sprite for the side the frame is hidden, and the tinted ground below marks the
    // side instead.
    frame->SetEnabled(own != nullptr);
    if (own) return frame->SetSprite(own);
    // The ground looks out all around the portrait.
    auto* ground = Get<Image>();
    if (!ground) return;
    ground->SetSprite(FindLook("round"));
    ground->SetColor(isAlly ? Palette::OwnTeam : Palette::OtherTeam);
}

void NotificationIcon::Fields(FieldList& f) {
    f("frame", frame)("unitIcon", unitIcon).Optional("blueFrame", blueFrame).Optional("redFrame", redFrame);
}

}  // namespace Game
