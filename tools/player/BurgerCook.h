// How the burger kitchen is worked: serve what is ready, fry as many patties as are wanted, and build the burger that
// has been waited for longest.
#pragma once

#include <map>
#include <optional>
#include <vector>

#include "Cook.h"
#include "Wishes.h"
#include "kitchens/burger/DragButton.h"

class GameManage;
class ServeTap;

class BurgerCook final : public Cook {
public:
    explicit BurgerCook(const Skill& skill);

protected:
    Object* Best() override;
    Object* Anything() override;

private:
    struct Plate {
        Object* object;
        int state;
        int dish;              // the code of what is on it
        bool isTaken = false;  // it becomes what somebody wants
    };
    enum class Pan : unsigned char { Free, Cooking, Done, Burnt };

    void Look();
    void ChoosePlates();

    Object* Serve();
    Object* Fry();
    Object* Build();
    Object* SavePatty();        // one that nobody wants any more keeps on a bun
    Object* SaveFromBurning();  // the ring has turned red
    Object* ScrapeOut();
    Object* ClearPlate();
    Object* TakeTip();

    Object* FullGlass() const;
    Object* PanThatIs(Pan state) const;  // the one that has been so for longest
    float SecondsOnFire(std::size_t pan) const;
    int Count(Pan state) const;
    bool MayBin() const;

    GameManage& level_;
    std::map<DragButton::Function, Object*> trays_;
    std::vector<DragButton*> stove_;
    std::vector<ServeTap*> glasses_;

    std::vector<Wish> wishes_;
    std::vector<Plate> plates_;
    std::vector<Pan> pans_;
};
