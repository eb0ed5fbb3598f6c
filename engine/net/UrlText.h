// The two ways in which texts travel in addresses and forms.
#pragma once

#include <string>
#include <string_view>
#include <utility>
#include <vector>

namespace Engine {

/// Fields in their order; a name may come more than once.
using HttpForm = std::vector<std::pair<std::string, std::string>>;

/// A text as one part of a path or as one value of a query: letters, digits and "-_.~" stay, all else is escaped.
std::string EscapeUrl(std::string_view text);

/// "name=Rama+Sita&id=5", and back. What is broken in a text from outside is taken as it stands.
std::string WriteForm(const HttpForm& form);
HttpForm ReadForm(std::string_view text);

/// An address as a request can carry it: what may not stand there is escaped, all else stays as it is.
std::string CarriedUrl(std::string_view url);

}  // namespace Engine
