/*
 * Keeps a list of observers under each notification name and calls their handlers when that name
 * is posted. The versions that take a GAME_EVENT turn it into its name first, so posting the event
 * or the text "LOGIN" reaches the same observers. Observers that are gone are swept out at the
 * next post of their name.
 */
#include "reserve/NotificationCenter.h"

#include <algorithm>

#include "engine/store/Log.h"

namespace {
std::string_view NameOf(GAME_EVENT gameEvent) {
    switch (gameEvent) {
        case GAME_EVENT::LOGIN: return "LOGIN";
    }
    // AddObserver turns an empty name away, so nothing is ever listed under it.
    return {};
}
}  // namespace

NotificationCenter& NotificationCenter::DefaultCenter() {
    // Made at the first call; later calls get the same one.
    static NotificationCenter defaultCenter;
    return defaultCenter;
}

void NotificationCenter::AddObserver(Ref<Living> observer, std::string_view notification, Handler handler) {
    if (notification.empty()) return Log::Info("Null notification specified for notification in AddObserver.");
    if (!observer) return Log::Info("Null observer specified for notification in AddObserver.");
    // Makes the list if the name is new, which is why both checks come first.
    std::vector<Observer>& observers = notifications_[std::string(notification)];
    if (std::ranges::find(observers, observer, &Observer::who) == observers.end())
        observers.push_back({observer, std::move(handler)});
}

void NotificationCenter::AddObserver(Ref<Living> observer, GAME_EVENT gameEvent, Handler handler) {
    AddObserver(observer, NameOf(gameEvent), std::move(handler));
}

void NotificationCenter::RemoveObserver(const Ref<Living>& observer, std::string_view notification) {
    const auto found = notifications_.find(notification);
    if (found == notifications_.end()) return Log::Warn("No need to remove notification not exist");
    std::erase_if(found->second, [&](const Observer& one) { return one.who == observer; });
    if (found->second.empty()) notifications_.erase(found);
}

void NotificationCenter::RemoveObserver(const Ref<Living>& observer, GAME_EVENT gameEvent) {
    RemoveObserver(observer, NameOf(gameEvent));
}

void NotificationCenter::PostNotification(std::string_view notification, const std::vector<std::any>& args) {
    const auto found = notifications_.find(notification);
    if (found == notifications_.end()) return;
    std::erase_if(found->second, [](const Observer& one) { return !one.who; });

    // A copy, since an observer may add or remove observers when it is called.
    const std::vector<Observer> observers = found->second;
    // Erased only after the copy is taken, because the list goes with its entry.
    if (observers.empty()) notifications_.erase(found);
    for (const Observer& observer : observers) {
        // Asked again, since an earlier handler in this loop may have destroyed this observer. One
        // that was merely removed is still called this time.
        if (!observer.who) continue;
        // get_if gives null for the other kind, so at most one of these two lines calls. An empty
        // std::function is passed over, as calling it would throw.
        if (const auto* plain = std::get_if<NotificationHandler0>(&observer.handler); plain && *plain) (*plain)();
        if (const auto* told = std::get_if<NotificatonHandlerN>(&observer.handler); told && *told) (*told)(args);
    }
}

void NotificationCenter::PostNotification(GAME_EVENT gameEvent, const std::vector<std::any>& args) {
    PostNotification(NameOf(gameEvent), args);
}
