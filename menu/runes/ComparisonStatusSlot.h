// `ComparisonStatusSlot`: what a rune adds, and whether that is more or less than before.
//
//     line->SetData(status, value);
//     line->SetState(value - valueBefore);
#pragma once

#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Image.h"
#include "menu/widgets/items/YantraStatusSlot.h"

namespace Menu::Runes {

class ComparisonStatusSlot : public YantraStatusSlot, public Engine::IPlainTemplate {
public:
    void SetState(float difference);

    void Fields(Engine::FieldList& f) override;
    void CompletePlainly() override;

private:
    Engine::Ref<Engine::Image> background, comparisonIcon;
};

/// Points up where something grew, down where it shrank, and is hidden where it stayed.
void ShowArrow(Engine::Image& image, float difference);

}  // namespace Menu::Runes
