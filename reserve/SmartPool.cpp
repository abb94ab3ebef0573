/*
 * Recycles stage objects, with one Pool for each template. Spawn takes an idle copy or makes a new
 * one and moves it into the scene. Despawn finds the way back through the copy's PoolIdentify,
 * parks the copy under the SmartPool's object and hides it.
 */
#include "reserve/SmartPool.h"

#include <algorithm>

#include "engine/stage/Stage.h"
#include "reserve/ToolsHelper.h"

Pool::Pool(const Template& itsTemplate, int initQuantify) : template_(&itsTemplate) {
    // Only makes room in the list; no copy is made yet. A negative number counts as 0.
    inactive_.reserve(static_cast<std::size_t>(std::max(initQuantify, 0)));
}

// The one that was given back first goes out first; one that was given back twice goes out once; the dead are passed
// over.
Object* Pool::Reuse() {
    while (!inactive_.empty()) {
        ToolsHelper::Shuffle(inactive_);
        const Ref<Object> next = inactive_.back();
        inactive_.pop_back();
        if (next) return next.Get();
    }
    return nullptr;
}

Object& Pool::Spawn(Vec2 position, float rotation) {
    Object* copy = Reuse();
    if (!copy) {
        copy = &template_->CopyHidden(Stage::Scene());
        // Numbers have at least two digits: the first copy ends in _00, the eleventh in _10.
        copy->name = std::string(template_->Name()) + (nextId_ < 10 ? "_0" : "_") + std::to_string(nextId_);
        ++nextId_;
        // The pointer stays good while further templates are added, because a std::map doesn't
        // move its elements.
        copy->Add<PoolIdentify>().pool = this;
    }
    copy->MoveTo(Stage::Scene());
    copy->position = position;
    copy->turn = rotation;
    copy->Show();
    return *copy;
}

void Pool::Despawn(Object& obj) {
    obj.Hide();
    inactive_.emplace_back(obj);
}

void SmartPool::OnCreate() {
    if (_instance) return object.Destroy();
    _instance = *this;
}

void SmartPool::Init(const Template* wanted, int quantify) {
    // A template that already has a pool keeps it, and the new quantify is then ignored.
    if (wanted) pools_.try_emplace(wanted, *wanted, quantify);
}

Ref<Object> SmartPool::Spawn(const Template* wanted, Vec2 position, float rotation) {
    if (!wanted) return nullptr;
    Init(wanted, DEFAULT_POOL_SIZE);
    return pools_.at(wanted).Spawn(position, rotation);
}

void SmartPool::Despawn(Object& obj) {
    PoolIdentify* from = obj.Get<PoolIdentify>();
    // An object without the mark came from no pool, so it is hidden and not kept.
    if (!from) return obj.Hide();
    obj.MoveTo(object);
    from->pool->Despawn(obj);
}

void SmartPool::Preload(const Template* wanted, int quantify) {
    Init(wanted, quantify);
    if (!wanted) return;
    std::vector<Ref<Object>> copies(static_cast<std::size_t>(std::max(quantify, 0)));
    // All copies are taken out before the first goes back. Giving each back at once would let the
    // next Spawn reuse it, and a quantify of 3 could end with a single copy.
    for (Ref<Object>& copy : copies) copy = Spawn(wanted, {});
    for (const Ref<Object>& copy : copies) Despawn(*copy);
}

void SmartPool::PreloadResource(std::string_view pathFolder, int numberPreload) {
    for (const Template* found : Template::In(pathFolder)) Preload(found, numberPreload);
}
