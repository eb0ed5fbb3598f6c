// Forked copies of the running program: the same moment goes on in several ways, and none knows of the others.
//
//     const auto words = InCopy([&]() -> Texts { stage.Tap("buyButton"); return {stage.Read("amountText")}; });
//     // Nothing was bought here.
#pragma once

#include <functional>
#include <optional>
#include <string>
#include <vector>

using Texts = std::vector<std::string>;

/// What the copy has answered; none when it broke off, or took half an hour of the machine's time.
std::optional<Texts> InCopy(const std::function<Texts()>& act);

/// The same for 0, 1, 2 and so on up to `count`, in as many copies at a time as there are cores. `take` gets the answers
/// in this order, each as soon as it can be had.
void InCopies(std::size_t count, const std::function<Texts(std::size_t)>& act,
              const std::function<void(std::size_t, const std::optional<Texts>&)>& take);
