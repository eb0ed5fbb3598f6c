/*
 * Turns a deed into a question, a request and a notice. TryDeed builds the question from the text
 * keys in RowOf, waits for the answer, and sends the request only after a yes. TellDeed shows the
 * notice in a separate call, so a caller can refresh its list first or leave the notice out.
 */
#include "menu/community/friends/PlayerDeeds.h"

#include "client/session/People.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/LowerCase.h"
#include "engine/ui/Text.h"
#include "menu/widgets/Questions.h"

namespace Menu::Community {

using namespace Client::SessionData;
using Client::LocalizedData::GetLocalizedValue;

namespace {

struct Row {
    const char *question, *verb, *notice;
};

// Unblock leaves the switch and takes the row below it, so every path returns a row.
Row RowOf(Deed deed) {
    switch (deed) {
        case Deed::Follow:
            return {"social_doyouwantto", "social_followbutton", "social_follow"};
        case Deed::Unfollow:
            return {"social_areyousureyouwantto", "social_delete", "social_delete"};
        case Deed::Block:
            return {"social_areyousureyouwantto", "social_block", "social_blacklisted"};
        case Deed::Unblock:
            break;
    }
    return {"social_areyousureyouwantto", "social_remove", "social_unblacklist"};
}

/// In lower case, as some of the words are also labels of buttons.
std::string InsideSentence(const char* key) { return Engine::LowerCase(GetLocalizedValue(key)); }

// The same shape as RowOf: a new deed needs a case in both, or it is treated as Unblock.
SocialUpdate Do(Deed deed, int playerId, std::string name) {
    switch (deed) {
        case Deed::Follow:
            return FollowPlayer(playerId, std::move(name));
        case Deed::Unfollow:
            return UnfollowPlayer(playerId, std::move(name));
        case Deed::Block:
            return BlacklistPlayer(playerId);
        case Deed::Unblock:
            break;
    }
    return UnblacklistPlayer(playerId);
}

}  // namespace

Engine::Task<bool> TryDeed(Deed deed, int playerId, std::string name) {
    const Row row = RowOf(deed);
    std::string question = fmt::format("{} {} <color=#D297ED>{}</color>", GetLocalizedValue(row.question),
                                       InsideSentence(row.verb), Engine::Text::Plain(name));
    // Only this question goes on after the name. The question mark is added later, so it ends the
    // sentence for all four deeds.
    if (deed == Deed::Unblock) {
        question += " " + GetLocalizedValue("social_from") + " " + InsideSentence("social_blacklist");
    }
    // Any answer but 1 ends here, before a request is made. The name can be moved afterwards, as
    // the question holds its own copy of the text.
    if (co_await AskConfirmation(question + "?") != 1) co_return false;
    co_return bool(co_await Do(deed, playerId, std::move(name)));
}

void TellDeed(Deed deed, std::string name) {
    ShowNotification(GetLocalizedValue(RowOf(deed).notice) + " " + Engine::Text::Plain(name));
}

}  // namespace Menu::Community
