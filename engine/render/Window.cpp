/*
 * Opens the window and serves it in the phases of the program. `Open` makes window and renderer
 * and puts them into `open`, which the phase functions share: they take events, let a phone's
 * keyboard follow the focus, draw, and close at teardown. While `open` is empty they do nothing.
 * `isStale` carries word from the events to the next drawing that the old picture can't be relied
 * on.
 */
#include "engine/render/Window.h"

#include "engine/core/App.h"
#include "engine/core/Log.h"
#include "engine/device/DeviceInfo.h"
#include "engine/render/Stage.h"
#include "engine/render/WindowInput.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Focus.h"

namespace Engine::Window {

namespace {

using WindowHandle = SdlHandle<SDL_Window, SDL_DestroyWindow>;

// Members are destroyed from last to first, so the renderer in `target` goes before the window it
// draws into.
struct OpenWindow {
    WindowHandle window;
    Target target;
    bool isStale = true;        // the window's picture may be gone
    Ref<ITypedInto> typedInto;  // for whom a phone's keyboard was shown last
};
/// Never destroyed: when the display goes away its library ends the program, and would wait for ever for the window's
/// end.
std::unique_ptr<OpenWindow>& open = *new std::unique_ptr<OpenWindow>;

/// The window stays hidden until all is decided about it.
WindowHandle MakeWindow(const std::string& title, bool smooth) {
    // SDL reads these when it creates an OpenGL window, so they come first. They stay set, hence
    // the zeros for a window that isn't smooth.
    SDL_GL_SetAttribute(SDL_GL_MULTISAMPLEBUFFERS, smooth ? 1 : 0);
    SDL_GL_SetAttribute(SDL_GL_MULTISAMPLESAMPLES, smooth ? 4 : 0);
    SDL_Rect room{0, 0, 1920, 1080};
    SDL_GetDisplayUsableBounds(0, &room);
    // Nine tenths of the widest 16:9 picture that fits, at most 1920. A room of 1920 x 1040 gives
    // 1848 * 9 / 10 = 1663, and a height of 935.
    const int width = std::min(1920, std::min(room.w, room.h * 16 / 9) * 9 / 10);
    const std::uint32_t flags =
        SDL_WINDOW_HIDDEN | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI | (smooth ? SDL_WINDOW_OPENGL : 0);
    return WindowHandle(
        SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, width, width * 9 / 16, flags));
}

RendererHandle MakeRenderer(SDL_Window& window) {
    constexpr std::uint32_t Fast = SDL_RENDERER_ACCELERATED | SDL_RENDERER_PRESENTVSYNC;
    // The software renderer is tried only after the fast one failed. If both fail, SDL's error is
    // left for `Open` to log.
    for (const std::uint32_t flags : {Fast, std::uint32_t{SDL_RENDERER_SOFTWARE}}) {
        if (SDL_Renderer* made = SDL_CreateRenderer(&window, -1, flags)) return RendererHandle(made);
    }
    return nullptr;
}

void DescribeDevice(SDL_Renderer& renderer) {
    SDL_RendererInfo info{};
    SDL_GetRendererInfo(&renderer, &info);
    constexpr std::pair<std::string_view, const char*> Names[] = {
        {"opengles2", "OpenGLES2"}, {"opengl", "OpenGLCore"}, {"vulkan", "Vulkan"}, {"metal", "Metal"}};
    const auto* name = std::ranges::find(Names, info.name, [](const auto& each) { return each.first; });
    ThisDevice().graphicsInterface = name == std::end(Names) ? info.name : name->second;
    using GetText = const char* (*)(unsigned what);
    // Without a GL library there is no such function, and vendor and device stay as they are. GL
    // answers only with a current context, so the renderer must have been made before.
    if (const auto getText = reinterpret_cast<GetText>(SDL_GL_GetProcAddress("glGetString"))) {
        constexpr unsigned Vendor = 0x1F00, Device = 0x1F01;
        if (const char* vendor = getText(Vendor)) ThisDevice().graphicsVendor = vendor;
        if (const char* device = getText(Device)) ThisDevice().graphicsDevice = device;
    }
}

/// Is there no graphics device, so that the processor draws?
bool IsDrawnByProcessor() {
    const std::string_view device = ThisDevice().graphicsDevice;
    return std::ranges::any_of(std::array{"llvmpipe", "softpipe", "SwiftShader"},
                               [device](std::string_view name) { return device.find(name) != device.npos; });
}

/// Is the last frame still there when the next one is drawn? Nobody promises it, and fast devices take turns with two
/// or three pictures.
bool KeepsPicture(SDL_Renderer& renderer) {
    // Each round must find the shade it has just presented. The shades differ so that an older
    // picture gives itself away: with two pictures in turn the round for 2 would find 1, with
    // three the round for 3 would.
    for (const std::uint8_t shade : {1, 2, 3, 4}) {  // all but black: nobody sees them
        SDL_SetRenderDrawColor(&renderer, shade, shade, shade, 255);
        SDL_RenderClear(&renderer);
        SDL_RenderPresent(&renderer);
        const SDL_Rect corner{0, 0, 1, 1};
        std::array<std::uint8_t, 4> pixel{};
        const int result = SDL_RenderReadPixels(&renderer, &corner, SDL_PIXELFORMAT_RGBA32, pixel.data(), 4);
        if (result != 0 || pixel[0] != shade) return false;
    }
    return true;
}

void FollowSize() {
    int width = 0, height = 0;
    // The renderer's size, not the window's: with high DPI it has more pixels. Zero isn't passed
    // on, as `GetPlace` divides by the screen's size.
    SDL_GetRendererOutputSize(&open->target.GetRenderer(), &width, &height);
    if (width > 0 && height > 0) App::Current().SetScreenSize(width, height);
}

void Handle(const SDL_Event& event) {
    App& app = App::Current();
    if (event.type == SDL_QUIT) Forget(app.Quit());
    // A lost device takes its textures with it. If only the render targets are reset, the textures
    // are kept and just the picture is stale.
    if (event.type == SDL_RENDER_DEVICE_RESET) open->target.DropAll();
    if (event.type == SDL_RENDER_TARGETS_RESET || event.type == SDL_RENDER_DEVICE_RESET) open->isStale = true;
    if (event.type == SDL_WINDOWEVENT) {
        open->isStale = true;
        switch (event.window.event) {
            case SDL_WINDOWEVENT_SIZE_CHANGED:
                FollowSize();
                break;
            case SDL_WINDOWEVENT_MINIMIZED:
                app.Pause(true);
                break;
            case SDL_WINDOWEVENT_RESTORED:
                app.Pause(false);
                break;
            default:
                break;
        }
    }
    PostInput(event);
}

void TakeEvents() {
    SDL_Event event;
    while (open && SDL_PollEvent(&event)) Handle(event);
}

/// Where somebody types: the phone moves the picture up if its keyboard would cover that place.
SDL_Rect GetPlace(const ITypedInto& target) {
    // Expects a component whose object has a rectangle.
    const RectTransform& place = *As<const Component>(&target)->GetObject().GetRect();
    const Rect rect = place.GetRect();
    const Vec2 screen = App::Current().GetScreenSize();
    int width = 0, height = 0;
    SDL_GetWindowSize(open->window.get(), &width, &height);
    // From the screen's pixels to SDL's window units: a screen 2400 wide in a window of 1200 gives
    // 0.5.
    const Vec2 scale{static_cast<float>(width) / screen.x, static_cast<float>(height) / screen.y};
    const Vec2 from = RectToScreen(place, rect.Min()) * scale, to = RectToScreen(place, rect.Max()) * scale;
    // The screen counts upwards, SDL downwards, so the upper edge gives y: edges at 200 and 260 in
    // a window 1080 high give y = 820 and a height of 60.
    return {int(from.x), height - int(to.y), int(to.x - from.x), int(to.y - from.y)};
}

/// A phone's keyboard comes and goes with the focus. Who puts it away with "Back" has typed what he wanted to.
void ShowKeyboard() {
    if (!open || HasKeyboard()) return;
    const bool isShown = SDL_IsTextInputActive();
    // Typing has ended although the same target still has the focus, so the player put the
    // keyboard away. This comes before the focus is read below, or the keyboard's end would go
    // unnoticed.
    if (!isShown && Focus::Get() && open->typedInto == Focus::Get()) Focus::Set(nullptr);
    ITypedInto* const target = Focus::Get();
    if (!target && isShown) SDL_StopTextInput();
    // Only a new target calls the keyboard, not the same one in every frame.
    if (target && open->typedInto != target) {
        const SDL_Rect place = GetPlace(*target);
        SDL_SetTextInputRect(&place);
        SDL_StartTextInput();
    }
    // Stored even when null, so that the same target can call the keyboard again later.
    open->typedInto = target;
}

void Draw() {
    if (!open) return;
    SDL_Renderer& renderer = open->target.GetRenderer();
    int width = 0, height = 0;
    SDL_GetRendererOutputSize(&renderer, &width, &height);
    // The flag is cleared as it is handed over, so each mark counts for one drawing.
    if (DrawStage(open->target, width, height, std::exchange(open->isStale, false))) SDL_RenderPresent(&renderer);
}

void Close() {
    if (!open) return;
    // Window and renderer must go before the video that they belong to.
    open.reset();
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
}

ENGINE_PHASE(Phase::Deliver, TakeEvents);
ENGINE_PHASE(Phase::Frame, ShowKeyboard);
ENGINE_PHASE(Phase::Draw, Draw);
ENGINE_PHASE(Phase::Teardown, Close);

}  // namespace

bool Open(const std::string& title) {
    const auto fail = [] {
        Log::Error("No window can be opened: {}", SDL_GetError());
        return false;
    };
    SDL_SetHint(SDL_HINT_ORIENTATIONS, "LandscapeLeft LandscapeRight");  // read when the video starts
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) return fail();
    const std::string_view driver = SDL_GetCurrentVideoDriver();
    // Drivers that show nothing count as no display unless SDL_VIDEODRIVER is set. The text goes
    // into SDL's error, where `fail` reads it.
    if (!SDL_getenv("SDL_VIDEODRIVER") && (driver == "dummy" || driver == "offscreen")) {
        SDL_SetError("there is no display");  // the player would wait for what nobody sees
        return fail();
    }
    WindowHandle window = MakeWindow(title, true);
    // A display may have no multisampling, and then the first attempt can fail.
    if (!window) window = MakeWindow(title, false);
    if (!window) return fail();
    RendererHandle renderer = MakeRenderer(*window);
    if (!renderer) return fail();
    // Stores the device's name, which `IsDrawnByProcessor` reads next.
    DescribeDevice(*renderer);
    const bool isSlow = IsDrawnByProcessor();
    if (isSlow) {  // smooth edges would take twice as long
        // The renderer goes first, since the assignment below destroys the window it belongs to.
        renderer.reset();
        window = MakeWindow(title, false);
        if (!window) return fail();
        renderer = MakeRenderer(*window);
        if (!renderer) return fail();
    }
    SDL_ShowWindow(window.get());
    open = std::make_unique<OpenWindow>(OpenWindow{std::move(window), Target(std::move(renderer))});
    // The trial presents frames of its own, and only where the processor draws. `isStale` is still
    // true afterwards, so the first real drawing doesn't count on them.
    open->target.GetList().SetKeepsPicture(isSlow && KeepsPicture(open->target.GetRenderer()));
    FollowSize();
    return true;
}

bool IsOpen() { return open != nullptr; }

void Excuse(const std::string& title, const std::string& text) {
    Log::Error("{}", text);
    // Needs neither a window nor started video, so it works after `Open` has failed.
    SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_INFORMATION, title.c_str(), text.c_str(), nullptr);
}

// False without a window, too, which is why `ShowKeyboard` asks for `open` separately.
bool HasKeyboard() { return open && !SDL_HasScreenKeyboardSupport(); }

}  // namespace Engine::Window
