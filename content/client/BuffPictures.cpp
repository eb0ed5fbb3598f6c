// Pictures of the buffs that come from no skill, mantra, item or rune of their own, and of combos.
#include "content/Drawing.h"
#include "content/Packer.h"
#include "game/ids/BuffId.h"
#include "game/ids/ComboId.h"

namespace Content {

namespace {

void Add(Packer& out, const std::string& bundle, const std::string& name, int number, const std::string& label) {
    if (!out.Has(bundle, name)) out.AddPicture(bundle, name, Draw({{Shape::Disc, ColorOf(number), label}}));
}

void PackBuffPictures(Packer& out) {
    constexpr int LastCommon = 1010, FirstOfTemples = 3'000'000;
    for (const auto& [name, number, description] : Engine::InfoOf<Game::BuffId>().Values()) {
        const int id = static_cast<int>(number);
        const std::string words(name.substr(name.find('_') + 1));
        if (id <= LastCommon) Add(out, "common/skillicon/others", std::string(name), id, InitialsOf(words));
        if (id >= FirstOfTemples) Add(out, "common/templeicon", std::string(name), id, InitialsOf(words));
    }
    for (const auto& [name, number, description] : Engine::InfoOf<Game::ComboId>().Values()) {
        const int hero = static_cast<int>(number);
        Add(out, fmt::format("common/skillicon/ksa{:03}", hero), std::string(name), hero, "★");
    }
}
CONTENT_LAST(PackBuffPictures);

}  // namespace
}  // namespace Content
