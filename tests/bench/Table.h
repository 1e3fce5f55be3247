#pragma once
#include <cstddef>
#include <functional>
#include <string>

/// One line of the table: what was measured, its bound and the outcome.
void Row(const std::string& what, double bound, double measured, const std::string& unit = "");
/// How many rows missed their bound.
int MissedBounds();

/// Seconds of one call: the middle of five runs of at least `seconds` each, so that a busy machine disturbs little.
double TimeOf(const std::function<void()>& call, double seconds = 0.02);
/// The middle of `runs` ratios, each of two measurements right after one another.
double RatioOf(const std::function<void()>& call, const std::function<void()>& to, int runs = 5);

double SecondsOf(const std::function<void()>& call);
/// As a player waits: frames of the running engine, each as long as it computes.
double SecondsUntil(const std::function<bool()>& condition);
/// What so many frames of the running engine take, in milliseconds.
struct FrameTimes {
    double middle;
    double slowest;                                           // but for a hundredth of them
};
FrameTimes TimesOfFrames(int count, double seconds);

/// Allocations since the program began.
size_t AllocationCount();

void MeasureCars();
void MeasureCore();
void MeasureData();
void MeasureInterface(const std::string& content);
void MeasurePictures(const std::string& content);
void MeasureContent();
void MeasureFiles();
void MeasureFilms();
void MeasureRace();
void MeasureSave();
void MeasureStart();
