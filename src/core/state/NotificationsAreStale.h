// The player has come, or come back: every reminder that still waits is to be cancelled. A NotificationService listens
// here.
#pragma once

#include "engine/stage/Announcement.h"

inline Announcement<> NotificationsAreStale;
