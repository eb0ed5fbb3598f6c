/*
 * Fills one row of the scoreboard in steps of different frequency. Initialize connects the item
 * boxes once, SetPlayer writes what belongs to the player himself, and UpdateCurrentData reads the
 * values that change during the battle. It subscribes to none of the player's values, so the row
 * is as fresh as the last call of UpdateCurrentData. Many parts are optional and are tested before
 * use.
 */
#include "battle/hud/scores/PlayerScoreboardInfoObject.h"

#include "battle/ClientGameManager.h"
#include "battle/GetUsernameById.h"
#include "battle/views/KsatriyaView.h"
#include "client/ClientResourceManager.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"
#include "game/units/KsatriyaController.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(PlayerScoreboardInfoObject);
ENGINE_SHEET(PlayerScoreboardInfoObject,
             "(ksatriyaImage+respawnCount+(_ / (_ playerLevelText:40):36)):110 (playerNameText:1 killCountText:32 "
             "'/':20 deathCountText:32 '/':20 assistCountText:32 goldCountText:110 / mantraImage:60 equipmentBoxList:1 "
             "muteButton:60):1");

void PlayerScoreboardInfoObject::Fields(FieldList& f) {
    f("ksatriyaImage", ksatriyaImage)("mantraImage", mantraImage)("playerNameText", playerNameText);
    f("playerLevelText", playerLevelText)("killCountText", killCountText)("deathCountText", deathCountText);
    f("assistCountText", assistCountText)("goldCountText", goldCountText)("respawnCount", respawnCount);
    f("equipmentBoxList", equipmentBoxList, 6)("muteButton", muteButton);
    // Only in artists' templates.
    f.Optional("playerLevelBG", playerLevelBG).Optional("blueLevelBG", blueLevelBG).Optional("redLevelBG", redLevelBG);
    f.Optional("listEquipment", listEquipment).Optional("damageStatus", damageStatus).Optional("deadLayer", deadLayer);
    f.Optional("dmgInvokeFill", dmgInvokeFill).Optional("dmgInvokeText", dmgInvokeText);
    f.Optional("dmgTakenFill", dmgTakenFill).Optional("dmgTakenText", dmgTakenText);
    f.Optional("participationFill", participationFill).Optional("participationText", participationText);
}

void PlayerScoreboardInfoObject::CompletePlainly() {
    for (Text* text : {playerNameText.Get(), playerLevelText.Get(), killCountText.Get(), deathCountText.Get(),
                       assistCountText.Get()}) {
        text->SetColor(Palette::Text);
    }
    goldCountText->SetColor(Palette::Warning);
}

// To be called once per row: each call adds handlers to the boxes, so after a second one a single
// press would raise EquipmentPressed twice.
void PlayerScoreboardInfoObject::Initialize() {
    for (int i = 0; const auto& box : equipmentBoxList) {
        box->Initialize(i++);
        // The handler gets the slot and looks up the item when pressed, so it reports what the box
        // holds then, not what it held when connected.
        box->ButtonDown.Add(
            this, [this](int slot) { EquipmentPressed.Raise(equipmentBoxList[std::size_t(slot)]->GetEquipmentId()); });
        box->ButtonUp.Add(this, [this] { EquipmentReleased.Raise(); });
    }
}

void PlayerScoreboardInfoObject::SetPlayer(Player& newPlayer, bool isOurs) {
    using namespace Client;
    player = &newPlayer;
    if (const auto* hero = newPlayer.GetKsatriya()) {
        ksatriyaImage->SetSprite(ClientResourceManager::LoadNoBGKsatriyaSprite(hero->GetKsatriyaOriginalId()));
    }
    // Four cases: "User0" is shown as a bot, and so is an empty name with user id 0. An empty name
    // with another id, such as 42, is looked up by that id. Any other name is shown as it is.
    const std::string& name = newPlayer.GetUsername();
    // Bots that have a name are called by it, as above their heroes.
    if (name == "User0" || (name.empty() && newPlayer.GetUserId() == 0)) {
        playerNameText->SetText("Bot");
    } else if (name.empty()) {
        // The name goes through the LateText instead of being set on the text directly, as the
        // lookup may not have it at once.
        playerNameText.Fill(GetUsernameById::GetUsername(newPlayer.GetUserId()));
    } else {
        playerNameText->SetText(Text::Plain(name));
    }
    const MantraId mantra = newPlayer.GetMantraId();
    if (mantra == MantraId::NONE) {
        mantraImage->SetColor({0, 0, 0, 1});
    } else {
        mantraImage->SetSprite(ClientResourceManager::LoadSprite("common/mantraicon", TextOf(mantra)));
    }
    playerLevelText->SetOutlineColor(isOurs ? Color{0, 0, 1, 1} : Color{1, 0, 0, 1});
    // The template's level plate is optional; the outline above tells the sides apart without it.
    if (playerLevelBG) playerLevelBG->SetSprite(isOurs ? blueLevelBG : redLevelBG);
    if (muteButton) muteButton->SetUserId(newPlayer.GetUserId());
}

void PlayerScoreboardInfoObject::UpdateCurrentData() {
    // Lets the row be refreshed before it has a player.
    if (!player) return;
    const auto* hero = player->GetKsatriya<ILevel>();
    // Without a hero the row shows level 1.
    playerLevelText->SetText(std::to_string(hero ? hero->GetLevel() : 1));
    killCountText->SetText(player->killCount.ToString());
    deathCountText->SetText(player->deathCount.ToString());
    assistCountText->SetText(player->assistCount.ToString());
    goldCountText->SetText(player->goldNetWorth.ToString());

    auto* carrier = player->GetKsatriya<IEquipable>();
    for (int i = 0; const auto& box : equipmentBoxList) {
        // Every box is written each time, so an item that is gone doesn't linger. With two items,
        // boxes 0 and 1 get them and the others get NONE; without a hero all get NONE.
        const bool isThere = carrier && i < carrier->GetEquipmentList().Count();
        box->SetData(isThere ? carrier->GetEquipmentList()[i] : EquipmentId::NONE);
        ++i;
    }
    ShowDeath(*player);

    // The server doesn't send these values yet.
    const auto fill = [](const Ref<Image>& bar, const Ref<Text>& text, float part) {
        if (bar) bar->SetFillAmount(part);
        if (text) text->SetText("9999 / 9999");
    };
    fill(dmgInvokeFill, dmgInvokeText, 0.3f);
    fill(dmgTakenFill, dmgTakenText, 0.45f);
    fill(participationFill, participationText, 0.6f);
}

// Death is read from the hero's view, not from the player. Without a hero or a view he counts as
// alive, and the countdown is hidden.
void PlayerScoreboardInfoObject::ShowDeath(const Player& who) {
    const auto* hero = who.GetKsatriya<IObject>();
    const auto* view = hero ? As<KsatriyaView>(Application::Current()->GetView(hero->GetObjectId())) : nullptr;
    const bool isDead = view && view->IsDead();
    // The remaining time may be below 0 while he is still dead; it is then shown as 0. The view
    // can't be null here, since isDead requires it.
    if (isDead) respawnCount->SetText(std::to_string(std::max(view->GetRemainingRespawnTime(), 0)));
    respawnCount->GetObject().SetActive(isDead);
    if (deadLayer) {
        deadLayer->SetActive(isDead);
    } else {
        ksatriyaImage->SetColor(isDead ? Palette::Off : Color{});
    }
}

// Exactly one of the two is on at a time, where the template has both. In a template without them
// this does nothing.
void PlayerScoreboardInfoObject::ShowDetailStatus(bool state) {
    if (listEquipment) listEquipment->SetActive(!state);
    if (damageStatus) damageStatus->SetActive(state);
}

}  // namespace Game
