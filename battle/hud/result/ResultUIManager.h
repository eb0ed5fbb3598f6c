// `ResultUIManager`: victory or defeat. While its banner plays, it asks how the match is counted; then a tap leads to
// the screen that tells all of it.
#pragma once

#include <array>

#include "client/session/Matches.h"
#include "engine/animation/Tween.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "game/GameState.h"
#include "game/ids/KsatriyaId.h"

namespace Game {

class ResultUIManager : public Engine::Component {
public:
    void Show(MatchResultType newMatchResult);
    void Hide();
    void SetCamera(Engine::Ref<Engine::Camera> camera) { Get<Engine::Canvas>()->SetCamera(std::move(camera)); }
    /// The experience that a mastery level of a hero needs.
    static constexpr int GetMaxKsaMasteryExp(int level) { return level >= 2 && level <= 6 ? 80 * level + 20 : 100; }

    void OnCreated() override;
    void OnDestroyed() override { blinking.Kill(); }
    void Fields(Engine::FieldList& f) override;

private:
    /// An effect that plays once, and the calmer one that follows and goes on.
    struct Effect {
        Engine::Ref<Engine::SceneObject> vfx, looping;
    };

    Engine::Task<> PlayBanner();
    Engine::Task<> GetBattleResult();
    Engine::Task<> AskForResult();
    Engine::Task<> AskForFollowing();
    /// A back end that says nothing keeps nobody here: the next screen asks for what is missing.
    Engine::Task<> LetGoLater();
    void LetGo();
    Engine::Task<> GetKsaMasteryResult();
    void Blink();
    void ShowBattleResult();

    Engine::Ref<Foundation::Button> tapToContinueButton;
    Engine::Ref<Engine::Text> tapToContinueText;
    Engine::Ref<Engine::Canvas> uiCanvas;
    Engine::Ref<Engine::SceneObject> ksatriyaBorder;
    Engine::Ref<Engine::RectTransform> maskKsatriya;
    Engine::Ref<Engine::Image> ksatriyaIcon;
    /// The effects of a victory and of a defeat, for team A and team B.
    std::array<Effect, 2> victory, defeat;

    Engine::Ref<Engine::SceneObject> ksaMastery;
    Engine::Ref<Engine::Image> ksaMasteryIcon, ksaMasteryFilled;
    Engine::Ref<Engine::Text> expValue, masteryLevel;

    MatchResultType matchResult = MatchResultType::None;
    KsatriyaId hero = KsatriyaId::NONE;
    Client::SessionData::HandOver handOver;
    bool mayGoOn = false;
    Engine::Tween blinking;
};

}  // namespace Game
