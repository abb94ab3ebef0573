// Asks the player to rate the game in its store, and thanks with a few gems. Without a page in a store nobody is asked.
#pragma once

#include <string>

#include "engine/stage/Announcement.h"
#include "ui/popups/Popup.h"

struct Rating {
    static inline std::string pretendedPage;  // for trying the request out; real pages stand in the settings list
    static inline Announcement<> isOver;      // a popup has closed: what follows a won level may go on

    static std::string Page();  // the game's page in its store; empty: there is none
    static std::string ReviewPage();
    static bool HasRated();
    static bool MayAsk() { return !HasRated() && !Page().empty(); }
    static bool Send();  // opens the page, and the player is asked no more. False: there is no network
};

class RatingManager final : public Popup {
public:
    RatingManager();

    void SendRate();
    void closeRate() { Close(); }

private:
    void WhenClosing() override { Rating::isOver(); }
};

// Gives a few gems the first time, and leads on to the request.
class RatingPopup final : public Popup {
public:
    RatingPopup();

    static constexpr int kGems = 5;

    void closeRate() { Close(); }
    void OnStart() override;

private:
    void WhenClosing() override;
};

// After the thanks the stars in the request are a button, too: it leads to the page for reviews.
class ButtonRate final : public Component {
public:
    void SendRate();
};
