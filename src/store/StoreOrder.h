// The store opens from anywhere, so it and its popups lie above those of a level, and above lessons.
#pragma once

struct StoreOrder {
    enum : int { Popup = 14, Present = 15 };  // among popups, the one that opened last is on top
};
