using Backend.ClientModels;
using Services.Functions;
using Services.Titles;

namespace Services.Tests;

/// <summary>A title with one thing to buy, for tests that are about the services and not about the game's economy.</summary>
internal static class SmallTitle
{
    public const int StartingCash = 100;
    public const int Price = 30;

    private static readonly Dictionary<string, string> Files = new()
    {
        ["CatalogItems.json"] = """[{ "ItemId": "Drill", "CustomData": "{\"Ends\":\"2030-01-01T00:00:00Z\"}" }]""",
        ["Stores.json"] =
            """[{ "StoreId": "Tools", "Store": [{ "ItemId": "Drill", "VirtualCurrencyPrices": { "CA": 30 } }] }]""",
        ["Statistics.json"] = """
            [{ "StatisticName": "Bags", "AggregationMethod": "Sum" }, { "StatisticName": "Best", "AggregationMethod": "Max" },
             { "StatisticName": "Lately", "AggregationMethod": "Sum", "VersionChangeInterval": "Week" }]
            """,
        ["News.json"] = """
            [{ "NewsId": "old", "Timestamp": "2020-01-01T00:00:00Z" }, { "NewsId": "new", "Timestamp": "2021-01-01T00:00:00Z" },
             { "NewsId": "unreleased", "Timestamp": "2999-01-01T00:00:00Z" }]
            """,
        ["RuntimeConfig.json"] = """{ "CurrentContentVersion": "7" }""",
        ["ContentData/Track.json"] = """{ "Levels": 3 }""",
        ["TitleData/MatchmakingQueueCatalogue.json"] = """
            { "Entries": [{ "MatchmakingQueueName": "Bank", "MaxPlayers": 4, "GiveUpAfterSeconds": 45, "AllowSinglePlayerServer": true },
                { "MatchmakingQueueName": "Duel", "MaxPlayers": 4, "GiveUpAfterSeconds": 45, "NodeType": "PvP" }] }
            """,
    };

    public static TestServices Start(Func<ServicesOptions, ServicesOptions>? change = null) =>
        new(options =>
            (change ?? (same => same))(
                options with
                {
                    Title = () => new TitleContent(Files),
                    Functions = _ => Functions(),
                }
            )
        );

    private static CloudFunctions Functions()
    {
        var functions = new CloudFunctions
        {
            Currencies = ["CA", "GO"],
            AccountCreated = call => call.Player.Balances.Add("CA", StartingCash),
        };
        functions.Add("Echo", (Call _, Flags flags) => flags);
        functions.Add("Buy", (Call call, object _) => Buy(call));
        functions.Add<object, object>(
            "BuyAndCrash",
            (call, _) => throw new InvalidOperationException($"Crashed with {Buy(call).ItemId}.")
        );
        functions.Add(
            "Gift",
            (Call call, object _) => new { Balance = call.Target.Balances.Add("GO", 1) },
            servesOthers: true
        );
        return functions;
    }

    private static ItemInstance Buy(Call call)
    {
        // The item comes first, so that a refused charge has something to take back.
        var item = new ItemInstance { ItemId = "Drill", PurchaseDate = call.Now };
        call.Player.Items.Put(item);
        call.Player.Balances.Add("CA", -Price);
        return item;
    }

    internal sealed record Flags(ulong Skills, string? Note);
}
