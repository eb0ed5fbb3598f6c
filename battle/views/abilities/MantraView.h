// `MantraView`: shows a mantra, and tells its button about it. All mantras are in battle/views/mantras.
#pragma once

#include "battle/views/abilities/AbilityView.h"
#include "engine/audio/Sound.h"
#include "game/TargetingShape.h"
#include "game/abilities/Mantra.h"

namespace Game {

class MantraView : public AbilityView<MantraModel> {
public:
    MantraId GetMantraId() const { return GetModel().mantraId; }
    /// In milliseconds of server time.
    int GetCooldownFinishedTimestamp() const { return GetModel().cooldownFinishedTimestamp; }
    /// In seconds.
    float GetCooldown() const;
    /// In centimetres.
    virtual int GetCastRange() const;
    MantraTargetingShape GetTargetingShape() const;
    /// Where its button begins to aim; the length 1 is the full cast range. None when there is no target.
    virtual std::optional<Engine::Vec2> GetTargetScaledRange() const;

    /// Does its sound end with the channelling?
    static bool SfxCanBeCancelled(MantraId id) { return id == MantraId::MAN001 || id == MantraId::MAN101; }

protected:
    const char* GetFieldEnding() const override { return "Prefab"; }
    void OnModelSet(MantraModel& model) override;

    virtual void OnMantraActivated();
    void PlaySFX();

private:
    void OnChannellChargeCancelSFX(int casterObjectId);

    Engine::PlayingId lastMantraSFXUid = 0;
};

}  // namespace Game
