// The kitchen of the running level: a plan, wired to its drawing. It knows its places and trays, what their food is
// called and worth, and who teaches in it tonight.
#pragma once

#include <map>
#include <vector>

#include "kitchens/common/KitchenLook.h"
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
    std::vector<Ref<Tray>> trays;  // of tonight
    Ref<Bin> bin;
    Ref<OrderComposer> composer;  // a plan may furnish one of its own

    explicit Kitchen(const KitchenPlan& itsPlan);

    // Those that the player owns, if tonight's menu needs the row.
    const std::vector<Ref<Place>>& Places(RowName row) { return places_[row]; }
    std::vector<Place*> AllPlaces() const;
    Place* FirstThatTakes(RowName row, Foods food);

    // Nothing, and the bare beginning of a dish such as a bun, have code 0: they are neither served nor thrown away.
    int CodeOf(Foods foods) const;
    int PriceOf(Foods foods) const;
    void CountServed(const Dish& dish, bool hasTopping) const;

    KitchenTeacher* Lesson() const;  // none: nothing is being taught
    void Teach(int step) const;
    void SetLesson(Component& lesson) { lesson_ = lesson; }

    int RandomKind() override;
    Object& CreateOrder(int kind, Object& anchor, std::array<int, 3>& idFood) override;
    int PriceOder(const std::array<int, 3>& idFood) override;
    void ShowNotFire(bool isUsedFromPause) override;
    void ShowDoubleCoin() override;
    void UsedBoostFastCook() override;

    void OnCreate() override;
    void OnStart() override;

private:
    void Furnish(const PlaceRow& row);

    std::map<RowName, std::vector<Ref<Place>>> places_;
    Foods priced_ = 0;  // an empty plate is no part of a dish
    Ref<Component> lesson_;
};
