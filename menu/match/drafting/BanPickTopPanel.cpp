/*
 * Shows the phase of a draft with bans as a progress bar, two icons and a line of text, and
 * announces turns by voice. SetData remembers the phase and whether it was the player's turn, and
 * redraws only if one of them has changed, so repeated refreshes neither repaint nor repeat the
 * voice.
 */
#include "menu/match/drafting/BanPickTopPanel.h"

#include "client/ClientResourceManager.h"
#include "client/texts/LocalizedData.h"
#include "engine/audio/Sound.h"
#include "engine/ui/Sheet.h"
#include "menu/match/Places.h"
#include "menu/match/drafting/DraftingPictures.h"
#include "services/schemas/RoomServiceModel.pb.h"

namespace Menu::Match {

ENGINE_COMPONENT(BanPickTopPanel);
ENGINE_SHEET(BanPickTopPanel, "#draftingStatus / (progressionBar:1 pickIcon:48 stratIcon:48)");

namespace {

// Indexed by IsPick(): 0 for a ban, 1 for a pick.
constexpr const char* OwnTurn[] = {"battledrafting_yourturntoban", "battledrafting_yourturntopick"};
/// By phase, for bans and picks, and by team.
constexpr struct {
    const char *words, *sound;
} Turns[2][2] = {
    {{"battledrafting_dattaturntoban", "Play_VA_Datta_Team_s_Turn_to_Ban"},
     {"battledrafting_kharaturntoban", "Play_VA_Khara_Team_s_Turn_to_Ban"}},
    {{"battledrafting_dattaturntopick", "Play_VA_Datta_Team_s_Turn_to_Pick"},
     {"battledrafting_kharaturntopick", "Play_VA_Khara_Team_s_Turn_to_Pick"}},
};

// These are fixed marks on the bar for each phase, not the share of turns done.
float GetProgress(DraftingPhase phase) { return phase.IsStrategy() ? 1 : phase.IsPick() ? 0.569f : 0.138f; }

}  // namespace

void BanPickTopPanel::Fields(Engine::FieldList& f) {
    f("draftingStatus", draftingStatus)("progressionBar", progressionBar)("pickIcon", pickIcon)("stratIcon", stratIcon);
    f.Optional("pickActive", pickActive).Optional("stratActive", stratActive);
}

void BanPickTopPanel::CompletePlainly() {
    const auto load = [](const char* name) {
        return Client::ClientResourceManager::LoadSprite("asset/ui/drafting", name);
    };
    pickIcon->SetSprite(load("phase.pick"));
    pickActive = load("phase.pick_active");
    stratIcon->SetSprite(load("phase.strategy"));
    stratActive = load("phase.strategy_active");
}

void BanPickTopPanel::SetData(const trivanta::services::room::model::ResultDraftingMode& draft, bool isPlayersTurn) {
    if (draft.draft().empty()) return;  // it hasn't begun
    const DraftingPhase phase{draft.current_phase_index()};
    // currentPhase is empty before the first call, so the first phase counts as new.
    const bool isNew = std::exchange(currentPhase, phase) != phase;
    // The exchange stands left of && so that wasPlayersTurn is stored even when the phase is new.
    if (std::exchange(wasPlayersTurn, isPlayersTurn) == isPlayersTurn && !isNew) return;
    progressionBar->SetFillAmount(GetProgress(phase));
    if (phase.IsPick()) pickIcon->SetSprite(pickActive);
    if (phase.IsStrategy()) stratIcon->SetSprite(stratActive);
    if (phase.IsStrategy()) {
        draftingStatus->SetText(Client::LocalizedData::GetLocalizedValue("battledrafting_strategytime"));
        draftingStatus->SetColor(Engine::Palette::Text);
        return;
    }
    // The last item of the draft tells whose turn it is. If its slot_index equals TeamSize during
    // picks, isRed is true and Turns[1][1] gives the words and the voice.
    const bool isRed = draft.draft().rbegin()->slot_index() >= TeamSize;
    const auto& [words, sound] = Turns[phase.IsPick()][isRed];
    draftingStatus->SetText(Client::LocalizedData::GetLocalizedValue(isPlayersTurn ? OwnTurn[phase.IsPick()] : words));
    draftingStatus->SetColor(isPlayersTurn ? Engine::Palette::Accent : GetTeamColor(isRed));
    // If only the player's turn has changed, the text is redrawn silently.
    if (isNew) Engine::Sound::Post(sound, GetObject());
}

}  // namespace Menu::Match
