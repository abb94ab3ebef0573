// A text in its object's rectangle: one line or several, with an outline, as large as the room allows.
//
//     auto& price = label.Add<Text>(TextStyle{.size = 48, .outline = 7}, "<color=#ffe27a>50</color> coins");
#pragma once

#include <SDL.h>

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/stage/Graphic.h"
#include "engine/text/TextLayout.h"

// Graphic::colour is the colour of the letters. The style can be changed at any time: text.size = 40.
class Text final : public Graphic, public TextStyle {
public:
    explicit Text(TextStyle style = {}, std::string text = {});

    // Showing the same text again costs nothing.
    void Show(std::string_view text);
    void Show(int number);
    const std::string& Shown() const { return text_; }

    // Shows only the first letters, each where it stands in the whole text.
    void Reveal(std::size_t letters);
    std::size_t Letters() { return Layout().letters.size(); }

    // The room that the letters take, without the outline.
    Vec2 Size() { return Layout().extent; }

    void Draw(Painter& painter, const Placement& place, float alpha) override;

private:
    // One letter's picture as it lies in the window.
    struct Stamp {
        SDL_FRect on;  // where the picture lies on the sheet
        SDL_FRect at;
        std::optional<Colour> colour;
    };

    const TextLayout& Layout();
    void MakeStamps(Painter& painter, const Placement& place, float sharpness);
    void AddStamp(Painter& painter, const TextLayout::Letter& letter, float outlineWidth);

    std::string text_;
    std::size_t revealed_ = std::string::npos;

    TextLayout layout_;
    TextStyle laidStyle_;
    Rect laidRect_;
    int laidEdition_ = -1;

    std::vector<Stamp> outlines_;
    std::vector<Stamp> letters_;
    Placement stampedAt_;
    float sharpness_ = 0;  // pixels for a canvas unit, for which the stamps were made
    int stampEdition_ = -1;
    Placement lastPlace_;
};
