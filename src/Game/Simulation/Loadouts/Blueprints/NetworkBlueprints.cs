using Engine.Content;
using RadazUvodarIderezi.Scripts.Content;

namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>What the networked blueprint records have in common.</summary>
internal static class NetworkBlueprints
{
    public static NetworkAssetId IdOrNone(this AssetLookup lookup, AssetReference? reference) =>
        reference is not null && lookup.TryGetNetworkAssetId(reference, out var id) ? id : default;

    public static string Lines(int padding, params string[] lines) =>
        string.Join('\n', lines.Select(line => new string(' ', 2 * padding) + line));
}
