/*
 * Subscribes the commands of PlayerInputs to the events of the controls on the screen. One generic
 * helper finds a control by the class that its event belongs to, and small lambdas adapt the
 * events whose arguments differ from a command's. It has to run when the controls exist, because
 * one that isn't found is passed over silently and isn't tried again.
 */
#include "battle/PlayerControls.h"

#include "battle/ClientGameManager.h"
#include "battle/hud/chat/QuickChatInGamePanel.h"
#include "battle/hud/minimap/MinimapPingControl.h"
#include "battle/hud/settings/GeneralSettingsController.h"
#include "battle/hud/shop/ShopManager.h"
#include "battle/hud/status/DeadUIManager.h"
#include "battle/input/ArtifactInput.h"
#include "battle/input/AttackInput.h"
#include "battle/input/MantraInput.h"
#include "battle/input/MovementJoystick.h"
#include "battle/input/SkillInput.h"
#include "battle/input/buttons/RaksatriyaChooserButton.h"
#include "client/settings/PersistentLocalData.h"
#include "engine/scene/Scene.h"

namespace Game {

void ConnectControls(PlayerInputs& inputs) {
    using Engine::Event;
    // Checked before the first subscription, so a throw leaves nothing half connected.
    if (!Engine::Scenes::FindFirst<AttackInput>()) throw std::runtime_error("There are no attack buttons");

    // The pointer to the event gives both the control's class and the argument types, so calls
    // needn't name them. Only the first control of a class is connected.
    const auto connect = [&]<class Control, class... Args>(Event<Args...> Control::*event, auto command) {
        Control* control = Engine::Scenes::FindFirst<Control>();
        // The settings are on a page that opens later.
        if (!control) control = Engine::Scenes::FindFirst<Control>(true);
        if (control) (control->*event).Add(&inputs, command);
    };
    // Makes the handler for one end of a press: attack(true) for its start, attack(false) for its
    // end. The target priority is read when the event fires, so a setting changed during the
    // battle counts from the next press.
    const auto attack = [&inputs](bool begins) {
        return [&inputs, begins](AttackButtonType type) {
            inputs.SendAttackInput(begins, type, Client::PersistentLocalData::Settings().targetPriority);
        };
    };
    // These three forward whatever an event carries, so events with different arguments share one
    // lambda. Which call of SendSkillInput fits is settled for each event at compile time.
    const auto castSkill = [&inputs](auto... aim) { inputs.SendSkillInput(aim...); };
    const auto castMantra = [&inputs](auto... aim) { inputs.SendMantraInput(aim...); };
    const auto useArtifact = [&inputs](auto... target) { inputs.SendArtifactInput(target...); };

    connect(&MovementJoystick::JoystickMoved, &PlayerInputs::SendMovementInput);
    connect(&AttackInput::AttackInputStart, attack(true));
    connect(&AttackInput::AttackInputEnd, attack(false));

    connect(&SkillInput::SkillInputPressed, &PlayerInputs::SendSkillPressInput);
    connect(&SkillInput::SkillInputCanceled, &PlayerInputs::SendSkillCancelInput);
    connect(&SkillInput::SkillInputReleased, castSkill);
    connect(&SkillInput::SkillInputDirected, castSkill);
    connect(&SkillInput::SkillInputDirectedTarget, castSkill);
    connect(&SkillInput::SkillInputSelected, castSkill);
    connect(&SkillInput::SkillLevelUp, &PlayerInputs::SendSkillInputLevelUp);
    connect(&MantraInput::Released, castMantra);
    connect(&MantraInput::Directed, castMantra);
    connect(&MantraInput::DirectedTarget, castMantra);
    connect(&MantraInput::Selected, castMantra);
    connect(&ArtifactInput::SelectedTarget, useArtifact);
    connect(&ArtifactInput::Selected, useArtifact);
    connect(&RaksatriyaChooserButton::RaksatriyaChooseEvent, &PlayerInputs::SendRaksatriyaChooseInput);

    connect(&ShopManager::EquipmentBuy, &PlayerInputs::SendEquipmentBuyInput);
    connect(&ShopManager::EquipmentSell, &PlayerInputs::SendEquipmentSellInput);
    connect(&DeadUIManager::BuybackEvent, &PlayerInputs::SendBuybackInput);
    connect(&QuickChatInGamePanel::ShowQuickChatEvent,
            [&inputs](int senderId, QuickChatId chatId) { inputs.SendQuickChatInput(senderId, chatId); });
    connect(&MinimapPingControl::MapPinged, &PlayerInputs::SendMinimapPingInput);
    connect(&GeneralSettingsController::SurrenderGameEvent, &PlayerInputs::SendSurrenderGameInput);
    // Looks up the manager when the player leaves, not while connecting.
    connect(&GeneralSettingsController::LeaveGameEvent, [] { ClientGameManager::Current()->LeaveMatch(); });
}

}  // namespace Game
