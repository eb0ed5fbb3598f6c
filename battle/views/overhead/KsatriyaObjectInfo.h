// `KsatriyaObjectInfo`: what stands above a hero: who plays it, its level and the way to the next one, its bar with
// what a shield adds and a mark for every thousand. `MPInfo` and `ComboInfo` stand on it, too.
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
    /// From 0 to 1.
    float GetExperience() const;

    Engine::Ref<KsatriyaView> view;
    Engine::Ref<Engine::Image> shieldBar, experienceBar, eyeIcon;
    /// What the level stands on.
    Engine::Ref<Engine::Image> levelBox;
    Engine::Ref<Engine::Text> levelText;
    Foundation::LateText nameText;
    /// The template has the first.
    std::vector<Engine::Ref<Engine::Image>> healthSlices;

    float maxTotal = 0;
    bool isTheirs = false;
    bool isRaised = false;  // above the raksatriya
};

}  // namespace Game
