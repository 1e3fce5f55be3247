/*
 * Checks that structs which list their members in fields() are written as JSON and read back
 * through that one list. Car gathers members of many kinds, from integers and enums to nested
 * structs, pointers and lists. The tests compare ToJson texts before and after FromJson, and count
 * the warnings, which TakeLog hands out and clears. A value that does not fit its member is
 * skipped with a warning, while text that is no JSON object throws and must leave the car as it
 * was.
 */
#include "engine/core/Layers.h"
#include "engine/core/Log.h"
#include "engine/data/JsonText.h"

#include <bit>
#include <gtest/gtest.h>
#include <random>

using namespace engine;

namespace {

enum class Grade : uint8_t { Normal, Rare, Special };

struct Part {
    int id = 0;
    std::string name;
    // The names in braces are further keys under which the member is read; writing uses name
    // alone.
    void fields(Fields& f) { f("id", id)("name", name, {"title", "label"}); }
};
struct Base {
    bool open = true;
    void fields(Fields& f) { f("open", open); }
};
struct Car : Base {
    float speed = 1;
    double weight = 1300;
    uint64_t serial = 0;
    int8_t gear = 3;
    Grade grade = Grade::Normal;
    Colour8 paint;
    LayerMask seenBy = LayerMask::None();
    Curve torque;
    Part engine;
    std::shared_ptr<Part> spare;
    std::vector<Part> parts{{1, "wheel"}};
    std::array<int, 3> tunes{7, 8, 9};
    void fields(Fields& f) {
        // Base comes first, so open leads the written text.
        Base::fields(f);
        f("speed", speed)("weight", weight)("serial", serial)("gear", gear)("grade", grade)("paint", paint)("seenBy", seenBy);
        f("torque", torque)("engine", engine)("spare", spare)("parts", parts)("tunes", tunes);
    }
};

class JsonTextTest : public testing::Test {
protected:
    Car car;
    void SetUp() override { MuteLog(true); }
    void TearDown() override {
        MuteLog(false);
        // Empties the log, so that warnings of one test are not counted in the next.
        TakeLog();
    }
};

} // namespace

TEST_F(JsonTextTest, WritesFieldsInOrderAndReadsThemBack) {
    // Far above 2^53, where a detour through double would lose digits.
    car.serial = UINT64_MAX;
    car.tunes = {7, -8, INT32_MIN};
    // JSON has no NaN, so 0 is written. The member itself does not survive the round trip, but the
    // text does.
    car.weight = NAN;
    car.grade = Grade::Special;
    car.seenBy.bits = 0x80000001;
    car.torque = Curve({{0, 1, 0, 0.1f}});
    car.engine = {5, "峠\"\\\n\x01"};
    const std::string text = ToJson(car);
    EXPECT_EQ(text,
              R"({"open":true,"speed":1,"weight":0,"serial":18446744073709551615,"gear":3,"grade":2,)"
              R"("paint":{"r":0,"g":0,"b":0,"a":255},"seenBy":2147483649,)"
              R"("torque":[{"time":0,"value":1,"inTangent":0,"outTangent":0.1}],)"
              R"("engine":{"id":5,"name":"峠\"\\\n\u0001"},"spare":null,"parts":[{"id":1,"name":"wheel"}],"tunes":[7,-8,-2147483648]})");
    Car read;
    FromJson(text, read);
    EXPECT_EQ(ToJson(read), text);
    EXPECT_EQ(read.engine.name, car.engine.name);
    EXPECT_TRUE(TakeLog().empty());
}

TEST_F(JsonTextTest, LaysTheTextOverWhatIsThere) {
    car.parts = {{1, "wheel"}, {2, "door"}};
    struct Case {
        const char* text;
        const char* changed;                                  // as it reads afterwards
        int warnings;
    };
    // A nested struct keeps what the text leaves out, so engine stays V6 with id 4. A vector is
    // built anew, so the seat gets id 0 and not the wheel's 1, whereas the array keeps 8 and 9
    // behind a single given 1.
    const Case cases[] = {
        {R"({"unknown":[1,{"a":2}]})", "", 0},
        {R"({"engine":{"id":4}})", R"("engine":{"id":4,"name":"V6"})", 0},
        {R"({"engine":{"label":"former"}})", R"("engine":{"id":3,"name":"former"})", 0},
        {R"({"engine":{"label":"former","name":"present"}})", R"("engine":{"id":3,"name":"present"})", 0},
        {R"({"engine":null,"speed":null})", "", 0},
        {R"({"parts":[{"name":"seat"}]})", R"("parts":[{"id":0,"name":"seat"}])", 0},
        {R"({"tunes":[1]})", R"("tunes":[1,8,9])", 0},
        {R"({"tunes":[1,2,3,4,5]})", R"("tunes":[1,2,3])", 0},
        {R"({"gear":4.0})", R"("gear":4,)", 0},
        {R"({"gear":"4"})", "", 1},
        {R"({"gear":200})", "", 1},
        {R"({"gear":2.5})", "", 1},
        {R"({"speed":1e300})", "", 1},
        {R"({"open":1,"engine":"V8","parts":{}})", "", 3},
    };
    for (const Case& c : cases) {
        Car changed = car;
        changed.engine = {3, "V6"};
        const std::string before = ToJson(changed);
        FromJson(c.text, changed);
        const std::string after = ToJson(changed);
        // An empty changed means that the car must read exactly as before.
        if (*c.changed) EXPECT_NE(after.find(c.changed), after.npos) << c.text << "\n" << after;
        else EXPECT_EQ(after, before) << c.text;
        EXPECT_EQ(int(TakeLog().size()), c.warnings) << c.text;
    }
    // Well-formed but nested 200000 deep: it is of the wrong kind for gear and has to be passed
    // over with one warning.
    FromJson("{\"gear\":" + std::string(200000, '[') + std::string(200000, ']') + "}", car);
    EXPECT_EQ(TakeLog().size(), 1u);                          // and no stack used up
}

TEST_F(JsonTextTest, TextThatIsNotJsonChangesNothing) {
    const std::string whole = ToJson(car);
    // The last text sets a valid speed before its broken byte, so it shows that nothing is
    // assigned until the whole text has been checked.
    const std::string texts[] = {"", whole.substr(0, whole.size() / 2), whole + "}", "[1]", "{\"speed\":2,\"name\":\"\xff\"}"};
    for (const std::string& text : texts) {
        EXPECT_THROW(FromJson(text, car), TextError) << text;
        EXPECT_EQ(ToJson(car), whole);
    }
}

TEST_F(JsonTextTest, NumbersAndBrokenTextsSurvive) {
    std::mt19937 random(1);
    for (int i = 0; i < 20000; ++i) {
        const float number = std::bit_cast<float>(uint32_t(random()));
        // Infinity and NaN have no JSON number and could not come back.
        if (!std::isfinite(number)) continue;
        car.speed = number;
        Car read;
        FromJson(ToJson(car), read);
        // Compares bits, since == would take -0 for 0.
        ASSERT_EQ(std::bit_cast<uint32_t>(read.speed), std::bit_cast<uint32_t>(number));
    }
    car.engine.name = "cut \xE5\xB3";                         // the first bytes of a letter
    Car read;
    FromJson(ToJson(car), read);
    // The two bytes come back as the replacement character U+FFFD; how many of these follow is
    // left open.
    EXPECT_TRUE(read.engine.name.starts_with("cut \xEF\xBF\xBD"));
}
