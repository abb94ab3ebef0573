// Keeps what is made and thrown away all the time, such as flying coins, and hands it out again.
#pragma once

#include <map>
#include <string_view>
#include <vector>

#include "engine/stage/Object.h"
#include "engine/stage/Template.h"

class Pool {
public:
    explicit Pool(const Template& itsTemplate, int initQuantify);

    Object& Spawn(Vec2 position, float rotation);
    void Despawn(Object& obj);

private:
    Object* Reuse();

    const Template* template_;
    int nextId_ = 0;
    std::vector<Ref<Object>> inactive_;  // the last one given back lies on top
};

// Marks each copy with the pool that it came from.
class PoolIdentify final : public Component {
public:
    Pool* pool = nullptr;
};

class SmartPool final : public Component {
public:
    static constexpr int DEFAULT_POOL_SIZE = 5;

    static Ref<SmartPool> Instance() { return _instance; }

    void Init(const Template* wanted, int quantify);
    // Nothing for a template that is none.
    Ref<Object> Spawn(const Template* wanted, Vec2 position, float rotation = 0);
    void Despawn(Object& obj);
    void Preload(const Template* wanted, int quantify);
    void PreloadResource(std::string_view pathFolder, int numberPreload);

    void OnCreate() override;

private:
    static inline Ref<SmartPool> _instance;
    std::map<const Template*, Pool> pools_;
};
