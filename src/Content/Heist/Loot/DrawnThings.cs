using Content.Baking;
using Content.Props;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Heist;

namespace Content.Heist;

/// <summary>What the pieces of a plan may place, by the words that plans have for it.</summary>
[Package("Match")]
internal static class DrawnThings
{
    public static Entry<NetworkObject> Rings { get; } = new(() => Bonus(400));

    public static Entry<NetworkObject> Jewels { get; } = new(() => Bonus(600));

    public static IEnumerable<PackagedTemplate> Templates =>
        ByWord.Values.Select(each => PackagedTemplate.Of(each.Reference));

    private static Dictionary<string, Entry<NetworkObject>> ByWord => new() { ["rings"] = Rings, ["jewels"] = Jewels };

    public static Entry<NetworkObject> Find(string word) =>
        ByWord.GetValueOrDefault(word)
        ?? throw new KeyNotFoundException(
            $"A plan draws '{word}', which no template is made for; there are: {string.Join(", ", ByWord.Keys)}."
        );

    private static NetworkObject Bonus(int cash)
    {
        var jewels = Loot.Jewellery.Value.Clone();
        jewels.Add<NetworkObject>();
        return jewels.MakeBonus(cash).Require<NetworkObject>();
    }
}
