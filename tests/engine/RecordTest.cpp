/*
 * Writes described structs as JSON, reads them back and checks what happens to members that are
 * absent, unknown or of the wrong kind. Hen has a member for each kind of value under test, from
 * plain numbers to an optional, maps and a shared pointer, and inherits one from Animal. ToJson
 * and WriteJson lead to text, ParseJson and FromJson lead back. ReadTable does the same for lists
 * of rows, but logs a bad row where FromJson throws.
 */
#include "engine/Record.h"

#include "engine/Log.h"
#include "engine/OrderedMap.h"

#include <gtest/gtest.h>

#include <limits>

using namespace engine;

namespace {

ENUMERATION(Mood, 高兴 = 1, 生气 = -2)

struct Basket {
    int eggs = 3;
    DESCRIBE(Basket, void, eggs)
};

struct Animal {
    virtual ~Animal() = default;
    std::string name;
    DESCRIBE(Animal, void, name)
};

struct Hen : Animal {
    Mood mood = Mood::高兴;
    float weight = 0.1f;
    double price = 2;
    std::int64_t feathers = 8000;
    bool asleep = true;
    std::optional<Basket> basket;
    std::vector<std::string> songs;
    OrderedMap<std::string, int> visits;
    OrderedMap<Mood, int> moods;
    std::shared_ptr<Animal> friendOfHers;

    int EggsAWeek() const { return 7; }
    void Crow() {}
    // The base comes second, so the name from Animal is written too, before Hen's own members. Of
    // the two methods, EggsAWeek returns a value and is written like a member, while Crow returns
    // nothing and does not appear.
    DESCRIBE(Hen, Animal, mood, weight, price, feathers, asleep, basket, songs, visits, moods, friendOfHers,
             EggsAWeek, Crow)
};

Json Reread(const Json& json) {
    return ParseJson(WriteJson(json));
}

} // namespace

TEST(Record, IsWrittenByItsMembersNamesAndReadBack) {
    auto goat = std::make_shared<Animal>();
    goat->name = "花花";
    Hen hen;
    hen.mood = Mood::生气;
    hen.basket = Basket{12};
    hen.songs = {"咯咯\n", "\"", "😀\x7f"};
    hen.visits = {{"z", 1}, {"a", 2}};
    hen.moods = {{Mood::生气, 5}};
    hen.friendOfHers = goat;

    const std::string text = WriteJson(ToJson(hen));
    // The float 0.1f is written with the digits of its double value, and 2.0 keeps its decimal
    // point so that it is read back as a real number. A mood is written as its number, here -2,
    // but as a map key by its name. Characters beyond ASCII are escaped, the emoji as a surrogate
    // pair.
    EXPECT_EQ(
        text.substr(0, text.find(",\"friendOfHers")),
        R"({"name":"","mood":-2,"weight":0.10000000149011612,"price":2.0,"feathers":8000,"asleep":true,)"
        R"("basket":{"eggs":12},"songs":["\u54AF\u54AF\n","\"","\uD83D\uDE00\u007F"],)"
        R"("visits":{"z":1,"a":2},"moods":{"\u751F\u6C14":5})");
    EXPECT_TRUE(text.ends_with(R"("EggsAWeek":7})"));

    const Hen again = FromJson<Hen>(ParseJson(text));
    EXPECT_EQ(again.weight, 0.1f);
    EXPECT_EQ(again.songs, hen.songs);
    EXPECT_EQ(again.visits, hen.visits);
    EXPECT_EQ(again.moods, hen.moods);
    ASSERT_TRUE(again.friendOfHers);
    EXPECT_EQ(again.friendOfHers->name, "花花");
    EXPECT_EQ(ToJson(again), ToJson(hen));
}

TEST(Record, KeepsWhatTheTextLacksAndSkipsWhatTheTypeLacks) {
    const Hen hen =
        FromJson<Hen>(ParseJson(R"({"name":null,"wings":2,"EggsAWeek":9,"basket":{},"price":4})"));
    // An empty object still creates the basket, whose eggs keep their default of 3.
    EXPECT_EQ(hen.basket->eggs, 3);
    EXPECT_EQ(hen.price, 4);
    EXPECT_TRUE(hen.asleep);
    EXPECT_EQ(hen.feathers, 8000);

    log::Capture capture;
    // A number that no Mood has is only logged and the default stays, whereas an unknown name
    // makes FromJson throw.
    EXPECT_EQ(FromJson<Hen>(ParseJson(R"({"mood":17})")).mood, Mood::高兴);
    EXPECT_TRUE(capture.Contains("mood: 17 is no Mood"));
}

TEST(Record, SaysWhichMemberCannotBeRead) {
    // Each message starts with the path to the value, built from the name given to FromJson, the
    // members, list positions counted from 0 and map keys.
    const std::pair<const char*, const char*> cases[] = {
        {R"([])", "hen: expected an object, found []"},
        {R"({"feathers":"many"})", R"(hen.feathers: expected a whole number, found "many")"},
        {R"({"feathers":1.5})", "hen.feathers: expected a whole number, found 1.5"},
        {R"({"feathers":18446744073709551615})", "hen.feathers: expected a whole number"},
        {R"({"asleep":1})", "hen.asleep: expected true or false, found 1"},
        {R"({"songs":["a",3]})", "hen.songs[1]: expected a text, found 3"},
        {R"({"visits":{"z":[]}})", "hen.visits.z: expected a whole number, found []"},
        {R"({"basket":{"eggs":3000000000}})", "hen.basket.eggs: expected a smaller number, found 3000000000"},
        {R"({"mood":"?"})", R"(hen.mood: expected Mood, found "?")"},
        {R"({"friendOfHers":{"name":3}})", "hen.friendOfHers.name: expected a text, found 3"},
    };
    for (const auto& [text, message] : cases) {
        try {
            FromJson<Hen>(ParseJson(text), "hen");
            ADD_FAILURE() << text;
        } catch (const RecordError& error) {
            // Position 0 means that the message begins with the expected text; more may follow it.
            EXPECT_EQ(std::string(error.what()).find(message), 0u) << error.what();
        }
    }
    EXPECT_THROW(ParseJson(R"({"name":"cut of)"), JsonError);
}

TEST(Record, NumbersReadBackTheSame) {
    // These include the smallest and the largest positive double, and 0.1 + 0.2, which needs 17
    // digits to come back unchanged.
    for (double real : {0.0, -0.0, 1.0, 0.1 + 0.2, 1e15, 1e22, 5e-324, 1.7976931348623157e308, -123456.75}) {
        const Json again = Reread(real);
        EXPECT_TRUE(again.is_number_float()) << WriteJson(real);
        EXPECT_EQ(again.get<double>(), real);
    }
    EXPECT_TRUE(Reread(7).is_number_integer());
    EXPECT_EQ(WriteJson(100000.0), "100000.0");

    log::Capture capture;
    Hen hen;
    hen.price = std::numeric_limits<double>::quiet_NaN();
    hen.weight = std::numeric_limits<float>::infinity();
    const Hen again = FromJson<Hen>(Reread(ToJson(hen)));
    // JSON has no NaN or infinity, so both come back as 0. Had the members kept their defaults, 2
    // and 0.1, the sum would differ from 0.
    EXPECT_EQ(again.price + again.weight, 0);
    EXPECT_TRUE(capture.Contains("price") && capture.Contains("weight"));
}

TEST(Record, TablesMayHoldNumbersAsTexts) {
    const Json table = ParseJson(R"([
        {"Name": 7, "mood": "生气", "feathers": " +5", "price": "1.50", "asleep": "false", "moods": "高兴:2;生气:-1"},
        {"Name": "bad", "feathers": "a lot"},
        {"Name": "last", "mood": "1", "moods": "-"},
        {"mood": "sad"}])");
    log::Capture capture;
    const std::vector<Hen> hens = ReadTable<Hen>("HenSetting", table, {{"Name", "name"}});
    // Rows 2 and 4 are left out because of one bad value each, and the rows around them are still
    // read. The log counts rows from 1.
    ASSERT_EQ(hens.size(), 2u);
    EXPECT_EQ(hens[0].name, "7");
    EXPECT_EQ(hens[0].mood, Mood::生气);
    EXPECT_EQ(hens[0].feathers, 5);
    EXPECT_EQ(hens[0].price, 1.5);
    EXPECT_FALSE(hens[0].asleep);
    // In a table a whole map fits in one text, with semicolons between entries and a colon between
    // key and value.
    EXPECT_EQ(hens[0].moods, (OrderedMap<Mood, int>{{Mood::高兴, 2}, {Mood::生气, -1}}));
    EXPECT_EQ(hens[1].mood, Mood::高兴);
    EXPECT_TRUE(capture.Contains("HenSetting, row 4: mood: expected Mood, found \"sad\""));
    EXPECT_TRUE(capture.Contains("HenSetting, row 2: feathers: expected a whole number"));
}
