// `WorldTextPooler`: the texts of one kind that rise above units. One that has gone is shown again.
#pragma once

#include <vector>

#include "battle/views/overhead/BaseWorldText.h"

namespace Game {

class WorldTextPooler {
public:
    /// Throws when the content has no such text.
    explicit WorldTextPooler(TextType textType);

    /// One that shows nothing at present.
    BaseWorldText& Get();

private:
    BaseWorldText& Make();

    Engine::Ref<BaseWorldText> worldTextTemplate;
    std::vector<Engine::Ref<BaseWorldText>> pooledWorldTextList;
};

}  // namespace Game
