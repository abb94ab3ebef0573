// The ground for tests of the kitchen at work: the diner (`burger`), played by somebody who has learnt everything. What
// is served is put on a plate as if it had been cooked.
#pragma once

#include "core/wallet/GameUtils.h"
#include "kitchens/common/Kitchen.h"
#include "kitchens/common/Place.h"
#include "lessons/TutorialBoostGamePlay.h"
#include "lessons/TutorialBurn.h"
#include "lessons/TutorialCustomer.h"
#include "lessons/TutorialTrash.h"
#include "lessons/TutorialWatchVideo.h"
#include "level/GameManage.h"
#include "level/PlayerController.h"
#include "numbers/LevelReader.h"
#include "tests/WholeGame.h"

class Evening : public WholeGame {
protected:
    Evening() {
        GameUtils::lessonsAreSkipped(Restaurants.front().lastLevel + 1);
        Learns({TutorialBurn::kKey, TutorialTrash::kKey, TutorialCustomer::kKey, TutorialBoostGamePlay::kAngryKey,
                TutorialWatchVideo::kKey});
        for (const BoosterRow& booster : Boosters)
            if (!booster.practice.empty()) GameConstan::Learn(booster.practice);
    }

    // change: what is different this evening.
    void Begin(int number, const std::function<void()>& change = {}) {
        ASSERT_TRUE(LevelReader::LoadInfoGameplay(number, 1));
        if (change) change();
        ASSERT_TRUE(Scenes::Enter(RestaurantOfLevel(number).KitchenScene()));
        Run(0.1f);
        level = GameManage::instance;
        ASSERT_TRUE(level);
    }

    // Those who have ordered and still wait, in the order in which they came.
    std::vector<PlayerController*> Waiting() const {
        std::vector<PlayerController*> waiting;
        for (const Ref<PlayerController>& customer : level->door.Guests())
            if (customer->Waits()) waiting.push_back(customer.Get());
        return waiting;
    }
    PlayerController& Guest(std::size_t number) {
        EXPECT_TRUE(RunUntil([&] { return Waiting().size() > number; }, 60));
        return *Waiting().at(number);
    }

    void Serve(int dish) {
        Place& plate = *Kitchen::instance->Places(RowName::Dish).front();
        plate.Clear();
        plate.Put(Kitchen::instance->menu.Find(dish)->madeOf, {});
        plate.ClickButton();
    }
    void ServeAll(const PlayerController& customer) {
        for (const int dish : std::array(customer.idFood))
            if (dish != 0) Serve(dish);
    }

    Ref<GameManage> level;
};
