/*
 * Follows a reminder from the static calls to the service that is set at the time, with a board
 * that keeps only the last notification it was given. Without a service the call must simply
 * return.
 */
#include <gtest/gtest.h>

#include "reserve/Notifications.h"

TEST(NotificationsTest, AReminderIsHandedToTheDevice) {
    struct Board : NotificationService {
        void Schedule(const LocalNotification& notification) override { last = notification; }
        LocalNotification last;
    };
    Notifications::showLocalNotificationID("Your hearts are back!", 30, 7);  // nobody to show it
    const auto board = std::make_shared<Board>();
    NotificationService::service = board;
    Notifications::showLocalNotificationID("Your hearts are back!", 30, 7);
    EXPECT_EQ(board->last.id, 7);
    Notifications::showLocalNotification("Your hearts are back!", 30);
    // Reset before the checks, as the service is static; the local pointer keeps the board alive
    // for reading.
    NotificationService::service.reset();
    EXPECT_NE(board->last.id, 7) << "one without a number takes no other's place";
    EXPECT_EQ(board->last.delay, 30);
    EXPECT_EQ(board->last.message, "Your hearts are back!");
    EXPECT_EQ(board->last.title, "Tavolin");
}
