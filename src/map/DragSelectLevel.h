// A level's button on the map. A tap leads into the level, if the player may play it.
#pragma once

#include "core/streets/PlayersWay.h"
#include "core/wallet/LevelStars.h"
#include "engine/picture/Image.h"
#include "engine/text/Text.h"

class DragSelectLevel final : public Component {
public:
    const int idLevel;
    int idClass = 1;      // the star that a tap plays for; 4: all three are won
    bool unlock = false;  // the level may be played
    bool calls = false;   // draws the player's eye: it is the new level, or the cook waits there

    Ref<Image> imageButton;
    Ref<Text> txtLevel, txtLevelOpen;  // the level's number, and a larger one on the new level that calls

    explicit DragSelectLevel(int level) : idLevel(level) {}
    static DragSelectLevel& DrawOn(Object& place, int level);

    void SetState(bool isOpen, int here = PlayersWay::Here());  // here: the only level that calls
    void AnimationClick();
    void Celebrate(std::string_view sound);

    bool IsWorthPlaying() const { return unlock && HasEvening() && IsOffered(); }
    void ClickButton();
    void AutoClickLevel();      // as ClickButton, when the map itself opens the level screen
    static bool IsOneChosen();  // a level's screen is open, or about to be

    void OnClick(const Touch& touch) override;

private:
    bool LiesAt(Vec2 point) const;
    bool MayTap() const;
    bool IsOffered() const;
    bool MayReplay() const;
    bool HasEvening() const { return idClass <= LevelStars::kMost || LevelStars::AreAllWon(); }
    bool AskForHeart() const;
    bool AskToEnter();  // false: a heart or the kitchen is missing; once that is there, the level opens
    void Enter();
    bool Choose();  // false: the game database has no such level
    void ShowLevelScreen();

    static inline Ref<DragSelectLevel> chosen_;
};
