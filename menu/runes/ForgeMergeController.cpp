/*
 * Runs the page on which two runes are given up for a new one; a derived page supplies the choice
 * of runes, the preview and the call that makes the result. A choice fills a slot and starts a
 * reading, which checks that the runes still exist, loads result and price, and marks runes that
 * are on pages. Only a known and affordable result enables the work button. Work then checks
 * again, asks if need be, makes the rune and shows it. Since the player can change runes or leave
 * during any wait, answers are matched against request numbers and the current showing.
 */
#include "menu/runes/ForgeMergeController.h"

#include "client/ClientResourceManager.h"
#include "client/analytics/DataCollection.h"
#include "client/session/Currencies.h"
#include "client/texts/LocalizedData.h"
#include "foundation/MenuManager.h"
#include "menu/widgets/Questions.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu::Runes {

using namespace Client;
using Engine::Sound::Stop;
using Game::RuneId;

void ForgeMergeController::Fields(Engine::FieldList& f) {
    SubMenuController::Fields(f);
    f("fire", fire)("table", table)("unsocketButton", unsocketButton);
    f("getMoreRuneButton", getMoreRuneButton)("toggleAnimation", toggleAnimation)("workButton", workButton);
    f("loading", loading);
}

void ForgeMergeController::OnAwake() {
    using Page = ForgeMergeController;
    fire->SetSprite(ClientResourceManager::LoadSprite("asset/ui/yantra", craft.picture));
    fire->SetTakesTouches(false);
    const Engine::Ref<ForgeMergeRuneSlot> left = &table->GetSlot(0), right = &table->GetSlot(1);
    acting.Add(*this, left, &Page::ChooseLeft).Add(*this, right, &Page::ChooseRight);
    acting.Add(*this, workButton, &Page::Work);
    // This doesn't go through `acting` as it has nothing to wait for, but it must not empty the
    // table while a choice or the work is under way.
    unsocketButton->ButtonUp.Add(this, [this] {
        if (!acting.IsBusy()) Reset();
    });
    getMoreRuneButton->ButtonUp.Add(this, [] { Foundation::MenuManager::Show("generalshop/yantra"); });
    toggleAnimation->ValueChanged.Add(this, [this](bool on) { skipAnimation = on; });
}

void ForgeMergeController::OnShow(const std::string&, const Foundation::ScreenData&) {
    toggleAnimation->SetValue(skipAnimation);
    acting = {};  // runes that are still in the fire keep nobody from choosing others
    acting.Join(workButton);
    Reset();
    Read();
    Appear(craft.introSound);
}

void ForgeMergeController::OnClosed(const std::string&) {
    burning.Kill();
    Stop(sfx);
}

// Dropping both requests first keeps late answers about the former runes from filling the cleared
// table.
void ForgeMergeController::Reset() {
    previews.Drop();
    checks.Drop();
    for (const int slot : {0, 1}) {
        runes[slot] = {};
        table->GetSlot(slot).SetData(RuneId::NONE);
        table->GetSlot(slot).ShowWarning(false);
    }
    table->HidePreview();
    workButton->DisableInput();
}

// ---- The two runes, and their result ----

Engine::Task<> ForgeMergeController::Choose(int slot) {
    // The other slot's rune goes along, so that the page can limit the offer to what fits: for
    // slot 0 that is runes[1].
    const RuneItem chosen = co_await ChooseRuneItem(GetRunes(slot, runes[1 - slot]));
    if (chosen.first == RuneId::NONE) co_return;
    runes[slot] = chosen;
    table->GetSlot(slot).SetData(chosen.first);
    // The old preview belongs to the former pair, so the work stays disabled until the reading has
    // priced the new one.
    table->HidePreview();
    workButton->DisableInput();
    Read();
}

// The answer is Unknown when the list can't be had or when a later check has begun meanwhile; the
// warnings then stay as they were. It compares item ids, so another copy of the same rune on a
// page doesn't count.
Engine::Task<SessionData::Answer> ForgeMergeController::CheckEquipped() {
    using SessionData::Answer;
    const auto request = checks.Next();
    const auto equipped = co_await SessionData::GetAllEquippedRuneItemId();
    if (!equipped || !request.IsLatest()) co_return Answer::Unknown;
    auto isEquipped = Answer::No;
    for (const int slot : {0, 1}) {
        const bool isOnPage = std::ranges::count(*equipped, runes[slot].second) > 0;
        table->GetSlot(slot).ShowWarning(isOnPage);
        if (isOnPage) isEquipped = Answer::Yes;
    }
    co_return isEquipped;
}

Engine::Task<bool> ForgeMergeController::UpdatePreview() {
    // The number is taken even if a slot is empty, so that an older request still under way can't
    // show its preview.
    const auto request = previews.Next();
    if (runes[0].first == RuneId::NONE || runes[1].first == RuneId::NONE) co_return true;
    const auto preview = co_await LoadPreview(runes[0].first, runes[1].first);
    const auto balances = co_await SessionData::GetCurrencyData(false, "");
    if (!preview || !balances || !request.IsLatest()) co_return false;
    // The exact price is enough: 500 coins pay for 500. A preview that is too dear is still shown,
    // with the work disabled.
    const bool isAffordable = balances->coin() >= preview->price;
    table->ShowPreview(*preview, isAffordable);
    workButton->SetTakesInput(isAffordable);
    co_return true;
}

Engine::Task<> ForgeMergeController::Work() {
    // Copies, because the slots may hold other runes by the time the answers arrive.
    const RuneItem left = runes[0], right = runes[1];
    const auto showing = GetShowing();
    auto isEquipped = SessionData::Answer::Unknown;
    {
        // The inner scope ends the busy sign before the question appears.
        const auto busy = loading->Begin();
        isEquipped = co_await CheckEquipped();
    }
    // If the player leaves before this, nothing happens to his runes.
    if (isEquipped == SessionData::Answer::Unknown || showing.IsCanceled()) co_return;
    if (isEquipped == SessionData::Answer::Yes) {
        const std::string question = LocalizedData::GetLocalizedValue("yantra_forgemergeconfirmation");
        if (co_await AskConfirmation(question) != 1) co_return;
    }
    // The question may have been open for long. This is the last point at which leaving stops the
    // work; after it the runes are spent.
    if (showing.IsCanceled()) co_return;
    std::optional<RuneId> made;
    {
        const auto busy = loading->Begin();
        made = co_await Make(left.second, right.second);
    }
    // Without a result nothing is recorded or taken away here. The action lasts until the reading
    // has ended, as ReadTable clears the table if the runes turn out to be gone.
    if (!made) co_return co_await reading.Ended();
    DataCollection::DismissRune(left.first, craft.actionSource);
    DataCollection::DismissRune(right.first, craft.actionSource);
    if (*made != RuneId::NONE) DataCollection::GetRune(*made, 1, craft.actionSource);
    if (!skipAnimation && !showing.IsCanceled()) co_await Burn();
    co_await Foundation::MenuManager::ShowPopup<int>("forgemergereward", {*made});
    TakeAway(left, right);
    // This asks for the present showing, not the one from the start, so a player who left and came
    // back sees the page appear too.
    if (!skipAnimation && !GetShowing().IsCanceled()) Appear(craft.outroSound);
}

Engine::Task<bool> ForgeMergeController::ReadTable() {
    const auto isPut = [](const RuneItem& rune) { return rune.first != RuneId::NONE; };
    if (std::ranges::none_of(runes, isPut)) co_return true;
    const auto owned = co_await SessionData::GetAllRunes();
    if (!owned) co_return false;
    // A copy is gone when its item id no longer leads to a rune. One missing copy clears both
    // slots.
    const auto isGone = [&](const RuneItem& rune) {
        return isPut(rune) && SessionData::RuneOf(*owned, rune.second) == 0;
    };
    if (std::ranges::any_of(runes, isGone)) Reset();
    const Task<bool> previewing = UpdatePreview();
    const bool areMarked = co_await CheckEquipped() != SessionData::Answer::Unknown;
    if (!co_await previewing) co_return false;
    co_return areMarked;
}

void ForgeMergeController::TakeAway(const RuneItem& left, const RuneItem& right) {
    const auto isGone = [&](const RuneItem& rune) { return rune == left || rune == right; };
    // Rune and item id must both match, so a different copy of the same rune, chosen meanwhile,
    // stays on the table.
    if (std::ranges::any_of(runes, isGone)) Reset();
}

// ---- The fire ----

void ForgeMergeController::Appear(std::string_view sound) {
    constexpr float Small = 0.7f, Seconds = 0.6f;
    if (!sound.empty()) sfx = Engine::Sound::Post(sound, GetObject());
    table->Appear();
    burning.Kill();
    fire->GetTransform().SetLocalScale(Small);
    burning = Engine::Sequence();
    burning.Append(TweenScale(fire, 1, Seconds).SetEase(Engine::Ease::OutBack));
}

/// The fire flares up over the runes, and again when the new one is there.
Engine::Task<> ForgeMergeController::Burn() {
    constexpr float High = 1.35f, Low = 0.85f, Seconds = 0.4f;
    // The guard gives input back however the coroutine ends. The page may be destroyed during the
    // wait, hence the check of `self`, and a page that has been left stays without input.
    const Engine::ScopeGuard end([self = Engine::Ref(this)] {
        if (self) self->SetInput(!self->GetShowing().IsCanceled());
    });
    SetInput(false);
    table->Melt();
    sfx = Engine::Sound::Post(craft.workSound, GetObject());
    burning.Kill();
    burning = Engine::Sequence();
    // Three steps of 0.4 seconds, 1.2 in all. The fire ends at 1.35 and gets back to its normal
    // size in Appear.
    for (const float scale : {High, Low, High}) {
        burning.Append(TweenScale(fire, scale, Seconds).SetEase(Engine::Ease::InOutSine));
    }
    co_await burning;
}

}  // namespace Menu::Runes
