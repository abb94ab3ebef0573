// The kitchen of the running level: a plan, wired to its drawing. It knows its places and trays, what their food is
// called and worth, and who teaches in it tonight.
#pragma once

#include <map>
#include <optional>
#include <vector>

#include "engine/time/Task.h"
#include "kitchens/common/KitchenLook.h"
#include "kitchens/common/KitchenNumbers.h"
#include "level/ShiftKitchen.h"

class Bin;
class KitchenTeacher;
class OrderComposer;
class Tray;

class Kitchen final : public ShiftKitchen {
public:
    static inline Ref<Kitchen> instance;
    static constexpr int kOnNoMenu = 99;  // the code of what can only be thrown away

    const KitchenPlan& plan;
    const Menu menu;
    const KitchenLook look;
    KitchenNumbers numbers;
    std::vector<Ref<Tray>> trays;  // the trays that tonight's menu needs
    Ref<Bin> bin;
    Ref<OrderComposer> composer;  // a plan may furnish one of its own

    explicit Kitchen(const KitchenPlan& itsPlan);

    // The places that the player owns, if tonight's menu needs the row.
    const std::vector<Ref<Place>>& Places(RowName row) { return places_[row]; }
    std::vector<Place*> AllPlaces() const;
    // Of those that welcome it, the first where it becomes something that a guest waits for, or else the first. None:
    // null
    Place* PlaceFor(Foods food, RowName row);
    bool IsAwaited(Foods foods) const;  // something that a guest waits for can come of them

    Foods Eaten(Foods foods) const;  // a clean plate is no part of a dish
    // Nothing, and the bare beginning of a dish such as a bun, have code 0.
    int CodeOf(Foods foods) const;
    int PriceOf(const Dish& dish) const;       // tonight
    void CountServed(const Dish& dish) const;  // for the goals of the day and the trophies

    KitchenTeacher* Lesson() const;  // none: nothing is being taught
    void Teach(int step) const;
    void SetLesson(Component& lesson) { lesson_ = lesson; }

    bool IsUnveiling() const { return unveiling_ && unveiling_->IsRunning(); }

    int RandomKind() override;
    Object& CreateOrder(int kind, Object& anchor, std::array<int, 3>& idFood) override;
    int PriceOder(const std::array<int, 3>& idFood) const override;
    void CountServed(const std::array<int, 3>& idFood) const override;
    void BeginBooster(Booster booster, bool isUsedFromPause) override;

    void OnCreate() override;
    void OnStart() override;

private:
    void Furnish(const PlaceRow& row);
    Task Unveil();

    std::map<RowName, std::vector<Ref<Place>>> places_;
    Ref<Component> lesson_;
    std::optional<Task> unveiling_;
};
