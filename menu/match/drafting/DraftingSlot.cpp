/*
 * Draws one player's choice from a `SingleSlotStatus`, which is handed over whole at every change.
 * The simple slot derives border, hero and mantra from it each time, so nothing of an earlier
 * choice remains visible. The detailed slot runs the simple one first, then adds the hero's role,
 * and writes the player's name and region only once.
 */
#include "menu/match/drafting/DraftingSlot.h"

#include <algorithm>

#include "client/ClientResourceManager.h"
#include "client/session/Cell.h"
#include "client/texts/Translation.h"
#include "engine/ui/Look.h"
#include "engine/ui/Sheet.h"
#include "game/tables/KsatriyaData.h"
#include "menu/match/drafting/DraftingPictures.h"
#include "services/clients/ids/Gender.h"
#include "services/clients/ids/RegionId.h"
#include "services/schemas/RoomServiceModel.pb.h"

namespace Menu::Match {

using Game::KsatriyaId;
namespace Pictures = Client::ClientResourceManager;

ENGINE_COMPONENT(BlindPickDraftingSlot);
ENGINE_COMPONENT(DetailedBlindPickDraftingSlot);
ENGINE_PLAIN(DraftingSlot, DetailedBlindPickDraftingSlot);
ENGINE_SHEET(BlindPickDraftingSlot, "190x116 ksatriyaIcon:88 mantraIcon:56");
ENGINE_SHEET(DetailedBlindPickDraftingSlot,
             "480x132 ksatriyaIcon:88 mantraIcon:56 roleIcon:44 (playerName / playerRegion / roleText)");

// An empty user name is what marks a bot here; other names pass through `Text::Plain` before they
// are shown.
std::string GetPlayerName(const SingleSlotStatus& slot) {
    return slot.user_name().empty() ? "BOT" : Engine::Text::Plain(slot.user_name());
}

// ---- Hero and mantra ----

void BlindPickDraftingSlot::Fields(Engine::FieldList& f) {
    f.Beside<Engine::Image>();
    f("ksatriyaIcon", ksatriyaIcon)("mantraIcon", mantraIcon).Link("border", border);
    f.Link("mantraObject", mantraObject).Optional("selfBorder", selfBorder).Optional("teamBorder", teamBorder);
    f.Optional("noPickOverlay", noPickOverlay);
}

void BlindPickDraftingSlot::CompletePlainly() {
    // The border is the image on this slot's own object, not a child named in the sheet.
    border = Get<Engine::Image>();
    mantraObject = &mantraIcon->GetObject();
    selfBorder = Engine::FindLook("chosen");
    teamBorder = Engine::FindLook("tile");
    noPickOverlay = Engine::FindLook("well");
}

// The qualified name keeps the call from reaching the detailed override, which would take this
// empty slot for the player and never write the real name afterwards.
void BlindPickDraftingSlot::OnCreated() { BlindPickDraftingSlot::SetData({}); }

void BlindPickDraftingSlot::SetData(const SingleSlotStatus& slot) {
    const auto hero = KsatriyaId(slot.ksatriya_id());
    const bool hasHero = hero != KsatriyaId::NONE;
    const bool isMine = slot.user_id() == int(Client::SessionData::UserId());
    // A missing hero comes first, so even the player's own slot has the empty look until he
    // chooses.
    border->SetSprite(!hasHero ? noPickOverlay : isMine ? selfBorder : teamBorder);
    ksatriyaIcon->GetObject().SetActive(hasHero);
    if (hasHero) ksatriyaIcon->SetSprite(Pictures::LoadKsatriyaSprite(hero));
    ksatriyaIcon->SetColor(slot.lock_state() == 1 ? Settled : Unsettled);
    const auto mantra = Game::MantraId(slot.mantra_id());
    // A mantra without a hero stays hidden.
    const bool hasMantra = hasHero && mantra != Game::MantraId::NONE;
    mantraObject->SetActive(hasMantra);
    if (hasMantra) mantraIcon->SetSprite(LoadMantraSprite(mantra));
}

// ---- And who plays ----

void DetailedBlindPickDraftingSlot::Fields(Engine::FieldList& f) {
    BlindPickDraftingSlot::Fields(f);
    f("playerName", playerName)("playerRegion", playerRegion)("roleText", roleText)("roleIcon", roleIcon);
}

void DetailedBlindPickDraftingSlot::CompletePlainly() {
    BlindPickDraftingSlot::CompletePlainly();
    // The name's sprite tag picks a picture by position, so the order here has to match the
    // numbers of `Gender`.
    std::vector<Engine::SpriteRef> genders;
    for (const auto gender : Engine::ValuesOf<Services::Gender>()) {
        genders.push_back(Pictures::LoadGenderSprite(gender));
    }
    playerName->SetSprites(std::move(genders));
    playerRegion->SetSprites({Engine::FindIcon("map")});
}

void DetailedBlindPickDraftingSlot::OnCreated() {
    BlindPickDraftingSlot::OnCreated();
    // The base call has emptied only the hero and the mantra; the role has to be hidden here.
    roleIcon->GetObject().SetActive(false);
    roleText->GetObject().SetActive(false);
    for (const auto& text : {playerName, playerRegion, roleText}) text->SetAlignment(Engine::Alignment::MiddleLeft);
}

void DetailedBlindPickDraftingSlot::SetData(const SingleSlotStatus& slot) {
    BlindPickDraftingSlot::SetData(slot);
    const auto hero = KsatriyaId(slot.ksatriya_id());
    const bool hasHero = hero != KsatriyaId::NONE;
    roleText->GetObject().SetActive(hasHero);
    roleIcon->GetObject().SetActive(hasHero);
    if (hasHero) {
        const std::string role = Game::KsatriyaData::GetString(hero, Game::Flavor::Role);
        roleText->SetText(Client::Translate(role));
        roleIcon->SetSprite(Pictures::LoadSprite("common/roleicon", role));
    }
    // Only the first status writes the player's details; later ones change just the hero, role and
    // mantra.
    if (!std::exchange(playerInfoInitialized, true)) ShowPlayer(slot);
}

void DetailedBlindPickDraftingSlot::ShowPlayer(const SingleSlotStatus& slot) {
    constexpr auto First = int(Services::Gender::Secret), Last = int(Services::Gender::Female);
    // Clamped so that a number outside the enum still points at a picture: one below `Secret`
    // becomes `Secret`, one above `Female` becomes `Female`.
    playerName->SetText(fmt::format("<size=26><sprite index={}></size> {}", std::clamp(slot.gender(), First, Last),
                                    GetPlayerName(slot)));
    const auto region = Services::RegionId(slot.country());
    const bool isKnown = region != Services::RegionId::None;  // bots have no region
    // Index 0 is the map icon, the only sprite given to this text.
    playerRegion->SetText(isKnown ? "<size=26><sprite index=0></size> " + Client::WordOf(region) : "");
}

}  // namespace Menu::Match
