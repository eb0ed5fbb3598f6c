/*
 * Shows a karma value as a number, a bar and a glow with sparks. `OnShow` clears the page and
 * starts `RefreshKarmaPoint`, which gets the account from the derived page's `LoadAccount`. The
 * effects stay off until there is a number to show.
 */
#include "menu/profile/karma/KarmaPage.h"

#include "menu/widgets/MenuUtility.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu::Profile {

using namespace Engine;

namespace {

constexpr float MaxKarma = 100;

/// A slow breath of light, and sparks that rise from it.
class KarmaGlow : public ParticleEffect {
public:
    KarmaGlow() {
        loops = true;
        rate = 0.7f;
        lifetime = 3;
        size = 5;
        startSpeed = 0.1f;
    }
};
ENGINE_COMPONENT(KarmaGlow);

class KarmaSparks : public ParticleEffect {
public:
    KarmaSparks() {
        loops = true;
        rate = 9;
        lifetime = 2.6f;
        size = 0.12f;
        startSpeed = 1.4f;
        spread = 100;
    }
};
ENGINE_COMPONENT(KarmaSparks);

}  // namespace

void KarmaPage::Fields(FieldList& f) {
    SubMenuController::Fields(f);
    // The two effects may be absent, so code that uses them tests them first.
    f.Optional("glow", glow).Optional("particle", particle)("karmaPoint", karmaPoint)("karmaBar", karmaBar);
    f("loading", loading);
}

void KarmaPage::CompletePlainly() {
    glow = &SceneObject::Create("glow", &GetObject()).Add<KarmaGlow>();
    particle = &SceneObject::Create("particle", &GetObject()).Add<KarmaSparks>();
    // Each call moves its object to the front of the siblings, so the order counts: the glow,
    // moved last, ends up first and the sparks second, both before the page's other children.
    particle->GetObject().SetFirstSibling();
    glow->GetObject().SetFirstSibling();
}

void KarmaPage::SetEffects(bool on) {
    for (const auto& effect : {glow, particle}) {
        if (effect) effect->GetObject().SetActive(on);
    }
}

void KarmaPage::OnShow(const std::string&, const Foundation::ScreenData&) {
    SetEffects(false);
    // An empty text also means "not loaded yet" to `OnUnhidden`.
    karmaPoint->SetText("");
    karmaBar->SetFillAmount(0);
    reading.Begin(GetShowing(), [this] { return RefreshKarmaPoint(); });
}

Task<void> KarmaPage::RefreshKarmaPoint() {
    const auto showing = GetShowing();
    const auto busy = loading->Begin();
    const auto account = co_await LoadAccount();
    // After a failed load or a canceled showing the page stays as `OnShow` left it: no number, an
    // empty bar, no effects.
    if (!account || showing.IsCanceled()) co_return;
    reading.End();
    const int karma = account->public_info().karma();
    const Color color = MenuUtility::GetKarmaColor(karma);
    karmaPoint->SetText(fmt::format("<b><size=170>{}", karma));
    // Karma 85 fills 0.85 of the bar.
    karmaBar->SetFillAmount(static_cast<float>(karma) / MaxKarma);
    karmaBar->SetColor(color);
    constexpr Color Faint{0.45f, 0.45f, 0.45f, 1};  // so that the number before it can be read
    // The glow alone takes the karma's colour; the sparks keep their own.
    if (glow) glow->SetStartColor(color * Faint);
    SetEffects(true);
}

}  // namespace Menu::Profile
