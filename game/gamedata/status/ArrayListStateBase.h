#pragma once
#include "game/gamedata/status/StatePrimitive.h"

namespace game {

/// States in their order, found by position only.
template <class T> class ArrayListStateBase : public StatePrimitive {
public:
    using Element = std::shared_ptr<T>;

    ArrayListStateBase() = default;
    ArrayListStateBase(const ArrayListStateBase& other) : StatePrimitive(other), _stateList(CloneAll(other._stateList)) {}
    ArrayListStateBase& operator=(ArrayListStateBase other) {
        _stateList.swap(other._stateList);
        return *this;
    }

    /// Throws `std::out_of_range`.
    const Element& operator[](int index) const { return _stateList.at(size_t(index)); }
    int Length() const { return int(_stateList.size()); }
    auto begin() const { return _stateList.begin(); }
    auto end() const { return _stateList.end(); }
    const std::vector<Element>& ToList() const { return _stateList; }

    Element Add(Element state) { return _stateList.emplace_back(std::move(state)); }
    /// False when there is no such position.
    bool RemoveAt(int index) {
        if (index < 0 || index >= Length()) return false;
        _stateList.erase(_stateList.begin() + index);
        return true;
    }
    void Clear() { _stateList.clear(); }

    void Reset() override { Clear(); }
    void DeSerializedReflesh() override {
        std::erase(_stateList, nullptr);                      // what could not be read
        for (const Element& state : _stateList) state->DeSerializedReflesh();
    }
    void fields(Fields& f) { f("_stateList", _stateList); }

private:
    std::vector<Element> _stateList;
};

} // namespace game
