using Legacy.Network;

namespace Legacy.Arcade.Match;

/// <summary>A list of players with a number each: a score, the best of a round, what they chose.</summary>
public sealed class PlayerList : IToken
{
    private const int Most = 16;

    public List<(string Player, int Value)> Entries { get; } = [];

    public static PlayerList Of(IEnumerable<(string Player, int Value)> entries)
    {
        var list = new PlayerList();
        list.Entries.AddRange(entries.Take(Most));
        return list;
    }

    public void Write(BinaryWriter writer)
    {
        writer.Write((byte)Entries.Count);
        foreach (var (player, value) in Entries)
        {
            writer.Write(player);
            writer.Write(value);
        }
    }

    public void Read(BinaryReader reader)
    {
        for (var left = reader.ReadByte(); left > 0; left--)
        {
            Entries.Add((reader.ReadString(), reader.ReadInt32()));
        }
    }

    public override string ToString() => string.Join(", ", Entries.Select(entry => $"{entry.Player} {entry.Value}"));
}
