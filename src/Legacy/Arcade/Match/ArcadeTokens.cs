using Legacy.Network;
using static Legacy.Characters.PlayerDefs;

namespace Legacy.Arcade.Match;

/// <summary>A list of names with a number each: a score, the best of a round, what somebody has done.</summary>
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

/// <summary>Which character each peer has chosen.</summary>
public sealed class CastList : IToken
{
    private const int Most = 16;

    public List<(int Peer, string Player, PlayerCharacter Character)> Entries { get; } = [];

    internal static CastList Of(IEnumerable<Contestant> contestants)
    {
        var list = new CastList();
        list.Entries.AddRange(
            contestants
                .Where(one => one.Character != default)
                .Take(Most)
                .Select(one => (one.Peer, one.Player, one.Character))
        );
        return list;
    }

    public void Write(BinaryWriter writer)
    {
        writer.Write((byte)Entries.Count);
        foreach (var (peer, player, character) in Entries)
        {
            writer.Write(peer);
            writer.Write(player);
            writer.Write((int)character);
        }
    }

    public void Read(BinaryReader reader)
    {
        for (var left = reader.ReadByte(); left > 0; left--)
        {
            var (peer, player, character) = (
                reader.ReadInt32(),
                reader.ReadString(),
                (PlayerCharacter)reader.ReadInt32()
            );
            if (!Enum.IsDefined(character))
            {
                throw new FormatException($"{player} plays nobody that is known.");
            }

            Entries.Add((peer, player, character));
        }
    }

    public override string ToString() =>
        string.Join(", ", Entries.Select(entry => $"{entry.Player} {entry.Character}"));
}
