/*
 * Writes the name and role of a hero, and in the derived class an epithet below the name. The skin
 * serves only to find the hero, so all skins of a hero read the same.
 */
#include "menu/widgets/heroes/KsatriyaNameRole.h"

#include "client/ClientResourceManager.h"
#include "client/texts/LocalizedData.h"
#include "client/texts/Translation.h"
#include "engine/ui/Sheet.h"
#include "game/tables/KsatriyaData.h"

namespace Menu {

using namespace Game;
using Client::LocalizedParameter;
using Client::LocalizedData::GetKsatriyaString;

ENGINE_COMPONENT(KsatriyaNameRole);
ENGINE_SHEET(KsatriyaNameRole, "#nameText / (roleIcon:44 roleText)");
ENGINE_COMPONENT(KsatriyaNameRoleTitle);
ENGINE_SHEET(KsatriyaNameRoleTitle, "#nameText / epithetText / (roleIcon:44 roleText)");

void KsatriyaNameRole::Fields(Engine::FieldList& f) {
    f("nameText", nameText)("roleText", roleText)("roleIcon", roleIcon).Optional("noKsaRole", noKsaRole);
}

void KsatriyaNameRole::Show(KsatriyaSkinId skin) {
    constexpr const char* Unknown = "???";
    const KsatriyaId hero = HeroOf(skin);
    const bool isNobody = hero == KsatriyaId::NONE;
    // The role's text serves twice: as the key for the translation and as the name of the icon.
    // For nobody, the question marks pass through Translate too.
    const std::string role = isNobody ? Unknown : KsatriyaData::GetString(hero, Flavor::Role);
    nameText->SetText(isNobody ? Unknown : GetKsatriyaString(hero, LocalizedParameter::Name));
    roleText->SetText(Client::Translate(role));
    roleIcon->SetSprite(isNobody ? noKsaRole : Client::ClientResourceManager::LoadSprite("common/roleicon", role));
    // The icon stays on for nobody as well, so that noKsaRole can be seen.
    roleIcon->GetObject().SetActive(true);
}

void KsatriyaNameRoleTitle::Fields(Engine::FieldList& f) {
    KsatriyaNameRole::Fields(f);
    f("epithetText", titleText);  // a field called "title" would look like a heading
}

void KsatriyaNameRoleTitle::Show(KsatriyaSkinId skin) {
    KsatriyaNameRole::Show(skin);
    const KsatriyaId hero = HeroOf(skin);
    // Nobody has an empty epithet, not question marks as in the name.
    titleText->SetText(hero == KsatriyaId::NONE ? "" : GetKsatriyaString(hero, LocalizedParameter::Title));
}

}  // namespace Menu
