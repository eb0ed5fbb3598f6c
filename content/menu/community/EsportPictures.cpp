// What a tournament shows whose banner can't be had.
#include "content/Drawing.h"
#include "content/Packer.h"
#include "engine/ui/Palette.h"

namespace Content {

namespace {

void PackEsportPictures(Packer& out) {
    using namespace Engine::Palette;
    constexpr int Width = 880, Height = 340;
    out.AddPicture("asset/ui/tournament", "tournamentlist.invalid_image",
                   Draw({{Shape::Box, Panel}, {Shape::None, {}, "⚑", Dim}}, Width, Height));
}
CONTENT(PackEsportPictures);

}  // namespace
}  // namespace Content
