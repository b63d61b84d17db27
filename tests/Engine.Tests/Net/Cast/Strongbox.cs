using Engine.Net;

namespace Engine.Tests.Net;

internal enum Metal : byte
{
    None,
    Gold,
    Silver,
}

/// <summary>Has gaps between its fields.</summary>
internal readonly record struct Ingot(Metal Metal, float Weight, bool IsStamped);

internal abstract partial class Container : NetworkBehaviour
{
    [Networked(nameof(OnLevelChanged))]
    public partial sbyte Level { get; set; }

    /// <summary>What has happened to it on this peer.</summary>
    public List<string> Diary { get; } = [];

    [Rpc]
    public partial void Knock(int times);

    protected virtual void OnLevelChanged(sbyte previous) => Diary.Add($"level {previous} to {Level}");

    private void OnKnock(int times) => Diary.Add($"knock {times} at level {Level}");
}

/// <summary>Has state of every kind, and calls for every target.</summary>
internal sealed partial class Strongbox : Container
{
    [Networked]
    public partial bool IsOpen { get; set; }

    [Networked]
    public partial uint Code { get; set; }

    [Networked]
    public partial float Rounded { get; set; }

    [Networked(Raw = true)]
    public partial float Exact { get; set; }

    [Networked]
    public partial Vector2 Dial { get; set; }

    [Networked]
    public partial Ingot Best { get; set; }

    [Networked(Capacity = 16)]
    public partial string Label { get; set; }

    [Networked]
    public partial NetworkObject? Neighbour { get; set; }

    [Networked]
    public partial Strongbox? Spare { get; set; }

    [Networked(Capacity = 600)]
    public partial NetworkArray<int> Serials { get; }

    [Networked(Capacity = 3)]
    public partial NetworkList<Ingot> Ingots { get; }

    [Networked(nameof(OnStockChanged), Capacity = 2)]
    public partial NetworkDictionary<Metal, int> Stock { get; }

    public static Strongbox Template(string name = "Strongbox") => Networked.Template(name, new Strongbox());

    [Rpc]
    public static partial void Broadcast(NetworkRunner runner, string news);

    [Rpc(nameof(Describe))]
    public partial void Engrave(string text, Container? by, Ingot ingot, float depth, bool isDeep);

    [Rpc(To = RpcTarget.InputAuthority)]
    public partial void Whisper();

    [Rpc(To = RpcTarget.Player)]
    public partial void Address(PlayerRef player);

    private static void OnBroadcast(NetworkRunner runner, string news) =>
        runner.GetAllBehaviours(new List<Strongbox>()).ForEach(box => box.Diary.Add(news));

    private void Describe(string text, Container? by, Ingot ingot, float depth, bool isDeep) =>
        Diary.Add($"{text} {by == this} {ingot.Metal} {depth:0.###} {isDeep}");

    private void OnWhisper() => Diary.Add("whisper");

    private void OnAddress(PlayerRef player) => Diary.Add($"to {player.Raw}");

    private void OnStockChanged(NetworkDictionary<Metal, int> previous)
    {
        Diary.Add(
            $"gold {previous.GetValueOrDefault(Metal.Gold)} to {Stock.GetValueOrDefault(Metal.Gold)}, code was {Previous.Code}"
        );
        Level = (sbyte)Stock.Count;
    }
}
