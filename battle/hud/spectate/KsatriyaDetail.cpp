// `KsatriyaDetail`: all about the hero that a spectator watches: who plays it, how it is, what it can use right now.
#include "battle/ClientGameManager.h"
#include "battle/GetUsernameById.h"
#include "battle/Slot.h"
#include "battle/hud/spectate/BuffList.h"
#include "battle/hud/spectate/ComboBar.h"
#include "battle/hud/spectate/EquipmentInfo.h"
#include "battle/hud/spectate/HealthBar.h"
#include "battle/hud/spectate/MantraInfo.h"
#include "battle/hud/spectate/SkillInfo.h"
#include "battle/hud/spectate/StateLayers.h"
#include "battle/views/KsatriyaView.h"
#include "battle/views/UnitLook.h"
#include "battle/views/abilities/MantraView.h"
#include "battle/views/abilities/SkillView.h"
#include "battle/views/world/VisionSystem.h"
#include "client/ClientResourceManager.h"
#include "client/texts/LocalizedData.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"
#include "foundation/LateText.h"

namespace Game::Spectate {

using namespace Engine;

// Some parts follow events and some are read each frame. A change of hero sets the name, portrait,
// side and abilities, and hands the hero to comboBar and buffList; OnFrame reads health, mana,
// items and buybacks from the model. The private methods other than ShowSide and SetPlayerName
// need a ksatriyaView.
class KsatriyaDetail : public Component, public IPlainTemplate {
public:
    void OnCreated() override;
    void OnFrame(float dt) override;
    void Fields(FieldList& f) override;
    void CompletePlainly() override;

private:
    void OnPlayerKsatriyaChanged(KsatriyaView* ksatriya);
    void ShowSide();
    void SetPlayerName();
    void UpdateEquipment();
    void ShowAbilities();

    Ref<Image> backgroundImage, ksatriyaIcon, pranaBar;
    SpriteRef backgroundBlueSprite, backgroundRedSprite;
    Ref<Text> ksatriyaName;
    Foundation::LateText playerName;
    std::vector<Ref<Image>> buybackIcons;
    Ref<HealthBar> healthBar;
    Ref<ComboBar> comboBar;
    std::vector<Ref<SkillInfo>> skillInfos;
    std::vector<Ref<MantraInfo>> mantraInfos;
    std::vector<Ref<EquipmentInfo>> equipmentInfos;
    Ref<BuffList> buffList;

    Ref<KsatriyaView> ksatriyaView;
    // Copies, not references: OnFrame compares them with the model's slots to notice a change.
    std::vector<int> skillSlot, mantraSlot;  // what is shown
    Ref<Player> player;
};

ENGINE_COMPONENT(KsatriyaDetail);
ENGINE_SHEET(
    KsatriyaDetail,
    "@watched [ksatriyaIcon:150 ((#ksatriyaName playerName _ buybackIcons0:26 buybackIcons1:26) / "
    "healthBar / pranaBar / comboBar):430 ((skillInfos0:80 skillInfos1:80 skillInfos2:80 "
    "mantraInfos0:80 mantraInfos1:80 mantraInfos2:80) / buffList):480 ((equipmentInfos0 equipmentInfos1 equipmentInfos2) / "
    "(equipmentInfos3 equipmentInfos4 equipmentInfos5))]");

void KsatriyaDetail::Fields(FieldList& f) {
    f.Beside<Canvas>()("ksatriyaIcon", ksatriyaIcon)("ksatriyaName", ksatriyaName)("playerName", playerName);
    f("healthBar", healthBar)("pranaBar", pranaBar);
    f("comboBar", comboBar)("skillInfos", skillInfos, 3)("mantraInfos", mantraInfos, 3)("buffList", buffList);
    f("equipmentInfos", equipmentInfos, 6)("buybackIcons", buybackIcons, 2);
    // These may be missing from a template, so ShowSide checks backgroundImage before it uses it.
    f.Optional("backgroundImage", backgroundImage).Optional("backgroundBlueSprite", backgroundBlueSprite);
    f.Optional("backgroundRedSprite", backgroundRedSprite);
}

void KsatriyaDetail::CompletePlainly() {
    DressBar(*pranaBar, Palette::OwnTeam, Palette::Well);
    for (const auto& icon : buybackIcons) {
        icon->SetSprite(FindLook("round"));
        icon->SetColor(Palette::Good);
    }
}

void KsatriyaDetail::OnCreated() {
    // Nothing is drawn until OnPlayerKsatriyaChanged gets a hero.
    Get<Canvas>()->SetEnabled(false);
    const auto battle = ClientGameManager::Current();
    battle->PlayerKsatriyaChanged.Add(this, &KsatriyaDetail::OnPlayerKsatriyaChanged);
    battle->GameFinished.Add(this, [this] { GetObject().SetActive(false); });
    // VisionSystem::Current is asked for only when the battle reports Initialized, not while this
    // component is being created.
    battle->Initialized.Add(this,
                            [this] { VisionSystem::Current()->VisionChanged.Add(this, &KsatriyaDetail::ShowSide); });
}

// With no hero the canvas goes off and player is cleared, but comboBar and buffList are still
// told, so that they can let go of the last one.
void KsatriyaDetail::OnPlayerKsatriyaChanged(KsatriyaView* ksatriya) {
    ksatriyaView = ksatriya;
    // Both ksatriyaView and player must be set before the Show and Set calls below, which read
    // them.
    player =
        ksatriya ? ClientGameManager::Current()->GetGameMode()->FindPlayerByObjectId(ksatriya->GetObjectId()) : nullptr;
    Get<Canvas>()->SetEnabled(ksatriya);
    comboBar->SetKsatriya(ksatriya);
    buffList->SetKsatriya(ksatriya);
    if (!ksatriya) return;

    ShowSide();
    ksatriyaName->SetText(
        Client::LocalizedData::GetKsatriyaString(ksatriya->GetKsatriyaId(), Client::LocalizedParameter::Name));
    ksatriyaIcon->SetSprite(Client::ClientResourceManager::LoadKsatriyaSprite(ksatriya->GetOriginalId()));
    SetPlayerName();
    ShowAbilities();
}

// Fills the skill and mantra places from the model's slots. Runs on a change of hero and whenever
// OnFrame finds other slots.
void KsatriyaDetail::ShowAbilities() {
    const KsatriyaModel& model = ksatriyaView->GetModel();
    // Remembered first, so that the next frame finds them equal and doesn't fill the places again.
    skillSlot = model.skillSlot;
    mantraSlot = model.mantraSlot;
    for (std::size_t i = 0; i < skillInfos.size(); ++i) {
        // SetSkill hides a place that gets no skill, so skills need no SetActive here, unlike the
        // mantras below.
        skillInfos[i]->SetSkill(FindInSlot<SkillView>(skillSlot, int(i)), model.ksatriyaSkinId);
    }
    for (std::size_t i = 0; i < mantraInfos.size(); ++i) {
        auto* mantra = FindInSlot<MantraView>(mantraSlot, int(i));
        mantraInfos[i]->SetMantra(mantra);
        // A place is hidden both when no mantra is found and when the one found has the id NONE.
        mantraInfos[i]->GetObject().SetActive(mantra && mantra->GetMantraId() != MantraId::NONE);
    }
}

void KsatriyaDetail::ShowSide() {
    // The vision can change while nobody is watched.
    if (!ksatriyaView) return;
    // Whatever isn't Enemy counts as ours and gets the blue background.
    const bool isOurs = GetSide(ksatriyaView->GetFaction()) != Client::Side::Enemy;
    if (backgroundImage) backgroundImage->SetSprite(isOurs ? backgroundBlueSprite : backgroundRedSprite);
    ksatriyaName->SetColor(GetTeamColor(ksatriyaView->GetFaction()));
}

// Three cases: no player, or one with neither name nor user id, is shown as AI; a player with an
// id but no name gets the name looked up by that id; otherwise the name is at hand.
void KsatriyaDetail::SetPlayerName() {
    const std::string name = player ? player->GetUsername() : "";
    if (name.empty() && (!player || player->GetUserId() == 0)) {
        playerName->SetText("AI");
    } else if (name.empty()) {
        // LateText takes the result of the lookup, so the name needn't be there yet when this
        // returns.
        playerName.Fill(GetUsernameById::GetUsername(player->GetUserId()));
    } else {
        playerName->SetText(Text::Plain(name));
    }
}

// ---- What changes ----

void KsatriyaDetail::OnFrame(float) {
    // Also guards the helpers below, which use ksatriyaView unchecked.
    if (!ksatriyaView) return;
    KsatriyaModel& model = ksatriyaView->GetModel();
    healthBar->Show(ksatriyaView->GetCurrentHp(), ksatriyaView->GetMaxHp(), model.shield);
    UpdateEquipment();
    if (model.skillSlot != skillSlot || model.mantraSlot != mantraSlot) ShowAbilities();  // in another body, say
    const float most = model.Get(Statistic::TotalMaxMana);
    // A hero without mana has a most of 0 and gets an empty bar instead of a division by zero.
    pranaBar->SetFillAmount(most > 0 ? ksatriyaView->GetCurrentMana() / most : 0);
    // As many icons are lit as buybackCount says: at 1, the first passes 0 < 1 and the second
    // fails 1 < 1. Without a player all are off.
    for (int i = 0; const auto& icon : buybackIcons) icon->SetEnabled(player && i++ < player->buybackCount);
}

// Writes every place each frame, so an item that is sold or moved leaves no old picture behind.
void KsatriyaDetail::UpdateEquipment() {
    const auto& items = ksatriyaView->GetModel().equipmentList;
    for (int i = 0; const auto& info : equipmentInfos) {
        // Places past the end of the list get NONE, which empties them.
        info->SetData(i < items.Count() ? items[i] : EquipmentId::NONE);
        ++i;
    }
}

}  // namespace Game::Spectate
