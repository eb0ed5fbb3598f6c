// `SpecialNotification`: the big banner of a kill that others will remember: the first blood, several in a row, a long
// streak.
//
// Only one banner is shown at a time, and one can wait; a newer one replaces it. A kill that counts both as one of
// several and for a long streak gets both banners.
#pragma once

#include <optional>

#include "engine/animation/Tween.h"
#include "engine/scene/Component.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Faction.h"
#include "game/ids/KsatriyaId.h"

namespace Game {

ENGINE_ENUM(SpecialNotificationType, std::int32_t, FirstBlood = 0, DoubleKill = 1, TripleKill = 2, Brutal = 3,
            MadSlayer = 4, KillingSpree = 5, Uproar = 6, Ruthless = 7, Wrathful = 8, Almighty = 9, Devalic = 10);

struct SpecialNotificationData {
    KsatriyaId killer{}, victim{};
    Faction killerFaction = Faction::Neutral, victimFaction = Faction::Neutral;
    int killerObjectID = 0;
    SpecialNotificationType notifType = SpecialNotificationType::FirstBlood;
    /// Whether the killer is on the player's side.
    bool isAlly = false;
    /// How many heroes in a row the killer has killed without dying.
    int killerStreakCount = 0;
};

class SpecialNotification : public Engine::Component, public Engine::IPlainTemplate {
public:
    void PlayAnimation(const SpecialNotificationData& notifData);
    /// Whether a banner is seen, or about to follow another one.
    bool IsShown() const { return isAnimating || queuedNotifData || streakNotifData; }

    void OnFrame(float dt) override;
    void OnCreated() override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Task<void> PlayAnimationAsync(SpecialNotificationData data);
    void PlaySound(const SpecialNotificationData& data);

    Engine::Ref<Engine::Image> killerFrame, killerPortrait, victimFrame, victimPortrait, trophy;
    Engine::Ref<Engine::Text> text;
    Engine::SpriteRef teamAFrame, teamBFrame;
    /// Behind the banner, when the killer is on the player's side, and when he isn't.
    Engine::Ref<Engine::SceneObject> fx, fx_red;

    Engine::Sequence sequence;
    bool isAnimating = false;
    SpecialNotificationData currentNotifData;
    std::optional<SpecialNotificationData> queuedNotifData, streakNotifData;
};

/// The banner of the killer's long streak, if it is one.
std::optional<SpecialNotificationData> GenerateLongStreak(SpecialNotificationData notifData);

}  // namespace Game
