// A van brings a restaurant whose kitchen isn't on the device yet: its place on the road shows how much of the kitchen
// has arrived. If the download breaks off, the van turns round and fetches the rest.
#pragma once

#include "engine/picture/Image.h"
#include "engine/stage/Object.h"
#include "engine/text/Text.h"
#include "ui/popups/Parts.h"

struct Restaurant;

class DeliveryRoad final : public Component {
public:
    Ref<Object> barProcessBundle = object["Fill"];
    Ref<Object> Van = object["Van"];
    Ref<Object> Body = object["Van/Body"];  // the side of the van that looks ahead
    Ref<Object> Load = object["Van/Body/Load"];
    Ref<Text> txtProcessBundle = Words(object["txtProcessBundle"]);
    Ref<Object> Offline = object["Van/Offline"];

    void Bring(const Restaurant& restaurant);
    bool HasArrived() const { return shown_ >= 1; }
    void Rejoice();  // the delivered things keep hopping

    void OnFrame() override;

private:
    void Show();

    const Restaurant* restaurant_ = nullptr;
    float shown_ = 0;
};
