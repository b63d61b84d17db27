using Content.Baking;
using Content.Heist;
using Engine.Net;

namespace Content.Levels;

/// <summary>There is exactly one charge, and it never lies in the same place.</summary>
[Package("Match")]
internal static class GranitevaultThings
{
    public static Entry<NetworkObject> Charge { get; } = new(() => Charges.Lying().Require<NetworkObject>());

    public static Dictionary<string, Entry<NetworkObject>> ByWord => new() { ["charge"] = Charge };
}
