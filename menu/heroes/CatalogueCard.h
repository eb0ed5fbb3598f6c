// `CatalogueCard`: a mount or a skin of the map, in the list where players choose one.
#pragma once

#include "client/session/Found.h"
#include "engine/ui/Text.h"
#include "foundation/Countdown.h"
#include "foundation/Tappable.h"

namespace Menu::Heroes {

/// A mount or a skin, and whether the player has it.
struct CatalogueItem {
    int id = 0;
    std::string name, description;
    Engine::SpriteRef picture;
    /// Whether the back end could tell if the player has it.
    bool isKnown = false;
    /// Owned for good, not only on trial.
    bool isOwned = false;
    bool hasTrialCard = false;
    /// The seconds until the trial ends.
    int trialSeconds = 0;
    int eventId = 0;
    /// Whether an event that runs now still gives it.
    bool isInEvent = false;

    /// Looks up whether the player owns it. Items with a time left are only on trial.
    template <class List, class Id>
    void SetPossession(const Client::SessionData::Found<List>& owned, Id id) {
        isKnown = bool(owned);
        if (!owned) return;
        const auto own = std::ranges::find_if(*owned, [&](const auto& each) { return (each.*id)() == this->id; });
        isOwned = own != owned->end() && own->duration() < 1;
        trialSeconds = own != owned->end() ? std::max(0, own->duration()) : 0;
    }
};

class CatalogueCard : public Foundation::Tappable {
public:
    Engine::Event<> TrialEnded;

    void SetData(const CatalogueItem& newItem, bool isInUse);
    void SetInUse(bool isInUse);
    void SetSelectedFrame(bool isSelected) { selectedFrame->SetActive(isSelected); }

    const CatalogueItem& GetItem() const { return item; }
    int GetTrialSeconds() const;

    void OnCreated() override;
    void OnDestroyed() override { TrialEnded.Clear(); }
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Image> itemIcon, background;
    Engine::SpriteRef normalBg, selectedBg;
    Engine::Ref<Engine::Text> itemName, itemDesc;
    Engine::Ref<Engine::SceneObject> selectedFrame, haveTrialCard, trialEventLeftIcon, currentEquip, unobtainedLayer;

    CatalogueItem item;
    Engine::DateTime trialEnd;
    Foundation::Countdown countdown;
};

}  // namespace Menu::Heroes
