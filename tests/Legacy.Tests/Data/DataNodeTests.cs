/*
 * Checks DataNode as a tree of named text values: lenient reading of numbers, flags, vectors and
 * enums, editing of children, and conversion to and from dictionaries. Content is kept as text, so
 * a type is settled only when a value is read, and a failed read gives false or the caller's
 * default. A TestApplication is made only where logged errors are checked.
 */
using Legacy.Data;
using Legacy.Scenes;

namespace Legacy.Tests.Data;

public sealed class DataNodeTests
{
    [Theory]
    [InlineData("1,000.5", 1000.5f)]
    [InlineData("(2)", -2f)]
    [InlineData(" 1E-05 ", 1E-05f)]
    [InlineData("half", null)]
    [InlineData("", null)]
    public void Floats_are_read_leniently(string text, float? value) =>
        (new DataNode("a") { Content = text }.ReadAsFloat(out var read) ? read : (float?)null).ShouldBe(value);

    /// <summary>
    /// Spaces and a sign are accepted, but a fraction or a number beyond the int range is refused,
    /// not rounded or cut.
    /// </summary>
    [Theory]
    [InlineData(" -7 ", -7)]
    [InlineData("+7", 7)]
    [InlineData("7.5", null)]
    [InlineData("99999999999", null)]
    public void Integers_are_whole(string text, int? value) =>
        (new DataNode("a") { Content = text }.ReadAsInt(out var read) ? read : (int?)null).ShouldBe(value);

    [Theory]
    [InlineData("True", true)]
    [InlineData("1", true)]
    [InlineData("false", false)]
    [InlineData("TRUE", null)]
    [InlineData("yes", null)]
    public void Flags_have_three_spellings(string text, bool? value) =>
        (new DataNode("a") { Content = text }.ReadAsBool(out var read) ? read : (bool?)null).ShouldBe(value);

    [Fact]
    public void Values_come_back_as_they_were_added()
    {
        var root = new DataNode(null);
        root.AddFloat("tiny", 0.00001f).Content.ShouldBe("1E-05");
        // Seven significant digits are written, so a float may come back slightly changed.
        root.AddFloat("long", 0.123456789f).Content.ShouldBe("0.1234568");
        root.AddVector("place", new(1, -2.5f, 3));
        root.AddQuaternion("turn", new(0, 0, 1, 0));
        // The added "x" is no number; ReadAsIntArray keeps its place and gives 0 for it.
        root.AddIntArray("row", [3, -4]).AddString(null, "x");
        root.AddString("level", " Lobby3 ");

        root.FindVectorValue("place").ShouldBe(new(1, -2.5f, 3));
        root.FindQuaternionValue("turn", Quaternion.Identity).ShouldBe(new(0, 0, 1, 0));
        root["row"]!.ReadAsIntArray().ShouldBe([3, -4, 0]);
        root.FindEnumValue("level", LevelLoaderData.Levels.NONE).ShouldBe(LevelLoaderData.Levels.Lobby3);
        root.FindEnumValue("level", typeof(LevelLoaderData.Levels)).ShouldBe(953);
        // The root counts as well: 1 + tiny 1 + long 1 + place 4 + turn 5 + row 4 + level 1 = 17.
        root.TotalCount.ShouldBe(17);

        root["place"]!.AddInt("extra", 1);
        root.FindVectorValue("place", Vector3.One).ShouldBe(Vector3.One, "four children are no vector");
    }

    [Fact]
    public void What_is_no_list_or_no_name_is_told_and_passed_over()
    {
        using var test = new TestApplication();
        var root = new DataNode(null);
        root.AddString("level", "Atlantis");
        // The child has a name, which a list entry must not have, so the result is empty and an
        // error is logged.
        root.AddNode("names").AddString("a", "b");

        root.FindEnumValue("level", LevelLoaderData.Levels.HUD).ShouldBe(LevelLoaderData.Levels.HUD);
        root.FindStringList("names").ShouldBeEmpty();
        test.TakeErrors()
            .ShouldBe([
                "Can't parse Atlantis as Legacy.Scenes.LevelLoaderData+Levels",
                "Data node is not a list - id names",
            ]);
    }

    [Fact]
    public void A_child_is_replaced_in_its_place()
    {
        var root = new DataNode("root") { Nodes = { new("a"), new("b"), new("a") } };

        // Only the first "a" is replaced, and it keeps its position; the later one stays.
        root["a"] = new DataNode("a") { Content = "new" };
        root.ToDebugString().ShouldBe("[a=new, b=, a=]");
        // The new node must bear the name it is stored under.
        Should.Throw<ArgumentException>(() => root["b"] = new DataNode("a"));

        root.DeleteNode("a", all: true);
        root.Nodes.Select(node => node.Name).ShouldBe(["b"]);
    }

    [Fact]
    public void Trees_and_dictionaries_turn_into_each_other()
    {
        var tree = DataNodeDictionary.FromDictionary(
            new()
            {
                ["name"] = "Ann",
                ["scores"] = new[] { 3, 4 },
                ["none"] = null,
            }
        );

        tree.Name.ShouldBe("rval");
        var members = DataNodeDictionary.ToDictionary(tree).ShouldNotBeNull();
        members["name"].ShouldBe("Ann");
        // Numbers return as strings and null as an empty string, since the tree holds only text.
        members["scores"].ShouldBe(new List<object?> { "3", "4" });
        members["none"].ShouldBe("");
    }

    /// <summary>
    /// 4000 shows that M is simply repeated beyond 3999, and 0 gives an empty text.
    /// </summary>
    [Theory]
    [InlineData(1994, "MCMXCIV")]
    [InlineData(4000, "MMMM")]
    [InlineData(0, "")]
    public void Numbers_have_roman_numerals(int number, string numeral) =>
        StringConversion.ToRomanNumerals(number).ShouldBe(numeral);
}
