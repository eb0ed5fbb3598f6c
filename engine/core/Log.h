#pragma once
#include <fmt/format.h>
#include <cstdio>
namespace Engine::Log {
template <class... A> void Error(fmt::format_string<A...> f, A&&... a) { std::fputs((fmt::format(f, std::forward<A>(a)...) + "\n").c_str(), stderr); }
}
