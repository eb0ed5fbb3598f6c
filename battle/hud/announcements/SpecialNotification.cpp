/*
 * Plays the banner for remarkable kills, one at a time. `PlayAnimation` stores a request and the
 * long streak that may follow from it; `OnFrame` starts the next one as soon as none is running,
 * the request before the streak. `PlayAnimationAsync` then sets up sound, pictures and fades, and
 * holds `isAnimating` until the banner is gone. There is one place for each of the two, so a newer
 * request replaces one that still waits.
 */
#include "battle/hud/announcements/SpecialNotification.h"

#include "battle/views/KsatriyaView.h"
#include "battle/views/UnitLook.h"
#include "client/AudioEvent.h"
#include "client/ClientResourceManager.h"
#include "client/figures/Celebration.h"
#include "client/texts/LocalizedData.h"
#include "engine/animation/WidgetTweens.h"
#include "engine/audio/Sound.h"
#include "engine/core/Wait.h"
#include "engine/ui/Look.h"
#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"

namespace Game {

using namespace Engine;
namespace Announce = Client::AudioEvent::Game::Announce;

ENGINE_COMPONENT(SpecialNotification);
ENGINE_SHEET(SpecialNotification,
             "@announcements fx+fx_red+[killerFrame:120+killerPortrait:104 (trophy:80 / #text):420 "
             "victimFrame:120+victimPortrait:104]");

namespace {

/// The texts for each kind, and the announcer's voice for an ally and for an enemy.
struct Row {
    std::string_view ally, enemy;
    const char* word;
};
// `RowOf` uses the type's value as the index without a check, so the rows must stand in the order
// of `SpecialNotificationType`, and a new type needs a row at its place.
constexpr Row Rows[] = {
    {Announce::FirstBlood, Announce::FirstBlood, "ingame_firstblood"},
    {Announce::DoubleKill, Announce::EnemyDoubleKill, "ingame_doublekill"},
    {Announce::TripleKill, Announce::EnemyTripleKill, "ingame_triplekill"},
    {Announce::Brutal, Announce::EnemyBrutal, "ingame_brutal"},
    {Announce::MadSlayer, Announce::EnemyMadSlayer, "ingame_madslayer"},
    {Announce::KillingSpree, Announce::EnemyKillingSpree, "ingame_killingspree"},
    {Announce::Uproar, Announce::EnemyUproar, "ingame_uproar"},
    {Announce::Ruthless, Announce::EnemyRuthless, "ingame_ruthless"},
    {Announce::Wrathful, Announce::EnemyWrathful, "ingame_wrathful"},
    {Announce::Almighty, Announce::EnemyDevalic, "ingame_almighty"},
    {Announce::Almighty, Announce::EnemyDevalic, "ingame_devalic"},
};
const Row& RowOf(SpecialNotificationType type) { return Rows[static_cast<std::size_t>(type)]; }

// Seconds after a banner has appeared.
constexpr float FadeLength = 0.2f, FramesCome = 0.23f, KillerGoes = 1.63f, VictimGoes = 1.43f, TextComes = 0.63f,
                TrophyGoes = 1.63f, TextGoes = 1.38f;
// Milliseconds.
constexpr double SpecialLength = 1700, SpecialRest = 633;

}  // namespace

// Turns a count of kills into a type: below 3 there is none, 3 gives `KillingSpree`, 6 gives
// `Wrathful`, and from 7 on it is `Almighty` for allies and `Devalic` for enemies.
std::optional<SpecialNotificationData> GenerateLongStreak(SpecialNotificationData notifData) {
    using enum SpecialNotificationType;
    constexpr int First = 3;
    constexpr SpecialNotificationType Streaks[] = {KillingSpree, Uproar, Ruthless, Wrathful};
    const int place = notifData.killerStreakCount - First;
    if (place < 0) return std::nullopt;
    notifData.notifType = place < int(std::size(Streaks)) ? Streaks[place] : notifData.isAlly ? Almighty : Devalic;
    return notifData;
}

void SpecialNotification::OnCreated() { Get<Canvas>()->SetEnabled(false); }

void SpecialNotification::PlayAnimation(const SpecialNotificationData& notifData) {
    // The same killer with the same kind of banner is already on the screen, so it isn't shown
    // twice in a row.
    if (isAnimating && notifData.killer == currentNotifData.killer &&
        notifData.notifType == currentNotifData.notifType) {
        return;
    }
    queuedNotifData = notifData;
    // Also empties the place when the new data holds no long streak, so that a streak from an
    // earlier request doesn't follow this one.
    streakNotifData = GenerateLongStreak(notifData);
    if (!isAnimating) OnFrame(0);
}

void SpecialNotification::OnFrame(float) {
    // A reference, so that `reset` below empties the very place from which the data was taken.
    std::optional<SpecialNotificationData>& next = queuedNotifData ? queuedNotifData : streakNotifData;
    if (isAnimating || !next) return;
    currentNotifData = *next;
    next.reset();
    Forget(PlayAnimationAsync(currentNotifData));
}

Task<void> SpecialNotification::PlayAnimationAsync(SpecialNotificationData data) {
    // Set before the first wait; otherwise `OnFrame` could start a second banner over this one.
    isAnimating = true;
    PlaySound(data);
    const auto setSide = [this](const Ref<Image>& frame, Faction side) {
        // The sprites go by side and not by faction: `teamBFrame` is for the viewer's enemies,
        // even if they are `TeamA`. Without a sprite, a plain bar takes the team's colour.
        const SpriteRef& own = GetSide(side) == Client::Side::Enemy ? teamBFrame : teamAFrame;
        frame->SetSprite(own ? own : FindLook("bar"));
        if (!own) frame->SetColor(GetTeamColor(side));
    };
    setSide(killerFrame, data.killerFaction);
    setSide(victimFrame, data.victimFaction);
    killerPortrait->SetSprite(Client::ClientResourceManager::LoadKsatriyaSprite(data.killer));
    victimPortrait->SetSprite(Client::ClientResourceManager::LoadKsatriyaSprite(data.victim));
    // The sprite is found by the type's name, so renaming a type changes which picture is loaded.
    trophy->SetSprite(Client::ClientResourceManager::LoadSprite("common/killstreakicon", NameOf(data.notifType)));
    const Ref<SceneObject> effect = GetSide(data.killerFaction) == Client::Side::Enemy ? fx_red : fx;
    if (effect) effect->SetActive(true);
    text->SetText(Client::LocalizedData::GetLocalizedValue(RowOf(data.notifType).word));
    Get<Canvas>()->SetEnabled(true);

    // The last fade ends at 1.63 + 0.2 = 1.83 seconds, but a waiting banner may start after 1.7,
    // so the old fades can still be running on the same parts.
    sequence.Kill();
    sequence = Sequence();
    const auto show = [this](const Ref<Graphic>& part, float comes, float goes, Ease ease = DefaultEase) {
        // The first tween starts only at `comes`; until then the part would show with the alpha
        // left from before.
        part->SetAlpha(0);
        sequence.Insert(comes, TweenAlpha(part, 1, FadeLength));
        sequence.Insert(goes, TweenAlpha(part, 0, FadeLength).SetEase(ease));
    };
    for (const auto& part : {killerFrame, killerPortrait}) show(part, FramesCome, KillerGoes);
    for (const auto& part : {victimFrame, victimPortrait}) show(part, FramesCome, VictimGoes);
    show(trophy, TextComes, TrophyGoes);
    show(text, TextComes, TextGoes, Ease::InSine);
    // The plate of a plain banner goes with the last that stands on it.
    if (const SceneObject* plate = GetObject().Find("Ground/Panel")) show(plate->Get<Image>(), 0, TrophyGoes);
    co_await RealTime(SpecialLength);
    // With nothing waiting, the banner stays 1.7 + 0.633 = 2.333 seconds, enough for the fades to
    // finish. A request that comes during this rest has to wait for its end.
    if (!queuedNotifData && !streakNotifData) co_await RealTime(SpecialRest);
    // The object chosen above is kept for this, so that the one switched off is the one that was
    // switched on.
    if (effect) effect->SetActive(false);
    Get<Canvas>()->SetEnabled(false);
    isAnimating = false;
}

void SpecialNotification::PlaySound(const SpecialNotificationData& data) {
    const Row& row = RowOf(data.notifType);
    Sound::Post(data.isAlly ? row.ally : row.enemy, GetObject());
    // First blood adds a sound by the killer himself, if he has a view.
    if (data.notifType != SpecialNotificationType::FirstBlood) return;
    auto* hero = As<KsatriyaView>(Application::Current()->GetView(data.killerObjectID));
    if (hero) hero->PlayFirstBloodSFX();
}

void SpecialNotification::CompletePlainly() {
    const auto add = [this](const char* name, const Color& color) {
        SceneObject& object = SceneObject::Create(name, &GetObject());
        object.Add<Client::Celebration>().SetColor(color);
        // As the first child the effect is drawn behind the parts of the banner.
        object.SetFirstSibling();
        // `PlayAnimationAsync` switches it on only while a banner is shown.
        object.SetActive(false);
        return Ref<SceneObject>(&object);
    };
    fx = add("fx", Palette::OwnTeam);
    fx_red = add("fx_red", Palette::OtherTeam);
}

void SpecialNotification::Fields(FieldList& f) {
    f.Beside<Canvas>()("killerFrame", killerFrame)("killerPortrait", killerPortrait);
    f("trophy", trophy)("text", text)("victimFrame", victimFrame)("victimPortrait", victimPortrait);
    // These may be missing: the frames fall back to the tinted bar, and a banner without an effect
    // plays all the same.
    f.Optional("teamAFrame", teamAFrame).Optional("teamBFrame", teamBFrame);
    f.Optional("fx", fx).Optional("fx_red", fx_red);
}

}  // namespace Game
