#include "client/session/Cell.h"

#include "engine/core/App.h"
#include "engine/ui/Input.h"

namespace Client::SessionData {

using Services::Credential;

CellBase::~CellBase() {
    CellBase** link = &first;
    while (*link != this) link = &(*link)->next;
    *link = next;
}

void CellBase::Invalidate(ItemType kind) {
    for (CellBase* cell = first; cell; cell = cell->next) {
        if (kind != ItemType::NONE && cell->holds == kind) cell->Invalidate();
    }
}

void CellBase::DoubtAll() {
    for (CellBase* cell = first; cell; cell = cell->next) cell->Doubt();
}

bool CellBase::IsWantedAnew(double failedAt) {
    if (failedAt == 0) return false;
    if (Engine::Input::GetLastPress() > failedAt) return true;
    ++oldAnswers;  // the next one gets what was known before, too
    return false;
}

namespace {

std::vector<void (*)()>& Memories() {
    static std::vector<void (*)()> memories;
    return memories;
}

int player = 0;
void OnCredentialChanged(const Credential& credential) {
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
