// Announces that a kitchen or a shop of upgrades has opened. Each of these scenes has one.
#pragma once

#include "core/state/Remembered.h"
#include "core/storage/Stored.h"
#include "engine/stage/Announcement.h"
#include "engine/stage/Component.h"

class SetData final : public Component {
public:
    // The player has been in a kitchen or a shop since the map was last opened.
    static inline Remembered<bool> startGame;
    static inline Announcement<> starts;

    // The map offers the login calendar: the player has had the first lesson.
    static inline Stored<bool> opensCalendar{"ShowDaily", PreferenceKey::Travels};

    void OnCreate() override;
    void OnEnable() override { startGame = true; }
    void OnStart() override { starts(); }
};
