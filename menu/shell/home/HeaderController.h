// `HeaderController`: the strip above all menus. The open menu decides which of seven presets it shows.
#pragma once

#include "engine/core/Enum.h"
#include "engine/ui/CanvasGroup.h"
#include "foundation/MenuInterfaces.h"
#include "menu/shell/home/HomeSubHeader.h"
#include "menu/shell/home/ResourceSubHeader.h"
#include "menu/widgets/Reading.h"

namespace Menu::Shell {

ENGINE_ENUM(HeaderPreset, std::int32_t, A = 0, B = 1, C = 2, D = 3, E = 4, F = 5, G = 6);
HeaderPreset FindHeaderPreset(std::string_view path);

/// Battery and signal of the phone.
class PhoneStatusSubHeader : public Engine::Component {
public:
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<Engine::Image> battery, signal;
};

/// The buttons that lead to menus.
class MenuRow : public Engine::Component, public Engine::IPlainTemplate {
public:
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;
};

/// The back button, and the title of the menu.
class TitleSubHeader : public Engine::Component {
public:
    void Fields(Engine::FieldList& f) override;

    Engine::Ref<Foundation::Button> backButton;
    Engine::Ref<Engine::Text> subMenuTitle;
};

/// All parts of the header.
class HeaderStrips : public Engine::Component, public Engine::IPlainTemplate {
public:
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

    Engine::Ref<Engine::Image> background;
    Engine::Ref<HomeSubHeader> homeSubHeader;
    Engine::Ref<ResourceSubHeader> resourceSubHeader;
    Engine::Ref<PhoneStatusSubHeader> phoneStatus;
    Engine::Ref<MenuRow> menus;
    Engine::Ref<TitleSubHeader> misc;
};

class HeaderController : public Engine::Component, public Foundation::IWidget {
public:
    void OnMenuChanged(const std::string& path) override;
    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Task<> BlockInput();
    void Apply(HeaderPreset preset);
    Engine::Task<> ShowTitle(std::string path);
    /// Which party or room it is stands behind the title; empty for other menus.
    static Engine::Task<std::string> FindId(std::string path);

    Engine::Ref<Engine::Canvas> canvas;
    Engine::Ref<HeaderStrips> strips;
    HeaderPreset shownPreset = HeaderPreset::A;
    Reading whoPlays, balances;
    Engine::RequestNumber blocks, titles;
};

}  // namespace Menu::Shell
