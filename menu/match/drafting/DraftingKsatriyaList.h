// `DraftingKsatriyaList`: the base of the lists from which a player picks a hero. The kind of draft decides which
// heroes are there.
#pragma once

#include <map>

#include "client/session/Found.h"
#include "engine/core/Wait.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/ScrollRect.h"
#include "foundation/Busy.h"
#include "menu/match/drafting/DraftingKsatriyaListItem.h"
#include "services/schemas/AccountServiceModel.fwd.h"

namespace Menu::Match {

class DraftingKsatriyaList : public Engine::Component, public Engine::IPlainTemplate {
protected:
    using Item = DraftingKsatriyaListItem;

public:
    Engine::Event<Game::KsatriyaId> KsatriyaSelected;

    virtual void Show() { canvas->SetEnabled(true); }
    void Hide() { canvas->SetEnabled(false); }
    /// Heroes can be chosen while the player's pick isn't locked.
    void UpdateLockState(bool state);
    /// Shows a loading sign on that hero until the end of the scope: he is being chosen.
    auto BeginChoosing(Game::KsatriyaId hero) {
        if (const Item* item = Find(hero)) loading->GetObject().SetParent(&item->GetObject(), false);
        return loading->Begin();
    }

    void OnCreated() override;
    void OnDestroyed() override { KsatriyaSelected.Clear(); }
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    using OwnedKsatriya = Client::SessionData::ListOf<trivanta::services::account::model::KsatriyaInfo>;

    /// How the player may use a hero. Heroes that are free this week or on trial can only be used in matches for fun.
    static KsatriyaState StateOf(int hero, bool isForFun, const OwnedKsatriya& owned,
                                 const Client::SessionData::ListOf<int>& free);
    void Add(Game::KsatriyaId hero, KsatriyaState state);
    /// None when the hero isn't in the list.
    Item* Find(Game::KsatriyaId hero) const;
    /// Moves the frame of the player's pick to this item; none hides it.
    void Mark(Item* item);
    void ScrollToTop();

    /// Repeats a request until it succeeds: without these answers nobody could choose a hero.
    template <class T>
    Engine::Task<Client::SessionData::Found<T>> UntilFound(Engine::Task<Client::SessionData::Found<T>> (*ask)()) {
        constexpr int Pause = 1000;
        for (;;) {
            auto found = co_await ask();
            if (found) co_return found;
            co_await Engine::RealTime(Pause);
        }
    }

    std::map<Game::KsatriyaId, Engine::Ref<Item>> ksatriyaList;

private:
    Engine::Ref<Engine::Canvas> canvas;
    Engine::Ref<Engine::ScrollRect> scrollRect;
    Engine::Ref<Engine::SceneObject> parent, selectedIndicator;
    Engine::Ref<Item> ksatriyaPrefab;
    Engine::Ref<Foundation::Busy> loading;
};

}  // namespace Menu::Match
