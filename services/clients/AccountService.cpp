// The operations of the account service that answer with more than a reply and its status.
#include "services/clients/AccountService.h"

#include "services/clients/ErrorCode.h"
#include "services/clients/ReadReply.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Services {

// Looks the code up in a table that is fixed at compile time. The texts aren't unique: 500 and 950
// both read "Invalid item", so a text can't be turned back into its code.
std::string AccountService::ParseErrorCode(int code) {
    static constexpr ErrorCode texts[] = {
        {1, "Success"},
        {100, "Invalid ksatriya"},
        {101, "Owned ksatriya"},
        {200, "Invalid skin"},
        {201, "Skin owned"},
        {202, "Invalid skin part"},
        {203, "Skin part owned"},
        {300, "Invalid rune"},
        {301, "Rune doesn't exist"},
        {302, "Rune 2 doesn't exist"},
        {303, "Rune 1 or rune 2 is equipped"},
        {304, "Runes level are different"},
        {305, "Runes type are different"},
        {306, "Rune 2 level is higher then rune 1"},
        {400, "Invalid equipment"},
        {401, "Slot doesn't exist"},
        {402, "Build doesn't exist"},
        {403, "Mantra doesn't exist"},
        {404, "Yantra doesn't exist"},
        {405, "Yantra page full"},
        {406, "Invalid yantra slot"},
        {407, "Invalid rune type"},
        {408, "Rune already equiped"},
        {409, "Yantra slot locked"},
        {500, "Invalid item"},
        {501, "Not enough coin"},
        {502, "Not enough citrine"},
        {503, "Not enough lotus"},
        {504, "Invalid currency"},
        {701, "Premium status is lower"},
        {900, "Invalid frame"},
        {901, "Owned frame"},
        {902, "Invalid avatar"},
        {903, "Avatar owned"},
        {950, "Invalid item"},
        {951, "Item not owned"},
    };
    return ErrorText(texts, code);
}

// The body of the answer isn't used: success of the request itself is the yes. A refusal and a
// lost connection both give false, and only `status` is left to tell them apart.
Engine::Task<DataReply<bool>> AccountService::Tester() {
    const Answer answer = co_await Exchange(Send(clientProto, Engine::HttpVerb::Get, "api/account/Tester"), LogNothing);
    co_return DataReply<bool>{.text = {}, .data = answer.succeeded, .status = answer.status};
}

// Turns the list of the reply into pairs of item id and rune, with one entry for each id. `places`
// remembers the index at which an id was first put.
Engine::Task<DataReply<AccountService::RuneInventory>> AccountService::GetInventoryRune() {
    DataReply<AccountModel::RuneInventory> reply =
        co_await GetData<AccountModel::RuneInventory>("api/account/Inventory/Rune");
    // Without data there is nothing to convert, so text, status and `read` are passed on and the
    // data stays empty.
    if (!reply.data) co_return DataReply<RuneInventory>{std::move(reply.text), {}, reply.status, reply.read};
    RuneInventory runes;
    std::unordered_map<int, std::size_t> places;
    for (const AccountModel::RuneItemInfo& rune : reply.data->pages()) {
        // The current size is the index that a new entry will get, so this must come before
        // `emplace_back`. For a known id `try_emplace` leaves the old index alone.
        const auto [place, isNew] = places.try_emplace(rune.rune_item_id(), runes.size());
        if (isNew) runes.emplace_back();
        // A repeated id overwrites its entry but keeps the first place: ids 7, 9, 7 give two
        // entries, 7 with the third rune's data and then 9.
        runes[place->second] = {rune.rune_item_id(), rune};
    }
    co_return DataReply<RuneInventory>{reply.data->message(), std::move(runes), reply.status, reply.read};
}

}  // namespace Services
