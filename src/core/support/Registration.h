// How a feature joins the game without a line in any other file. In its own file of scenes/:
//
//     const Registration kWheel([] {
//         Template::Register({"Prefab/Map/Wheel", "screens/wheel", Wheel});
//         TryOut::OverMap("popup/wheel", OpenWheel);
//         MapIsBuilt.Listen(WheelOnMap);
//     });
//
// All of them run once when the game starts, in no order that one may rely on.
#pragma once

#include <vector>

class Registration {
public:
    explicit Registration(void (*join)()) { All().push_back(join); }

    static void RunAll() {
        for (const auto join : All()) join();
    }

private:
    static std::vector<void (*)()>& All() {
        static std::vector<void (*)()> all;
        return all;
    }
};
