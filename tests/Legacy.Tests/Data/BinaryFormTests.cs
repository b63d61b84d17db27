/*
 * Checks DataNodeBinary: the exact bytes of a small tree, reading back in each format, and the
 * answer to damaged or foreign data. Bad input is expected to give null or some tree and a logged
 * error, never an exception, so the tests look at TakeErrors for the reason.
 */
using Legacy.Data;

namespace Legacy.Tests.Data;

public sealed class BinaryFormTests : IDisposable
{
    private readonly TestApplication _test = new();

    public void Dispose() => _test.Dispose();

    /// <summary>
    /// Both begin with the length-prefixed DEF2 and a four-byte version, low byte first: 1 for
    /// Simple, 2 for SimpleCompresssed. Changing any of these bytes makes stored files unreadable.
    /// </summary>
    [Theory]
    [InlineData(BinaryFormat.Simple, "0444454632 01000000 01 0161 0162 05")]
    [InlineData(BinaryFormat.SimpleCompresssed, "0444454632 02000000 02000000 0161 0162 04 01 0100 0200 05")]
    public void A_leaf_has_these_bytes(BinaryFormat format, string bytes) =>
        Convert
            .ToHexStringLower(DataNodeBinary.ToBinaryBytes(new DataNode("a") { Content = "b" }, format))
            .ShouldBe(bytes.Replace(" ", ""));

    [Theory]
    [InlineData(BinaryFormat.Simple)]
    [InlineData(BinaryFormat.SimpleCompresssed)]
    [InlineData(BinaryFormat.Encrypted)]
    public void Every_form_reads_back_and_survives_all_damage(BinaryFormat format)
    {
        var root = new DataNode("scores");
        // Covers empty names, and the ë below takes two bytes in UTF-8, so a length counted in
        // characters would fail.
        root.AddIntArray("best", [900, 700]).Nodes.ForEach(score => score.Name = "");
        root.AddString("name", "Zoë");
        var bytes = DataNodeBinary.ToBinaryBytes(root, format);

        DataNodeJson.ToJson(DataNodeBinary.FromBinaryBytes(bytes)!).ShouldBe(DataNodeJson.ToJson(root));
        // Tries each shorter length and each byte with its bits inverted. The results are ignored:
        // the test fails only if a call throws.
        for (var i = 0; i < bytes.Length; i++)
        {
            DataNodeBinary.FromBinaryBytes(bytes[..i]);
            DataNodeBinary.FromBinaryBytes([.. bytes[..i], (byte)(bytes[i] ^ 0xFF), .. bytes[(i + 1)..]]);
        }

        _test.TakeErrors().ShouldContain("Binary bytes load failed!");
    }

    [Fact]
    public void Many_texts_take_wider_numbers()
    {
        // These counts lie at the edge of what a two-byte number can hold, 65535. The last name is
        // checked because it has the highest number and would suffer first from a wrong width.
        foreach (var count in (int[])[65534, 65535])
        {
            // One of the texts is the root's name.
            var root = new DataNode("0");
            root.Nodes.AddRange(Enumerable.Range(1, count - 1).Select(i => new DataNode($"{i}")));
            var bytes = DataNodeBinary.ToBinaryBytes(root, BinaryFormat.SimpleCompresssed);
            var read = DataNodeBinary.FromBinaryBytes(bytes)!;
            (read.Count, read.Nodes[^1].Name).ShouldBe((count - 1, $"{count - 1}"));
        }
    }

    [Fact]
    public void Files_of_another_kind_are_told_from_damaged_ones()
    {
        DataNodeBinary.FromBinaryBytes([3, .. "ZIP"u8]).ShouldBeNull();
        DataNodeBinary.FromBinaryBytes([4, .. "DEF2"u8, 7, 0, 0, 0]).ShouldBeNull();
        DataNodeBinary.FromBinaryFile("nowhere").ShouldBeNull();

        _test.TakeErrors().ShouldBe(["Unknown header ZIP", "Unknown version 7", "File nowhere doesn't exist"]);
    }
}
