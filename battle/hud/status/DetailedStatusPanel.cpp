/*
 * Shows the player's hero on a page with two tabs, one for his skills and one for his combo,
 * beside a column of figures. A change of hero renews the subscriptions in `hero`; from then on a
 * changed statistic rewrites its own figure, whether the page is open or not. The texts about
 * skills and combo belong to two components on the same object: `Open` refreshes both, and
 * `SelectPage` shows one and hides the other. Many parts are optional, so the same code serves the
 * plain sheet and artists' templates, and tests for a part before using it.
 */
#include "battle/hud/status/DetailedStatusPanel.h"

#include "battle/ClientGameManager.h"
#include "battle/hud/status/ComboDescriptionPanel.h"
#include "battle/hud/status/SkillDescriptionPanel.h"
#include "battle/views/KsatriyaView.h"
#include "client/ClientResourceManager.h"
#include "client/SceneSounds.h"
#include "client/texts/LocalizedData.h"
#include "engine/audio/Sound.h"
#include "engine/core/Format.h"
#include "engine/core/Round.h"
#include "engine/ui/Look.h"
#include "engine/ui/Sheet.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(DetailedStatusPanel);
ENGINE_SHEET(
    DetailedStatusPanel,
    "@screen [#ksatriyaName _ statusInfoButton'@status_skills' comboInfoButton'@status_combo' "
    "hideButtonRight'@status_close' / (('@status_maxhp':1 maxHPValue:110 / '@status_hpregen':1 hpRegenValue:110 / "
    "skillResourceLabel:1 maxSkillResourceValue:110 / skillResourceRegenLabel:1 skillResourceRegenValue:110 / "
    "'@status_attackdamage':1 attackDamageValue:110 / '@status_attackspeed':1 attackSpeedValue:110 / "
    "'@status_abilitypower':1 abilityPowerValue:110 / '@status_armor':1 armorValue:110 / '@status_magicdefense':1 "
    "magicDefenseValue:110 / '@status_magicpenetration':1 magicPenetrationValue:110 / '@status_lifesteal':1 "
    "lifestealValue:110 / '@status_spellvamp':1 spellvampValue:110 / '@status_cooldown':1 cooldownReductionValue:110 / "
    "'@status_movementspeed':1 movementSpeedValue:110):440 _:40 (skillPanels / descriptionLabel):1200)]");

// Ties the name of a text in the layout to the statistic that it shows.
struct DetailedStatusPanel::Row {
    const char* field;
    Statistic statistic;
};
// A row's position here is also its position in `values`: `Fields` binds the texts by it and
// `ShowFigure` writes by it. The order is free, since the layout knows the texts by name. A new
// row needs both array sizes in the class raised, and a text of that name in the sheet.
const DetailedStatusPanel::Row DetailedStatusPanel::rows[] = {
    {"maxHPValue", Statistic::TotalMaxHp},
    {"maxSkillResourceValue", Statistic::TotalMaxMana},
    {"attackDamageValue", Statistic::TotalAttackDamage},
    {"armorValue", Statistic::TotalArmor},
    {"abilityPowerValue", Statistic::TotalAbilityPower},
    {"hpRegenValue", Statistic::TotalHpRegen},
    {"skillResourceRegenValue", Statistic::TotalManaRegen},
    {"magicDefenseValue", Statistic::TotalMagicDefense},
    {"magicPenetrationValue", Statistic::TotalMagicPierce},
    {"lifestealValue", Statistic::TotalLifesteal},
    {"attackSpeedValue", Statistic::TotalAttackSpeed},
    {"cooldownReductionValue", Statistic::TotalCooldownReduction},
    {"movementSpeedValue", Statistic::TotalMovementSpeed},
    {"spellvampValue", Statistic::TotalSpellVamp},
};

void DetailedStatusPanel::Fields(FieldList& f) {
    f.Beside<Canvas>().Beside<SkillDescriptionPanel>().Beside<ComboDescriptionPanel>();
    f("ksatriyaName", ksatriyaName)("skillResourceLabel", skillResourceLabel);
    f("skillResourceRegenLabel", skillResourceRegenLabel);
    for (std::size_t i = 0; i < values.size(); ++i) f(rows[i].field, values[i]);
    f("hideButtonRight", hideButtonRight)("comboInfoButton", comboInfoButton)("statusInfoButton", statusInfoButton);
    // Only in artists' templates.
    f.Optional("statusCanvas", statusCanvas).Optional("showButton", showButton);
    f.Optional("hideButtonLeft", hideButtonLeft).Optional("hideButtonRight2", hideButtonRight2);
    f.Optional("comboStatusGroup", comboStatusGroup).Optional("statusCharacterGroup", statusCharacterGroup);
    f.Optional("detailsChangeButtonGroup", detailsChangeButtonGroup);
    f.Optional("comboInfoText", comboInfoText).Optional("statusInfoText", statusInfoText);
    f.Optional("activeInfoSprite", activeInfoSprite).Optional("passiveInfoSprite", passiveInfoSprite);
    f.Optional("activeTextColor", activeTextColor).Optional("passiveTextColor", passiveTextColor);
}

void DetailedStatusPanel::OnCreated() {
    if (showButton) showButton->ButtonDown.Add(this, &DetailedStatusPanel::Open);
    // The right button is required and the other two are optional; the test lets one loop serve
    // them all.
    for (const auto& button : {hideButtonLeft, hideButtonRight, hideButtonRight2}) {
        if (button) button->ButtonUp.Add(this, &DetailedStatusPanel::Close);
    }
    // The handlers of these two post a sound themselves, and only when the page really changes.
    for (const auto& button : {comboInfoButton, statusInfoButton}) Client::ButtonSFX::Silence(*button);
    comboInfoButton->ButtonUp.Add(this, &DetailedStatusPanel::ComboInfoButtonUp);
    statusInfoButton->ButtonUp.Add(this, &DetailedStatusPanel::StatusInfoButtonUp);
    const auto manager = ClientGameManager::Current();
    manager->PlayerKsatriyaChanged.Add(this, &DetailedStatusPanel::OnPlayerKsatriyaChanged);
    manager->GameFinished.Add(this, [this] { Get<Canvas>()->SetEnabled(false); });
    if (statusCharacterGroup) statusCharacterGroup->SetActive(true);
    // Called directly because `StatusInfoButtonUp` would return at once: `isStatusView` starts as
    // true, though nothing has been dressed yet.
    SelectPage(true);
    // `Close` does nothing to a page that isn't open, so the page is declared open first. Without
    // this the canvas and the buttons would stay as the layout left them.
    isOpened = true;
    Close();
}

void DetailedStatusPanel::OnPlayerKsatriyaChanged(KsatriyaView* view) {
    // Keeps the former hero's statistics from writing into the rows of the new one.
    hero.Clear();
    ksatriyaView = view;
    // The tabs are for choosing between two pages. A hero without a combo has just the one, so
    // both tabs go, as they do when there is no hero.
    const bool hasCombo = view && Application::Current()->GetView(view->GetModel().comboId);
    for (const auto& button : {comboInfoButton, statusInfoButton}) button->GetObject().SetActive(hasCombo);
    if (detailsChangeButtonGroup) detailsChangeButtonGroup->SetActive(hasCombo);
    if (!view) return;
    ksatriyaName->SetText(
        Client::LocalizedData::GetKsatriyaString(view->GetKsatriyaId(), Client::LocalizedParameter::Name));
    const SkillResource resource = view->GetResource();
    using Client::LocalizedData::GetLocalizedValue;
    const bool hasResource = resource != SkillResource::None;
    // The name of the resource is looked up by a key made from its own text. Without a resource
    // the name is blank, and the label for regeneration is emptied further down.
    const std::string name = hasResource ? GetLocalizedValue("resource_" + TextOf(resource)) : "";
    skillResourceLabel->SetText(Format(GetLocalizedValue("status_maxresource"), name));
    skillResourceRegenLabel->SetText(hasResource ? Format(GetLocalizedValue("status_resourceregen"), name) : "");
    for (std::size_t i = 0; i < values.size(); ++i) {
        // The handler copies `i`, so it still knows its row after the loop has ended.
        view->GetModel().Get(rows[i].statistic).Changed.Add(&hero, [this, i](float value) { ShowFigure(i, value); });
    }
    // The handlers above tell of later changes, so the present values are written once by hand.
    UpdateStatusPanel();
}

void DetailedStatusPanel::UpdateStatusPanel() {
    if (!ksatriyaView) return;
    for (std::size_t i = 0; i < values.size(); ++i) ShowFigure(i, ksatriyaView->GetModel().Get(rows[i].statistic));
}

void DetailedStatusPanel::ShowFigure(std::size_t row, float value) {
    using enum Client::FontMaterialId;
    values[row]->SetText(Format("{0}", RoundDecimals(value, 3)));
    // The test is on the exact value, not the rounded one: 0.0004 is not 0 and so takes DES002,
    // although three decimals can't show it.
    values[row]->SetMaterial(Client::ClientResourceManager::LoadTextMaterial(value == 0 ? SKI006 : DES002));
}

// ---- Opening ----

void DetailedStatusPanel::Open() {
    // Sets the flag and tells what it was, so opening an open page does nothing.
    if (std::exchange(isOpened, true)) return;
    TakeScreen();
    // This call and the next two accept that there is no hero, so the page can be opened before
    // one is there.
    UpdateStatusPanel();
    // `SkillDescriptionPanel` doesn't subscribe to skill levels. Refreshing it here brings in
    // those gained since the hero arrived or the page was last opened.
    Get<SkillDescriptionPanel>()->UpdateSkillPanel(ksatriyaView.Get());
    Get<ComboDescriptionPanel>()->UpdateComboPanel(ksatriyaView.Get());
    // A template may bring a canvas object of its own, which is then switched in place of the
    // canvas on this object. `Close` must choose in the same way.
    statusCanvas ? statusCanvas->SetActive(true) : Get<Canvas>()->SetEnabled(true);
    if (showButton) showButton->Hide();
    for (const auto& button : {hideButtonLeft, hideButtonRight}) {
        if (button) button->Show();
    }
}

void DetailedStatusPanel::Close() {
    if (!std::exchange(isOpened, false)) return;
    statusCanvas ? statusCanvas->SetActive(false) : Get<Canvas>()->SetEnabled(false);
    if (showButton) showButton->Show();
    for (const auto& button : {hideButtonLeft, hideButtonRight}) {
        if (button) button->Hide();
    }
}

// ---- Its two pages ----

void DetailedStatusPanel::ComboInfoButtonUp() {
    // Pressing the tab that is already chosen neither sounds nor changes anything.
    if (!isStatusView) return;
    // In such templates the tab that is being left goes first among its siblings, so that the
    // chosen one comes after it.
    if (detailsChangeButtonGroup) statusInfoButton->GetObject().SetFirstSibling();
    Sound::Post("Play_Subtab_Per_Page", GetObject());
    SelectPage(false);
}

void DetailedStatusPanel::StatusInfoButtonUp() {
    if (isStatusView) return;
    if (detailsChangeButtonGroup) comboInfoButton->GetObject().SetFirstSibling();
    Sound::Post("Play_Subtab_Per_Page", GetObject());
    SelectPage(true);
}

// Dresses both tabs anew without asking whether the page changes, which lets `OnCreated` use it
// for the first dressing.
void DetailedStatusPanel::SelectPage(bool isStatus) {
    isStatusView = isStatus;
    // A tab with a label comes from a template and takes that template's sprites and colors. One
    // without a label takes the common tab looks.
    const auto dress = [this](Foundation::Button& button, const Ref<Text>& label, bool isActive) {
        if (!label) {
            button.Get<Image>()->SetSprite(FindLook(isActive ? "tab chosen" : "tab"));
            if (SceneObject* icon = button.GetObject().Find("Icon")) icon->SetActive(false);  // both have the same
            return;
        }
        button.Get<Image>()->SetSprite(isActive ? activeInfoSprite : passiveInfoSprite);
        label->SetColor(isActive ? activeTextColor : passiveTextColor);
    };
    dress(*statusInfoButton, statusInfoText, isStatus);
    dress(*comboInfoButton, comboInfoText, !isStatus);
    if (comboStatusGroup) comboStatusGroup->SetActive(!isStatus);
    Get<SkillDescriptionPanel>()->Show(isStatus);
    Get<ComboDescriptionPanel>()->Show(!isStatus);
}

}  // namespace Game
