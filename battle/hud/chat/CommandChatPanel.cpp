/*
 * Offers ready commands for the hero whose object id SetKsatriya passes on. A pressed button
 * reports to its panel, which raises ApplyCooldown, closes itself and sends the command to the
 * server. The static events Shown and ApplyCooldown link the panels: opening one closes the
 * others, and all store the same end of the wait. The buttons learn that end only when a panel is
 * shown.
 */
#include "battle/hud/chat/CommandChatPanel.h"

#include "battle/ClientGameManager.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Clock.h"
#include "engine/ui/Input.h"
#include "engine/ui/Look.h"
#include "engine/ui/Region.h"
#include "engine/ui/Seen.h"
#include "engine/ui/Sheet.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(CommandChatButton);
ENGINE_SHEET(CommandChatButton, "220x80 chatText+cooldownImg");
ENGINE_COMPONENT(CommandChatPanel);
ENGINE_SHEET(CommandChatPanel, "commands0:80 / commands1:80 / commands2:80 / commands3:80");

// ---- One command ----

void CommandChatButton::Fields(FieldList& f) {
    f.Beside<Image>()("cooldownImg", cooldownImg).Optional("quickChatId", quickChatId)("chatText", chatText);
}

void CommandChatButton::CompletePlainly() { Get<Image>()->SetSprite(FindLook("button")); }

void CommandChatButton::OnCreated() {
    chatText->SetText(Client::LocalizedData::GetQCData(quickChatId).chatText);
    UpdateCooldownUI();
}

void CommandChatButton::OnPointerUp(const PointerEvent&) {
    // The exchange stands first so that the press is used up even during the wait. A finger that
    // left the button has already cleared it.
    if (std::exchange(pressed, false) && Clock::Real() > endTime) OnPressed.Raise(targetId, quickChatId);
}

void CommandChatButton::SetCooldownTime(double newEndTime, double maxTime) {
    endTime = newEndTime;
    maxCooldownTime = maxTime;
    UpdateCooldownUI();
}

void CommandChatButton::UpdateCooldownUI() {
    const double left = endTime - Clock::Real();
    // With 1.5 s left of 3, the cover is half full. Afterwards the value is negative and the cover
    // is switched off below. maxCooldownTime starts at 1, so the division also works before the
    // first SetCooldownTime.
    cooldownImg->SetFillAmount(static_cast<float>(left / maxCooldownTime));
    cooldownImg->GetObject().SetActive(left > 0);
}

// ---- All of them ----

void CommandChatPanel::Fields(FieldList& f) {
    f("commands", commands, 4).Optional("commandChatButton", commandChatButton);
}

void CommandChatPanel::CompletePlainly() {
    using enum QuickChatId;
    constexpr QuickChatId Ids[] = {QC601, QC602, QC603, QC604};
    // Ids needs an entry for each command, or the loop would read past its end.
    for (std::size_t i = 0; i < commands.size(); ++i) commands[i]->quickChatId = Ids[i];
}

void CommandChatPanel::OnCreated() {
    // Stored before the panel is ever moved, because ToggleCommandChat measures its shift from
    // here.
    place = GetObject().GetRect()->GetAnchoredPosition();
    GetObject().SetActive(false);
    // Other roles subscribe to nothing, so for them the panel stays hidden.
    if (ClientGameManager::Current()->GetUserRole() != UserRole::Player) return;
    commandChatButton->ButtonUp.Add(this, &CommandChatPanel::ToggleCommandChat);
    for (const auto& command : commands) command->OnPressed.Add(this, &CommandChatPanel::OnCommandChatPressed);
    Shown.Add(this, &CommandChatPanel::OnShow);
    ApplyCooldown.Add(this, [this](double endTime) { cooldownEndTime = endTime; });
}

void CommandChatPanel::SetKsatriya(int objectId) {
    ksatriyaObjectId = objectId;
    for (const auto& command : commands) command->SetTarget(objectId);
}

void CommandChatPanel::ToggleCommandChat() {
    if (ClientGameManager::IsPlayersHero(ksatriyaObjectId)) return;
    const bool opens = !GetObject().IsSelfActive();
    GetObject().SetActive(opens);
    if (!opens) return;
    // Moves the panel down so that the present announcement can still be read.
    const float announced = RegionPanels::FindEnd("announcements") - RegionPanels::FindEnd("score");
    // Starting from place keeps the shifts of repeated openings from adding up. Ends at 140 and
    // 100 move the panel down by 40; a negative difference counts as 0.
    GetObject().GetRect()->SetAnchoredPosition(place - Vec2{0, std::max(0.0f, announced)});
    shownTime = Clock::Real();
    Shown.Raise(this);
}

void CommandChatPanel::OnFrame(float dt) {
    const auto touches = Input::GetTouches();
    // Presses up to shownTime don't count, so the touch that opened the panel can't close it.
    if (touches.empty() || Input::GetLastPress() <= shownTime) return;
    const SceneObject* touched = FindTouched(touches.back().position);
    // The opening button lies outside the panel but counts as part of it. Otherwise its press
    // would close the panel here and its release would open it again.
    const bool isOurs =
        touched && (touched->IsWithin(GetObject()) || touched->IsWithin(commandChatButton->GetObject()));
    if (!isOurs) GetObject().SetActive(false);
}

// Runs in each subscribed panel, including the one that was opened. ApplyCooldown only stores the
// end of the wait, so the buttons have to be given it here.
void CommandChatPanel::OnShow(const CommandChatPanel* panel) {
    constexpr double maxCooldownTime = 3;
    if (panel != this) GetObject().SetActive(false);
    for (const auto& command : commands) command->SetCooldownTime(cooldownEndTime, maxCooldownTime);
}

void CommandChatPanel::OnCommandChatPressed(int targetId, QuickChatId quickChatId) {
    // Has to equal the constant in OnShow, or the cover wouldn't start out full.
    constexpr double maxCooldownTime = 3;
    ApplyCooldown.Raise(Clock::Real() + maxCooldownTime);
    GetObject().SetActive(false);
    ClientGameManager::Current()->server.inputs.SendQuickChatInput(ClientGameManager::GetPlayerKsatriyaObjectId(),
                                                                   quickChatId, targetId);
}

}  // namespace Game
