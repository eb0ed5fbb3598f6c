/*
 * Does what concerns all cells at once, whatever they hold. Each cell links itself into one list,
 * which is walked to empty cells by kind, to doubt them all, or to forget everything when the
 * player changes or the program ends. Cells also remember which errands read them; when an answer
 * turns out to be old, the news passes from a cell to its readers, and through their inquiries to
 * the cells made of it.
 */
#include "client/session/Cell.h"

#include "engine/core/App.h"
#include "engine/core/Clock.h"

namespace Client::SessionData {

using Services::Credential;

CellBase::~CellBase() {
    CellBase** link = &first;
    while (*link != this) link = &(*link)->next;
    *link = next;
}

void CellBase::Invalidate(ItemType kind) {
    for (CellBase* cell = first; cell; cell = cell->next) {
        // Cells that name no kind hold `NONE`, so without the first test a call with `NONE` would
        // empty them all.
        if (kind != ItemType::NONE && cell->holds == kind) cell->Invalidate();
    }
}

void CellBase::DoubtAll() {
    for (CellBase* cell = first; cell; cell = cell->next) cell->Doubt();
}

void CellBase::Inquiry::OnMissed() {
    // `freshUntil` is 0 while the answer is on its way. A miss is then only noted in `hasMissed`,
    // and `Fill` tells the readers once it has the answer. The exchange also lets an inquiry pass
    // the news on only once.
    const bool isFirst = !std::exchange(hasMissed, true), isAnswered = cell && cell->freshUntil > 0;
    if (isFirst && isAnswered && cell->inquiry.get() == this) cell->TellMissed();
}

void CellBase::NoteReader() {
    const auto& reader = Engine::Errand::Current();
    if (!reader) return;
    if (inquiry) inquiry->askedAt = std::max(inquiry->askedAt, reader->GetAskedAt());
    // Compares owners instead of locking, which also works for readers that have expired.
    const auto isKnown = [&reader](const auto& each) {
        return !each.owner_before(reader) && !reader.owner_before(each);
    };
    if (std::ranges::any_of(readers, isKnown)) return;
    std::erase_if(readers, [](const auto& each) { return each.expired(); });
    readers.push_back(reader);
}

void CellBase::TellMissed() {
    constexpr double UntilNextTry = 3;
    failedAt = Engine::Clock::Real();
    // Only ever shortens the time: a cell filled at 100 for 10 seconds is asked anew after 103
    // instead of 110, while one that ends sooner keeps its end.
    freshUntil = std::min(freshUntil, failedAt + UntilNextTry);
    // Goes through a copy, because a reader that is told may read this cell again at once and so
    // change `readers`.
    for (const auto& each : std::vector(readers)) {
        if (const auto reader = each.lock()) reader->OnMissed();
    }
}

namespace {

std::vector<void (*)()>& Memories() {
    // Created at first use, since `PlayersOwn` objects in other source files may register before
    // this one's globals exist.
    static std::vector<void (*)()> memories;
    return memories;
}

int player = 0;
void OnCredentialChanged(const Credential& credential) {
    // A renewed credential of the same player changes nothing here.
    if (std::exchange(player, credential.UserId()) != credential.UserId()) CellBase::ChangePlayer();
}

void Begin() { Credential::CredentialChanged.Add(&OnCredentialChanged); }
ENGINE_PHASE(Engine::Phase::Setup, Begin);
void End() {
    Credential::CredentialChanged.Remove(&OnCredentialChanged);
    player = 0;
    CellBase::ForgetAll();
}
ENGINE_PHASE(Engine::Phase::Teardown, End);

}  // namespace

PlayersOwn::PlayersOwn(void (*forget)()) { Memories().push_back(forget); }

void CellBase::ChangePlayer() {
    for (CellBase* cell = first; cell; cell = cell->next) {
        cell->Invalidate();
        cell->key = 0;
    }
    for (void (*forget)() : Memories()) forget();
}

void CellBase::ForgetAll() {
    for (CellBase* cell = first; cell; cell = cell->next) cell->EndTasks();
    ChangePlayer();
}

}  // namespace Client::SessionData
