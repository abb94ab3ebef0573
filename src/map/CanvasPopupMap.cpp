#include "map/CanvasPopupMap.h"

#include "engine/stage/Template.h"

void CanvasPopupMap::Open(std::string_view popup) {
    if (const Template* drawn = Template::Find(popup)) drawn->Copy(object);
}
