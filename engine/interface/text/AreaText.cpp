/*
 * Turns the place texts of templates into anchors, pivot, position and size of an area. ReadPlace
 * picks a reader by the first word and passes on the numbers after it. The readers return a Place
 * or nothing, and only a complete Place reaches Put, so a faulty text touches no area.
 * AddAreaAttributes registers this and the attributes for single properties with TemplateReader.
 */
#include "engine/interface/text/AreaText.h"
#include "engine/data/TemplateReader.h"
#include "engine/interface/canvas/Alignment.h"
#include "engine/interface/canvas/Canvas.h"
#include "engine/values/Text.h"

namespace engine {

namespace {

/// The numbers of a text after its first `skip` words; none if something else stands there.
std::optional<std::vector<float>> Numbers(std::string_view text, size_t skip = 0) {
    std::vector<float> numbers;
    const auto words = Words(text);
    for (size_t i = skip; i < words.size(); ++i)
        if (!ParseNumber(words[i], numbers.emplace_back())) return {};
    // If no words follow the skipped ones, the list is empty, which is not a failure: ReadFill
    // takes it as four zero insets.
    return numbers;
}

// The size is added to the span between the anchors: a plain size where they coincide, negative
// where insets cut into a stretched axis.
struct Place {
    Vector2 anchorMin, anchorMax, pivot, at, size;
};

void Put(SceneObject& object, const Place& place) {
    Area& area = AreaOf(object);
    area.pivot(place.pivot);
    area.anchorMin(place.anchorMin);
    area.anchorMax(place.anchorMax);
    area.sizeDelta(place.size);
    area.anchoredPosition(place.at);
}

std::optional<Place> ReadFill(const std::vector<float>& n) {
    if (!n.empty() && n.size() != 4) return {};
    const Vector4 inset = n.empty() ? Vector4(0) : Vector4(n[0], n[1], n[2], n[3]);          // left, top, right, bottom
    const Vector2 low(inset.x, inset.w), high(-inset.z, -inset.y);
    // Insets of left 10, top 20, right 30 and bottom 40 give low (10, 40) and high (-30, -20),
    // thus a position of (-10, 10) and a size of (-40, -60).
    return Place{Vector2(0), Vector2(1), Vector2(0.5f), (low + high) / 2.f, high - low};
}

/// Fixed along one axis, stretched along the other (`across`) with two insets, the left or upper one first.
std::optional<Place> ReadStretched(const std::vector<float>& n, int across, float anchor) {
    if (n.size() != 2 && n.size() != 4) return {};
    const int fixed = 1 - across;
    const float first = n.size() == 4 ? n[2] : 0, second = n.size() == 4 ? n[3] : 0;
    Place place{Vector2(0), Vector2(1), Vector2(0.5f), Vector2(0), Vector2(0)};
    place.anchorMin[fixed] = place.anchorMax[fixed] = place.pivot[fixed] = anchor;
    place.at[fixed] = n[0];
    place.size[fixed] = n[1];
    place.size[across] = -first - second;
    // The pivot sits in the middle, so unequal insets shift it by half their difference: left 20
    // and right 40 give -10. Upright the sign turns, as y runs upwards but the upper inset comes
    // first.
    place.at[across] = (across == 0 ? first - second : second - first) / 2;
    return place;
}

std::optional<Place> ReadFixed(const std::vector<float>& n, std::string_view word) {
    constexpr auto words = EnumWords(Alignment());
    const auto found = std::find(words.begin(), words.end(), word);
    if (found == words.end() || n.size() != 4) return {};
    // The position in the list is cast to the enum, so EnumWords must keep the order of
    // Alignment's values.
    const Vector2 anchor = FractionOf(Alignment(found - words.begin()));
    return Place{anchor, anchor, anchor, {n[0], n[1]}, {n[2], n[3]}};
}

std::optional<Place> ReadPlace(std::string_view text) {
    const auto words = Words(text);
    const auto numbers = Numbers(text, 1);
    if (words.empty() || !numbers) return {};
    const std::string_view word = words.front();
    static constexpr std::array<std::string_view, 3> wide = {"wide-bottom", "wide-center", "wide-top"};
    static constexpr std::array<std::string_view, 3> tall = {"tall-left", "tall-center", "tall-right"};
    for (size_t i = 0; i < 3; ++i) {
        // The index also yields the anchor: 0, 0.5 and 1 from the left or the bottom, so the order
        // within both lists matters.
        if (word == wide[i]) return ReadStretched(*numbers, 0, float(i) / 2);
        if (word == tall[i]) return ReadStretched(*numbers, 1, float(i) / 2);
    }
    return word == "fill" ? ReadFill(*numbers) : ReadFixed(*numbers, word);
}

/// An attribute of two numbers that is one property of the area.
void AddPair(const char* name, void (Area::*write)(Vector2)) {
    TemplateReader::AddAttribute(name, [write](SceneObject& object, std::string_view text) {
        const auto numbers = Numbers(text);
        if (!numbers || numbers->size() != 2) return false;
        (AreaOf(object).*write)({(*numbers)[0], (*numbers)[1]});
        return true;
    });
}

} // namespace

bool ReadRect(SceneObject& object, std::string_view text) {
    const auto place = ReadPlace(text);
    if (place) Put(object, *place);
    return place.has_value();
}

void AddAreaAttributes() {
    TemplateReader::AddAttribute("rect", ReadRect);
    TemplateReader::AddAttribute("anchors", [](SceneObject& object, std::string_view text) {
        const auto n = Numbers(text);
        if (!n || n->size() != 4) return false;
        AreaOf(object).anchorMin({(*n)[0], (*n)[1]});
        AreaOf(object).anchorMax({(*n)[2], (*n)[3]});
        return true;
    });
    AddPair("pivot", &Area::pivot);
    AddPair("at", &Area::anchoredPosition);
    AddPair("extent", &Area::sizeDelta);
    TemplateReader::AddRule([](SceneObject& object) {         // what stands below an interface object is one too
        const auto parent = object.parent();
        // AreaOf is called for its effect on the object alone; the result is dropped.
        if (parent && (parent->placement || parent->Get<Canvas>())) AreaOf(object);
    });
}

} // namespace engine
