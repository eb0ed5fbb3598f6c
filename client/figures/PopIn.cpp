// `PopIn`: lets a widget jump at the player when it is switched on: a title, a badge.
//
//     {"name": "Title", "components": [{"class": "Text", ...}, {"class": "Client::PopIn", "fields": {"from": 3}}]}
#include "engine/animation/Tween.h"
#include "engine/scene/Component.h"

namespace Client {

class PopIn : public Engine::Component {
public:
    void OnEnabled() override;
    void OnDestroyed() override { tween.Kill(); }
    void Fields(Engine::FieldList& f) override { f.Optional("from", from).Optional("seconds", seconds); }

private:
    /// As a part of its size.
    float from = 0.3f;
    float seconds = 0.35f;
    Engine::Tween tween;
};

ENGINE_COMPONENT(PopIn);

void PopIn::OnEnabled() {
    tween.Kill();
    GetTransform().SetLocalScale(from);
    tween = Engine::TweenScale(this, 1, seconds).SetEase(Engine::Ease::OutBack);
}

}  // namespace Client
