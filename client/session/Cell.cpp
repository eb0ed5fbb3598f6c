#include "client/session/Cell.h"

#include "engine/core/App.h"

namespace Client::SessionData {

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

void CellBase::ForgetAll() {
    for (CellBase* cell = first; cell; cell = cell->next) {
        cell->EndTasks();
        cell->Invalidate();
        cell->key = 0;
    }
}

namespace {
void ForgetCells() { CellBase::ForgetAll(); }
ENGINE_PHASE(Engine::Phase::Teardown, ForgetCells);
}  // namespace

}  // namespace Client::SessionData
