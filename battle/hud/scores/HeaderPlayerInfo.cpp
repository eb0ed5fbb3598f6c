/*
 * Binds one tile to a hero's view and his player, and keeps it current partly by events and partly
 * by looking each frame. SetKsatriya may be called again for another hero: it drops the old
 * subscriptions, sets up the tile and subscribes anew. Death switches the tile to its countdown;
 * OnFrame then counts and switches it back, as no event is used for the return. Hit points and
 * buybacks are followed for the own team only.
 */
#include "battle/hud/scores/HeaderPlayerInfo.h"

#include "battle/ClientGameManager.h"
#include "battle/views/KsatriyaView.h"
#include "client/ClientResourceManager.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/Sheet.h"
#include "engine/ui/Text.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(HeaderPlayerInfo);
ENGINE_SHEET(HeaderPlayerInfo,
             "ksatriyaIcon+respawnText+afkIndicator'@ingame_away'+(_ / (buyback0:20 buyback1:20):20) / hpBarFill:20");

void HeaderPlayerInfo::Fields(FieldList& f) {
    constexpr int MostBuybacks = 2;
    f("ksatriyaIcon", ksatriyaIcon)("hpBarFill", hpBarFill)("respawnText", respawnText)("afkIndicator", afkIndicator);
    f("commandChatButton", commandChatButton)("commandChatPanel", commandChatPanel);
    f("buyback", buyback, MostBuybacks).Optional("delayImg", delayImg).Optional("isEnemy", isEnemy);
    f.Optional("blueHpBar", blueHpBar).Optional("redHpBar", redHpBar);
    f.Optional("buybackActive", buybackActive).Optional("buybackPassive", buybackPassive);
}

void HeaderPlayerInfo::CompletePlainly() {
    // A touch anywhere on the tile opens the panel below it.
    commandChatButton->GetObject().GetRect()->Stretch();
    commandChatButton->Get<Image>()->SetColor({0, 0, 0, 0});
    commandChatPanel->commandChatButton = commandChatButton;
    SceneObject& panel = commandChatPanel->GetObject();
    panel.Add<Canvas>().SetOverridesSorting(true);
    panel.Get<Canvas>()->SetSortingOrder(2);  // above what is announced there
    ArrangePlainly(panel, false);
    // Measured after the children are arranged. The anchor is the middle of the tile's lower edge
    // and the pivot the middle of the panel's upper one, so the panel hangs below with a gap of 8.
    panel.GetRect()->SetSizeDelta({PreferredLength(panel, 0), PreferredLength(panel, 1)});
    panel.GetRect()->SetAnchors({0.5f, 0}, {0.5f, 0});
    panel.GetRect()->SetPivot({0.5f, 1});
    panel.GetRect()->SetAnchoredPosition({0, -8});
}

void HeaderPlayerInfo::OnCreated() {
    if (auto* away = afkIndicator->FindBelow<Text>(true)) away->SetWraps(false);  // the word is wider than the face
    ShowDead(false);
}

void HeaderPlayerInfo::SetKsatriya(int objectId, bool isOfOtherTeam) {
    // Comes before view and player are replaced, so that events of the former hero can't change
    // the tile of the new one.
    hero.Clear();
    isEnemy = isOfOtherTeam;
    view = As<KsatriyaView>(Application::Current()->GetView(objectId));
    player = ClientGameManager::Current()->GetGameMode()->FindPlayerByObjectId(objectId);
    GetObject().SetActive(view && player);
    if (!view || !player) return;
    commandChatPanel->SetKsatriya(objectId);

    ksatriyaIcon->SetSprite(Client::ClientResourceManager::LoadKsatriyaSprite(view->GetOriginalId()));
    // The bar takes the template's sprite for that side if there is one, and otherwise a plain
    // colour.
    if (const SpriteRef& bar = isEnemy ? redHpBar : blueHpBar) {
        hpBarFill->SetSprite(bar);
    } else {
        hpBarFill->SetColor(isEnemy ? Palette::OtherTeam : Palette::OwnTeam);
    }
    // For the other team the bar stays full, since nothing below updates it.
    hpBarFill->SetFillAmount(1);
    for (const auto& image : buyback) image->GetObject().SetActive(!isEnemy);
    if (!isEnemy) {
        view->GetCurrentHp().Changed.Add(&hero, [this] { UpdateHPBar(); });
        view->GetMaxHp().Changed.Add(&hero, [this] { UpdateHPBar(); });
        player->buybackCount.Changed.Add(&hero, [this] { CheckBuybackAmount(); });
        // The subscriptions only report changes, so the present values are shown by hand.
        UpdateHPBar();
        CheckBuybackAmount();
    }
    view->Death.Add(&hero, [this] { ShowDead(true); });
    player->afk.Changed.Add(&hero, [this](bool isAway) { afkIndicator->SetActive(isAway); });
    afkIndicator->SetActive(player->afk);
    // The hero may already be dead when the tile is bound, and his Death event would then have
    // passed.
    ShowDead(view->IsDead());
}

void HeaderPlayerInfo::UpdateHPBar() { hpBarFill->SetFillAmount(view->GetCurrentHp() / view->GetMaxHp()); }

void HeaderPlayerInfo::CheckBuybackAmount() {
    for (int i = 0; const auto& image : buyback) {
        // With one buyback left, the first image is shown as available and the second as used.
        const bool isLeft = i++ < player->buybackCount;
        if (buybackActive) {
            image->SetSprite(isLeft ? buybackActive : buybackPassive);
        } else {
            image->SetSprite(FindLook("round"));
            image->SetColor(isLeft ? Palette::Good : Palette::Off);
        }
    }
}

void HeaderPlayerInfo::OnFrame(float) {
    if (!view || !isShownDead) return;
    const int left = view->GetRemainingRespawnTime();
    respawnText->SetText(std::to_string(left));
    // The countdown ends when the hero lives again or the remaining time falls below 0; at 0 it is
    // still shown. The text written just above is hidden in the same frame.
    if (view->IsDead() && left >= 0) return;
    ShowDead(false);
    if (!isEnemy) CheckBuybackAmount();
}

void HeaderPlayerInfo::ShowDead(bool isDead) {
    isShownDead = isDead;
    respawnText->GetObject().SetActive(isDead);
    // Without an image to lay over the portrait, the portrait itself is tinted while he is dead.
    if (delayImg) {
        delayImg->SetActive(isDead);
    } else {
        ksatriyaIcon->SetColor(isDead ? Palette::Off : Color{});
    }
}

}  // namespace Game
