#include "map/CanvasPopupMap.h"

#include "engine/Template.h"

void CanvasPopupMap::Open(std::string_view popup) {
    if (const Template* drawn = Template::Find(popup)) drawn->Copy(object);
}
