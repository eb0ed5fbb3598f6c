// `LateText`: a text whose words come later: the name of a player, an item, a box.
//
//     LateText name;                        // a field in place of a Ref<Text>: f("name", name)
//     name.Fill(GetUsernameById(id));       // empty until the answer comes
//     name.Fill(GetUsernameById(id), [](const std::string& who) {
//         return Format("{0} invites you", Text::Plain(who));
//     });
//
// An answer that comes after another `Fill`, or after somebody set the text, is dropped. Without a function of one's
// own the words are shown as they stand, whatever markup is in them.
#pragma once

#include "engine/core/Loop.h"
#include "engine/core/RequestNumber.h"
#include "engine/core/Task.h"
#include "engine/scene/FieldList.h"
#include "engine/ui/Text.h"

namespace Foundation {

class LateText final : public Engine::Ref<Engine::Text>, public Engine::Owner {
public:
    using Ref::Get, Ref::operator==;

    LateText() = default;
    LateText(Engine::Text* text) : Ref(text) {}  // NOLINT: as a Ref
    LateText(const Ref& text) : Ref(text) {}     // NOLINT
    LateText(const LateText& other) : Ref(other), Owner() {}
    LateText& operator=(const LateText& other) {
        Ref::operator=(other);
        return *this;
    }
    ~LateText() override { EndTasks(); }

    template <class T>
    void Fill(Engine::Task<T> words) {
        Fill(std::move(words), [](const T& found) {
            if constexpr (std::is_convertible_v<T, std::string_view>) {
                return Engine::Text::Plain(found);
            } else {
                return found ? Engine::Text::Plain(*found) : std::string();
            }
        });
    }
    /// `write` makes the text of the answer.
    template <class T, class F>
    void Fill(Engine::Task<T> words, F write) {
        if (!*this) return;
        Get()->SetText("");
        Forget(Run(std::move(words), std::move(write)));
    }
    /// Drops an answer that is still to come.
    void Drop() { requests.Drop(); }

private:
    template <class T, class F>
    Engine::Task<void> Run(Engine::Task<T> words, F write) {
        const auto request = requests.Next();
        const T found = co_await words;
        Engine::Text* text = Get();
        if (request.IsLatest() && text && text->GetText().empty()) text->SetText(write(found));
    }

    Engine::RequestNumber requests;
};

}  // namespace Foundation

/// Templates fill it like the reference that it is.
template <>
struct Engine::Detail::IsRef<Foundation::LateText> : std::true_type {
    using Target = Text;
};
