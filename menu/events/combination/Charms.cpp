/*
 * Picks the event's items out of the inventory and puts their pictures, counts and remaining time
 * into texts. It relies on the item ids following one another: CountThings keeps a range of ids,
 * and ShowThings loads one picture per id in rising order, so that a picture's index equals
 * GetThingNumber of its item.
 */
#include "menu/events/combination/Charms.h"

#include "client/ClientResourceManager.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu::Events {

using namespace Engine;

OwnedThings CountThings(const Client::SessionData::ListOf<trivanta::services::account::model::ItemSingle>& inventory) {
    OwnedThings owned;
    for (const auto& item : inventory) {
        // Goes on to DrawTicket, past the last item that ShowThings has a picture for.
        if (item.item_id() >= int(FirstThing) && item.item_id() <= int(DrawTicket)) owned[item.item_id()] = item.qty();
    }
    return owned;
}

void ShowThings(Text& text) {
    std::vector<SpriteRef> pictures;
    for (int item = int(FirstThing); item <= int(BoughtThing); ++item) {
        pictures.push_back(Client::ClientResourceManager::LoadItemSprite(item, Client::ItemType::Item));
    }
    text.SetSprites(std::move(pictures));
}

std::string GetCountText(int owned, int needed) {
    // 3 of 5 colors only the "3" red; 5 of 5 colors all of "5/5" blue.
    return Format(owned < needed ? "<color=#EF5D5D>{0}</color>/{1}" : "<color=#66DBEE>{0}/{1}</color>", owned, needed);
}

// The callback keeps the pointer `words`, not a copy of the key, so the key has to outlive the
// countdown, as a literal does.
void ShowPeriod(Foundation::Countdown& countdown, const Ref<Text>& text, DateTime end, const char* words) {
    text->GetObject().SetActive(end > DateTime::UtcNow());
    countdown.Start(end, Foundation::Countdown::Step::Minute, [text, words](TimeSpan left) {
        // The countdown can outlive the text.
        if (!text) return;
        text->SetText(Fill(Client::LocalizedData::GetLocalizedValue(words),
                           {{"|DAY|", left.Days()}, {"|HOUR|", left.Hours()}, {"|MINUTE|", left.Minutes()}}));
    });
}

}  // namespace Menu::Events
