// `WorldTextPooler`: keeps the texts of one kind that rise above units for reuse.
#pragma once

#include <vector>

#include "battle/views/overhead/BaseWorldText.h"

namespace Game {

class WorldTextPooler {
public:
    /// Throws when the content has no such text.
    explicit WorldTextPooler(TextType textType);

    /// A text that shows nothing now.
    BaseWorldText& Get();
    /// The text of that unit to which the next value is added, or none.
    BaseWorldText* FindLatest(int objectId);

private:
    BaseWorldText& Make();

    Engine::Ref<BaseWorldText> worldTextTemplate;
    std::vector<Engine::Ref<BaseWorldText>> pooledWorldTextList;
};

}  // namespace Game
