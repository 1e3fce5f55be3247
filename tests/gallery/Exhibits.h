#pragma once
#include "engine/core/SceneObject.h"
#include "engine/interface/text/Label.h"

/// Turns its object slowly; the show stage's platform.
class Turntable : public engine::Component {
public:
    float degreesPerSecond = 12;
    void OnUpdate() override;
    void fields(engine::Fields& f) override;
};

/// Stands a copy of a model below its object.
class Showpiece : public engine::Component {
public:
    engine::Ref<engine::SceneObject> model;
    engine::Colour paint{0.8f, 0.1f, 0.12f, 1};
    void OnCreated() override;
    void fields(engine::Fields& f) override;
};

/// Fills a list with copies of its first row.
class LongList : public engine::Component {
public:
    engine::Ref<engine::SceneObject> row;
    int count = 100;
    void OnCreated() override;
    void fields(engine::Fields& f) override;
};

/// Moves to and fro, so that a trail has something to follow.
class Pendulum : public engine::Component {
public:
    engine::Vector3 reach{1, 0, 0};
    float seconds = 2;
    void OnCreated() override;
    void OnUpdate() override;
    void fields(engine::Fields& f) override;

private:
    engine::Vector3 m_Middle{0};
};

/// Sets a parameter of its object's animator when a control tells it.
class Conductor : public engine::Component {
public:
    void operations(engine::Operations& o) override;
};

/// Shows what was done to its pad.
class GestureNotes : public engine::Component {
public:
    engine::Ref<engine::Label> label;
    void fields(engine::Fields& f) override;
    void operations(engine::Operations& o) override;
};

void AddExhibits();
