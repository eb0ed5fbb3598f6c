// The templates of what gives battle objects their behaviour: the same one for all objects of a kind.
#pragma once

namespace Content {

class Packer;

void PackControllers(Packer& out);

}  // namespace Content
