#pragma once

namespace sounds {

/// Splits a signal at one frequency. It may be tuned anew at every step.
class Filter {
public:
    struct Parts {
        float low, band, high;
    };

    explicit Filter(float cutoff, float resonance = 0.7f) { Tune(cutoff, resonance); }
    /// `cutoff` in Hz; `resonance` from 0.5 on: 0.7 is even, 10 whistles.
    void Tune(float cutoff, float resonance);
    Parts Step(float sample);

private:
    float m_Slope = 0, m_Damping = 0, m_Scale = 1;
    float m_First = 0, m_Second = 0;
};

/// Lifts what lies above a frequency, or lowers it, and leaves no hole below.
class Shelf {
public:
    Shelf(float cutoff, float decibels);
    float Step(float sample);

private:
    float m_Lift;                                             // half of it, as a factor
    Filter m_Filter;
};

/// A body that rings at one frequency when it is struck.
class Ring {
public:
    /// `decay`: seconds until it is 60 dB lower.
    Ring(float hz, float decay);
    float Step(float strike);

private:
    float m_Turn, m_Loss, m_Gain;
    float m_Last = 0, m_Before = 0;
};

} // namespace sounds
