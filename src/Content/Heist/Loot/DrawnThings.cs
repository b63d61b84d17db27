using Content.Baking;
using Content.Levels;
using Content.Props;
using Content.Simulation;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Heist;

namespace Content.Heist;

/// <summary>What the pieces of a plan may place, by the words that plans have for it.</summary>
[Package("Match")]
internal static class DrawnThings
{
    public static Entry<NetworkObject> Rings { get; } = new(() => Bonus(400));

    public static Entry<NetworkObject> Jewels { get; } = new(() => Bonus(600));

    public static Entry<NetworkObject> DayKey { get; } =
        new(() =>
            Devices.Keycard.Value.Clone().MakeKeycard(ObjectiveItemType.Keycard, seconds: 1).Require<NetworkObject>()
        );

    public static Entry<NetworkObject> FileBox { get; } = new(() => Lying(LootItemType.FileBox, seconds: 2));

    public static Entry<NetworkObject> Cash { get; } = new(() => Lying(LootItemType.Cash, seconds: 1));

    public static Entry<NetworkObject> Gold { get; } = new(() => Lying(LootItemType.Gold, seconds: 1.5f));

    public static IEnumerable<PackagedTemplate> Templates =>
        Things.Values.Select(each => PackagedTemplate.Of(each.Reference));

    private static Dictionary<string, Entry<NetworkObject>> Things =>
        new(
            EveningThings
                .ByWord.Concat(MarketrowThings.ByWord)
                .Concat(CornerholdThings.ByWord)
                .Concat(GranitevaultThings.ByWord)
        )
        {
            ["rings"] = Rings,
            ["jewels"] = Jewels,
            ["dayKey"] = DayKey,
            ["file box"] = FileBox,
            ["cash"] = Cash,
            ["gold"] = Gold,
        };

    private static Dictionary<string, Entry<NetworkObject>> People =>
        new()
        {
            ["guard"] = House.WakefulGuard,
            ["bodyguard"] = House.Bodyguard,
            ["teller"] = House.Teller,
            ["customer"] = House.Customer,
            ["cleaner"] = House.Clerk,
            ["jeweller"] = House.Clerk,
            ["worker"] = House.Clerk,
            ["quarryman"] = House.Quarryman,
        };

    /// <summary>Null for people.</summary>
    public static Entry<NetworkObject>? FindThing(string word) => Things.GetValueOrDefault(word);

    public static Entry<NetworkObject> Find(string word) =>
        FindThing(word)
        ?? People.GetValueOrDefault(word)
        ?? throw new KeyNotFoundException(
            $"A plan draws '{word}', which no template is made for; there are: {string.Join(", ", Things.Keys.Concat(People.Keys))}."
        );

    private static NetworkObject Lying(LootItemType type, float seconds)
    {
        var loot = Takings.LootOf(type, seconds).AddSight(Hitbox.Sphere(0.3f, new(0, 0.1f, 0)));
        return loot.Get<NetworkObject>() ?? loot.Add<NetworkObject>();
    }

    private static NetworkObject Bonus(int cash)
    {
        var jewels = Loot.Jewellery.Value.Clone();
        jewels.Add<NetworkObject>();
        return jewels.MakeBonus(cash).Require<NetworkObject>();
    }
}
