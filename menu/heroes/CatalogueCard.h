// `CatalogueCard`: one of the mounts, or one of a map's skins, as a row of its catalogue.
#pragma once

#include "client/session/Found.h"
#include "engine/ui/Text.h"
#include "foundation/Countdown.h"
#include "foundation/Tappable.h"

namespace Menu::Heroes {

/// What the catalogue tells of it.
struct CatalogueItem {
    int id = 0;
    std::string name, description;
    Engine::SpriteRef picture;
    /// Did the back end say whether it is the player's?
    bool isKnown = false;
    /// For good.
    bool isOwned = false;
    bool hasTrialCard = false;
    /// How long it is still lent.
    int trialSeconds = 0;
    int eventId = 0;
    /// Can it still be won in an event?
    bool isInEvent = false;

    /// Looks it up in what the player has. What is lent has a time left.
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
