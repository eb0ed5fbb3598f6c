// Bytes as text, for documents that can hold no others.
#pragma once

#include <string>
#include <string_view>

namespace Engine {

std::string ToBase64(std::string_view bytes);
/// Empty when the text is none.
std::string FromBase64(std::string_view text);

}  // namespace Engine
