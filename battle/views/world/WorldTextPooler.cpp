/*
 * Makes a few texts in advance, hands out inactive ones and grows when all are in use; it never
 * shrinks.
 */
#include "battle/views/world/WorldTextPooler.h"

#include <algorithm>

#include "foundation/ResourceManager.h"

namespace Game {

using namespace Engine;

WorldTextPooler::WorldTextPooler(TextType textType) {
    using namespace Foundation;
    constexpr int MinPooledText = 3;
    // The kind's name is part of the asset's name: Heal loads "HealText".
    const auto source = ResourceManager::Load<SceneObject>(AssetSource::AssetBundle, "ingameui/spatialui",
                                                           fmt::format("{}Text", NameOf(textType)));
    worldTextTemplate = source ? source->Get<BaseWorldText>() : nullptr;
    for (int i = 0; i < MinPooledText; ++i) Make();
}

BaseWorldText& WorldTextPooler::Get() {
    // A text counts as free until it is active, so the caller must show it before asking again, or
    // gets the same one.
    const auto free =
        std::ranges::find_if(pooledWorldTextList, [](const auto& text) { return text && !text->IsActive(); });
    return free == pooledWorldTextList.end() ? Make() : **free;
}

BaseWorldText* WorldTextPooler::FindLatest(int objectId) {
    const auto latest = std::ranges::find_if(pooledWorldTextList, [objectId](const auto& text) {
        // Takes the first match in the order of the list, which is the order in which the texts
        // were made.
        return text && text->unit == objectId && text->TakesMore();
    });
    return latest == pooledWorldTextList.end() ? nullptr : latest->Get();
}

BaseWorldText& WorldTextPooler::Make() {
    pooledWorldTextList.push_back(Instantiate(worldTextTemplate));
    return *pooledWorldTextList.back();
}

}  // namespace Game
