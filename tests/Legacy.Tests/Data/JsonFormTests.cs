/*
 * Pins down how a DataNode tree is written as JSON text and read back. Trees are built by hand or
 * read from text, passed through DataNodeJson, and compared as JSON or as their ToDebugString
 * form. The cases cover round trips, loose input that still gives a tree, and input that throws a
 * FormatException. The last test reads through Resources, where a failure ends as null plus logged
 * errors, so it alone needs a TestApplication.
 */
using Legacy.Data;

namespace Legacy.Tests.Data;

public sealed class JsonFormTests
{
    [Fact]
    public void A_tree_is_written_without_a_space_and_reads_back()
    {
        var root = new DataNode("settings");
        root.AddString("name", "Ann \"the key\"");
        // Numbers are written as quoted text, so -2 becomes "-2" and comes back as a string.
        root.AddIntArray("row", [1, -2]);
        // The true makes this node a list, so with no children it is written as [] and not as an
        // object.
        root.AddNode(new DataNode("none", true));
        // Both the node and its string have an empty name, and each is written as "nullName".
        root.AddNode("").AddString("", "x");

        const string Text =
            """{"settings":{"name":"Ann \"the key\"","row":["1","-2"],"none":[],"nullName":{"nullName":"x"}}}""";
        DataNodeJson.ToJson(root).ShouldBe(Text);
        DataNodeJson.ToJson(DataNodeJson.FromJson(Text)!).ShouldBe(Text);
    }

    /// <summary>
    /// Bare words such as 12 or x are kept as text, and missing closing braces are forgiven.
    /// ToDebugString leaves out the root's name, and the empty value of b does not show up in it.
    /// </summary>
    [Theory]
    [InlineData("""{"a":{"b":12,"c":true}}""", "[b=12, c=true]")]
    [InlineData("""{ "a" : { " b " : x , " c " : [ 1 , "2" ] } }""", "[ b =x, c=[][]]")]
    [InlineData("""{"a":{"b":"","c":"caf\u00e9\n"}}""", "[c=café\n]")]
    [InlineData("""{"a":{"b":"1","c":2,""", "[b=1, c=2]")]
    [InlineData("""{"a":"1","b":"2"}""", "[a=1, b=2]")]
    public void Much_that_is_no_json_is_read(string text, string tree) =>
        DataNodeJson.FromJson(text)!.ToDebugString().ShouldBe(tree);

    /// <summary>
    /// An open string or a cut escape is not forgiven, unlike the missing braces above.
    /// </summary>
    [Theory]
    [InlineData("{}")]
    [InlineData("}")]
    [InlineData("a,")]
    [InlineData("""{"a":"1}""")]
    [InlineData("""{"a":"\u00""")]
    [InlineData("""{"a":"\uwxyz"}""")]
    [InlineData("""{"a":"\""")]
    public void What_is_no_tree_throws(string text) => Should.Throw<FormatException>(() => DataNodeJson.FromJson(text));

    /// <summary>
    /// A stack overflow cannot be caught in .NET and would take the whole test run down, so deep
    /// nesting has to end as an exception.
    /// </summary>
    [Fact]
    public void Brackets_without_end_do_not_end_the_program() =>
        Should.Throw<FormatException>(() => DataNodeJson.FromJson(new string('[', 1_000_000)));

    [Theory]
    [InlineData("""C:\""")]
    [InlineData("""C:\\""")]
    [InlineData("""C:\users""")]
    [InlineData("""\"quoted\" """)]
    [InlineData("""\\"quoted""")]
    public void No_content_makes_its_file_unreadable(string content)
    {
        var root = new DataNode("settings");
        root.AddString("path", content);
        root.AddString("after", "1");

        DataNodeJson.FromJson(DataNodeJson.ToJson(root))!.ToDebugString().ShouldBe($"[path={content}, after=1]");
    }

    /// <summary>
    /// The raw string holds a backslash and the letter n as two characters. They come back as one
    /// line feed, so this pair does not survive a round trip unchanged.
    /// </summary>
    [Fact]
    public void A_backslash_and_an_n_become_a_line_break()
    {
        var leaf = new DataNode("a") { Content = """one\ntwo""" };
        DataNodeJson.FromJson(DataNodeJson.ToJson(leaf))!.Content.ShouldBe("one\ntwo");
    }

    [Fact]
    public void Resources_that_are_missing_empty_or_wrong_are_told()
    {
        using var test = new TestApplication();
        Resources.Current.Add("Empty", new Engine.Content.TextAsset(""));
        Resources.Current.Add("Wrong", new Engine.Content.TextAsset("}"));

        DataNodeJson.FromJsonResource("Missing").ShouldBeNull();
        DataNodeJson.FromJsonResource("Empty").ShouldBeNull();
        DataNodeJson.FromJsonResource("Wrong").ShouldBeNull();

        // A text that cannot be parsed logs two lines, first the resource and then the exception.
        test.TakeErrors()
            .ShouldBe([
                "Can't find resource file Missing",
                "Resource file empty: Empty",
                "Failure while parsing json resource Wrong",
                "FormatException: JSON Parse: Too many closing brackets",
            ]);
    }
}
