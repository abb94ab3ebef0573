/*
 * Opens the window, turns SDL's events into touches and keys, and paints the stage. FitCanvas
 * works out `ground` from the renderer's output size; drawing uses it forwards and input uses it
 * inverted, so it must be worked out anew after a change of size. In a frame, Listen takes in
 * events, Draw walks the stage with a Drawer that feeds the painter, and Show brings the result to
 * the screen. With a graphics chip `page` is null; otherwise a software renderer draws into
 * `page`, which Show copies to the window.
 */
#include "engine/picture/Window.h"

#include <SDL_image.h>

#include <algorithm>
#include <cmath>
#include <memory>
#include <vector>

#include "engine/picture/Painter.h"
#include "engine/picture/Pictures.h"
#include "engine/stage/Canvas.h"
#include "engine/stage/Graphic.h"
#include "engine/stage/Stage.h"
#include "engine/stage/View.h"
#include "engine/store/LargePages.h"
#include "engine/store/Log.h"
#include "engine/text/GlyphSheet.h"
#include "engine/touch/Keys.h"
#include "engine/touch/ScrollView.h"
#include "engine/touch/Touch.h"

namespace {
SDL_Window* window = nullptr;
SDL_Renderer* renderer = nullptr;
SDL_Surface* page = nullptr;  // what is drawn on when there is no graphics chip
std::unique_ptr<Painter> painter;
Placement ground;          // how the canvas lies in the window's pixels
Rect shown;                // the part of the window that shows the canvas
float pixelsPerPoint = 1;  // on dense screens a mouse is reported in coarser points
bool isAway = false;
bool isHidden = false;

// Sheets and painter let go first, because destroying the renderer destroys its textures too. The
// surface only borrows its pixels, so SDL_FreeSurface leaves them alone and they are given back by
// hand, while `page` can still be read. The null checks let this run after an opening that failed
// halfway.
void CloseRenderer() {
    Pictures::Use(nullptr);
    GlyphSheet::Use(nullptr);
    painter.reset();
    Bitmap::isForBrush = false;
    if (renderer) SDL_DestroyRenderer(renderer);
    if (page) LargePages::GiveBack(page->pixels);
    SDL_FreeSurface(page);
    renderer = nullptr;
    page = nullptr;
}

// Falls back to `page` when no accelerated renderer can be had, even if software wasn't asked for.
// On failure what was made so far stays in the globals; Window::Open clears it with Close.
bool OpenRenderer(bool isSoftware) {
    if (!isSoftware) renderer = SDL_CreateRenderer(window, -1, SDL_RENDERER_ACCELERATED | SDL_RENDERER_PRESENTVSYNC);
    if (!renderer) {
        int width = 0;
        int height = 0;
        SDL_GetWindowSize(window, &width, &height);
        // Four bytes a pixel: 1365 x 768 takes 4,193,280. The size_t comes first so that the whole
        // product is reckoned in it and not in int.
        void* pixels = LargePages::Take(std::size_t{4} * width * height);
        if (pixels)
            page = SDL_CreateRGBSurfaceWithFormatFrom(pixels, width, height, 32, width * 4, SDL_PIXELFORMAT_RGBA32);
        if (!page) return false;
        // Show then copies the pixels as they are, without mixing them by their alpha.
        SDL_SetSurfaceBlendMode(page, SDL_BLENDMODE_NONE);
        renderer = SDL_CreateSoftwareRenderer(page);
    }
    if (!renderer) return false;
    Bitmap::isForBrush = page != nullptr;
    painter = std::make_unique<Painter>(renderer, page);
    Pictures::Use(renderer);
    return true;
}

SDL_Point Pixels() {
    SDL_Point size{};
    SDL_GetRendererOutputSize(renderer, &size.x, &size.y);
    return size;
}

// The canvas fills the window; one that is very wide or very narrow gets bars.
void FitCanvas() {
    const auto [width, height] = Pixels();
    int points = 0;
    SDL_GetWindowSize(window, &points, nullptr);
    // A window 1365 points wide with 2730 pixels gives 2.
    pixelsPerPoint = points > 0 ? static_cast<float>(width) / static_cast<float>(points) : 1;

    // At least 1, so that a window without any size still gives a scale above zero, by which the
    // lines below divide.
    const auto wide = static_cast<float>(std::max(width, 1));
    const auto high = static_cast<float>(std::max(height, 1));
    // The height decides, unless even the narrowest canvas would then be wider than the window. In
    // that case the width decides and the bars lie above and below. In a very wide window the
    // canvas stops at kWidest, which leaves bars at the sides.
    const float scale = std::min(high / Canvas::kHeight, wide / Canvas::kNarrowest);
    Canvas::width = std::min(wide / scale, Canvas::kWidest);
    // What was drawn on whole units comes to lie on whole pixels wherever the sharpness allows it.
    const auto middle = [scale](float size, float drawn) {
        // Rounds the edge of the drawn area, not its middle. For 1001 pixels and a drawn size of
        // 800 the edge moves from 100.5 to 101, so the middle is 501.
        return std::round((size - drawn * scale) / 2) + drawn * scale / 2;
    };
    // The canvas has its origin in the middle and y upwards, the window has y downwards, hence the
    // minus.
    ground = {scale, 0, 0, -scale, {middle(wide, Canvas::kDrawnWidth), middle(high, Canvas::kHeight)}};
    shown = Rect::Around({wide / 2, high / 2}, {Canvas::width * scale, Canvas::kHeight * scale});
    Pictures::Fit(scale);
}

// For the mouse, which comes in points: at 2 pixels a point, x = 300 is pixel 600.
Vec2 OnCanvas(int x, int y) {
    return ground.Inverse(Vec2{static_cast<float>(x), static_cast<float>(y)} * pixelsPerPoint);
}

// SDL gives a finger's place as a part of the window from 0 to 1, so it is multiplied by the
// pixels and needs no pixelsPerPoint.
Vec2 OnCanvas(const SDL_TouchFingerEvent& finger) {
    const auto [width, height] = Pixels();
    return ground.Inverse({finger.x * static_cast<float>(width), finger.y * static_cast<float>(height)});
}

// Collects an object's own components before those of its children, down the whole tree.
void Gather(const Object& object, std::vector<Ref<Component>>& all) {
    for (const auto& component : object.Components()) all.emplace_back(*component);
    for (const auto& child : object.Everything()) Gather(*child, all);
}

// isHidden is set first, so components that hear OnAway already find the new value. It also
// changes when GoAway has nothing to do, as when a window loses the focus and is then minimized.
void Hide(bool hidden) {
    isHidden = hidden;
    Window::GoAway(hidden);
}

// Where the wished size and a title bar don't fit on the screen, the game takes all the room there is: none of it lies
// beyond the edge.
Uint32 FitScreen(int& width, int& height) {
    constexpr int kTitleBar = 48;  // a guess: the system doesn't tell before the window is open
    SDL_Rect room;
    // Zero means that no flag is added and the size stays. With a room of 1366 x 728, a wish of
    // 1365 x 768 is too high (768 + 48 = 816), so it becomes 1365 x 728, maximized.
    if (SDL_GetDisplayUsableBounds(0, &room) != 0 || (width <= room.w && height + kTitleBar <= room.h)) return 0;
    width = std::min(width, room.w);
    height = std::min(height, room.h);
    return SDL_WINDOW_MAXIMIZED;
}

void HearOfWindow(Uint8 event) {
    switch (event) {
        case SDL_WINDOWEVENT_SIZE_CHANGED:
            // The page keeps the size it was made with, so it is made anew. This must come before
            // FitCanvas, which asks the renderer for its size.
            if (page) {
                CloseRenderer();
                OpenRenderer(true);
            }
            return FitCanvas();
        case SDL_WINDOWEVENT_MINIMIZED: return Hide(true);
        // A window without the focus may still be seen, so the game is away but not hidden.
        case SDL_WINDOWEVENT_FOCUS_LOST: return Window::GoAway(true);
        case SDL_WINDOWEVENT_RESTORED:
        case SDL_WINDOWEVENT_FOCUS_GAINED: return Hide(false);
        default: break;
    }
}

// The system turns touches into mouse events as well; each finger shall count once.
bool IsFinger(Uint32 mouse) { return mouse == SDL_TOUCH_MOUSEID; }

void HearButton(const SDL_MouseButtonEvent& event) {
    if (event.button != SDL_BUTTON_LEFT || IsFinger(event.which)) return;
    const Vec2 at = OnCanvas(event.x, event.y);
    if (event.type == SDL_MOUSEBUTTONDOWN) Touches::Press(Touches::kMouse, at);
    else Touches::Release(Touches::kMouse, at);
}

void HearWheel(const SDL_MouseWheelEvent& event) {
    // The wheel turns the list under the mouse, looked for upwards from the topmost object there.
    const Object* under = Touches::Topmost(OnCanvas(event.mouseX, event.mouseY));
    if (ScrollView* list = under ? under->GetAbove<ScrollView>() : nullptr)
        list->Wheel({event.preciseX, event.preciseY});
}

void Hear(const SDL_Event& event) {
    // Brings SDL's 64-bit finger number into the range of an int: 12345 becomes 346. It has a
    // meaning only in the finger cases below.
    const auto finger = static_cast<int>(event.tfinger.fingerId % 1000) + 1;
    switch (event.type) {
        case SDL_MOUSEBUTTONDOWN:
        case SDL_MOUSEBUTTONUP: HearButton(event.button); break;
        case SDL_MOUSEMOTION:
            if (!IsFinger(event.motion.which)) Touches::Move(Touches::kMouse, OnCanvas(event.motion.x, event.motion.y));
            break;
        case SDL_MOUSEWHEEL: HearWheel(event.wheel); break;
        case SDL_FINGERDOWN: Touches::Press(finger, OnCanvas(event.tfinger)); break;
        case SDL_FINGERUP: Touches::Release(finger, OnCanvas(event.tfinger)); break;
        case SDL_FINGERMOTION: Touches::Move(finger, OnCanvas(event.tfinger)); break;
        case SDL_KEYDOWN:
            // A key that is held down counts once. Repeated letters still arrive through
            // SDL_TEXTINPUT.
            if (event.key.repeat) break;
            Keys::down.push_back(event.key.keysym.sym == SDLK_AC_BACK ? Keys::kBack : event.key.keysym.sym);
            break;
        case SDL_TEXTINPUT: Keys::typed += event.text.text; break;
        // After such a reset the textures may have lost what was in them, so both kinds of sheets
        // are handed the renderer again.
        case SDL_RENDER_TARGETS_RESET:
        case SDL_RENDER_DEVICE_RESET:
            Pictures::Use(renderer);
            GlyphSheet::Use(renderer);
            break;
        case SDL_WINDOWEVENT: HearOfWindow(event.window.event); break;
        case SDL_APP_WILLENTERBACKGROUND: Hide(true); break;
        case SDL_APP_DIDENTERFOREGROUND: Hide(false); break;
        default: break;
    }
}

class Drawer : public Viewer {
public:
    void See(Object&, Graphic* graphic, const Placement& place, float alpha) override {
        if (graphic) graphic->Draw(*painter, place, alpha);
    }
    void BeginClip(const Rect& rect, const Placement& place) override {
        // `place` may turn y around, so either corner can end up as the upper one. Corners at y =
        // 700 and y = 300 give a top of 300 and a height of 400.
        const Vec2 a = place * Vec2{rect.left, rect.bottom};
        const Vec2 b = place * Vec2{rect.Right(), rect.Top()};
        painter->BeginClip({std::min(a.x, b.x), std::min(a.y, b.y), std::abs(b.x - a.x), std::abs(b.y - a.y)});
    }
    void EndClip() override { painter->EndClip(); }
};
}  // namespace

// The hints come before what they govern: the video driver is chosen in SDL_Init. A window that
// isn't seen is hidden, keeps the wished size and is drawn by software.
bool Window::Open(const Wish& wish) {
    if (!wish.isSeen) SDL_SetHint(SDL_HINT_VIDEODRIVER, "dummy");
    SDL_SetHint(SDL_HINT_RENDER_SCALE_QUALITY, "linear");
    SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "0");
    if (SDL_Init(SDL_INIT_VIDEO) != 0) {
        Log::Error("No display to show the game on: {}. \"--picture FILE\" draws without one.", SDL_GetError());
        return false;
    }
    int width = wish.width;
    int height = wish.height;
    Uint32 looks = SDL_WINDOW_HIDDEN;
    if (wish.isSeen) looks = SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI | FitScreen(width, height);
    // SDL may switch text input on by itself when video starts; this way no text is typed until
    // something asks for it.
    SDL_StopTextInput();
    window = SDL_CreateWindow(wish.title, SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, width, height, looks);
    if (!window || !OpenRenderer(wish.isSoftware || !wish.isSeen)) {
        Log::Error("The game's window can't be opened: {}", SDL_GetError());
        Close();
        return false;
    }
    SDL_SetWindowMinimumSize(window, 512, 384);
    // Needed before the first Listen or Draw, since both rely on `ground`.
    FitCanvas();
    return true;
}

// The renderer goes before the window it belongs to. Open calls this too when it fails, so the
// window may be null.
void Window::Close() {
    CloseRenderer();
    if (window) SDL_DestroyWindow(window);
    window = nullptr;
    SDL_QuitSubSystem(SDL_INIT_VIDEO);
}

// The request goes to the end of SDL's queue, so Listen still hears the events before it and then
// returns false.
void Window::AskToClose() {
    SDL_Event close{};
    close.type = SDL_QUIT;
    SDL_PushEvent(&close);
}

// Keys and text last for one frame: they are emptied here and filled by Hear. After SDL_QUIT the
// remaining events stay unread.
bool Window::Listen() {
    Keys::down.clear();
    Keys::typed.clear();
    SDL_Event event;
    while (SDL_PollEvent(&event)) {
        if (event.type == SDL_QUIT) return false;
        Hear(event);
    }
    return true;
}

bool Window::IsAway() { return isAway; }
bool Window::IsHidden() { return isHidden; }

// The outer clip keeps objects that reach beyond the canvas out of the bars. Clips that the stage
// asks for open and close inside it.
void Window::Draw() {
    painter->Aim(ground);
    painter->Clear();
    painter->BeginClip(shown);
    Drawer drawer;
    WalkView(ground, drawer);
    painter->EndClip();
    painter->Flush();
}

void Window::Show() {
    if (!page) return SDL_RenderPresent(renderer);
    // The window's surface is fetched each time, because SDL makes the old one invalid when the
    // window changes its size.
    SDL_BlitSurface(page, nullptr, SDL_GetWindowSurface(window), nullptr);
    SDL_UpdateWindowSurface(window);
}

// The result is a copy in both cases. With a graphics chip, call this after Draw and before Show:
// once presented, the renderer's hidden side no longer has a defined content.
SDL_Surface* Window::Picture() {
    if (page) return SDL_DuplicateSurface(page);
    const auto [width, height] = Pixels();
    SDL_Surface* picture = SDL_CreateRGBSurfaceWithFormat(0, width, height, 32, SDL_PIXELFORMAT_RGBA32);
    if (picture &&
        SDL_RenderReadPixels(renderer, nullptr, SDL_PIXELFORMAT_RGBA32, picture->pixels, picture->pitch) != 0)
        Log::Error("The window's picture can't be read: {}", SDL_GetError());
    return picture;
}

// Null counts as a failure, so what Picture returns can be passed on unchecked. The picture isn't
// freed here.
bool Window::Save(SDL_Surface* picture, const std::filesystem::path& file) {
    if (picture && IMG_SavePNG(picture, file.c_str()) == 0) return true;
    Log::Error("{}: can't be written: {}", file.string(), SDL_GetError());
    return false;
}

SDL_Renderer* Window::Renderer() { return renderer; }
int Window::Batches() { return painter ? painter->Batches() : 0; }

// Components hear of a change once, however many events report it. Touches are let go on leaving,
// since a finger's release may not reach a window that is away.
void Window::GoAway(bool away) {
    if (isAway == away) return;
    isAway = away;
    if (away) Touches::LetGo();
    // A component that hears this may open or close a window, and so change the stage.
    std::vector<Ref<Component>> all;
    for (const Object* top : {&Stage::Scene(), &Stage::Kept()}) Gather(*top, all);
    // An earlier OnAway may have destroyed or switched off a component further down the list, so
    // each one is checked just before its turn.
    for (const Ref<Component>& one : all)
        if (one && one->IsActive()) one->OnAway(away);
}
