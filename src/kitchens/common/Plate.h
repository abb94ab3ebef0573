// A plate or a bowl, on which a dish grows layer by layer. A tap gives the dish to the guest who has waited longest for
// it; if nobody wants it, a second, quick tap throws it into the bin.
#pragma once

#include "kitchens/common/Place.h"

class FoodStack;

class Plate : public Place {
public:
    using Place::Place;

    bool MayBeBinned() const override;
    void BeginBooster(Booster booster, bool isUsedFromPause) override;

    void OnCreate() override;
    void OnPress(const Touch&) final { ClickButton(); }

protected:
    void Press() override;
    void Received(Vec2 from) override;
    void Emptied() override;

    virtual std::vector<std::string> Layers() const;

private:
    Ref<FoodStack> stack_;
    Ref<Object> glint_;
};
