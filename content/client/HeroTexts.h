// `NameOfHero`: the name that a hero bears in every language.
#pragma once

namespace Content {

/// Heroes that aren't in the list get the name for `NONE`.
const char* NameOfHero(int number);

}  // namespace Content
