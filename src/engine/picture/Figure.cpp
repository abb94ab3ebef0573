/*
 * Plays named animations on the joints below an object, and blends from the pose they had to the
 * new one. Play and Then ask for animations; Begin turns the names into parts with their own
 * rounds, and TakeJoints ties the tracks to remembered moves, one for each property of a joint. On
 * each frame Advance moves the time and starts what is queued, then Pose writes the values. Begin
 * must take the joints before it poses, since the old values are read from the joints themselves.
 */
#include "engine/picture/Figure.h"

#include <algorithm>
#include <cmath>

#include "engine/picture/Image.h"
#include "engine/stage/Object.h"

namespace {
using Property = Animation::Property;

// How many seconds the figure takes from one animation to the next, so that it doesn't jump: few into what happens
// once, such as joy, and more into what goes on and on.
constexpr float kIntoDeed = 0.12f, kIntoLoop = 0.18f;

// Goes depth first, so the first of several equal names wins. The name is compared before the test
// for another figure: that figure's own object can be a joint here, its children can't.
Object* FindJoint(const Object& top, std::string_view name) {
    for (const auto& child : top.Everything()) {
        if (child->name == name) return child.get();
        if (child->Everything().empty() || child->Get<Figure>()) continue;  // the joints of another figure
        if (Object* found = FindJoint(*child, name)) return found;
    }
    return nullptr;
}

float Read(const Object& joint, Property property) {
    switch (property) {
        case Property::X: return joint.position.x;
        case Property::Y: return joint.position.y;
        case Property::Turn: return joint.turn;
        case Property::ScaleX: return joint.scale.x;
        case Property::ScaleY: return joint.scale.y;
        case Property::Alpha: return joint.alpha;
        case Property::Show: return joint.IsShown() ? 1 : 0;
        case Property::Picture: break;
    }
    return 0;
}

void Write(Object& joint, Property property, float value) {
    switch (property) {
        case Property::X: joint.position.x = value; break;
        case Property::Y: joint.position.y = value; break;
        case Property::Turn: joint.turn = value; break;
        case Property::ScaleX: joint.scale.x = value; break;
        case Property::ScaleY: joint.scale.y = value; break;
        case Property::Alpha: joint.alpha = value; break;
        case Property::Show: joint.Show(value > 0.5f); break;
        case Property::Picture: break;
    }
}

// Places and turns add to the drawing, scale and alpha multiply it: a joint drawn at scale 2 with
// a value of 1.5 gets 3.
float Posed(Property property, float drawn, float value) {
    switch (property) {
        case Property::X:
        case Property::Y:
        case Property::Turn: return drawn + value;
        case Property::ScaleX:
        case Property::ScaleY:
        case Property::Alpha: return drawn * value;
        case Property::Show:
        case Property::Picture: break;
    }
    return value;
}

// How far a joint still is from its old pose. An arm turns the shorter way.
float WayBack(Property property, float from, float target) {
    // From 350 to 10 degrees, the difference of 340 becomes -20, so the joint passes through 0
    // instead of making almost a full turn.
    return property == Property::Turn ? std::remainder(from - target, 360.0f) : from - target;
}
}  // namespace

void Figure::Play(std::string_view names, Times times) {
    queue_.clear();
    Begin({std::string(names), times}, 0);
}

void Figure::Then(std::string_view names, Times times) { queue_.push_back({std::string(names), times}); }

void Figure::Begin(const Next& next, double late) {
    const std::vector<const Animation*> animations = Animations::FindAll(next.names);
    if (animations.empty() && !next.names.empty()) return;

    const std::vector<Part> before = std::exchange(parts_, {});
    const double timeBefore = std::exchange(time_, late);
    const bool isRestart = next.names == std::exchange(playing_, next.names);
    length_ = 0;
    loops_ = false;
    for (const Animation* animation : animations) {
        const bool loops = next.times == Forever || (next.times == AsWritten && animation->loops);
        AddPart(*animation, loops ? animation->length : 0);
        length_ = std::max<double>(length_, animation->length);
        loops_ = loops_ || loops;
    }
    // A loop that stays goes on from its place, since Pose adds `ahead` to the time. With 2.3
    // seconds before and a start 0.1 late, `ahead` is 2.2, and 0.1 + 2.2 is 2.3 again. The same
    // names start anew.
    if (!isRestart)
        for (Part& part : parts_)
            for (const Part& old : before)
                if (part.round > 0 && old.round > 0 && part.animation == old.animation)
                    part.ahead = old.ahead + timeBefore - late;

    TakeJoints();
    // An old pose that nobody has seen needs no way to the new one.
    blend_ = IsActive() && shownSince_ != Time::frame ? 0 : 1;
    // Also renews rests_, or Advance would go on skipping a figure that had come to rest.
    Pose();
}

// Accompanying animations come first, so that the main one wins a shared property in TakeJoints.
// One that doesn't loop by itself takes over the main one's round.
void Figure::AddPart(const Animation& animation, float round) {
    for (const Animation* beside : animation.with) AddPart(*beside, beside->loops ? beside->length : round);
    parts_.push_back({&animation, round});
}

void Figure::TakeJoints() {
    std::erase_if(moves_, [](const Move& move) { return !move.joint; });
    for (Move& move : moves_) move.track = nullptr;
    for (std::size_t part = 0; part < parts_.size(); ++part)
        for (const Animation::Track& track : parts_[part].animation->tracks)
            if (Move* move = FindMove(track)) {
                move->track = &track;
                move->part = part;
                move->isFree = false;
            }
    for (Move& move : moves_) {
        move.from = Read(*move.joint, move.property);
        move.wasSeen = move.joint->IsActive();
        // Lets ShowPicture act again: it compares only addresses, and that of drawnPicture can
        // change when moves_ grows.
        move.shown = nullptr;
    }
}

Figure::Move* Figure::FindMove(const Animation::Track& track) {
    const auto known = std::ranges::find_if(
        moves_, [&](const Move& move) { return move.property == track.property && move.joint->name == track.joint; });
    if (known != moves_.end()) return &*known;
    Object* joint = FindJoint(object, track.joint);
    if (!joint) return nullptr;
    Move& move = moves_.emplace_back();
    move.joint = joint;
    move.property = track.property;
    // Read just once, when the move is made; the search above keeps a later, posed value from
    // replacing it.
    move.drawn = Read(*joint, track.property);
    if (const Image* image = joint->Get<Image>(); image && image->Shown()) move.drawnPicture = image->Shown()->name;
    return &move;
}

void Figure::Advance(float seconds) {
    if (isFrozen || (rests_ && queue_.empty())) return;
    time_ += seconds * speed;
    while (HasEnded() && !queue_.empty()) {
        const Next next = std::move(queue_.front());
        queue_.erase(queue_.begin());
        // Hands over the time beyond the end: with a length of 0.5 and a time of 0.54, the next
        // one begins at 0.04.
        Begin(next, time_ - length_);
    }
    blend_ = std::min(blend_ + seconds / (loops_ ? kIntoLoop : kIntoDeed), 1.0f);
    Pose();
}

void Figure::Pose() {
    const double time = loops_ ? time_ : std::min(time_, length_);
    for (Part& part : parts_)
        part.now = static_cast<float>(part.round > 0 ? std::fmod(time + part.ahead, part.round) : time);

    // Falls from 1 to 0 as blend_ rises, gently at both ends: 0.25 gives 0.84, and 0.5 gives 0.5.
    const float before = (1 - blend_) * (1 - blend_) * (1 + 2 * blend_);
    for (Move& move : moves_) {
        if (move.isFree || !move.joint) continue;
        if (move.property == Property::Picture) {
            ShowPicture(move);
        } else {
            float target =
                move.track ? Posed(move.property, move.drawn, move.track->At(parts_[move.part].now)) : move.drawn;
            if (before > 0 && move.wasSeen && move.property != Property::Show)
                target += before * WayBack(move.property, move.from, target);
            Write(*move.joint, move.property, target);
        }
        // Set after the write at full blend, so the joint stands exactly as drawn before tweens
        // get it.
        move.isFree = !move.track && blend_ >= 1;
    }
    rests_ = HasEnded() && blend_ >= 1;
}

void Figure::ShowPicture(Move& move) const {
    const std::string* picture = &move.drawnPicture;
    if (move.track) picture = &move.track->pictures[static_cast<std::size_t>(move.track->At(parts_[move.part].now))];
    if (picture == std::exchange(move.shown, picture)) return;
    if (Image* image = move.joint->Get<Image>()) image->Show(*picture);
}

// Begin compares this with the current frame, and skips the blend if the figure was enabled within
// it.
void Figure::OnEnable() { shownSince_ = Time::frame; }

void Figure::OnFrame() { Advance(clock == Clock::Game ? Time::delta : Time::realDelta); }
