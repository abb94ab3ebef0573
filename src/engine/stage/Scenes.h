// The game's scenes by number and name, and the way from one to the next.
#pragma once

#include <functional>
#include <map>
#include <string>
#include <string_view>
#include <vector>

class Object;

struct Scene {
    int number = 0;
    std::string name;
    std::string drawing;                         // "screens/boot"
    std::function<void(Object& canvas)> behave;  // gives the drawn objects their behaviour
    std::vector<std::string> pictures = {};      // how the names of other pictures begin that the scene will show
    std::function<std::vector<std::string>()> picturesThisTime = {};  // as `pictures`, but for each visit anew
};

class Scenes {
public:
    static void Register(Scene scene);  // refuses a number or a name that is taken
    static void Forget(int number);
    static const Scene* Find(int number);
    static const Scene* Find(std::string_view name);
    static const std::map<int, Scene>& All();

    // The scene changes at the end of this frame. A request while another scene is being loaded is ignored.
    static bool Enter(int number);

    // Enters a scene in steps, while the running one goes on: one sheet of pictures a frame. Progress then stands at
    // kBeforeEntry until the entry is allowed. In the new scene time runs, even if the player left the old one in a
    // pause.
    static constexpr float kBeforeEntry = 0.9f;
    static bool Load(int number);
    static void AllowEntry(std::string_view lingers = {});  // lingers: a drawing that is seen for a moment more
    static bool IsLoading();
    static float Progress();

    // Call this when the running scene shows something else than before: the pictures that are no longer seen give up
    // their memory.
    static void ForgetUnseenPictures();

    static int Current();  // -1: there is no scene
    static void Step();    // once a frame
    static void ForgetAll();
};
