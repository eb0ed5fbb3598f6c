/*
 * Opens the lines of one category at a time and raises ShowQuickChatEvent with the line that is
 * picked; showing or sending it is left to the listeners. currType names the open category, None
 * while closed, and SetOpen reads it to mark the chosen button, so it has to be set before that
 * call. Picking a line starts a wait in which no list opens, while OnFrame counts it down and
 * updates the covers.
 */
#include "battle/hud/chat/QuickChatInGamePanel.h"

#include "battle/ClientGameManager.h"
#include "client/settings/PersistentLocalData.h"
#include "client/texts/LocalizedData.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Look.h"
#include "engine/ui/Sheet.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(QuickChatInGameSlot);
ENGINE_SHEET(QuickChatInGameSlot, "280x80 chatText");
ENGINE_COMPONENT(QuickChatInGamePanel);
ENGINE_SHEET(QuickChatInGamePanel,
             "@quickchat (qcAttackButton:80 / qcDefenseButton:80 / qcBasicButton:80 / _):80 inGameChatList:304");

// Serves both as the length of the wait and as the buttons' maximum, so that a cover starts out
// full.
static constexpr float maxCooldownTime = 3;

// ---- One line ----

void QuickChatInGameSlot::Fields(FieldList& f) {
    f("chatText", chatText).Beside<Foundation::Button>().Optional("chooseButton", chooseButton);
}

void QuickChatInGameSlot::CompletePlainly() { Get<Image>()->SetSprite(FindLook("button")); }

void QuickChatInGameSlot::Initialize() {
    // A template that binds no chooseButton uses the button beside the slot.
    if (!chooseButton) chooseButton = Get<Foundation::Button>();
    // chatId is read at the time of the press, so UpdateData can change the line without
    // subscribing again.
    chooseButton->ButtonUp.Add(this, [this] { OnChooseChat.Raise(chatId); });
}

void QuickChatInGameSlot::UpdateData(QuickChatId id) {
    chatId = id;
    chatText->SetText(Client::LocalizedData::GetQCData(id).chatText);
}

// ---- All of them ----

void QuickChatInGamePanel::Fields(FieldList& f) {
    f.Beside<Canvas>()("hideTopLeftButton", hideTopLeftButton)("hideHalfRightButton", hideHalfRightButton);
    f("qcAttackButton", categories[0].button)("qcDefenseButton", categories[1].button);
    f("qcBasicButton", categories[2].button)("inGameChatList", inGameChatList, 8);
    f.Optional("qcListCanvas", qcListCanvas);
}

void QuickChatInGamePanel::CompletePlainly() {
    Get<Canvas>()->SetSortingOrder(1);  // a touch beside the list closes it, whatever lies there
    for (const char* icons[] = {"attackIcon", "defenseIcon", "chatIcon"}; const auto& category : categories) {
        // The distance from the start of the array is the index: the second category gives 1 and
        // so "defenseIcon". This needs the loop to go by reference, since a copy would have
        // another address.
        category.button->qcTypeIcon->SetSprite(FindIcon(icons[&category - categories.data()]));
    }
    // Zero offsets stretch the button over the whole area between its anchors, and an alpha of 0
    // keeps it unseen.
    const auto cover = [](Foundation::Button& button, Vec2 from, Vec2 to) {
        button.GetObject().GetRect()->SetAnchors(from, to);
        button.GetObject().GetRect()->SetOffsets({0, 0}, {0, 0});
        button.Get<Image>()->SetColor({0, 0, 0, 0});
    };
    // The two areas together leave out only the lower left quarter, for the stick.
    cover(*hideTopLeftButton, {0, 0.5f}, {0.5f, 1});
    cover(*hideHalfRightButton, {0.5f, 0}, {1, 1});
}

void QuickChatInGamePanel::OnCreated() {
    const auto& stored = Client::PersistentLocalData::QuickChat();
    // The lines are copied once, so a later change to the stored choice doesn't reach this panel.
    categories[0].lines = stored.listQCAttack;
    categories[1].lines = stored.listQCDefense;
    categories[2].lines = stored.listQCBasic;
    for (const auto& slot : inGameChatList) {
        slot->Initialize();
        slot->OnChooseChat.Add(this, &QuickChatInGamePanel::ChooseChatEventHandler);
    }
    for (const Category& category : categories) {
        category.button->SetMaxCooldown(maxCooldownTime);
        // The reference outlives the loop because it points into the member array, not at a local
        // copy.
        category.button->ButtonUp.Add(this, [this, &category] { RefreshQcList(category); });
    }
    for (const auto& button : {hideTopLeftButton, hideHalfRightButton}) {
        button->ButtonUp.Add(this, &QuickChatInGamePanel::Close);
    }
    ClientGameManager::Current()->GameFinished.Add(this, [this] { GetObject().SetActive(false); });
    // Goes through Close so that the buttons get their plain look as well, not only the list its
    // hidden state.
    Close();
    CooldownButton();
}

void QuickChatInGamePanel::RefreshQcList(const Category& category) {
    // Tested before the wait: a second press on the open category closes the list.
    if (category.type == currType) return Close();
    if (cooldownTime > 0) return;
    currType = category.type;
    for (std::size_t i = 0; i < std::min(inGameChatList.size(), category.lines.size()); ++i) {
        inGameChatList[i]->UpdateData(category.lines[i]);
    }
    SetOpen(true);
}

void QuickChatInGamePanel::Close() {
    // Has to be cleared before SetOpen, which would otherwise leave the last category's button
    // looking chosen.
    currType = QuickChatType::None;
    SetOpen(false);
}

void QuickChatInGamePanel::SetOpen(bool on) {
    if (qcListCanvas) qcListCanvas->SetActive(on);
    for (const auto& slot : inGameChatList) slot->GetObject().SetActive(on);
    for (const auto& button : {hideTopLeftButton, hideHalfRightButton}) button->GetObject().SetActive(on);
    for (const Category& category : categories) {
        category.type == currType ? category.button->Activate() : category.button->Deactivate();
    }
}

// ---- What is said ----

void QuickChatInGamePanel::ChooseChatEventHandler(QuickChatId chatId) {
    cooldownTime = maxCooldownTime;
    // Covers the buttons at once instead of a frame later.
    CooldownButton();
    ShowQuickChatEvent.Raise(ClientGameManager::GetPlayerKsatriyaObjectId(), chatId);
    Close();
}

void QuickChatInGamePanel::OnFrame(float dt) {
    if (cooldownTime <= 0) return;
    // Stopping at exactly 0 lets the call below run once more and take the covers off; from the
    // next frame on, the method returns early.
    cooldownTime = std::max(cooldownTime - dt, 0.0f);
    CooldownButton();
}

void QuickChatInGamePanel::CooldownButton() {
    for (const Category& category : categories) category.button->SetDelay(cooldownTime > 0, cooldownTime);
}

}  // namespace Game
