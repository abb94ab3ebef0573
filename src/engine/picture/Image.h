// Shows a picture in its object's rectangle: whole, stretched between its corners, or filled in part.
#pragma once

#include <string_view>

#include "engine/picture/Pictures.h"
#include "engine/stage/Graphic.h"

class Image final : public Graphic {
public:
    enum class FillFrom : unsigned char { Left, Right, Bottom, Top, Clock };  // Clock: like a hand from twelve on

    FillFrom fillFrom = FillFrom::Left;

    explicit Image(std::string_view picture = {});

    void Show(std::string_view picture);        // another picture in the same rectangle
    void ShowNative(std::string_view picture);  // another picture in its own size, around the same middle
    const Picture* Shown() const { return picture_; }

    void Draw(Painter& painter, const Placement& place, float alpha) override;

private:
    const Picture* picture_;
};
