// The kitchen of the running level: a plan, wired to its drawing. It knows its places and trays, what their food is
// called and worth, and who teaches in it tonight.
#pragma once

#include <map>
#include <optional>
#include <vector>

#include "engine/time/Task.h"
#include "kitchens/common/KitchenLook.h"
#include "kitchens/common/KitchenNumbers.h"
#include "level/LevelKitchen.h"

class Bin;
class KitchenTeacher;
class OrderComposer;
class Tray;

class Kitchen final : public LevelKitchen {
public:
    static inline Ref<Kitchen> instance;
    static constexpr int kOnNoMenu = 99;  // the code of food that can only be thrown away

    const KitchenPlan& plan;
    const Menu menu;
    const KitchenLook look;
    KitchenNumbers numbers;
    std::vector<Ref<Tray>> trays;  // the trays that tonight's menu needs
    Ref<Bin> bin;
    Ref<OrderComposer> composer;  // makes up the orders; a plan may furnish a composer of its own

    explicit Kitchen(const KitchenPlan& itsPlan);

    // The places that the player owns, if tonight's menu needs the row.
    const std::vector<Ref<Place>>& Places(RowName row) { return places_[row]; }
    std::vector<Place*> AllPlaces() const;
    // Of the places that welcome this food, the first one where it becomes something that a guest waits for, or else
    // the first one. Null: no place takes it.
    Place* PlaceFor(Foods food, RowName row);
    bool IsAwaited(Foods foods) const;  // something that a guest waits for can be made from these

    Foods Eaten(Foods foods) const;  // without the clean plate, which is no part of a dish
    // The code of a dish. Nothing, and the bare beginning of a dish such as a bun, have code 0.
    int CodeOf(Foods foods) const;
    int PriceOf(const Dish& dish) const;       // what the dish costs tonight
    void CountServed(const Dish& dish) const;  // for the goals of the day and the trophies

    KitchenTeacher* Lesson() const;  // the lesson that runs now; null: nothing is being taught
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
