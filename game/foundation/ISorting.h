#pragma once
#include <string>
#include <vector>

namespace game {

/// A row of a list that the player can sort and select from.
class ISorting {
public:
    virtual ~ISorting() = default;

    virtual int index() const = 0;                            // place in the unsorted source, different for each
    virtual const std::string& id() const = 0;
    virtual const std::string& name() const = 0;
    virtual int rarity() const = 0;
    // Whatever else the list is sorted by: level, parameters, counts.
    virtual const std::vector<int>& intValue() const = 0;
    virtual const std::vector<float>& floatValue() const = 0;
};

} // namespace game
