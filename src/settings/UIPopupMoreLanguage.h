// The flags of the ten languages. The one that is spoken has a green rim.
#pragma once

#include <string_view>
#include <vector>

#include "engine/picture/Image.h"
#include "ui/localisation/Languages.h"

class ModelLanguage final : public Component {
public:
    const GameSupport::LANGUAGE language;

    explicit ModelLanguage(GameSupport::LANGUAGE itsLanguage) : language(itsLanguage) {}
    void OnSetStatus(std::string_view spriteFlag);
};

class UIPopupMoreLanguage final : public Component {
public:
    std::vector<Ref<ModelLanguage>> modelLanguage;

    void OnRefreshFlagPopup();
    void OnEnable() override { OnRefreshFlagPopup(); }
};
