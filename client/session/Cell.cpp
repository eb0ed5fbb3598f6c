#include "client/session/Cell.h"

#include "engine/core/App.h"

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

void CellBase::ForgetAll() {
    for (CellBase* cell = first; cell; cell = cell->next) {
        cell->EndTasks();
        cell->Invalidate();
        cell->key = 0;
    }
}

void CellBase::ChangePlayer() {
    for (CellBase* cell = first; cell; cell = cell->next) {
        cell->Invalidate();
        cell->key = 0;
    }
}

namespace {

std::vector<void (*)()>& Memories() {
    static std::vector<void (*)()> memories;
    return memories;
}
void ForgetMemories() {
    for (void (*forget)() : Memories()) forget();
}

int player = 0;
void OnCredentialChanged(const Credential& credential) {
    if (std::exchange(player, credential.UserId()) == credential.UserId()) return;
    CellBase::ChangePlayer();
    ForgetMemories();
}

void Begin() { Credential::CredentialChanged.Add(&OnCredentialChanged); }
ENGINE_PHASE(Engine::Phase::Setup, Begin);
void End() {
    Credential::CredentialChanged.Remove(&OnCredentialChanged);
    player = 0;
    CellBase::ForgetAll();
    ForgetMemories();
}
ENGINE_PHASE(Engine::Phase::Teardown, End);

}  // namespace

PlayersOwn::PlayersOwn(void (*forget)()) { Memories().push_back(forget); }

}  // namespace Client::SessionData
