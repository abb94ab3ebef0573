// Reminders that a device shows while the game is closed.
#pragma once

#include <memory>
#include <string>

#include "engine/stage/Geometry.h"

struct LocalNotification {
    int id = 0;       // a later one with the same takes its place
    float delay = 0;  // seconds
    std::string title;
    std::string message;
    std::string ticker = "Ticker";
    bool sound = true;
    bool vibrate = true;
    bool lights = true;
    std::string smallIcon = "heart";
    Colour smallIconColour{0, 128, 0};
    std::string largeIcon = "app_icon";
};

// A service that shows them. A desktop has none; a test or a later build puts one here.
class NotificationService {
public:
    static inline std::shared_ptr<NotificationService> service;

    virtual ~NotificationService() = default;
    virtual void Schedule(const LocalNotification& notification) = 0;
};

struct Notifications {
    // The numbers are taken as seconds, whatever they are called.
    static void showLocalNotification(const std::string& content, float numberMinutes);
    static void showLocalNotificationID(const std::string& content, float numberMinutes, int IdPush);
};
