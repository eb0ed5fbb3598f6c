// What the chapters of the heroes' library look like, the same in every language.
#include "client/ids/BibliothecaToCKsatriyaChapterId.h"
#include "content/Packer.h"

namespace Content {

namespace {

void PackChapters(Packer& out) {
    using Engine::Json;
    for (const auto& [name, number, description] : Engine::InfoOf<Client::BibliothecaToCKsatriyaChapterId>().Values()) {
        const std::string hero = std::to_string(number / 100);
        out.AddJson("data/bibliothecaksatriya", std::string(name),
                    Json()
                        .Set("Category", hero)
                        .Set("Rev", "1")
                        .Set("LayoutsList", Json().Add(1))
                        .Set("ImageNamesList", Json().Add(std::string(name))));
    }
}
CONTENT(PackChapters);

}  // namespace
}  // namespace Content
