// The places around the mat: the rice cooker, its bowls, and where a plate is put out.
#pragma once

#include "kitchens/common/Pan.h"
#include "kitchens/common/Plate.h"

// The rice cooker: its rice fills all empty bowls.
class CookRice final : public Pan {
public:
    using Pan::Pan;

private:
    void Press() override;
};

// A bowl holds one portion of rice, as it is drawn.
class RiceBowl final : public Plate {
public:
    using Plate::Plate;

private:
    void Received(Vec2 from) override;
};

// The place where a plate is put out: only a coaster, until one comes from the stack.
class SushiPlate final : public Plate {
public:
    using Plate::Plate;

    void OnCreate() override;

private:
    void Received(Vec2 from) override;
    void Emptied() override;
};
