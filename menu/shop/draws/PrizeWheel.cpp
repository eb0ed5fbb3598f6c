/*
 * Runs a frame round a ring of prize tiles and plays the chest's animations. SetPrizes has to come
 * first, because Turn and Hop use its tiles and its large result tile. Begin, Turn or Hop, Open
 * and Close are then awaited in this order. All of them pace themselves with the wait function,
 * which the owner must set; when it returns false they leave out what remains. Close ends in Rest
 * even then, so the wheel is always ready for the next draw.
 */
#include "menu/shop/draws/PrizeWheel.h"

#include "client/ClientResourceManager.h"
#include "engine/animation/Tween.h"
#include "engine/audio/Sound.h"
#include "engine/core/Random.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"

namespace Menu::Shop {

using namespace Engine;

ENGINE_COMPONENT(PrizeWheel);
ENGINE_SHEET(PrizeWheel, "_ / (_ _)");

namespace {

// A sixteenth of a second, so a quick round of 16 slots takes one second.
constexpr double Quick = 0.0625;
// The edge of 6 by 4 cells has 2 * (6 + 4) - 4 = 16 cells, which must equal Slots.
constexpr int Columns = 6, Rows = 4;

struct Cell {
    int column, row;
};
/// Clockwise from the upper left corner.
Cell CellOf(int slot) {
    if (slot < Columns) return {slot, 0};
    if (slot < Columns + Rows - 1) return {Columns - 1, slot - Columns + 1};
    // Slot 8 is the lower right corner and was handled above, so this starts at 1: slot 9 is
    // column 4 of the lowest row, slot 13 the lower left corner, and slots 14 and 15 go up to rows
    // 2 and 1.
    const int back = slot - (Columns + Rows - 2);  // along the lower edge
    return back < Columns ? Cell{Columns - 1 - back, Rows - 1} : Cell{0, Rows - 1 - (back - Columns + 1)};
}

/// Places an object on an area of cells, with a gap around it.
void Place(SceneObject& object, float left, float top, float right, float bottom) {
    constexpr float Gap = 5;
    RectTransform& rect = *object.GetRect();
    // Rows count from the top but anchors from the bottom: row 0 reaches from 0.75 to 1.
    rect.SetAnchors({left / Columns, 1 - bottom / Rows}, {right / Columns, 1 - top / Rows});
    rect.SetOffsets({Gap, Gap}, {-Gap, -Gap});
}

}  // namespace

void PrizeWheel::Fields(FieldList& f) {
    f("rewardParent", rewardParent)("prizeLight", prizeLight)("burst", burst)("doorLight", doorLight);
    f("goldMove", goldMove)("doorOpen", doorOpen)("selectedRewardFrame", selectedRewardFrame);
    f.Template("rewardTemplate", rewardTemplate);
}

void PrizeWheel::CompletePlainly() {
    rewardParent->GetRect()->Stretch();
    for (const auto& [layer, picture] :
         {std::pair(prizeLight, "glow"), {doorLight, "glow"}, {goldMove, "chest"}, {doorOpen, "chest.open"}}) {
        layer->SetPicture(Client::ClientResourceManager::LoadSprite("asset/ui/generalshop", picture));
        Place(layer->GetObject(), 1.9f, 1, 4.1f, 3);
    }
    // The whole space inside the ring, while the chest's layers share a smaller area in its
    // middle.
    Place(burst->GetObject(), 1, 1, 5, 3);
}

// ---- The ring ----

std::vector<Prize> PrizeWheel::ArrangeRing(const std::vector<Prize>& prizes) {
    // Slots that get no prize keep id 0, and SetPrizes hides their tiles.
    std::vector<Prize> ring(Slots), others;
    for (const Prize& prize : prizes) {
        if (prize.rank == 1 || prize.rank == 2) {
            ring[prize.rank == 1 ? 0 : Slots / 2] = prize;
        } else {
            others.push_back(prize);
        }
    }
    for (std::size_t slot = 0; slot < Slots && !others.empty(); ++slot) {
        constexpr std::size_t Half = Slots / 2;
        // Both halves are filled alike: three other prizes give 0, 1, 2, 0, 1, 2, 0 in slots 1 to
        // 7 and again in 9 to 15. From the eighth on, others find no place; BringOnto helps out
        // when one of them is won.
        if (slot % Half != 0) ring[slot] = others[(slot % Half - 1) % others.size()];
    }
    return ring;
}

void PrizeWheel::SetPrizes(const std::vector<Prize>& prizes) {
    all = prizes;
    ring = ArrangeRing(prizes);
    for (int slot = 0; slot < Slots; ++slot) {
        // Tiles are made and placed on the first call only; later calls just fill them with new
        // prizes.
        if (static_cast<int>(rewardList.size()) == slot) {
            rewardList.push_back(Instantiate(rewardTemplate, rewardParent.Get()));
            const auto [column, row] = CellOf(slot);
            Place(rewardList.back()->GetObject(), float(column), float(row), float(column + 1), float(row + 1));
        }
        const auto index = static_cast<std::size_t>(slot);
        rewardList[index]->GetObject().SetActive(ring[index].id != 0);
        rewardList[index]->SetPrize(ring[index]);
    }
    if (rewardResult) return;
    rewardResult = Instantiate(rewardTemplate, &GetObject());
    Place(rewardResult->GetObject(), 3.45f, 1.05f, 4.85f, 2.95f);
    rewardResult->Hide();
}

// Replaces slots 1 and 9, which mirror each other. The change stays until the next SetPrizes or
// until another missing prize takes the same slots. An unknown id changes nothing.
void PrizeWheel::BringOnto(int prizeId) {
    constexpr std::size_t Place = 1;
    const auto prize = std::ranges::find(all, prizeId, &Prize::id);
    if (prize == all.end() || std::ranges::find(ring, prizeId, &Prize::id) != ring.end()) return;
    for (const std::size_t slot : {Place, Place + Slots / 2}) {
        ring[slot] = *prize;
        rewardList[slot]->SetPrize(*prize);
    }
}

void PrizeWheel::MoveFrame(int slot) {
    const auto index = static_cast<std::size_t>(slot);
    // The frame becomes a child of the tile, so it grows along with it, and Take finds the chosen
    // tile as its parent.
    selectedRewardFrame->SetParent(&rewardList[index]->GetObject(), false);
    selectedRewardFrame->GetRect()->Stretch();
    selectedRewardFrame->SetActive(true);
    rewardResult->SetPrize(ring[index]);
    rewardResult->Show();
}

Task<bool> PrizeWheel::Step(int slot, double seconds) {
    // Not a coroutine itself: sound and frame come at once, and the caller awaits the pause.
    Sound::Post("Play_Animation_Gacha", GetObject());
    MoveFrame(slot);
    return wait(seconds);
}

// ---- Movement ----

void PrizeWheel::Play(SkeletonGraphic& layer, const char* animation) {
    layer.GetObject().SetActive(true);
    layer.ClearTracks();
    layer.SetToSetupPose();
    layer.SetAnimation(0, animation, false);
}

void PrizeWheel::Rest() {
    for (const auto& layer : GetScene()) {
        layer->ClearTracks();
        layer->SetToSetupPose();
        layer->GetObject().GetRect()->SetAnchoredPosition({0, 0});
        layer->GetObject().SetActive(layer == goldMove);
    }
    burst->Hide();
    selectedRewardFrame->SetActive(false);
    // OnCreated calls Rest before SetPrizes has made this tile.
    if (rewardResult) rewardResult->Hide();
}

Task<void> PrizeWheel::Begin() {
    // Waiting for no time asks whether the rest is being skipped already.
    if (!co_await wait(0)) co_return;
    // The chest moves aside to make room for the prizes.
    const float aside = -0.14f * GetObject().GetRect()->GetWidth();
    for (const auto& layer : GetScene()) TweenAnchoredPosition(layer->GetObject(), Axis::X, aside, 0.5f);
    Play(*doorLight, "Door.light");
    const bool goesOn = co_await wait(0.5);
    // Switched off before the answer is looked at, so a skip doesn't leave the light on.
    doorLight->GetObject().SetActive(false);
    if (!goesOn) co_return;
    Play(*goldMove, "Intro");
    co_await wait(1);
}

Task<void> PrizeWheel::Turn(int prizeId) {
    constexpr int QuickRounds = 4, SlowRounds = 2;
    if (!co_await wait(0)) co_return;
    BringOnto(prizeId);
    for (int step = 0; step < QuickRounds * Slots; ++step) {
        if (!co_await Step(step % Slots, Quick)) co_return;
    }
    constexpr std::array Slowest{0.25, 0.5, 0.75};
    const double slowest = Random::Pick(Slowest);
    double delay = Quick;
    for (int step = 0; step < SlowRounds * Slots; ++step) {
        const int slot = step % Slots;
        // The pause grows with the slot until it reaches the limit: 0.25 at slot 3, 0.5 at slot 7
        // or 0.75 at slot 11. After that it stays the same.
        if (delay < slowest) delay = (slot + 1) * Quick;
        if (!co_await Step(slot, delay)) co_return;
        // The limit is reached by slot 11 of the first slow round, so a whole round is still left
        // in which the prize must come up. An id that isn't on the ring lets the frame run out on
        // the last slot.
        if (delay >= slowest && ring[static_cast<std::size_t>(slot)].id == prizeId) break;
    }
    co_await Take();
}

Task<void> PrizeWheel::Hop(int prizeId) {
    if (!co_await wait(0)) co_return;
    BringOnto(prizeId);
    for (int step = 0; step < Slots; ++step) {
        if (!co_await Step(Random::Whole(0, Slots - 1), Quick)) co_return;
    }
    std::vector<int> fitting;
    for (int slot = 0; slot < Slots; ++slot) {
        if (ring[static_cast<std::size_t>(slot)].id == prizeId) fitting.push_back(slot);
    }
    // The jumps before are only for show; this one decides. A prize that fills several slots may
    // get any of them.
    if (!fitting.empty()) MoveFrame(Random::Pick(fitting));
    co_await Take();
}

/// The frame clings to the prize, and the prize leaps up.
Task<void> PrizeWheel::Take() {
    SceneObject& tile = *selectedRewardFrame->GetParent();
    // An even number of loops brings the tile back to its size, after 4 * 0.25 = 1 second, just
    // within the pause.
    TweenScale(tile, 1.12f, 0.25f).SetLoops(4, Loops::Yoyo);
    if (!co_await wait(1.1)) co_return;
    Sound::Post("Play_Gacha_Get_Item", GetObject());
    TweenScale(rewardResult->GetObject(), 1.15f, 0.3f).SetLoops(2, Loops::Yoyo);
    co_await wait(0.9);
}

Task<void> PrizeWheel::Open(bool isSpecial) {
    if (!co_await wait(0)) co_return;
    Sound::Post(isSpecial ? "Play_Gacha_Special_Prize" : "Play_Gacha_Normal_Prize", GetObject());
    // The open chest in doorOpen takes the place of the closed one.
    goldMove->GetObject().SetActive(false);
    Play(*prizeLight, isSpecial ? "Prize.popup.special" : "Prize.popup.normal");
    Play(*doorOpen, "Intro");
    burst->Show(isSpecial ? Palette::Accent : Palette::OwnTeam, isSpecial);
    co_await wait(2.5);
}

Task<void> PrizeWheel::Close(bool isSpecial) {
    if (co_await wait(0)) {
        Sound::Post("Play_Outro_Gacha", GetObject());
        burst->Hide();
        Play(*goldMove, "Outro");
        Play(*prizeLight, isSpecial ? "Outro_special" : "Outro_normal");
        Play(*doorOpen, "Outro");
        co_await wait(1.5);
    }
    Rest();
}

}  // namespace Menu::Shop
