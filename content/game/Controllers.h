// Templates without a body that give each kind of unit its behaviour.
#pragma once

namespace Content {

class Packer;

void PackControllers(Packer& out);

}  // namespace Content
