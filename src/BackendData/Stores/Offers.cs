namespace BackendData;

/// <summary>The bundles. An offer starts no countdown, returns every year and shows itself at most every two weeks.</summary>
public static class Offers
{
    public const string WelcomeKit = nameof(WelcomeKit);

    /// <summary>Each is offered for three months of every year.</summary>
    public static IReadOnlyList<(string Id, int FirstMonth, string Mask, string Suit)> Sets { get; } =
    [
        ("FirstFrost", 12, "Frostbite", "FurCollar"),
        ("WetPavement", 3, "Puddle", "GreyGabardine"),
        ("LongEvenings", 6, "SunDial", "CreamSeersucker"),
        ("LeafFall", 9, "RakedLeaves", "RustCorduroy"),
    ];

    public static IReadOnlyList<(string Id, uint Gold)> GoldPacks { get; } =
    [("Gold100", 100), ("Gold250", 250), ("Gold500", 500), ("Gold1000", 1000)];

    public static IReadOnlyList<BundleInventoryConfig> All { get; } =
    [
        .. Sets.Select(set => Special(set.Id, BundleCategory.Store, Yearly(set.FirstMonth), [set.Mask, set.Suit])),
        Special(
            WelcomeKit,
            BundleCategory.NewUser,
            [Once(Season.Opens, Season.Closes)],
            ["Drover", "Drover", "ShrapnelTin"]
        ),
        .. GoldPacks.Select(pack =>
            Bundle(pack.Id, BundleCategory.Store, new() { BundledVirtualCurrencies = new() { ["GO"] = pack.Gold } })
        ),
    ];

    private static BundleInventoryConfig Bundle(string id, BundleCategory category, CatalogItemBundleInfo contents) =>
        new()
        {
            Id = id,
            Category = category,
            MinimumDistrict = District.None,
            Timing = [],
            CatalogItem = new() { Bundle = contents },
        };

    private static BundleInventoryConfig Special(
        string id,
        BundleCategory category,
        IEnumerable<BundleInventoryConfigTiming> windows,
        List<string> items
    )
    {
        var bundle = Bundle(id, category, new() { BundledItems = items });
        bundle.Timing = [.. windows];
        bundle.SpecialOffer = new()
        {
            DisplayCooldown = (int)TimeSpan.FromDays(14).TotalMinutes,
            TemplateName = category == BundleCategory.NewUser ? "WelcomeOffer" : "SeasonSetOffer",
            Priority = category == BundleCategory.NewUser ? 0 : 1,
            DisplayTitle = id,
            DisplayDescriptions = [$"{id}_DESCRIPTION"],
        };
        return bundle;
    }

    private static IEnumerable<BundleInventoryConfigTiming> Yearly(int firstMonth)
    {
        var first = Season.Opens.AddMonths((firstMonth - Season.Opens.Month + 12) % 12);
        for (var start = first; start < Season.Closes; start = start.AddYears(1))
        {
            yield return Once(start, start.AddMonths(3));
        }
    }

    private static BundleInventoryConfigTiming Once(DateTime start, DateTime end) =>
        new()
        {
            StartDateTime = start,
            EndDateTime = end,
            MaxNumPurchases = 1,
        };
}
