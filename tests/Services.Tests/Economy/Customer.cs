/*
 * Gives the economy tests a signed-in player together with a local copy of his belongings. Do is
 * the path the other calls take: it runs a function, merges the InventoryUpdate from its answer
 * into Has and returns the whole answer. The static members build the services and the requests
 * that the tests share. Calls made directly through Player bypass the merge, so Has does not learn
 * of their changes.
 */
using Backend.ClientModels;
using BackendData;
using Careers;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Progression;
using RadazUvodarIderezi.Shared.Serialization;
using Services.Functions;
using static RadazUvodarIderezi.Shared.DataTransferObjects.CloudFunctionNames;

namespace Services.Tests.Economy;

/// <summary>A guest who calls the game's functions over HTTP and keeps what they answer, as the game does.</summary>
internal sealed class Customer
{
    public const string OperatorKey = "a key that only the operator has";
    public const string Reputation = "PrimaryProgressionTrack";
    public const string Pass = "TesselPass";

    /// <summary>
    /// Has begins with one full reading of the inventory, and change sets are merged onto it from
    /// then on. A device name leads back to the same account, while without one each customer gets
    /// an account of his own.
    /// </summary>
    public Customer(TestServices services, string? device = null)
    {
        Player = services.SignIn(device);
        Has.Merge(InventoryUpdate.Create().Upsert(Player.Call(new GetUserInventoryRequest())));
    }

    public static EconomyRules Rules { get; } = new(TitleFiles.Create("VORNAK"));

    /// <summary>
    /// Settable so that a test can sign in again and keep the belongings gathered so far.
    /// </summary>
    public TestPlayer Player { get; set; }
    public Belongings Has { get; } = new(Rules);

    /// <summary>Services on a day of the first winter.</summary>
    public static TestServices StartServices() =>
        new(options => options with { OperatorKey = OperatorKey }) { Now = Season.Opens.AddDays(10) };

    public static GrantItemsRequest Items(params (string Id, int Count)[] items) =>
        new() { Entries = [.. items.Select(item => new GrantItemsRequestEntry(item.Id, item.Count))] };

    public static PurchaseVirtualItemRequest Offer(string store, string item, int price, string currency = "CA") =>
        new()
        {
            StoreId = store,
            ItemId = item,
            Price = price,
            VirtualCurrency = currency,
        };

    /// <summary>
    /// The answer must carry an InventoryUpdate; a function that fails or leaves it out makes the
    /// test fail here.
    /// </summary>
    public JToken Do(string function, object request)
    {
        var result = Player.Execute(function, request)!;
        Has.Merge(result[nameof(InventoryUpdate)]!.ToObject<InventoryUpdate>(JsonSerializerFactory.Default));
        return result;
    }

    /// <summary>
    /// The operator's key lets this grant go through without a signed contract.
    /// </summary>
    public void Receive(params (string Id, int Count)[] items) =>
        Do(GrantInventoryItems, new { Items(items).Entries, DeveloperSecretKey = OperatorKey });

    public void Sign(string matchId, Difficulty difficulty = Difficulty.Easy, string queue = "MarketrowHeist") =>
        Do(
            BeginContract,
            new BeginContractRequest
            {
                MatchId = matchId,
                QueueName = queue,
                Difficulty = difficulty,
            }
        );

    public JToken OnTrack(string function, string track, object? more = null)
    {
        // The request becomes a JSON object so that the track can be added to whatever other
        // fields the caller gives.
        var request = JObject.FromObject(more ?? new { });
        request[nameof(ProgressionTrackRequest.ProgressionTrackId)] = track;
        return Do(function, request);
    }

    /// <summary>All that the services have stored of this player's economy.</summary>
    public string Stored() =>
        Player.Inside(call =>
            JsonConvert.SerializeObject(
                new object?[] { call.Player.Items.All(), call.Player.Balances.All(), call.Player.Private["Ledger"] }
            )
        );
}
