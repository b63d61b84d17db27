/*
 * Checks the two ways objects are turned into text by their fields: as a DataNode tree through
 * DataNodeSerializer, and as a table through CsvSerializer with CsvParser below it. The private
 * classes at the end supply the fields, and their starting values show whether reading left a
 * field alone or overwrote it. Input that cannot be read mostly costs a value and not the whole
 * read, so several tests also look at what was logged.
 */
using Engine.Content;
using Legacy.Data;
using Legacy.Rooms;

namespace Legacy.Tests.Data;

public sealed class ObjectFormTests : IDisposable
{
    private readonly TestApplication _test = new();

    public void Dispose() => _test.Dispose();

    [Fact]
    public void An_object_becomes_a_tree_by_its_fields()
    {
        var score = new Score { Points = 7, _machine = "Claw" };
        var tree = DataNodeSerializer<Score>.Serialize(score);
        // The fields of Score come before the inherited Name, and a null string is written as "".
        // The field _secret must not appear.
        DataNodeJson
            .ToJson(tree)
            .ShouldBe(
                """{"Score":{"Points":"7","IsLocal":"True","Seconds":"0.25","Level":"High","Rounds":["3","4"],"_machine":"Claw","Name":""}}"""
            );

        // Points cannot be parsed and becomes 0. Rounds is no longer marked as a list and becomes
        // null, although its initializer gives [3, 4].
        tree["Points"]!.Content = "abc";
        tree["Rounds"]!.IsList = false;
        var read = DataNodeSerializer<Score>.Deserizalize(tree);
        (read.Points, read.Rounds, read.Level, read._machine).ShouldBe((0, null, LODDefs.LOD.High, "Claw"));
    }

    [Fact]
    public void Objects_of_several_types_share_a_table()
    {
        // The header is the union of the fields of both types, and the inherited Name shares one
        // column. A cell is left empty where a type lacks the field.
        object[] items = [new Score { Points = 1500 }, new Prize { Name = "Bear; \"big\"" }];
        var text = CsvSerializer.SerializeData(items, null, CsvParser.DelimiterType.Semicolon);
        // Rounds gets a column, but its cell stays empty although the array has values.
        text.ShouldBe(
            "itemType?;Points;IsLocal;Seconds;Level;_machine;Name\n".Replace(";_machine", ";Rounds;_machine")
                + "Score;1500;True;0.25;High;;;\n"
                + "Prize;;;;;;;\"Bear; \"\"big\"\"\"\n"
        );

        var read = CsvSerializer.DeserializeData(
            text + "Ghost;1\n",
            null,
            0,
            CsvParser.DelimiterType.Auto,
            [typeof(Score), typeof(Prize)]
        );
        // The Ghost row gives no object, since its type is not among those passed in.
        read.Count.ShouldBe(2);
        ((Score)read[0]).Points.ShouldBe(1500);
        ((Prize)read[1]).Name.ShouldBe("Bear; \"big\"");
        _test
            .Log.Select(line => line.Message)
            .ShouldContain("Can't instantiate type Ghost this type is not in the descriptor!");
        // The message about Ghost is in the log but not among the errors, where only the array
        // field is reported.
        _test.TakeErrors().ShouldHaveSingleItem().ShouldStartWith("Field type Rounds in ");
    }

    [Fact]
    public void Cells_are_read_as_people_type_them()
    {
        // Spaces inside numbers and around words are dropped, and a quoted "2,5" is read as 2.5.
        // In the last row the unreadable Points becomes 0, while Seconds keeps its initial 0.25.
        const string Table = "Points,Level,IsLocal,Seconds\n1 500, Low , Yes ,\"2,5\"\n\nx,Lowest,no,y";
        var scores = CsvSerializer.DeserializeData<Score>(Table, null, 0, CsvParser.DelimiterType.Auto);

        (scores[0].Points, scores[0].Level, scores[0].IsLocal, scores[0].Seconds).ShouldBe(
            (1500, LODDefs.LOD.Low, true, 2.5f)
        );
        (scores[^1].Points, scores[^1].IsLocal, scores[^1].Seconds).ShouldBe((0, false, 0.25f));
        _test.TakeErrors().ShouldBe(["Failed to parse enumeration Lowest"]);
    }

    /// <summary>
    /// In the expected text "/" parts rows and "|" parts cells. A quote counts only if it closes
    /// right before a delimiter or line end, otherwise it is plain text. A blank line gives an
    /// empty row, but a line break at the very end gives none.
    /// </summary>
    [Theory]
    [InlineData("a;b,c", "a|b,c")]
    [InlineData("a,\"x,\"\"y\"\"\",b", "a|x,\"y\"|b")]
    [InlineData("a,\"open\"x,b", "a|\"open\"x|b")]
    [InlineData("a,\"never closed\n,b", "a|\"never closed/|b")]
    [InlineData("a,\"two\nlines\"\r\n", "a|two\nlines")]
    [InlineData("a,\n,b,", "a|/|b")]
    [InlineData("a,b\n\nc", "a|b//c")]
    public void Tables_split_into_rows_and_cells(string text, string rows) =>
        string.Join('/', CsvParser.ParseString(text).Select(row => string.Join('|', row))).ShouldBe(rows);

    [Fact]
    public void Columns_of_one_name_are_told_apart() =>
        new CsvDataDescriptor(["a", "a", "a"]).CreateCsvHeader().ShouldBe(["a", "a_dup_0", "a_dup_1"]);

    private class Prize
    {
        public string? Name;
    }

    private sealed class Score : Prize
    {
        public int Points;
        public bool IsLocal = true;
        public float Seconds = 0.25f;
        public LODDefs.LOD Level = LODDefs.LOD.High;
        public int[]? Rounds = [3, 4];

        /// <summary>
        /// The attribute brings this non-public field into both forms.
        /// </summary>
        [Serialized]
        internal string? _machine;

        private string _secret = "unseen";

        public override string ToString() => _secret;
    }
}
