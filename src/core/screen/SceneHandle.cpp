/*
 * Copies a popup's template into the live scene's canvasParent. OpenOnline() checks the network
 * first, so its null can also mean that Lacks::Network was announced.
 */
#include "core/screen/SceneHandle.h"

#include "core/screen/Lacks.h"
#include "core/support/SkeletonIRVExample.h"
#include "engine/stage/Template.h"

Object* SceneHandle::Open(std::string_view popup) {
    const Template* drawn = Template::Find(popup);
    return live && drawn ? &drawn->Copy(*live->canvasParent) : nullptr;
}

Object* SceneHandle::OpenOnline(std::string_view popup) {
    if (SkeletonIRVExample::HasInternet()) return Open(popup);
    PlayerLacks(Lacks::Network);
    return nullptr;
}
