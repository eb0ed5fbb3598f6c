/*
 * Strips tutorial marks from ids: "TUT_ANC001A" gives "ANC001", "RAKTUT" gives "RAK".
 */
#include "battle/views/TemplateFactory.h"

namespace Game {

std::string WithoutTutorial(std::string id) {
    if (id.starts_with("TUT_")) return id.substr(4, id.size() - 5);
    if (id.ends_with("TUT")) id.resize(id.size() - 3);
    return id;
}

}  // namespace Game
