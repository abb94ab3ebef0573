// A plate or a bowl, on which a dish grows layer by layer. A tap gives it to the guest who has waited longest for it;
// what nobody wants goes into the bin at a second, quick tap.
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
