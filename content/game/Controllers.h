// What gives each kind of unit its behaviour: templates without a body.
#pragma once

namespace Content {

class Packer;

void PackControllers(Packer& out);

}  // namespace Content
