// `PrizeBox`: a tile with a prize and its chance, or how many are left. A tap on a hero or a skin opens its screen;
// other prizes are described while they are held.
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "foundation/Tappable.h"
#include "menu/shop/draws/Prize.h"
#include "menu/widgets/items/GenericItemBox.h"

namespace Menu::Shop {

class PrizeBox : public GenericItemBox, public Engine::IPlainTemplate {
public:
    void SetPrize(const Prize& prize);
    bool OpensScreen() const override { return IsHeroOrSkin(GetItem().itemType); }

    void OnCreated() override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Text> chanceText;
    /// Covers prizes that can't be won any more.
    Engine::Ref<Engine::SceneObject> obtainedPanel;
};

}  // namespace Menu::Shop
