// How a screen's class names the parts of its drawing:
//
//     Ref<Text> txtTitle = Words(object["panelObject/Title/txtTitle"]);
#pragma once

#include "engine/picture/Image.h"
#include "engine/stage/Object.h"
#include "engine/text/Text.h"

inline Ref<Text> Words(Object& text) { return text.GetOrAdd<Text>(); }
inline Ref<Image> Drawn(Object& picture) { return picture.GetOrAdd<Image>(); }
