// Links in texts: `<link=https://...>` opens a page, `<link=user57>` the profile of that player.
#pragma once

#include "engine/scene/Component.h"
#include "engine/ui/Text.h"

namespace Menu {

/// A component beside a text. It opens the link that the player taps.
class TextLink : public Engine::Component {
public:
    void OnCreated() override;
    void OnPointerDown(const Engine::PointerEvent& event) override {}
    void OnPointerUp(const Engine::PointerEvent& event) override;
    void Fields(Engine::FieldList& f) override { f.Beside<Engine::Text>(); }

protected:
    virtual void OnLinkTapped(const std::string& id) = 0;
};

/// Opens only links to web pages.
class TMPHyperlinkHandler : public TextLink {
protected:
    void OnLinkTapped(const std::string& id) override;
};

class UsernameHyperlink : public TextLink {
protected:
    void OnLinkTapped(const std::string& id) override;
};

}  // namespace Menu
