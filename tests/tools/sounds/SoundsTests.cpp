/*
 * Checks the sound tools from text to playback: scores and effects are read into notes and layers,
 * played into waves, packed as Vorbis and decoded by the engine. Most checks need no engine, as
 * they compare keys, times, levels or error messages directly. The decoding and streaming tests
 * start a FullEngine, and the latter steps it by hand and listens to its recording.
 */
#include "engine/data/JsonText.h"
#include "engine/files/Files.h"
#include "engine/run/FullEngine.h"
#include "engine/sound/Sounds.h"
#include "engine/sound/SoundSource.h"
#include "tools/sounds/Chord.h"
#include "tools/sounds/Filter.h"
#include "tools/sounds/Mixdown.h"
#include "tools/sounds/Vorbis.h"
#include <cmath>
#include <gtest/gtest.h>
#include <numeric>
#include <ogg/ogg.h>

using namespace sounds;

// The name must belong to a part of the score, as the search result is used at once. The reference
// points into the score, which has to outlive it.
static const Part& PartNamed(const Score& score, std::string_view name) {
    return *std::find_if(score.parts.begin(), score.parts.end(), [&](const Part& part) { return part.player.name == name; });
}

static std::vector<int> Keys(const Part& part) {
    std::vector<int> keys;
    for (const Note& note : part.notes) keys.push_back(note.key);
    return keys;
}

static Wave SineWave(float hz, double seconds, float level) {
    Wave wave(FramesOf(seconds));
    for (size_t i = 0; i < wave.frames(); ++i) wave.left[i] = wave.right[i] = level * std::sin(6.2831853f * hz * float(i) / Wave::rate);
    return wave;
}

/// The same sound under another number, as a second one in the same file needs it.
static std::string Renumbered(std::string bytes) {
    // Every Ogg page begins with OggS, and the search goes on behind each mark found.
    for (size_t place = bytes.find("OggS"); place != bytes.npos; place = bytes.find("OggS", place + 4)) {
        // Byte 14 is the lowest byte of the page's stream number.
        bytes[place + 14] = 2;
        ogg_page page;
        page.header = reinterpret_cast<unsigned char*>(bytes.data() + place);
        // The fixed header has 27 bytes, and its last one tells how many segment sizes follow.
        // Their sum is the length of the body: sizes 255, 255 and 40 make a header of 30 and a
        // body of 550 bytes.
        page.header_len = 27 + long(page.header[26]);
        page.body = page.header + page.header_len;
        page.body_len = std::accumulate(page.header + 27, page.body, 0L);
        // The checksum covers the header too, so without a new one the page would be refused for
        // damage and not for its number.
        ogg_page_checksum_set(&page);
    }
    return bytes;
}

// The room for a sound is made for the channels with which it begins, and who seeks relies on every page.
TEST(Sounds, FilesWithSeveralSoundsOrGapsAreRefused) {
    engine::FullEngine running({});
    const Wave one = SineWave(440, 0.2, 0.5f);
    Wave two = one;
    // With a silent right channel the two differ, which makes this the stereo sound.
    two.right.assign(two.frames(), 0);
    const std::string mono = PackVorbis(one, 0.2f), stereo = PackVorbis(two, 0.2f);
    EXPECT_TRUE(engine::SoundClip::Decode("one", mono));
    // The refusals below are wanted, so the log stays quiet until they are over.
    engine::MuteLog(true);
    EXPECT_FALSE(engine::SoundClip::Decode("both", mono + Renumbered(stereo)));
    EXPECT_FALSE(engine::SoundClip::Decode("again", mono + mono));
    const std::string longer = PackVorbis(SineWave(440, 5, 0.5f), 0.2f);
    // Finds the last two pages. Joining what lies before the first of them to the last one leaves
    // exactly one page out.
    const size_t last = longer.rfind("OggS"), gap = longer.rfind("OggS", last - 1);
    EXPECT_FALSE(engine::SoundClip::Decode("gap", longer.substr(0, gap) + longer.substr(last)));
    engine::MuteLog(false);
}

TEST(Sounds, ScoresBecomeNotes) {
    const Score score = ReadScore(R"(
# two bars of a chord each, played twice
tempo = 120
song = a a
keys = Tine Electric Piano; from c4
bass = Fretless Bass; from e1; pan -20
lead = Vibraphone
drums = Standard
[a] Fmaj7 | Dm7 G7
keys x-..
bass 1--5 | 1.n.
lead c5 - - . | - . F#5+a5 .
kick x.x.
last kick x...
)",
                                  "test.score");
    // At tempo 120 a bar of four beats lasts 2 seconds; two bars played twice make 8.
    EXPECT_FLOAT_EQ(float(score.seconds), 8);
    const Part& keys = PartNamed(score, "keys");
    // The pattern x-.. strikes once in each of four bars, with four notes to a chord. Its x and -
    // fill half a bar, hence 1 second.
    ASSERT_EQ(keys.notes.size(), 16u);
    const std::vector<int> chords = Keys(keys);
    EXPECT_EQ(std::vector<int>(chords.begin(), chords.begin() + 4), (std::vector<int>{60, 64, 65, 69}));
    EXPECT_NEAR(keys.notes[0].seconds, 1, 0.02);
    // The f and its fifth; then d, and the half step that leads to the g.
    EXPECT_EQ(Keys(PartNamed(score, "bass")), (std::vector<int>{29, 36, 38, 28, 29, 36, 38, 28}));
    // A plus sign strikes two notes together, and a dash after a rest adds none. The c5 is held
    // for three of four quarters of a bar, 1.5 seconds.
    EXPECT_EQ(Keys(PartNamed(score, "lead")), (std::vector<int>{72, 78, 81, 72, 78, 81}));
    EXPECT_NEAR(PartNamed(score, "lead").notes[0].seconds, 1.5, 0.02);
    // The first bar has two strokes and the changed last one has one, so two rounds make six.
    EXPECT_EQ(Keys(PartNamed(score, "drums")), std::vector<int>(6, 36)) << "the last bar of each section has one less";
}

TEST(Sounds, TheFirstNoteIsHeldForWhatComesBefore) {
    const Score score = ReadScore("tempo = 120\nbefore = 0.5\nsong = a\nlead = Grand Piano\n[a] C\nlead c5 d5", "test");
    const std::vector<Note>& notes = PartNamed(score, "lead").notes;
    // The bar's 2 seconds follow the 0.5 before it. Each note has half the bar; the first also
    // fills the lead-in and lasts 1.5 seconds, which moves the second to 1.5.
    EXPECT_FLOAT_EQ(float(score.seconds), 2.5f);
    EXPECT_NEAR(notes[0].at, 0, 0.02);
    EXPECT_NEAR(notes[0].seconds, 1.5, 0.02);
    EXPECT_NEAR(notes[1].at, 1.5, 0.02);
}

TEST(Sounds, ChordsGiveWayToTheMelody) {
    const std::string text = "song = a\nkeys = Tine Electric Piano; from a3\nlead = Vibraphone\n[a] Dm9\nkeys x\nlead ";
    // The score is a temporary that lives until the end of the statement; Keys copies the numbers
    // out before it goes.
    const auto keys = [&](const std::string& melody) { return Keys(PartNamed(ReadScore(text + melody, "test.score"), "keys")); };
    EXPECT_EQ(keys("a5"), (std::vector<int>{57, 60, 64, 65}));
    // The e, 64, would lie a half step from the melody's f, so d, 62, stands in for it. Under an a
    // the e may stay.
    EXPECT_EQ(keys("f5"), (std::vector<int>{57, 60, 62, 65})) << "the ninth became the root";
}

TEST(Sounds, SlipsAreToldWithTheirLine) {
    const std::pair<const char*, const char*> slips[] = {
        {"tempo = fast", "test:1: fast is no number"},
        {"song = a\n[a] Hm7", "test:2: there is no chord Hm7"},
        {"song = a\n[a] C\nlead c5", "test:3: nobody is called lead"},
        {"song = a\nlead = Grand Piano\n[a] C\nlead c5 q", "test:4: there is no note q"},
        {"song = a\nlead = Grand Piano\n[a] C\nlead .....", "test:4: a bar has 5 parts"},
        {"song = a\nlead = Grand Piano\n[a] C | F | G\nlead x | x", "test:4: 2 bars don't fit into 3"},
        {"song = a\n[a] C\nlast", "test:3: whose bar changes?"},
        {"lead = Grand Piano; loud 3", "test:1: there is no setting loud 3"},
    };
    for (const auto& [text, message] : slips) {
        try {
            ReadScore(text, "test");
            ADD_FAILURE() << text;
        } catch (const engine::TextError& error) {
            // Compares the whole message, including the name given to ReadScore and the line
            // counted from 1.
            EXPECT_STREQ(error.what(), message);
        }
    }
}

TEST(Sounds, PiecesGoRoundWithoutAGapAndAreAlwaysTheSame) {
    const std::string text = "tempo = 240\nloudness = -20\nsong = a\nkeys = Church Organ; room 50\n[a] C | C | C | C\nkeys x | - | - | -";
    const Wave piece = Play(ReadScore(text, "test"), {});
    // Four bars at tempo 240 last one second each. The length is exact: the reverberation of the
    // end adds no frames but must be heard at the start.
    EXPECT_EQ(piece.frames(), size_t(4 * Wave::rate));
    EXPECT_NEAR(LoudnessOf(piece, 0.4), -20, 0.3);
    EXPECT_LT(piece.Peak(), 0.95f);
    const auto loudest = [&](ptrdiff_t from) { return *std::max_element(piece.left.begin() + from, piece.left.begin() + from + 2000); };
    EXPECT_GT(loudest(0), loudest(60000) * 0.2f) << "the room of the last chord is heard in the first moment";
    // Reads, plays and packs the same text a second time. Equal bytes mean that nothing random or
    // left over from the first run gets in.
    EXPECT_EQ(PackVorbis(piece, 0.2f), PackVorbis(Play(ReadScore(text, "test"), {}), 0.2f));
}

TEST(Sounds, BrighterTonesLeaveNoHoleBelow) {
    const auto lift = [](float hz) {
        // A new filter for each pitch, so no state is carried over. The sine's peak is 1, or 0
        // decibels, and thus the result is the gain itself.
        Shelf bright(2000, 12);
        float loudest = 0;
        for (const float sample : SineWave(hz, 0.5, 1).left) loudest = std::max(loudest, std::abs(bright.Step(sample)));
        return ToDecibels(loudest);
    };
    EXPECT_NEAR(lift(100), 0, 0.2f);
    // At its corner the shelf has reached half of its 12 decibels.
    EXPECT_NEAR(lift(2000), 6, 0.5f);
    EXPECT_NEAR(lift(12000), 12, 0.5f);
    // Climbs in steps of a fifth of the pitch. The gain may never fall by more than 0.1 from one
    // step to the next, nor start below -0.1.
    for (float hz = 200, before = 0; hz < 8000; hz *= 1.2f) {
        EXPECT_GE(lift(hz), before - 0.1f) << hz;
        before = lift(hz);
    }
}

TEST(Sounds, LoopedEffectsFitTogether) {
    const Effect effect = ReadEffect(R"(<effect loop="0.5">
        <layer tone="sine" pitch="0 331"/> <layer tone="grains" pitch="0 40"> <mode hz="700" decay="0.2"/> </layer> </effect>)",
                                     "test.xml");
    const Wave wave = Play(effect);
    ASSERT_EQ(wave.frames(), size_t(Wave::rate / 2));
    float steepest = 0;
    for (size_t i = 1; i < wave.frames(); ++i) steepest = std::max(steepest, std::abs(wave.left[i] - wave.left[i - 1]));
    // Going round leads from the last sample to the first. A jump no larger than the steepest step
    // within the wave isn't heard as a click.
    EXPECT_LE(std::abs(wave.left.front() - wave.left.back()), steepest);
    // A misspelt attribute, tome for tone, must be refused rather than skipped.
    EXPECT_THROW(ReadEffect("<effect> <layer tome=\"sine\"/> </effect>", "test.xml"), engine::TextError);
}

TEST(Sounds, EveryPieceOfTheMusicTableIsWritten) {
    const std::string table = engine::Files::Read("content/master/BgmMaster.json");
    const std::string_view key = "\"_audioClipId\": \"";
    int count = 0;
    // Searches the table as plain text, so the key must match to the space after the colon. The
    // count at the end catches a key that matches nothing.
    for (size_t at = table.find(key); at != table.npos; at = table.find(key, at + 1), ++count) {
        const size_t begin = at + key.size();
        const std::string id = table.substr(begin, table.find('"', begin) - begin);
        EXPECT_TRUE(engine::Files::Exists("content/sounds/music/" + id + ".score")) << id;
    }
    EXPECT_GT(count, 0);
}

TEST(Sounds, LongMusicIsDecodedWhileItPlays) {
    constexpr double length = 24;
    Wave music = SineWave(220, length, 0.1f);
    // 220 Hz makes whole turns in 23 seconds, so both sines are in step and their levels add up to
    // 0.6, six times the 0.1 before.
    music.Add(SineWave(220, 1, 0.5f), FramesOf(length - 1));  // louder in the last second
    engine::FullEngine engine({.sound = engine::SoundMode::Recorded});
    const auto source = engine::NewObject("music")->Add<engine::SoundSource>();
    source->clip = engine::SoundClip::Decode("music", PackVorbis(music, 0.4f));
    source->loop = true;
    // Runs the engine in steps of 0.1 seconds, then takes what was recorded since the last call.
    // Calls whose result isn't used only clear away the sound of a change.
    const auto loudest = [&](double seconds) {
        for (int i = 0; i < int(seconds * 10); ++i) engine.Frame(0.1);
        const std::vector<float> heard = engine::Engine::Get<engine::Sounds>().TakeRecording();
        return *std::max_element(heard.begin(), heard.end());
    };
    source->Play();
    const float soft = loudest(1);
    EXPECT_GT(soft, 0);
    EXPECT_EQ(source->clip->buffer, nullptr) << "it is not held as a whole";
    source->position(length - 1);
    // From second 23, 0.9 seconds stay within the loud end. The next 0.2 cross the end at 24,
    // after which the soft beginning must be back.
    EXPECT_NEAR(loudest(0.9) / soft, 6, 0.6);
    loudest(0.2);
    EXPECT_NEAR(loudest(1) / soft, 1, 0.1) << "it began anew";
    source->Pause();
    loudest(0.1);
    EXPECT_EQ(loudest(0.5), 0);
    source->Resume();
    EXPECT_NEAR(loudest(0.5) / soft, 1, 0.1);
}
