// The game-wide question "is there internet?", asked before everything that needs it.
#pragma once

#include <functional>
#include <vector>

#include "engine/stage/Announcement.h"
#include "engine/stage/Object.h"

enum class NetStatus { Offline, PendingVerification, Error, Mismatch, NetVerified };

// Watches the network. On a desktop an interface that is up counts as verified; tests say themselves what they want.
class InternetReachabilityVerifier final : public Component {
public:
    std::vector<std::function<void(NetStatus)>> statusChangedDelegate;

    NetStatus status() const { return status_; }
    void SetStatus(NetStatus status);
    void forceReverification();

    // Whether the device reports any network at all. A test can put its own answer here.
    static inline std::function<bool()> isNetworkUp;

    void OnStart() override;

private:
    NetStatus status_ = NetStatus::PendingVerification;
};

class SkeletonIRVExample final : public Component {
public:
    static bool HasInternet();    // the answer for everything that needs the internet
    static bool isNetVerified();  // stricter than HasInternet: the network has been tried, too

    // Where the store sells for money it needs a network. What costs gems is sold without one.
    static inline std::function<bool()> storeSellsForMoney;
    static bool IsStoreCutOff() { return storeSellsForMoney && storeSellsForMoney() && !isNetVerified(); }

    // The network has come or gone. The map looks for missing content then.
    static inline Announcement<> netStatusChanged;

    void OnCreate() override;
    void OnStart() override;

private:
    static inline Ref<SkeletonIRVExample> instance;
    static inline Ref<InternetReachabilityVerifier> internetReachabilityVerifier;
};
