// What the player's figure says on the map: what there is to look forward to. The figure speaks when nothing else comes
// up any more, and its words lie where they can be read and hide least.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/stage/Object.h"

// A thing on the map that words must not hide, and how much it matters.
struct Neighbour {
    Rect place;
    float matters;
};

class FigureTalk final : public Component {
public:
    Ref<Object> avatar = object["avatar"];  // the figure
    Ref<Object> Talk;                       // the bubble with the figure's words. Null: the figure has said nothing yet

    void Invite(int level);  // the figure stands at this level now
    void CallOver();         // the figure stands in another street, and calls the player over
    void FallSilent();
    bool HasWords() const { return said_.has_value(); }  // the figure speaks, or is about to

    // The things on the map that words must not hide. Other speakers on the map ask here, too.
    std::vector<Neighbour> Neighbours() const;
    static std::vector<Neighbour> InStreet();  // those that lie in the street; the figure stands clear of them, too
    static float Hides(const Rect& thing, const std::vector<Neighbour>& neighbours);

    void OnFrame() override;

    // A place for the bubble's tail: where it ends, seen from the speaker, and in which direction the paper lies from
    // there.
    struct Tail {
        Vec2 end, away;
        float turn;
    };

private:
    struct Paper {
        Tail tail;
        float column;  // how wide the words are
        Vec2 size, middle;
        float oddness;  // of two places that hide equally little, the plainer one is taken
    };

    bool IsAlone() const;
    void Say();
    std::vector<Paper> Papers() const;
    float LieWhereItHidesLeast();  // returns how much the words hide there

    std::string words_;
    std::optional<float> said_;  // seconds since the words came up; below 0: they are still to come
};
