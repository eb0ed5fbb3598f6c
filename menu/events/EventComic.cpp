/*
 * Plays a story over the menu and brings the music back afterwards. Play marks the story as seen,
 * fills the plain pictures if there are any, shows the canvas and waits for the length of the
 * animation. Stop undoes this, whether the story ran out, was cut short or the object is
 * destroyed. Both share isPlaying, the cancel source and the name of the music, by which Stop
 * chooses how to restore the sound.
 */
#include "menu/events/EventComic.h"

#include "client/ClientResourceManager.h"
#include "client/SceneSounds.h"
#include "client/settings/PersistentLocalData.h"
#include "engine/core/ScopeGuard.h"
#include "engine/device/StoredValues.h"
#include "engine/scene/RectTransform.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Palette.h"
#include "foundation/CanvasOrder.h"

namespace Menu::Events {

using namespace Engine;
using Client::ClientResourceManager::LoadSprite;

ENGINE_COMPONENT(EventComic);

namespace {

constexpr char Animation[] = "animation", Scenery[] = "menu/eventscenery";
constexpr float LowVolume = 40, Growth = 0.1f;

float GetMusicVolume() { return Client::PersistentLocalData::Settings().bgmVolume; }

void ChangeMusic(const std::string& name) {
    if (auto* music = Scenes::FindFirst<Client::BGM>()) music->ChangeBGM(name);
}

}  // namespace

void EventComic::Fields(FieldList& f) {
    f.Beside<Canvas>()("comicSkeletonGraphic", comicSkeletonGraphic)
        .Optional("land", land)
        .Optional("caption", caption);
}

/// The plain comic: a hero comes forward in the landscape of the story, above a strip with its text.
void EventComic::CompletePlainly() {
    constexpr float Length = 5;
    GetObject().GetRect()->Stretch();
    Get<Canvas>()->SetOverridesSorting(true);
    Get<Canvas>()->SetSortingOrder(Foundation::CanvasOrder::AboveModels);

    SceneObject& behind = SceneObject::Create("land", &GetObject());
    behind.GetRect()->Stretch();
    behind.SetFirstSibling();
    land = &behind.Add<Image>();
    land->SetCovers(true);

    // The picture ends below the chest: the strip hides its lower edge, however small and slanted it is.
    constexpr float Side = 900, Middle = 570, Strip = 240;
    // With a centred pivot, the lower edge lies at 570 - 900 / 2 = 120, inside the strip's height
    // of 240. A change to one of the three numbers must keep it there.
    RectTransform& figure = *comicSkeletonGraphic->GetObject().GetRect();
    figure.SetAnchors({0.5f, 0}, {0.5f, 0});
    figure.SetSizeDelta({Side, Side});
    figure.SetAnchoredPosition({0, Middle});
    comicSkeletonGraphic->SetAnimations({{Animation, Length}});

    SceneObject& strip = SceneObject::Create("strip", &GetObject());
    strip.GetRect()->SetAnchors({0, 0}, {1, 0});
    strip.GetRect()->SetPivot({0.5f, 0});
    strip.GetRect()->SetSizeDelta({0, Strip});
    strip.GetRect()->SetAnchoredPosition({0, 0});
    strip.Add<Image>().SetColor(Palette::Ground);
    caption = &SceneObject::Create("caption", &strip).Add<Text>();
    RectTransform& words = *caption->GetObject().GetRect();
    words.SetAnchors({0.2f, 0}, {0.8f, 1});
    words.SetSizeDelta({0, 0});
    caption->SetFontSize(38);
    caption->SetColor(Palette::Text);
    caption->SetAlignment(Alignment::MiddleCenter);
    caption->SetOutlineColor(Palette::Ground);
}

bool EventComic::WasSeen(const std::string& key) { return StoredSettings().GetInt(key) == 1; }

SpriteRef EventComic::LoadTeller(Game::KsatriyaId hero) {
    // Not every hero needs a large picture: without one, the sprite without background takes its
    // place.
    const SpriteRef large = LoadSprite(Scenery, std::string(NameOf(hero)));
    return large ? large : Client::ClientResourceManager::LoadNoBGKsatriyaSprite(hero);
}

Task<> EventComic::Play(Story story) {
    if (isPlaying) co_return;
    isPlaying = true;
    playing.Renew();
    const CancelToken token = playing.GetToken();
    // Leaves the story when its time is over or something throws. If Stop came first, this token
    // is canceled and the guard does nothing, so it can't end a newer story that has renewed the
    // source meanwhile.
    const ScopeGuard end([self = Ref(this), token] {
        if (self && !token.IsCanceled()) self->Stop();
    });
    music = story.music;
    // The volume only ever goes down: a setting of 80 fades to 40, while a setting of 25 stays at
    // 25.
    music.empty() ? FadeMusic(GetMusicVolume(), std::min(GetMusicVolume(), LowVolume)) : ChangeMusic(music);
    Sound::Post(story.sound, GetObject());
    // Saved before the wait, so a story that is left halfway counts as seen too.
    StoredSettings().SetInt(story.key, 1);
    StoredSettings().Save();
    if (caption) {
        land->SetSprite(LoadSprite(Scenery, story.land));
        comicSkeletonGraphic->SetPicture(story.hero, Growth);
        caption->SetText(story.words);
    }
    SetSeen(true);
    if (!comicSkeletonGraphic->IsReady()) comicSkeletonGraphic->Initialize(true);
    comicSkeletonGraphic->ClearTracks();
    comicSkeletonGraphic->SetToSetupPose();
    constexpr float UsualLength = 22;
    const float length = comicSkeletonGraphic->SetAnimation(0, Animation, false);
    // An animation that reports no length would end the story at once, hence the usual 22 seconds.
    co_await GameSeconds(length > 0 ? length : UsualLength, token);
}

void EventComic::Stop() {
    // The exchange lets only the first call through, as the guard in Play, the screen and
    // OnDestroyed may all call this.
    if (!std::exchange(isPlaying, false)) return;
    playing.Cancel();
    comicSkeletonGraphic->ClearTracks();
    SetSeen(false);
    music.empty() ? FadeMusic(std::min(GetMusicVolume(), LowVolume), GetMusicVolume()) : ChangeMusic("");
}

void EventComic::FadeMusic(float from, float to) {
    constexpr float Length = 1;
    // A fade still under way would write the same parameter as the new one. It ends even when
    // music is switched off and no new fade follows.
    musicFade.Kill();
    if (!Client::PersistentLocalData::Settings().bgm) return;
    musicFade = TweenNumber(this, from, to, Length, [](float volume) { Sound::SetParameter("BGM", volume); });
}

void EventComic::SetSeen(bool isSeen) {
    Get<Canvas>()->SetEnabled(isSeen);
    comicSkeletonGraphic->SetEnabled(isSeen);
}

}  // namespace Menu::Events
