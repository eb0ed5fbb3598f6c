/*
 * Turns one log entry into a line of text. `SetData` starts `Write`, which picks the localized
 * text for the kind of entry, reads the JSON parameters and lets `Describe` word the item. The
 * item's name has to be waited for, so the content goes through `LateText` and may come later than
 * the time beside it.
 */
#include "menu/events/combination/EventType5LogListItem.h"

#include "client/ids/EventIds.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/core/Json.h"
#include "engine/ui/Sheet.h"
#include "menu/events/combination/Charms.h"
#include "menu/widgets/MenuUtility.h"
#include "menu/widgets/items/ItemTexts.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Menu::Events {

using namespace Client;
using Engine::Fill, Engine::Format, Engine::Json, Engine::Text;

ENGINE_COMPONENT(EventType5LogListItem);
ENGINE_SHEET(EventType5LogListItem, "contentText:3 timestampText:1");

namespace {

constexpr char Gold[] = "<color=#FFCF4C>{0}</color>";

/// "2 Rain Bells", with a picture for the event's own items. Empty for items without a name.
Engine::Task<std::string> Describe(QuantitativeItem item) {
    // Other types give an empty text, which `Write` takes as a sign to leave `{item}` unfilled.
    if (item.itemType != ItemType::Currency && item.itemType != ItemType::Item && item.itemType != ItemType::Box) {
        co_return "";
    }
    // The name is made plain before the colour and sprite tags are put around it, so that step
    // doesn't touch the tags added here.
    const std::string name = Text::Plain(co_await GetItemName(item)), amount = Format(Gold, item.qty);
    if (item.itemType != ItemType::Item || !IsThing(item.itemId)) co_return Format("{0} {1}", amount, name);
    co_return Format("{0} <sprite index={1}> {2}", amount, GetThingNumber(item.itemId), name);
}

/// The amount and the item are filled into the log's text. Any other parameter replaces the text.
Engine::Task<std::string> Write(int log, std::string parameters, Game::KsatriyaId hero) {
    std::string content =
        LocalizedData::GetEventCombinationLogString(EventCombinationLogId(log), LocalizedParameter::Content);
    // Starts empty, so an entry without an `item_id` keeps the number 0 and no item is looked up.
    QuantitativeItem item{};
    const Json document = Json::Parse(parameters);
    for (const auto& [key, value] : document.Members()) {
        if (key == "amount") {
            item.qty = value.ToInt();
        } else if (key == "item_id") {
            item.itemId = value.ToInt();
        } else if (key == "item_type") {
            item.itemType = ItemType(value.ToInt());
        } else {
            content = Text::Plain(value.ToText());
        }
    }
    // For an amount of 2 and an item called Bell that isn't one of the event's own, this gives a
    // coloured 2, a space and Bell.
    const std::string thing = item.itemId != 0 ? co_await Describe(item) : "";
    const std::string name = LocalizedData::GetKsatriyaString(hero, LocalizedParameter::Name);
    if (!thing.empty()) content = Fill(content, {{"{item}", thing}});
    // Filled last, so that the hero's name also gets into a text that came from the parameters.
    co_return Fill(content, {{"{ksa-name}", Format(Gold, name)}});
}

}  // namespace

void EventType5LogListItem::OnCreated() { ShowThings(*contentText); }

void EventType5LogListItem::SetData(const EventModel::EventLogItem& info, Game::KsatriyaId currentKsatriyaId) {
    // `Write` takes the parameters as its own string because it can still be waiting after `info`
    // is gone.
    contentText.Fill(Write(info.log(), info.paremeter(), currentKsatriyaId),
                     [](const std::string& text) { return text; });
    timestampText->SetText(MenuUtility::GetTimeAgo(Engine::DateTime(info.timestamp())));
}

}  // namespace Menu::Events
