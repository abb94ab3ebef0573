/*
 * Polls the network and turns what it finds into a status that the game can ask for or listen to.
 * The verifier looks at start if nothing is known yet, then every five seconds. A changed status
 * goes to its delegates, one of which passes it on as netStatusChanged. Until OnCreate has found
 * the verifier, both static questions answer no.
 */
#include "core/support/SkeletonIRVExample.h"

#include <ifaddrs.h>
#include <net/if.h>

#include "engine/stage/Stage.h"

namespace {
bool IsAnInterfaceUp() {
    ifaddrs* all = nullptr;
    if (getifaddrs(&all) != 0) return false;
    bool isUp = false;
    for (const ifaddrs* one = all; one; one = one->ifa_next) {
        constexpr unsigned kRunning = IFF_UP | IFF_RUNNING;
        const bool hasAddress =
            one->ifa_addr && (one->ifa_addr->sa_family == AF_INET || one->ifa_addr->sa_family == AF_INET6);
        // Both flags must be set: an interface can be up while its cable is out, and then lacks
        // IFF_RUNNING. Loopback says nothing about a network outside.
        isUp |= hasAddress && (one->ifa_flags & kRunning) == kRunning && !(one->ifa_flags & IFF_LOOPBACK);
    }
    freeifaddrs(all);
    return isUp;
}

bool IsNetworkUp() {
    return InternetReachabilityVerifier::isNetworkUp ? InternetReachabilityVerifier::isNetworkUp() : IsAnInterfaceUp();
}
}  // namespace

void InternetReachabilityVerifier::OnStart() {
    if (status_ == NetStatus::PendingVerification) forceReverification();
    // The system doesn't say when a cable is pulled or put in, so this looks every few seconds.
    Every(5, 5, &InternetReachabilityVerifier::forceReverification, Clock::Real);
}

void InternetReachabilityVerifier::forceReverification() {
    SetStatus(IsNetworkUp() ? NetStatus::NetVerified : NetStatus::Offline);
}

void InternetReachabilityVerifier::SetStatus(NetStatus status) {
    // Without this, listeners would be told every five seconds.
    if (status_ == status) return;
    status_ = status;
    for (const auto& tell : statusChangedDelegate) tell(status);
}

// Looks afresh if the last status isn't verified, so a network that came back since the last poll
// counts at once.
bool SkeletonIRVExample::HasInternet() { return internetReachabilityVerifier && (isNetVerified() || IsNetworkUp()); }

bool SkeletonIRVExample::isNetVerified() {
    return internetReachabilityVerifier && internetReachabilityVerifier->status() == NetStatus::NetVerified;
}

void SkeletonIRVExample::OnCreate() {
    if (instance) return object.Destroy();
    instance = *this;
    Stage::Keep(object);
    internetReachabilityVerifier = object.Get<InternetReachabilityVerifier>();  // others ask before the first frame
}

void SkeletonIRVExample::OnStart() {
    internetReachabilityVerifier = object.Get<InternetReachabilityVerifier>();
    if (!internetReachabilityVerifier) return;
    internetReachabilityVerifier->statusChangedDelegate.emplace_back([](NetStatus) { netStatusChanged(); });
}
