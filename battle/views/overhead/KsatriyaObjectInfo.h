// `KsatriyaObjectInfo`: the sign above a hero: the player's name, the level and the experience, and the hit points with
// the shield and a mark for every thousand. `MPInfo` and `ComboInfo` are on the same object.
#pragma once

#include <vector>

#include "battle/views/KsatriyaView.h"
#include "battle/views/overhead/ObjectInfo.h"
#include "foundation/LateText.h"

namespace Game {

class KsatriyaObjectInfo : public ObjectInfo {
public:
    void Initialize(KsatriyaView& newView);
    void Fields(Engine::FieldList& f) override;

protected:
    bool IsTold() override;
    float GetTotal() const override;
    void Refresh() override;
    void ShowSide(Client::Side newSide) override;

private:
    void PlaceSlices(float total);
    /// The part of the way to the next level, from 0 to 1.
    float GetExperience() const;

    Engine::Ref<KsatriyaView> view;
    Engine::Ref<Engine::Image> shieldBar, experienceBar, eyeIcon;
    /// The picture behind the level.
    Engine::Ref<Engine::Image> levelBox;
    Engine::Ref<Engine::Text> levelText;
    Foundation::LateText nameText;
    /// The template has the first one; the others are copies.
    std::vector<Engine::Ref<Engine::Image>> healthSlices;

    float maxTotal = 0;
    bool isTheirs = false;
    bool isRaised = false;  // above the raksatriya
};

}  // namespace Game
