/*
 * Merges the themed tables into one map at first use; Knows and Build look a kind up there, and
 * Build throws for an unknown one.
 */
#include "tools/courses/Landmarks.h"

namespace courses::Landmarks {

static const Makers& All() {
    static const Makers all = [] {
        Makers made;
        for (const Makers* theme : {&Gates(), &Wayside(), &Houses(), &Works(), &Sights()}) made.insert(theme->begin(), theme->end());
        return made;
    }();
    return all;
}

bool Knows(const std::string& kind) { return All().contains(kind); }
void Build(const std::string& kind, const Spot& spot, Dice dice) { All().at(kind)(spot, dice); }

}
