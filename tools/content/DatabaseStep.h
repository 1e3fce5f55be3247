#pragma once
#include "tools/content/Step.h"

namespace content {

/// Makes the packaged databases from "databases/": {"Stage": [{"stage_name": "…", …}, …], …}, each table named after the class of
/// its rows, each column after its field. Columns that a row leaves out have their usual value.
class DatabaseStep : public Step {
public:
    void AddTasks(const Sources& sources, Plan& plan) const override;
};

} // namespace content
