/*
 * Fills one hero's card: picture, role, name, title, and a banner for a trial or a free hero.
 * SetData takes everything at once and may be called again on the same card, so it resets what the
 * last call left behind. A tap raises KsatriyaSelected with the hero set last; what follows is up
 * to the listener. The grey overlay marks heroes the player can't use, and changes only when the
 * answers suffice to decide that.
 */
#include "menu/heroes/KsatriyaListItem.h"

#include "client/ClientResourceManager.h"
#include "client/texts/LocalizedData.h"
#include "engine/ui/Look.h"
#include "engine/ui/Sheet.h"
#include "game/tables/KsatriyaData.h"

namespace Menu::Heroes {

using namespace Engine;
using Client::LocalizedParameter, Client::SessionData::Answer;
using Client::LocalizedData::GetKsatriyaString;

ENGINE_COMPONENT(KsatriyaListItem);
ENGINE_SHEET(KsatriyaListItem, "300x408 ksatriyaIcon:1 / ksatriyaName / ksatriyaTitle / trialText");

void KsatriyaListItem::Fields(FieldList& f) {
    Tappable::Fields(f);
    f("ksatriyaIcon", ksatriyaIcon)("roleIcon", roleIcon)("freeTrialIcon", freeTrialIcon);
    f("ksatriyaName", ksatriyaName)("ksatriyaTitle", ksatriyaTitle)("trialText", trialText)("greyOverlay", greyOverlay);
    f.Optional("freeBanner", freeBanner).Optional("trialBanner", trialBanner);
}

void KsatriyaListItem::CompletePlainly() {
    constexpr float Margin = 14, RoleSide = 56, BannerHeight = 44;
    RectTransform& role = *roleIcon->GetObject().GetRect();
    role.SetAnchors({0, 1}, {0, 1});
    role.SetPivot({0, 1});
    role.SetSizeDelta({RoleSide, RoleSide});
    role.SetAnchoredPosition({Margin, -Margin});
    RectTransform& banner = *freeTrialIcon->GetObject().GetRect();
    banner.SetAnchors({0, 1}, {1, 1});
    // Leaves room for the role icon: the banner begins 2 * 14 + 56 = 84 from the left, ends 14
    // before the right edge, and reaches from 14 to 58 below the top.
    banner.SetOffsets({2 * Margin + RoleSide, -Margin - BannerHeight}, {-Margin, -Margin});
    greyOverlay->GetRect()->Stretch();
    greyOverlay->Add<Image>().SetSprite(FindLook("tile"));
    greyOverlay->Get<Image>()->SetColor({0.2f, 0.2f, 0.3f, 0.6f});
    // It covers the whole card and would otherwise catch the taps meant for it.
    greyOverlay->Get<Image>()->SetTakesTouches(false);
    greyOverlay->SetActive(false);  // until it is known
}

void KsatriyaListItem::OnCreated() {
    Tapped.Add(this, [this] { KsatriyaSelected.Raise(currentKsatriyaId); });
}

void KsatriyaListItem::SetData(Game::KsatriyaId id, Answer isOwned, Answer isFree, int trialPeriod) {
    const bool isTrial = trialPeriod > 0;
    currentKsatriyaId = id;
    trialText->GetObject().SetActive(false);
    // An earlier trial would go on writing into the text of a card that no longer has one.
    trial.Stop();
    if (isTrial) trial.Start(trialText, trialPeriod);

    ksatriyaIcon->SetSprite(Client::ClientResourceManager::LoadHighKsatriyaSprite(id));
    const auto role = Client::ClientResourceManager::LoadSprite("common/roleicon",
                                                                Game::KsatriyaData::GetString(id, Game::Flavor::Role));
    roleIcon->SetSprite(role);
    roleIcon->GetObject().SetActive(bool(role));
    ksatriyaName->SetText(GetKsatriyaString(id, LocalizedParameter::Name));
    ksatriyaTitle->SetText(GetKsatriyaString(id, LocalizedParameter::Title));

    // A trial comes first, so a hero on trial who is also free shows the trial banner.
    if (isTrial) {
        freeTrialIcon->Show(trialBanner, "ksatriya_trial");
    } else if (isFree == Answer::Yes && isOwned == Answer::No) {
        freeTrialIcon->Show(freeBanner, "ksatriya_free");
    } else {
        freeTrialIcon->Hide();
    }
    const bool isHis = isOwned == Answer::Yes || isTrial || isFree == Answer::Yes;
    // One Yes is enough to clear the overlay, but greying needs two times No. With isOwned No and
    // isFree Unknown it stays as it was.
    if (isHis || (isOwned == Answer::No && isFree == Answer::No)) greyOverlay->SetActive(!isHis);
}

}  // namespace Menu::Heroes
