/*
 * Shows a fragment count next to the number needed for an exchange, under the matching picture's
 * counter.
 */
#include "menu/heroes/FragmentCounter.h"

#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"
#include "menu/heroes/HeroPurchases.h"

namespace Menu::Heroes {

ENGINE_COMPONENT(FragmentCounter);
ENGINE_SHEET(FragmentCounter, "_ fragmentIcon:56 fragmentQty _");

void FragmentCounter::Show(const Engine::SpriteRef& picture, int count) {
    // The count is red only while it is too low; exactly `FragmentsForExchange` is enough.
    const char* pattern = count < FragmentsForExchange ? "<color=red>{0}</color>  / {1}" : "{0}  / {1}";
    fragmentIcon->SetSprite(picture);
    fragmentQty->SetText(Engine::Format(pattern, count, FragmentsForExchange));
    GetObject().SetActive(true);
}

}  // namespace Menu::Heroes
