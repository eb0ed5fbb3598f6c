/*
 * Lets the shopkeeper speak a line letter by letter while two pictures of her fade into each
 * other. ChangeCashierState() picks the line and the picture and starts TypeChat(), which adds one
 * step at a time. A touch is noticed in OnFrame(), which ends the typing and shows the full text.
 * `typing` decides which run may still write, so a new line also ends the old one.
 */
#include "menu/events/collaboration/EventCollaboration1Cashier.h"

#include "client/ClientResourceManager.h"
#include "client/texts/LocalizedData.h"
#include "engine/animation/WidgetTweens.h"
#include "engine/core/Format.h"
#include "engine/ui/Input.h"
#include "engine/ui/Sheet.h"

namespace Menu::Events {

using namespace Engine;

ENGINE_COMPONENT(EventCollaboration1Cashier);
// She stands behind the counter, whatever the screen's shape.
ENGINE_SHEET(EventCollaboration1Cashier, "[cashierChatText]:170 / _ / (cashierImageA+cashierImageB):600");

void EventCollaboration1Cashier::Fields(FieldList& f) {
    f("cashierChatText", cashierChatText)("cashierImageA", cashierImageA)("cashierImageB", cashierImageB);
}

void EventCollaboration1Cashier::CompletePlainly() {
    using Client::ClientResourceManager::LoadSprite;
    cashierImageA->SetSprite(LoadSprite("menu/eventscenery", "CashierWaits"));
    cashierImageB->SetSprite(LoadSprite("menu/eventscenery", "CashierShows"));
    // Both pictures share one place, so the second starts out clear and is only faded in.
    cashierImageB->SetAlpha(0);
}

void EventCollaboration1Cashier::ChangeCashierState(CashierState state, std::string_view rank) {
    // Indexed by the value of CashierState, so the order here must be that of the enum. State 2
    // gives the key "eventcollab1_npc_dailyleaderboardwithrank".
    constexpr const char* Lines[] = {"talk1",
                                     "talk2",
                                     "dailyleaderboardwithrank",
                                     "dailyleaderboardnorank",
                                     "weeklyleaderboardwithrank",
                                     "weeklyleaderboardnorank",
                                     "exchangetoken"};
    constexpr float FadeLength = 0.5f;
    const std::string key = std::string("eventcollab1_npc_") + Lines[std::size_t(state)];
    Forget(TypeChat(
        Fill(Client::LocalizedData::GetLocalizedValue(key), {{"|RANK|", Format("<color=#7997A7>{0}</color>", rank)}})));
    // Relies on the enum's order: values 0 and 1 are the idle ones, and from 2 on the second
    // picture shows.
    const bool isIdle = state <= CashierState::AfterTransaction;
    TweenAlpha(Ref<Graphic>(cashierImageA.Get()), isIdle ? 1 : 0, FadeLength);
    TweenAlpha(Ref<Graphic>(cashierImageB.Get()), isIdle ? 0 : 1, FadeLength);
}

Task<> EventCollaboration1Cashier::TypeChat(std::string chat) {
    constexpr double TypingSpeed = 0.025;
    const auto line = typing.Next();
    // Kept whole, so that OnFrame() can compare with it and jump to the end.
    currentlyTypedText = chat;
    std::string typed;
    cashierChatText->SetText("");
    for (std::size_t i = 0; i < chat.size();) {
        // The next step of the typing: a whole tag, or a letter with all its bytes.
        std::size_t end = chat[i] == '<' ? chat.find('>', i) : i;
        // A '<' without a closing '>' is treated as a plain letter.
        if (end == chat.npos) end = i;
        // Steps past the last byte taken and then over UTF-8 continuation bytes, so no half letter
        // is shown. A two-byte letter at 0 ends at 2, and "<b>" at 0 ends at 3.
        while (++end < chat.size() && (chat[end] & 0xC0) == 0x80) {
        }
        const bool isTag = chat[i] == '<' && end - i > 1;
        typed += chat.substr(i, end - i);
        i = end;
        cashierChatText->SetText(typed);
        // Tags take no time, since the player doesn't see them. Forty letters take one second.
        if (!isTag) co_await GameSeconds(TypingSpeed);
        // After the wait a touch or a newer line may have taken over, and writing on would spoil
        // its text.
        if (!line.IsLatest()) co_return;
    }
}

void EventCollaboration1Cashier::OnFrame(float) {
    if (!Input::PointerWentDown() || cashierChatText->GetText() == currentlyTypedText) return;
    // Has to go with the full text: otherwise the waiting TypeChat() would resume and put its
    // shorter text back.
    typing.Drop();
    cashierChatText->SetText(currentlyTypedText);
}

}  // namespace Menu::Events
