/*
 * Changes the pictures on a cake plate and measures how long nobody has touched certain things.
 * EventTap sets IdleClock's count back to zero; at five seconds the flag goes up and OnFrame stops
 * counting.
 */
#include "reserve/SpareKitchen.h"

#include <fmt/format.h>

#include "engine/time/Time.h"

void CakeDish::Lay(Image& layer, std::string_view food) {
    layer.Show(fmt::format("cakeshop/dish-{}", food));
    layer.object.Show();
}

void CakeDish::RefreshDish() const {
    for (Object* part : {&topping1->object, &topping2->object, &object}) part->Hide();
}

void IdleClock::OnFrame() {
    constexpr float kIdle = 5;
    if (isShowingHandAnimation) return;
    timecount += Time::delta;
    isShowingHandAnimation = timecount >= kIdle;
}

void EventTap::OnPress(const Touch&) {
    if (IdleClock::intance) IdleClock::intance->timecount = 0;
}
