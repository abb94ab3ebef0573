// Turns a drawing of a screen, a popup or a figure into objects. Read once, it is built as often as the game likes.
#pragma once

#include <functional>
#include <string>
#include <string_view>
#include <vector>

class Object;
class Text;

class Drawing {
public:
    // Gives a text with a key its words in the player's language. Without it the samples stand, as they were drawn.
    static inline std::function<void(Text& text, const std::string& key)> label;

    // Adds all objects of "screens/boot" or "figures/milo" to the given one. False: the drawing is missing, which is
    // reported.
    static bool Build(std::string_view name, Object& inside);

    // The names of all pictures in the drawing, to load their sheets ahead.
    static std::vector<std::string> PicturesOf(std::string_view name);

    static void ForgetAll();
};
