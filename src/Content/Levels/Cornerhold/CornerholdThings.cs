using Content.Baking;
using Content.Heist;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Heist;

namespace Content.Levels;

/// <summary>What lies elsewhere each night at Verrin's.</summary>
[Package("Match")]
internal static class CornerholdThings
{
    /// <summary>Out of reach until the cases are open.</summary>
    public static Entry<NetworkObject> Tiara { get; } =
        new(() =>
            Takings
                .LootOf(LootItemType.Tiara, seconds: 3)
                .ReachedAfter(CornerholdStory.CasesOpened)
                .Require<NetworkObject>()
        );

    public static Dictionary<string, Entry<NetworkObject>> ByWord => new() { ["tiara"] = Tiara };
}
