using System.Runtime.InteropServices;

namespace Engine.Net;

/// <summary>What a host tells a client that it lets in.</summary>
internal sealed record Welcome(PlayerRef Player, int Tick, SceneRef Scene, PlayerRef[] Players)
{
    public const int MostPlayers = 64;

    /// <summary>More than a year's worth, and far from overflowing.</summary>
    public const int LastTick = int.MaxValue - (1 << 24);

    public static Welcome? Read(ReadOnlySpan<byte> bytes) =>
        MemoryMarshal.Cast<byte, int>(bytes)
            is [> 0 and var player, >= 0 and < LastTick and var tick, var scene, .. { Length: <= MostPlayers } players]
            ? new Welcome(
                new PlayerRef(player),
                tick,
                new SceneRef((uint)scene),
                MemoryMarshal.Cast<int, PlayerRef>(players).ToArray()
            )
            : null;

    public byte[] ToBytes() =>
        MemoryMarshal
            .AsBytes<int>([Player.Raw, Tick, (int)Scene.Raw, .. Players.Select(player => player.Raw)])
            .ToArray();
}
