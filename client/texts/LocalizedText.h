// `LocalizedText`: gives the text beside it a common word in the player's language, before it is first seen.
#pragma once

#include <string>

#include "engine/scene/Component.h"

namespace Client {

/// A text as templates name it.
struct LocalizedString {
    const std::string& GetValue() const;
    void Fields(Engine::FieldList& f) { f("key", key); }

    std::string key;
};

class LocalizedText : public Engine::Component {
public:
    /// Shows another word from now on.
    void SetKey(std::string key);

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    LocalizedString localizedString;
};

/// Marks a text that is never translated, for the makers of templates.
class NonLocalizedText : public Engine::Component {
public:
    void Fields(Engine::FieldList& f) override;
};

}  // namespace Client
