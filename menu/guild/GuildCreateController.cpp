/*
 * Runs the form for founding a guild, from typing a name to the opening of the new guild. Showing
 * the page asks whether the player has already applied somewhere, and if so blocks the form. Edits
 * switch the create button on or off, and leaving the name field asks whether the name is free.
 * Pressing the button repeats both questions, then looks for the licence or offers to sell one,
 * and only then calls CreateGuild. That call relies on `guildName`, the last name confirmed as
 * free, so CheckName must have succeeded before it.
 */
#include "menu/guild/GuildCreateController.h"

#include "client/analytics/DataCollection.h"
#include "client/session/GuildSearch.h"
#include "client/session/Items.h"
#include "client/session/Shop.h"
#include "client/texts/LocalizedData.h"
#include "client/texts/LocalizedText.h"
#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"
#include "foundation/MenuManager.h"
#include "menu/guild/CustomizeGuildEmblemPopupController.h"
#include "menu/guild/GuildLicense.h"
#include "menu/guild/GuildOpening.h"
#include "services/schemas/GuildServiceModel.pb.h"
#include "services/schemas/ShopServiceModel.pb.h"

namespace Menu::Guilds {

using namespace Client::SessionData;
using Client::LocalizedData::GetLocalizedValue;
using Engine::Task;
using Foundation::ActionSlot, Foundation::MenuManager;

FOUNDATION_PAGE("guild/create", GuildCreateController);
ENGINE_SHEET(GuildCreateController,
             "[(nameInput:2 initialInput:1) / _ / descriptionInput / _ / rulesPanel]:1 "
             "[emblemImage:320 / changeEmblemButton'@guild_changeemblem' / _ / guildItemReqText / "
             "createButton'@guild_create'!]:500");

void GuildCreateController::CompletePlainly() {
    auto& notice = Engine::SceneObject::Create("notice", blocker.Get()).Add<Engine::Text>();
    constexpr float Margin = 100, EmblemColumn = 520;
    notice.GetObject().GetRect()->Stretch();
    // Keeps the text to the left of the emblem column: it begins 100 from the left edge and ends
    // 520 + 100 = 620 from the right one, where the sheet gives that column 500.
    notice.GetObject().GetRect()->SetOffsets({Margin, 0}, {-EmblemColumn - Margin, 0});
    notice.SetAlignment(Engine::Alignment::MiddleCenter);
    notice.SetFontSize(40);
    notice.SetBold(true);
    notice.SetTakesTouches(false);
    notice.GetObject().Add<Client::LocalizedText>().SetKey("guild_hasapplied");
}

void GuildCreateController::OnAwake() {
    nameInput->SetKind(GuildText::Name);
    initialInput->SetKind(GuildText::Initial);
    descriptionInput->SetKind(GuildText::Description);
    for (const auto& input : {nameInput, initialInput, descriptionInput}) {
        input->Changed.Add(this, &GuildCreateController::CheckCreateButtonState);
    }
    // The name is checked when editing ends rather than at each change, which spares a request for
    // every letter.
    nameInput->EditEnded.Add(this, [this](const std::string&) { Forget(CheckName()); });
    ActionSlot::Bind(*this, changeEmblemButton, &GuildCreateController::ChangeEmblem);
    ActionSlot::Bind(*this, createButton, &GuildCreateController::OnCreatePressed);
    Reset();
}

void GuildCreateController::OnShow(const std::string&, const Foundation::ScreenData&) {
    // Lifts the block of an earlier showing at once; MayFound sets it again if the answer calls
    // for it.
    blocker->SetActive(false);
    ShowRequirement();
    Forget(MayFound());
}

void GuildCreateController::OnClosed(const std::string&) { Reset(); }

void GuildCreateController::Reset() {
    // Drops a check that is still running, so that its late answer can't fill in guildName after
    // it was cleared here.
    nameChecks.Drop();
    // Forgetting the confirmed name makes the next showing ask again, as somebody may have taken
    // it meanwhile.
    guildName.clear();
    emblem = DefaultEmblem;
    emblemImage->SetEmblem(emblem);
    for (const auto& input : {nameInput, initialInput, descriptionInput}) input->Clear();
    rulesPanel->SetRules({});
}

void GuildCreateController::ShowRequirement() {
    guildItemReqText->SetText(FillInLicense(GetLocalizedValue("guild_guildrequirement"), "#FFFFFF"));
}

// True only if an answer came and it lists no applications. Without an answer, or when the page
// was closed during the wait, it returns false and leaves the blocker alone.
Task<bool> GuildCreateController::MayFound() {
    const auto showing = GetShowing();
    const auto busy = loading->Begin();
    const auto applied = co_await RequestedApplyGuild();
    if (!applied || showing.IsCanceled()) co_return false;
    blocker->SetActive(!applied->empty());
    co_return applied->empty();
}

// ---- The form ----

void GuildCreateController::CheckCreateButtonState() {
    const bool isFaulty = nameInput->HasError() || initialInput->HasError() || descriptionInput->HasError();
    // Name and initial must be filled in, while the description may stay empty as long as it has
    // no error.
    createButton->SetTakesInput(!(isFaulty || nameInput->GetText().empty() || initialInput->GetText().empty()));
}

Task<bool> GuildCreateController::CheckName() {
    const std::string name = nameInput->GetText();
    if (name.empty() || nameInput->HasError()) co_return false;
    // A name that was already confirmed needs no second request, so pressing the button after a
    // finished check goes straight on.
    if (name == guildName) co_return true;
    const auto check = nameChecks.Next();
    const Answer isFree = co_await CheckGuildNameAvailability(name);
    // An answer counts only for the newest check and for a name that still stands in the field. If
    // leaving the field and pressing the button both start a check, the earlier one gives way to
    // the later.
    if (!check.IsLatest() || name != nameInput->GetText()) co_return false;
    if (isFree == Answer::Yes) guildName = name;
    if (isFree == Answer::No) nameInput->ShowError("guild_nameexist");
    // An unknown answer also returns false, but shows no error, because the name may well be free.
    co_return isFree == Answer::Yes;
}

Task<void> GuildCreateController::ChangeEmblem() {
    emblem = co_await CustomizeEmblem(emblem);
    emblemImage->SetEmblem(emblem);
}

// ---- Founding ----

Task<void> GuildCreateController::OnCreatePressed() {
    const auto showing = GetShowing();
    // The name comes first, so a faulty or taken one ends this before the applications are asked
    // for.
    if (!co_await CheckName() || !co_await MayFound()) co_return;
    const Answer hasLicense = co_await IsItemAvailable(GuildLicense);
    const auto offer = co_await GetShopItemData(LicenseOffer);
    // Both answers are awaited before this test, so no question about licences pops up over
    // another page once the player has left.
    if (showing.IsCanceled()) co_return;
    if (hasLicense == Answer::Yes) {
        if (co_await AskToCreate()) co_await CreateGuild();
    } else if (hasLicense == Answer::No && offer) {
        const LicensePurchase purchase = co_await OfferLicense(offer->citrine());
        if (purchase == LicensePurchase::TooExpensive) MenuManager::Show("citrineshop");
        // A purchase leads straight to founding, without the question that owners of a licence get
        // from AskToCreate.
        if (purchase == LicensePurchase::Bought) co_await CreateGuild();
    }
}

Task<void> GuildCreateController::CreateGuild() {
    const auto showing = GetShowing();
    const auto busy = loading->Begin();
    const GuildRules& rules = rulesPanel->GetRules();
    // The full name is needed, since plain CreateGuild would mean this method. It sends guildName,
    // not the text of the field, so the name is the one that was confirmed.
    const auto created = co_await Client::SessionData::CreateGuild(
        guildName, initialInput->GetText(),
        {descriptionInput->GetText(), emblem, rules.requirement, rules.playingTime, rules.tag, rules.isPrivate});
    // Without success the form stays as it is, and neither the use of the licence is recorded nor
    // the opening started.
    if (!created) co_return;
    Client::DataCollection::UseConsumable(GuildLicense, Client::DataCollection::ChangeGuildName);
    co_await GuildOpening(showing);
}

void GuildCreateController::Fields(Engine::FieldList& f) {
    SubMenuController::Fields(f);
    f("nameInput", nameInput)("initialInput", initialInput)("descriptionInput", descriptionInput);
    f("rulesPanel", rulesPanel)("emblemImage", emblemImage)("guildItemReqText", guildItemReqText);
    f("changeEmblemButton", changeEmblemButton)("createButton", createButton)("blocker", blocker)("loading", loading);
}

}  // namespace Menu::Guilds
