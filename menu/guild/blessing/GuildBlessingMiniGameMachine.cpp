/*
 * Lays out the board from a preset, runs the clock and turns what the rod pulls in into prize ids.
 * InitializeMachine places the objects and copies the list of prizes, StartPlaying lets the rod
 * swing, and DeactivateMachine clears the board again. Frames drive the clock while physics steps
 * drive the rod, and both stand still unless isPlaying is set. A catch comes from the rod to
 * OnObjectObtained, which passes on the id of a prize that is still on the list.
 */
#include "menu/guild/blessing/GuildBlessingMiniGameMachine.h"

#include "engine/animation/Tween.h"
#include "engine/assets/Bundle.h"
#include "engine/core/Format.h"
#include "engine/core/Json.h"
#include "engine/core/Log.h"
#include "engine/ui/Image.h"
#include "foundation/ResourceManager.h"
#include "services/schemas/GuildServiceModel.pb.h"

namespace Menu::Guilds::Blessing {

using namespace Engine;
using Foundation::AssetSource;
namespace ResourceManager = Foundation::ResourceManager;

ENGINE_COMPONENT(GuildBlessingMiniGameMachine);

namespace {

constexpr const char *ObjectBundle = "menu/guildblessingminigame", *PresetBundle = "data/guildminigame";
constexpr float MaxTimer = 60;

}  // namespace

void GuildBlessingMiniGameMachine::Fields(FieldList& f) {
    f("rod", rod)("fetchButton", fetchButton)("menuParent", menuParent)("gameMachineRect", gameMachineRect);
    f("objectsParent", objectsParent)("timerText", timerText)("minion", minion);
    f.Optional("caughtGrid", caughtGrid);
}

void GuildBlessingMiniGameMachine::OnCreated() {
    fetchButton->ButtonUp.Add(this, &GuildBlessingMiniGameMachine::FetchButtonPressed);
    fetchButton->Hide();
    rod->ObjectObtained.Add(this, &GuildBlessingMiniGameMachine::OnObjectObtained);
    UpdateSize();
}

void GuildBlessingMiniGameMachine::OnDestroyed() {
    objectsSpawned.clear();
    ObjectObtained.Clear();
    DonePlaying.Clear();
}

/// The whole machine fits on the screen.
void GuildBlessingMiniGameMachine::UpdateSize() {
    // World scale is included so that the two rects can be compared, whatever their parents are
    // scaled by.
    const auto measure = [](const RectTransform& rect) {
        const Vec3 scale = rect.GetWorldScale();
        return rect.GetSize() * Vec2{scale.x, scale.y};
    };
    const Vec2 room = measure(*menuParent), own = measure(*gameMachineRect);
    const float factor = own.x - room.x >= own.y - room.y ? room.x / own.x : room.y / own.y;
    const Vec3 scale = gameMachineRect->GetLocalScale();
    // Both get the machine's scale times the factor, so a scale that objectsParent had of its own
    // is overwritten.
    for (const auto& rect : {gameMachineRect, objectsParent}) {
        rect->SetLocalScale(Vec3{scale.x * factor, scale.y * factor, 1});
    }
}

// ---- Its things ----

void GuildBlessingMiniGameMachine::InitializeMachine(const GuildBlessingGame& data) {
    minion->SetAnimation(0, "Idle", true);
    rod->Initialize();
    SpawnObjects(data.game_template_id());
    // What was left uncaught in an earlier game must not count in this one.
    prizeList.clear();
    for (const auto& prize : data.prize_list()) prizeList.push_back({prize.prize_type(), prize.prize_id()});
}

void GuildBlessingMiniGameMachine::SpawnObjects(int gameTemplate) {
    // Padded to three digits: template 7 reads Preset007.
    const std::string name = Format("Preset{0:000}", gameTemplate);
    Log::Info("{}", name);
    const auto text = ResourceManager::Load<TextAsset>(AssetSource::AssetBundle, PresetBundle, name);
    const Json preset = Json::Parse(text ? text->text : "");
    if (!preset["Objects"].Exists()) Log::Error("The board {} can't be read", name);
    for (const Json& entry : preset["Objects"].Items()) {
        const Ref<SceneObject> object = TakeObject(entry["Name"].ToText());
        if (!object) continue;
        // An object that is used again had its effect stopped when the hook caught it.
        if (auto* effect = object->Get<IObjectEffect>()) effect->ActivateEffect();
        object->SetParent(&objectsParent->GetObject(), false);
        object->SetFirstSibling();
        object->GetTransform().SetLocalScale(1);
        const Json place = entry["Position"];
        object->GetRect()->SetAnchoredPosition({float(place["x"].ToFloat()), float(place["y"].ToFloat())});
        // This has to happen before the next entry: TakeObject hands out inactive objects again,
        // so two entries of one name would otherwise share an object.
        object->SetActive(true);
    }
}

Ref<SceneObject> GuildBlessingMiniGameMachine::TakeObject(const std::string& name) {
    for (const auto& object : objectsSpawned) {
        if (object && !object->IsSelfActive() && object->GetName() == name) return object;
    }
    const auto source = ResourceManager::Load<SceneObject>(AssetSource::AssetBundle, ObjectBundle, name);
    // Hook looks for the IHookable and SpawnObjects places the rect, so a template without either
    // is refused. SpawnObjects then skips that entry and goes on with the others.
    if (!source || !source->Get<IHookable>() || !source->GetRect()) {
        Log::Error("Nothing on the board is called {}", name);
        return nullptr;
    }
    Ref<SceneObject> object = Instantiate(source, &GetObject());
    // The search above compares names, so the copy has to bear the one it was asked for by.
    object->SetName(name);
    objectsSpawned.push_back(object);
    return object;
}

void GuildBlessingMiniGameMachine::DeactivateMachine() {
    for (const auto& object : objectsSpawned) {
        if (!object) continue;
        // A caught object still hangs on the hook, so each one is brought back to the board before
        // it is hidden.
        object->SetParent(&objectsParent->GetObject(), false);
        object->SetFirstSibling();
        object->SetActive(false);
    }
    rod->Deactivate();
    fetchButton->Hide();
}

// ---- The game ----

void GuildBlessingMiniGameMachine::StartPlaying() {
    isPlaying = true;
    timer = MaxTimer;
    fetchButton->Show();
    rod->Activate();
}

void GuildBlessingMiniGameMachine::OnFrame(float dt) {
    if (!isPlaying) return;
    if (timer <= 0) {
        // Cleared before the event, so DonePlaying is raised once for a game. With 0.01 seconds
        // left and a frame of 0.03, the timer drops to -0.02 and shows 0, and the next frame ends
        // the game.
        isPlaying = false;
        rod->Silence();
        DonePlaying.Raise();
        return;
    }
    timer -= dt;
    timerText->SetText(std::to_string(std::max(int(timer), 0)));
}

void GuildBlessingMiniGameMachine::OnStep() {
    // The rod stops as soon as the clock has run out, even if the frame that ends the game is
    // still to come.
    if (isPlaying && timer > 0) rod->OnUpdate();
}

void GuildBlessingMiniGameMachine::FetchButtonPressed() {
    // Checked here as well as in StartHooking, since the shooting animation would otherwise play
    // without a shot.
    if (!isPlaying || rod->CurrentState() != RodState::Rotating) return;
    rod->StartHooking();
    Forget(Shoot());
}

Task<void> GuildBlessingMiniGameMachine::Shoot() {
    const auto shot = shots.Next();
    co_await RealTime(std::floor(minion->SetAnimation(0, "Shoot", false) * 1000));
    // A newer shot has started its own animation, which the end of an older wait must not cut off.
    if (shot.IsLatest()) minion->SetAnimation(0, "Idle", true);
}

void GuildBlessingMiniGameMachine::OnObjectObtained(IHookable& hookable) {
    const auto* const prize = As<IPrize>(&hookable);
    if (!prize) return;
    // Matched by type, in the order of the list. With {3, 11} and {3, 12} wanted, the first catch
    // of type 3 raises 11, the second 12, and a third raises nothing.
    const auto wanted = std::ranges::find(prizeList, int(prize->GetPrizeType()), &Wanted::type);
    if (wanted == prizeList.end()) return;
    // Copied first, because erase makes the iterator invalid.
    const int id = wanted->id;
    prizeList.erase(wanted);
    AddToCaught(hookable);
    ObjectObtained.Raise(id);
}

void GuildBlessingMiniGameMachine::AddToCaught(const IHookable& prize) {
    constexpr float From = 0.2f, Length = 0.4f;
    const auto* const shown = prize.GetSceneObject().FindBelow<Image>();
    // Without a grid or a picture only the display is left out; the caller still raises the
    // prize's id.
    if (!caughtGrid || !shown) return;
    auto& picture = SceneObject::Create("caught", caughtGrid.Get()).Add<Image>();
    picture.SetSprite(shown->GetSprite());
    picture.SetKeepsAspect(true);
    picture.SetTakesTouches(false);
    picture.GetTransform().SetLocalScale(From);
    TweenScale(picture.GetObject(), 1, Length).SetEase(Ease::OutBack);
}

}  // namespace Menu::Guilds::Blessing
