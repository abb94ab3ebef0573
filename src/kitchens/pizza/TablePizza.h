// The table on which a pizza is topped. A tap sends it into an oven, after the moment in which a second tap would
// throw it away instead.
#pragma once

#include "kitchens/common/Plate.h"

class TablePizza final : public Plate {
public:
    using Plate::Plate;

    bool MayPassOn() const override { return IsTopped() && IsFinished() && !IsLeaving(); }
    bool MayBeBinned() const override { return IsTopped() && !IsLeaving(); }

private:
    void Press() override;
    std::vector<std::string> Layers() const override;

    bool IsTopped() const;  // bare dough is neither baked nor thrown away
    bool IsLeaving() const { return IsWaiting(&TablePizza::StartCookingPizza); }
    void StartCookingPizza();
};
