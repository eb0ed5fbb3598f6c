// `DesktopControls`: lets a player use mouse and keyboard in place of the touch controls. They act through the same
// inputs; an input that the scene doesn't have isn't offered.
//
// On the controls the mouse acts as a finger; elsewhere the hero follows it. Skills and mantras are cast when their key
// is released: at an enemy hero next to the mouse, or else towards the mouse.
#include "battle/ClientGameManager.h"
#include "battle/Slot.h"
#include "battle/hud/chat/QuickChatInGamePanel.h"
#include "battle/hud/minimap/Minimap.h"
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
#include "battle/input/buttons/SkillButtonManager.h"
#include "battle/views/KsatriyaView.h"
#include "battle/views/abilities/MantraView.h"
#include "battle/views/abilities/SkillView.h"
#include "client/settings/PersistentLocalData.h"
#include "client/texts/Translation.h"
#include "engine/render/Camera.h"
#include "engine/render/Window.h"
#include "engine/scene/Component.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Input.h"
#include "engine/ui/Seen.h"
#include "engine/ui/Text.h"
#include "game/abilities/Mantra.h"
#include "game/abilities/ShopAssistant.h"
#include "game/abilities/Skill.h"
#include "game/tables/SkillData.h"
#include "game/targeting/Target.h"

namespace Game {

using namespace Engine;

// Each frame runs the hint's timer, steers the own hero and then goes through the `keys` table,
// whose rows hold functions for press, hold and release. These raise the events of the touch
// inputs or call their methods, so the code behind the inputs serves both ways of playing. Without
// an own hero only the hint works.
class DesktopControls : public Component {
public:
    void OnStarted() override;
    void OnFrame(float dt) override;
    void Fields(FieldList& f) override { f("hint", hint); }

private:
    struct KeyRow;
    static const KeyRow keys[];

    /// The way from the hero to the mouse, on the map.
    Vec2 FindAim(const KsatriyaView& hero) const;
    void Steer(const KsatriyaView& hero);

    /// Shows the list of keys for that many seconds.
    void ShowHint(float seconds);

    Ref<Text> hint;
    float hintTime = 0;  // seconds until the hint is hidden
    // The direction last given to the joystick, not the one of the last frame; `Steer` compares
    // with it.
    Vec2 direction{0, 0};
    bool isDown = false;      // a mouse button
    bool isOnGround = false;  // it was pressed beside the controls
};

ENGINE_COMPONENT(DesktopControls);

namespace {

// Looks the input up anew at each call and does nothing if the scene has none, so callers need no
// check of their own.
template <class Input, class Use>
void With(Use use) {
    if (Input* input = Scenes::FindFirst<Input>()) use(*input);
}

/// Turns a way into an aim: the length 1 is the full range, and the most.
Vec2 InRange(Vec2 aim, float range) {
    // Ranges are in hundredths of a map unit: with a range of 600, an aim of (3, 0) gives 0.5, and
    // (9, 0) gives 1.5, which is cut to 1. Without a range only the direction counts, at full
    // length.
    const Vec2 part = range > 0 ? aim / (range / 100) : Normalize(aim);
    return Length(part) > 1 ? Normalize(part) : part;
}

/// The object id of the unit next to a place, or 0.
int FindTargetAt(Vec2 place, const IView& hero, bool isForAllies) {
    constexpr float Reach = 300;  // in centimetres
    // Either way only living units count.
    const auto filter = isForAllies ? ObjectFilterFlag::AllyKsatriya : ObjectFilterFlag::EnemyUnit;
    const auto* unit =
        Target::GetNearest<IPosition>(place, Reach, hero.GetFaction(), filter | ObjectFilterFlag::Alive, true);
    return unit ? unit->GetObjectId() : 0;
}

/// The first item of the chosen build that the hero can get a part of now.
EquipmentId FindNextItem(const KsatriyaView& hero, const Player& player) {
    using namespace Client::PersistentLocalData;
    const KsatriyaId id = hero.GetOriginalId();
    const std::vector<EquipmentId>& owned = hero.GetModel().equipmentList.GetItems();
    for (const EquipmentId wanted : GetEquipmentBuild(id, GetEquipmentBuildSelectedIndex(id)).build) {
        if (std::ranges::count(owned, wanted)) continue;
        // A wanted item may need several parts, so one call returns a single part that can be
        // bought now, and further calls work towards the rest.
        for (const EquipmentId part : ShopAssistant::GetEquipmentRemainingRequirement(owned, wanted)) {
            if (ShopAssistant::IsEquipmentBuyable(player, part)) return part;
        }
        // Stops at the first item that isn't owned. If that one can't be paid yet, the result is
        // NONE, even if a later item of the build could be bought.
        break;
    }
    return EquipmentId::NONE;
}

}  // namespace

// One key and what it does. The actions are plain function pointers, so they can't capture
// anything: the slot or attack type has to be a template argument, and the hero and the aim are
// handed in.
struct DesktopControls::KeyRow {
    Key key;
    /// Empty when the row before describes this key, too.
    const char* help;
    // Rows fill the actions by position: press, release, hold. An action left out stays null and
    // is skipped by `OnFrame`.
    void (*press)(KsatriyaView& hero, Vec2 aim) = nullptr;
    void (*release)(KsatriyaView& hero, Vec2 aim) = nullptr;
    /// Called in each frame while the key is held.
    void (*hold)(KsatriyaView& hero, Vec2 aim) = nullptr;
};

namespace {

template <AttackButtonType Type>
void BeginAttack(KsatriyaView&, Vec2) {
    With<AttackInput>([](AttackInput& input) { input.AttackPressed(Type); });
}
// One function serves all three attack keys, because `AttackEnd` takes no type and ends the one
// pressed last.
void EndAttack(KsatriyaView&, Vec2) {
    With<AttackInput>([](AttackInput& input) { input.AttackEnd(); });
}

template <int slot>
void PressSkill(KsatriyaView& hero, Vec2) {
    const auto* skill = FindInSlot<SkillView>(hero.GetModel().skillSlot, slot);
    // An empty slot, or a skill that can't be cast now, sends no press.
    if (!skill || skill->CanCast(false) != SkillUsageState::NoAbnormalities) return;
    const bool isCharging = skill->GetActivationType() == SkillActivationType::Charging;
    With<SkillInput>([&](SkillInput& input) { input.SkillInputPressed.Raise(slot, isCharging); });
}
template <int slot>
void AimSkill(KsatriyaView& hero, Vec2 aim) {
    // Runs in each frame while the key is held, so the shown aim follows the mouse even if the
    // hero walks.
    const Vec2 part = InRange(aim, SkillData::GetFloat(hero.GetSkillId(slot), SkillParameter::Range));
    With<SkillInput>([&](SkillInput& input) { input.SkillInputJoystickMoved.Raise(slot, part.x, part.y); });
}
template <int slot>
void CastSkill(KsatriyaView& hero, Vec2 aim) {
    const auto* skill = FindInSlot<SkillModel>(hero.GetModel().skillSlot, slot);
    if (!skill) return;
    const auto filter = SkillData::GetEnum<ObjectFilterFlag>(skill->skillId, SkillParameter::TargetFilter);
    // The aim starts at the hero, so adding his position gives the mouse's place: hero (10, 5) and
    // aim (4, 0) give (14, 5). The uncut aim is used, so the search is around the mouse even
    // beyond the skill's range. Skills whose filter has the Ally flag look for an allied hero.
    const int target = FindTargetAt(hero.GetModel().position + aim, hero, HasFlag(filter, ObjectFilterFlag::Ally));
    const Vec2 part = InRange(aim, SkillData::GetFloat(skill->skillId, SkillParameter::Range));
    // A target of 0 leaves only the aim to go by. The aim is already on the map, so it isn't
    // turned for the team as in `Steer`.
    With<SkillInput>([&](SkillInput& input) { input.SkillInputDirectedTarget.Raise(slot, part.x, part.y, target); });
}
template <int slot>
void RaiseSkill(KsatriyaView&, Vec2) {
    With<SkillButtonManager>([](SkillButtonManager& buttons) { buttons.Learn(slot); });
}
template <int slot>
void PressMantra(KsatriyaView& hero, Vec2) {
    const auto* mantra = FindInSlot<MantraView>(hero.GetModel().mantraSlot, slot);
    // A positive time means that the cooldown still runs; then, or with an empty slot, no press is
    // sent.
    if (!mantra || GameApplication::Current()->GetTimeUntil(mantra->GetCooldownFinishedTimestamp()) > 0) return;
    With<MantraInput>([](MantraInput& input) { input.Pressed.Raise(slot); });
}
template <int slot>
void AimMantra(KsatriyaView& hero, Vec2 aim) {
    const Vec2 part = InRange(aim, MantraData::GetFloat(hero.GetMantraId(slot), MantraParameter::Range));
    With<MantraInput>([&](MantraInput& input) { input.JoystickMoved.Raise(slot, part.x, part.y); });
}
template <int slot>
void CastMantra(KsatriyaView& hero, Vec2 aim) {
    const auto* mantra = FindInSlot<MantraModel>(hero.GetModel().mantraSlot, slot);
    if (!mantra) return;
    const auto filter = MantraData::GetEnum<ObjectFilterFlag>(mantra->mantraId, MantraParameter::TargetFilter);
    // As for skills, the search is around the mouse, and the mantra's own filter chooses between
    // allies and enemies.
    const int target = FindTargetAt(hero.GetModel().position + aim, hero, HasFlag(filter, ObjectFilterFlag::Ally));
    const Vec2 part = InRange(aim, MantraData::GetFloat(mantra->mantraId, MantraParameter::Range));
    With<MantraInput>([&](MantraInput& input) { input.DirectedTarget.Raise(slot, part.x, part.y, target); });
}

}  // namespace

// The order of the rows is also the order of the help, whose texts are joined as they stand:
// commas and line breaks at their ends shape the list. Each text is handed to `Translate`, so a
// changed text needs its translation to follow.
const DesktopControls::KeyRow DesktopControls::keys[] = {
    {Key::Space, "<b>Space F G</b> attack heroes, minions, buildings\n", BeginAttack<AttackButtonType::Ksatriya>,
     EndAttack},
    {Key::F, "", BeginAttack<AttackButtonType::MinionCreep>, EndAttack},
    {Key::G, "", BeginAttack<AttackButtonType::Building>, EndAttack},
    {Key::Digit1, "<b>1 2 3</b> skills, ", PressSkill<0>, CastSkill<0>, AimSkill<0>},
    {Key::Digit2, "", PressSkill<1>, CastSkill<1>, AimSkill<1>},
    {Key::Digit3, "", PressSkill<2>, CastSkill<2>, AimSkill<2>},
    {Key::Z, "<b>Z X C</b> learn them, ", RaiseSkill<0>},
    {Key::X, "", RaiseSkill<1>},
    {Key::C, "", RaiseSkill<2>},
    {Key::Digit4, "<b>4 5 6</b> mantras\n", PressMantra<0>, CastMantra<0>, AimMantra<0>},
    {Key::Digit5, "", PressMantra<1>, CastMantra<1>, AimMantra<1>},
    {Key::Digit6, "", PressMantra<2>, CastMantra<2>, AimMantra<2>},
    {Key::B, "<b>B</b> buy, ",
     [](KsatriyaView& hero, Vec2) {
         // Each press buys at most one part, so a larger item takes several.
         const EquipmentId item = FindNextItem(hero, *ClientGameManager::CurrentPlayer());
         if (item != EquipmentId::NONE) With<ShopManager>([&](ShopManager& shop) { shop.BuyEquipment(item); });
     }},
    {Key::V, "<b>V</b> artifact, ",
     [](KsatriyaView&, Vec2) { With<ArtifactInput>([](ArtifactInput& input) { input.Selected.Raise(); }); }},
    {Key::R, "<b>R</b> buy back\n",
     [](KsatriyaView& hero, Vec2) {
         With<DeadUIManager>([&](DeadUIManager& panel) { panel.BuybackEvent.Raise(hero.GetObjectId()); });
     }},
    {Key::K, "<b>K</b> transform, ",
     [](KsatriyaView& hero, Vec2) {
         const int id = hero.GetObjectId();
         With<RaksatriyaChooserButton>(
             [id](RaksatriyaChooserButton& button) { button.RaksatriyaChooseEvent.Raise(id, id); });
     }},
    {Key::T, "<b>T</b> greet, ",
     [](KsatriyaView& hero, Vec2) {
         With<QuickChatInGamePanel>([&](QuickChatInGamePanel& panel) {
             panel.ShowQuickChatEvent.Raise(hero.GetObjectId(), QuickChatId::QC001);
         });
     }},
    {Key::P, "<b>P</b> call the team, ",
     [](KsatriyaView& hero, Vec2) {
         // The ping marks the hero's own place, not the mouse. The minimap converts that place, so
         // without one nothing is sent.
         const auto* map = Scenes::FindFirst<Minimap>();
         With<MinimapPingControl>([&](MinimapPingControl& control) {
             if (!map) return;
             control.MapPinged.Raise(hero.GetObjectId(), map->ToMap(hero.GetModel().position), PingState::Gather);
         });
     }},
    {Key::H, "<b>H</b> these keys, "},
    {Key::U, "<b>U</b> give up",
     [](KsatriyaView&, Vec2) {
         With<GeneralSettingsController>(
             [](GeneralSettingsController& panel) { panel.SurrenderGameEvent.Raise(true); });
     }},
};

void DesktopControls::OnStarted() {
    // Walking has no row in the table, because `Steer` reads those keys itself; its help is put in
    // front here.
    std::string text = Client::Translate("<b>Mouse, WASD</b> or <b>arrows</b> walk\n");
    for (const KeyRow& row : keys) text += Client::Translate(row.help);
    hint->SetText(text);
    constexpr float First = 20;
    ShowHint(Window::HasKeyboard() ? First : 0);  // pictures show the game as on a phone
}

void DesktopControls::ShowHint(float seconds) {
    hintTime = seconds;
    hint->GetObject().GetParent()->SetActive(seconds > 0);  // together with its background
}

void DesktopControls::OnFrame(float dt) {
    constexpr float Again = 8;
    // Handled before the check for a hero, so the help can be opened without one. That is why the
    // row of H has no actions.
    if (Input::WentDown(Key::H)) ShowHint(Again);
    // Calling `ShowHint` again both counts down and hides: with 0.01 s left and a frame of 0.016 s
    // the time falls below 0, the hint goes, and this branch rests until H is pressed.
    if (hintTime > 0) ShowHint(hintTime - dt);
    const auto hero = ClientGameManager::Current()->GetPlayerKsatriya();
    if (!hero) return;
    // Comes before the keys, so that an attack key released in this frame acts after the joystick
    // has heard of the new direction.
    Steer(*hero);
    for (const KeyRow& row : keys) {
        // Press comes before hold, so in the frame in which a key goes down the input hears of the
        // press before the first aim.
        if (row.press && Input::WentDown(row.key)) row.press(*hero, FindAim(*hero));
        if (row.hold && Input::IsDown(row.key)) row.hold(*hero, FindAim(*hero));
        if (row.release && Input::WentUp(row.key)) row.release(*hero, FindAim(*hero));
    }
}

Vec2 DesktopControls::FindAim(const KsatriyaView& hero) const {
    const Camera* camera = Camera::GetMain();
    if (!camera) return {0, 0};
    const Ray ray = camera->ScreenToRay(Input::GetPointerPosition());
    // A level or rising ray never meets the ground ahead, and a level one would divide by zero
    // below. Callers get a zero aim.
    if (ray.direction.y >= 0) return {0, 0};
    // The ground is the plane at height 0: from a height of 10 with a direction of -0.5 in y, the
    // ray meets it at 20.
    return ToGround(ray.At(-ray.origin.y / ray.direction.y)) - hero.GetModel().position;
}

void DesktopControls::Steer(const KsatriyaView& hero) {
    // Opposite keys cancel out, and a letter held together with its arrow counts once.
    const auto along = [](Key back, Key otherBack, Key ahead, Key otherAhead) {
        const auto isDown = [](Key key, Key other) { return Input::IsDown(key) || Input::IsDown(other) ? 1.0f : 0.0f; };
        return isDown(ahead, otherAhead) - isDown(back, otherBack);
    };
    Vec2 wish{along(Key::A, Key::Left, Key::D, Key::Right), along(Key::S, Key::Down, Key::W, Key::Up)};
    constexpr float Arrived = 0.4f, Turn = 3;
    // Keeps the last frame's state, so that the next line can tell a new press from a held button.
    const bool wasDown = std::exchange(isDown, Input::IsPointerDown());
    // Decided once for the whole press: a drag that began on a control doesn't steer the hero when
    // it slides off, and one that began on the ground goes on across the controls.
    if (isDown && !wasDown) isOnGround = !FindTouched(Input::GetPointerPosition());
    // The direction as the player sees it: team B sees the map from the other side.
    if (isDown && isOnGround) wish = FindAim(hero) * (hero.GetFaction() == Faction::TeamA ? 1.0f : -1.0f);
    // Stops the hero once he is within 0.4 of the mouse, where the direction would flip about with
    // every small step. Keys give at least length 1 and pass; W with D gives (1, 1), which becomes
    // about (0.71, 0.71).
    wish = Length(wish) < Arrived ? Vec2{0, 0} : Normalize(wish);
    // Sends nothing for small turns.
    const bool isSame =
        wish == direction || (wish != Vec2{0, 0} && direction != Vec2{0, 0} && Angle(wish, direction) < Turn);
    // Small turns add up, because `direction` stays as it was: a turn of 2 is held back, and
    // another 2 make 4, which is sent. Starting and stopping pass at once, since the angle counts
    // only between two directions that aren't zero.
    if (isSame) return;
    direction = wish;
    With<MovementJoystick>([&](MovementJoystick& joystick) { joystick.UpdateJoystickPosition(wish); });
}

}  // namespace Game
