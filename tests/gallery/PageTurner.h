#pragma once
#include "engine/core/Component.h"

/// Turns the gallery's pages by arrow keys, and by its operations `Next` and `Back`.
class PageTurner : public engine::Component {
public:
    void OnUpdate() override;
    void operations(engine::Operations& o) override;

private:
    void Turn(int pages);
};
