/*
 * Pins down how JsonNode reads, converts, changes and writes JSON, down to the blanks in the
 * written text, which is compared letter by letter.
 */
#include "engine/data/JsonNode.h"
#include "engine/data/JsonText.h"

#include <gtest/gtest.h>

using namespace engine;

TEST(JsonNodeTest, WritesTheExactForm) {
    struct Case {
        const char* read;
        const char* written;
    };
    // Scalars come out as quoted text: -2.50 becomes "-2.5" and null an empty string. Of a key
    // given twice, z keeps the first place and takes the last value, 3.
    const Case cases[] = {
        {R"({"k":"v","k2":"v2"})", R"({"k":"v", "k2":"v2"})"},
        {R"(["a","b"])", R"([ "a", "b" ])"},
        {R"({"a":[],"b":{}})", R"({"a":[  ], "b":{}})"},
        {R"([1,-2.50,true,null,1e3])", R"([ "1", "-2.5", "true", "", "1000" ])"},
        {R"("\u5ce0 \/ \"\\\b\t\n\f\r\u001f")", R"("峠 / \"\\\b\t\n\f\r\u001f")"},
        {R"({"z":1,"a":2,"z":3})", R"({"z":"3", "a":"2"})"},
    };
    for (const Case& c : cases) EXPECT_EQ(JsonNode::Parse(c.read).Text(), c.written);
}

TEST(JsonNodeTest, ReadsWhatIsMissingOrOfAnotherKindAsNothing) {
    const JsonNode node = JsonNode::Parse(R"({"text":"12","word":"12a","number":3.7,"big":5000000000,"truth":true,"list":[1,[2]]})");
    EXPECT_EQ(node["text"].asInt(), 12);
    // Text converts only as a whole, so 12a gives 0 and not 12. Below, 5000000000 is too large for
    // an int and gives 0 as well.
    EXPECT_EQ(node["word"].asInt(), 0);
    EXPECT_EQ(node["number"].asInt(), 3);
    EXPECT_EQ(node["number"].asText(), "3.7");
    EXPECT_EQ(node["big"].asInt(), 0);
    EXPECT_EQ(node["big"].asLong(), 5000000000);
    EXPECT_TRUE(node["truth"].asBool());
    EXPECT_EQ(node["list"][1][0].asInt(), 2);
    // Each step past the end yields an empty node, so a chain needs no checks in between.
    EXPECT_EQ(node["list"][7]["a"]["b"].asText(), "");
    EXPECT_EQ(node["text"]["a"].size(), 0u);
    EXPECT_FALSE(node.Has("none"));
}

TEST(JsonNodeTest, KeepsThePlaceOfAKnownKey) {
    JsonNode node;
    node.Set("b", 1);
    node.Set("a", "x");
    node.Set("b", true);
    node.Set("list", JsonNode::EmptyList());
    EXPECT_EQ(node.Text(), R"({"b":"true", "a":"x", "list":[  ]})");
}

TEST(JsonNodeTest, RefusesWhatIsNotJson) {
    // The long row of brackets checks that deep nesting ends in a TextError and not in a used-up
    // stack.
    for (const std::string& text :
         {std::string(), std::string("{\"a\":"), std::string("{a:1}"), std::string("[1] 2"), std::string(100000, '[')})
        EXPECT_THROW(JsonNode::Parse(text), TextError) << text.substr(0, 20);
    EXPECT_THROW(JsonNode::ParseObject("[1]"), TextError);
}
