// Screens ask here for notifications by their names, and anybody can post one.
#pragma once

#include <any>
#include <functional>
#include <map>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

#include "engine/stage/Ref.h"

// A new value needs its case in NameOf, or it ends up with the empty name and can't be observed.
enum class GAME_EVENT { LOGIN };

// Handlers with and without arguments share one list through the variant, and are called in the
// order in which they were added.
class NotificationCenter {
public:
    using NotificationHandler0 = std::function<void()>;
    using NotificatonHandlerN = std::function<void(const std::vector<std::any>& args)>;
    using Handler = std::variant<NotificationHandler0, NotificatonHandlerN>;

    static NotificationCenter& DefaultCenter();

    // An observer has one handler for each notification: its first.
    void AddObserver(Ref<Living> observer, std::string_view notification, Handler handler);
    void AddObserver(Ref<Living> observer, GAME_EVENT gameEvent, Handler handler);
    void RemoveObserver(const Ref<Living>& observer, std::string_view notification);
    void RemoveObserver(const Ref<Living>& observer, GAME_EVENT gameEvent);
    void PostNotification(std::string_view notification, const std::vector<std::any>& args = {});
    void PostNotification(GAME_EVENT gameEvent, const std::vector<std::any>& args = {});

private:
    // The entry may outlast its observer, so who is tested before each call.
    struct Observer {
        Ref<Living> who;
        Handler handler;
    };
    // std::less<> lets find take a string_view without building a string. A name whose last
    // observer is removed loses its entry.
    std::map<std::string, std::vector<Observer>, std::less<>> notifications_;
};
