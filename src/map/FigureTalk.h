// What the player's figure says on the map: what there is to look forward to. It speaks when nothing else comes up any
// more, and where its words can be read and hide least.
#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/stage/Object.h"

// What words on the map must not hide, and how much it matters.
struct Neighbour {
    Rect place;
    float matters;
};

class FigureTalk final : public Component {
public:
    Ref<Object> avatar = object["avatar"];  // the figure
    Ref<Object> Talk;                       // the bubble with its words. None: it has said nothing yet

    void Invite(int level);  // the figure stands at this level now
    void CallOver();         // the figure stands in another street, and calls the player over
    void FallSilent();
    bool HasWords() const { return said_.has_value(); }  // the figure speaks, or is about to

    // Whoever else speaks on the map asks the same what the words would hide.
    std::vector<Neighbour> Neighbours() const;
    static float Hides(const Rect& words, const std::vector<Neighbour>& neighbours);

    void OnFrame() override;

    // Where the bubble's tail ends, seen from who speaks, and in which direction the paper lies from there.
    struct Tail {
        Vec2 end, away;
        float turn;
    };

private:
    struct Paper {
        Tail tail;
        float column;  // its words are so wide
        Vec2 size, middle;
        float isOdd;  // of two places that hide nothing the plainer one is taken
    };

    bool IsAlone() const;
    void Say();
    std::vector<Paper> Papers() const;
    float LieWhereItHidesLeast();  // and how much that is

    std::string words_;
    std::optional<float> said_;  // seconds since the words came up; below 0 they are still to come
};
