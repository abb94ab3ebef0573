/*
 * Passes a reminder, titled with the app's name, to the installed service, or does nothing without
 * one.
 */
#include "reserve/Notifications.h"

#include <limits>

#include "core/support/App.h"
#include "engine/store/Chance.h"

void Notifications::showLocalNotification(const std::string& content, float numberMinutes) {
    // A random number makes it unlikely that one reminder replaces another.
    showLocalNotificationID(content, numberMinutes, Chance::Range(0, std::numeric_limits<int>::max()));
}

void Notifications::showLocalNotificationID(const std::string& content, float numberMinutes, int IdPush) {
    if (!NotificationService::service) return;
    NotificationService::service->Schedule(
        {.id = IdPush, .delay = numberMinutes, .title = App::name, .message = content});
}
