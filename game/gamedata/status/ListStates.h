#pragma once
#include "game/foundation/Game.h"
#include "game/gamedata/master/BaseMaster.h"
#include "game/gamedata/master/Forward.h"
#include <map>

namespace game {

/// A piece of the save data. It lists its stored fields, copies deeply, and holds when new what a new player has. Single
/// values are read and written as `player.level()` and `player.level(3)`; lists and records are plain members.
class StatePrimitive {
public:
    virtual ~StatePrimitive() = default;
    /// Back to what a new player has. An identifier stays.
    virtual void Reset() = 0;
    /// Follows each reading: forgets what came from earlier values and mends what damaged or older data left wrong.
    virtual void DeSerializedReflesh() {}

protected:
    StatePrimitive() = default;
    StatePrimitive(const StatePrimitive&) = default;
    StatePrimitive& operator=(const StatePrimitive&) = default;
};

template <std::derived_from<StatePrimitive> State> std::shared_ptr<State> Clone(const State& state) {
    return std::make_shared<State>(state);
}

template <class State> std::vector<std::shared_ptr<State>> CloneAll(const std::vector<std::shared_ptr<State>>& states) {
    std::vector<std::shared_ptr<State>> copies;
    copies.reserve(states.size());
    for (const auto& state : states) copies.push_back(state ? Clone(*state) : nullptr);
    return copies;
}

/// An entry that belongs to a row of the master data. Only the row's identifier is stored.
template <class T> class StateBase : public StatePrimitive, public IMasterStateID {
public:
    const std::string& id() const override { return _id; }
    void id(std::string id) override { _id = std::move(id); }

    /// None when the content has no such row. Once found, the row stays until the save data is read again, even if the
    /// identifier changes.
    Ref<T> GetMaster() const;
    Ref<BaseMaster> GetMasterBase() const;

    void DeSerializedReflesh() override { _cachedMaster = nullptr; }
    void fields(Fields& f);

protected:
    explicit StateBase(std::string id) : _id(std::move(id)) {}

private:
    std::string _id;
    mutable Ref<T> _cachedMaster;
};

/// States in their order, found by position and by identifier. Only one for each identifier can be added.
template <class T> class ListStateBase : public StatePrimitive {
public:
    using Element = std::shared_ptr<T>;

    ListStateBase() = default;
    ListStateBase(const ListStateBase& other) : StatePrimitive(other), _stateList(CloneAll(other._stateList)) {}
    ListStateBase& operator=(ListStateBase other);

    // None when there is no such identifier or position.
    Element operator[](std::string_view id) const;
    Element operator[](int index) const { return ContainsIndex(index) ? _stateList[size_t(index)] : nullptr; }

    int Length() const { return int(_stateList.size()); }
    auto begin() const { return _stateList.begin(); }
    auto end() const { return _stateList.end(); }
    const std::vector<Element>& ToList() const { return _stateList; }

    bool ContainsId(std::string_view id) const { return (*this)[id] != nullptr; }
    bool ContainsIndex(int index) const { return index >= 0 && index < Length(); }
    // -1 when it is not in the list.
    int IndexOf(const Element& state) const;
    int IdOfIndex(std::string_view id) const;

    /// Throws `std::invalid_argument` when there is one with its identifier.
    Element Add(Element state);
    /// Takes the place of the one with its identifier.
    Element AddOrReplace(Element state);
    /// Returns the one that is in the list afterwards: the former one with its identifier, else the new one.
    Element AddOrIgnore(Element state);
    /// Moves it there when it is in the list already.
    int Insert(int index, Element state);
    /// This very object, not its equal. In any case its identifier is no longer found until the list is read again.
    bool Remove(const Element& state);
    bool RemoveAt(std::string_view id);
    bool RemoveAt(int index);
    void Clear();
    void SortFromId();
    void Reverse() { std::reverse(_stateList.begin(), _stateList.end()); }

    void Reset() override { Clear(); }
    void DeSerializedReflesh() override;
    void fields(Fields& f) { f("_stateList", _stateList); }

private:
    using Index = std::map<std::string, Element, std::less<>>;
    Index& index() const;

    std::vector<Element> _stateList;
    mutable std::optional<Index> _stateDictionary;            // made when it is first needed
};

template <class T> ListStateBase<T>& ListStateBase<T>::operator=(ListStateBase other) {
    _stateList.swap(other._stateList);
    _stateDictionary.reset();
    return *this;
}

/// Of two with the same identifier, which only damaged data can hold, the first one counts.
template <class T> auto ListStateBase<T>::index() const -> Index& {
    if (!_stateDictionary) {
        _stateDictionary.emplace();
        for (const Element& state : _stateList)
            if (!state->id().empty()) _stateDictionary->emplace(state->id(), state);
    }
    return *_stateDictionary;
}

template <class T> auto ListStateBase<T>::operator[](std::string_view id) const -> Element {
    if (id.empty()) return nullptr;
    const auto found = index().find(id);
    return found == index().end() ? nullptr : found->second;
}

template <class T> int ListStateBase<T>::IndexOf(const Element& state) const {
    const auto found = std::find(begin(), end(), state);
    return found == end() ? -1 : int(found - begin());
}

template <class T> int ListStateBase<T>::IdOfIndex(std::string_view id) const {
    const auto found = std::find_if(begin(), end(), [&](const Element& state) { return state->id() == id; });
    return found == end() ? -1 : int(found - begin());
}

template <class T> auto ListStateBase<T>::Add(Element state) -> Element {
    if (ContainsId(state->id())) throw std::invalid_argument("Duplicate objects in argument.");
    if (!state->id().empty()) index()[state->id()] = state;
    return _stateList.emplace_back(std::move(state));
}

template <class T> auto ListStateBase<T>::AddOrReplace(Element state) -> Element {
    if (!ContainsId(state->id())) return Add(std::move(state));
    _stateList.at(size_t(IdOfIndex(state->id()))) = state;
    return index()[state->id()] = std::move(state);
}

template <class T> auto ListStateBase<T>::AddOrIgnore(Element state) -> Element {
    if (Element former = (*this)[state->id()]) return former;
    return Add(std::move(state));
}

template <class T> int ListStateBase<T>::Insert(int index, Element state) {
    Remove(state);
    if (!state->id().empty()) this->index()[state->id()] = state;
    return int(_stateList.insert(_stateList.begin() + std::clamp(index, 0, Length()), std::move(state)) - _stateList.begin());
}

template <class T> bool ListStateBase<T>::Remove(const Element& state) {
    index().erase(state->id());
    return std::erase(_stateList, state) > 0;
}

template <class T> bool ListStateBase<T>::RemoveAt(std::string_view id) {
    const auto found = index().find(id);
    const bool wasKnown = found != index().end();
    std::erase_if(_stateList, [&](const Element& state) { return state->id() == id; });
    if (wasKnown) index().erase(found);
    return wasKnown;
}

template <class T> bool ListStateBase<T>::RemoveAt(int index) {
    if (!ContainsIndex(index)) return false;
    this->index().erase(_stateList[size_t(index)]->id());
    _stateList.erase(_stateList.begin() + index);
    return true;
}

template <class T> void ListStateBase<T>::Clear() {
    _stateList.clear();
    _stateDictionary.reset();
}

template <class T> void ListStateBase<T>::SortFromId() {
    std::sort(_stateList.begin(), _stateList.end(), [](const Element& a, const Element& b) { return a->id() < b->id(); });
}

template <class T> void ListStateBase<T>::DeSerializedReflesh() {
    std::erase(_stateList, nullptr);                          // what could not be read
    for (const Element& state : _stateList) state->DeSerializedReflesh();
    _stateDictionary.reset();
}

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
    /// Moves it there when it is in the list already.
    void Insert(int index, Element state) {
        Remove(state);
        _stateList.insert(_stateList.begin() + std::clamp(index, 0, Length()), std::move(state));
    }
    /// This very object, not its equal.
    bool Remove(const Element& state) { return std::erase(_stateList, state) > 0; }
    /// False when there is no such position.
    bool RemoveAt(int index) {
        if (index < 0 || index >= Length()) return false;
        _stateList.erase(_stateList.begin() + index);
        return true;
    }
    void Clear() { _stateList.clear(); }
    void Reverse() { std::reverse(_stateList.begin(), _stateList.end()); }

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
