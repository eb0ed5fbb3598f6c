// `PersonalOfferController`: the list of the offers made to this player.
#pragma once

#include "client/analytics/OfferService.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/ExtendedScrollRect.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"

namespace Menu::Shell {

// A row carries its offer's id out through ShowOfferClicked, so it needs no reference to the
// screen or the manager.
class OfferItem : public Engine::Component {
public:
    Engine::Event<int> ShowOfferClicked;
    // Set by SetData and raised on a press; 0 until then.
    int OfferId = 0;

    void SetData(const Client::Offer& offer);
    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Text> title, count;
    Engine::Ref<Foundation::Button> showOfferButton;
    Engine::Ref<Engine::Image> newIcon;
};

class PersonalOfferController : public Foundation::MenuController {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    // Gives the manager the host for offers before the rows are filled; ShowOffer depends on that
    // order.
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnHidden(const std::string& path) override { scrollRect->SetEnabled(false); }
    void OnUnhidden(const std::string& path) override { scrollRect->SetEnabled(true); }
    void OnClosed(const std::string& path) override;

private:
    // Can run at any time: it places a row for each offer held, trims the rest and shows
    // noOfferIndicator when there are none.
    void ShowList();
    Engine::Task<> ShowOffer(int offerId);
    void OnOfferClosed(const std::string& action);
    // Takes a copy of the action because it outlives the event that brought it. An empty action
    // opens no other menu.
    Engine::Task<> FetchAgain(std::string action);

    Engine::Ref<Engine::SceneObject> tpPersonalizedOfferController, showOfferUI;
    // Empty until an offer has been shown, so test it before removing the Closed handler.
    Engine::Ref<Client::OfferDisplay> offerShowed;
    Engine::Ref<Engine::Text> noOfferIndicator;
    Engine::Ref<OfferItem> offerPrefab;
    Engine::Ref<Foundation::ExtendedScrollRect> scrollRect;
    Foundation::KeyedRows<int, OfferItem> offerList;
};

}  // namespace Menu::Shell
