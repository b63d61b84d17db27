/*
 * Works out, for each contract and difficulty, how much loot must be secured for each bonus and
 * what it pays, then builds a networked object for each that waits for that amount. Steps holds
 * the figures under the names that NameOf makes, All builds a template from each name, and
 * WithRungs places those of a queue in its level. Since all three meet only through these names, a
 * name must be made by NameOf and nowhere else.
 */
using BackendData;
using Content.Baking;
using Content.Heist;
using Content.Levels;
using Content.Stats;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Shared.Progression;

namespace Content.Matches;

/// <summary>
/// Greed pays: between what a contract asks for and what its house holds are three steps, and whoever gets to one earns a
/// twentieth of the payout more.
/// </summary>
[Package("Match")]
internal static class Rungs
{
    /// <summary>
    /// Both the number of steps and what the gap above the goal is divided by, so the last step
    /// lands at or just below the most there is, unless LeastStep takes over.
    /// </summary>
    private const int Count = 3;
    private const float Share = 0.05f;

    /// <summary>In thousands: less than a bar of gold more would be no decision.</summary>
    private const int LeastStep = 30;

    /// <summary>What is asked for from Easy to Vexholm, and nearly all that there is, in thousands.</summary>
    private static readonly Dictionary<string, (int[] Goals, int Most)> Contracts = new()
    {
        ["MarketrowHeist"] = ([400, 600, 650, 700, 750], 930),
        ["LanternArcadeHeist"] = ([400, 600, 650, 700, 750], 1000),
        ["TidewaterHeist"] = ([500, 700, 800, 850, 900], 1080),
        ["OrreryHouseHeist"] = ([450, 650, 700, 750, 800], 930),
        ["GiltStreetHeist"] = ([450, 650, 750, 800, 850], 1150),
        ["QuarterArchiveHeist"] = ([450, 650, 750, 800, 850], 1000),
        ["StampWorksHeist"] = ([550, 900, 950, 1000, 1050], 1380),
        ["ApronNineHeist"] = ([500, 700, 800, 850, 900], 1150),
    };

    /// <summary>
    /// Marketrow's first goal is 400 of 930: 530 / 3 gives 176, so the steps are 576, 752 and 928
    /// thousand. A gap below 90 would fall back on LeastStep and put the last step above what the
    /// house holds. Cash is rounded to the nearest 50: a payout of 12,300 gives 615, and so 600.
    /// Zip pairs goals with the queue's contracts by position and drops any surplus, so both must
    /// run in the same order.
    /// </summary>
    private static readonly Dictionary<string, (int Secured, int Cash)> Steps = Contracts
        .SelectMany(static contract =>
            Queues
                .Find(contract.Key)!
                .Contracts.Zip(contract.Value.Goals)
                .SelectMany(terms =>
                    Enumerable
                        .Range(1, Count)
                        .Select(step =>
                            (
                                Name: NameOf(contract.Key, terms.First.Difficulty, step),
                                Secured: terms.Second
                                    + step * Math.Max(LeastStep, (contract.Value.Most - terms.Second) / Count),
                                Cash: 50 * (int)MathF.Round(Share * terms.First.Payout / 50)
                            )
                        )
                )
        )
        .ToDictionary(static step => step.Name, static step => (1000 * step.Secured, step.Cash));

    /// <summary>
    /// Static initialisers run from top to bottom, so Contracts, Steps and this must stay in that
    /// order.
    /// </summary>
    public static IReadOnlyDictionary<string, Entry<NetworkObject>> All { get; } = Shelf.Named(Steps.Keys, Build);

    public static IEnumerable<PackagedTemplate> Templates =>
        All.Values.Select(static rung => PackagedTemplate.Of(rung.Reference));

    /// <summary>What the contract wants to see delivered at each of its difficulties, in thousands.</summary>
    public static int[] GoalsOf(string queue) => Contracts[queue].Goals;

    /// <summary>Each difficulty has its own.</summary>
    public static SetPieceConfigData WithRungs(this SetPieceConfigData data, string queue, LevelPlan plan)
    {
        // New pieces are numbered on from those the level has, so their indices do not clash. With
        // 6 there already, the first contract gets index 6 and its rungs the instance ids 701 to
        // 703. Each piece blacklists every difficulty but its own. All rungs lie at the first
        // point of the first spawn, so the plan needs at least one.
        var (first, place) = (data.SetPieceConfigs.Length, plan.Spawns[0].Points[0].Position);
        var pieces = Queues
            .Find(queue)!
            .Contracts.Select(
                (contract, index) =>
                    new SetPieceConfig
                    {
                        Name = $"rungs {contract.Difficulty}",
                        Index = first + index,
                        DifficultyBlackList =
                        [
                            .. Enum.GetValues<Difficulty>().Where(difficulty => difficulty != contract.Difficulty),
                        ],
                        TemplatePlacements =
                        [
                            .. Enumerable
                                .Range(1, Count)
                                .Select(step => new TemplateProxyDetails
                                {
                                    AssetReference = All[NameOf(queue, contract.Difficulty, step)].Reference,
                                    Position = place,
                                    Rotation = Quaternion.Identity,
                                    NetworkObject = true,
                                    InstanceId = 100 * (first + index + 1) + step,
                                }),
                        ],
                    }
            );
        // A new object, so the data passed in keeps its own list. Whatever else it carries has to
        // be handed over here or the level loses it.
        return new()
        {
            Scene = data.Scene,
            SetPieceConfigs = [.. data.SetPieceConfigs, .. pieces],
            SetPieceGrabBagConfigs = data.SetPieceGrabBagConfigs,
            SpawnPointParentConfigs = data.SpawnPointParentConfigs,
        };
    }

    private static string NameOf(string queue, Difficulty difficulty, int step) => $"{queue} {difficulty} {step}";

    /// <summary>
    /// Nobody has to touch a rung: the listener sets off the interaction itself once enough loot is
    /// in.
    /// </summary>
    private static NetworkObject Build(string name)
    {
        var (secured, cash) = Steps[name];
        var rung = new SceneObject($"Rung {secured}");
        rung.Add<NetworkObject>();
        rung.Add<HitboxRoot>();
        var bonus = rung.Add(new BonusLootItem { _cashValue = cash });
        // The bonus both decides whether the interaction may start and receives its end, which is
        // where the cash comes in.
        rung.Add(
            new Interactable
            {
                _interactions =
                [
                    new()
                    {
                        InteractionCanStartVerifierContainer = new(bonus),
                        InteractionFinishedHandlerContainers = [new(bonus)],
                    },
                ],
            }
        );
        var pay = rung.Add<InteractOnNetworkValueChanged>();
        var leave = rung.Add<DespawnOnNetworkValueChanged>();
        // Paying stands before leaving, since a rung that has despawned could no longer carry out
        // its interaction.
        rung.Add(new NetworkedGenericGameEventTracker { _networkValueChangeHandlers = [pay, leave] });
        // At least, not exactly: a delivery that lifts the total from 500,000 to 600,000 passes a
        // rung at 576,000 without ever equalling it. Each rung listens for itself, so one delivery
        // can set off several.
        rung.Add(
            new GenericGameEventListener
            {
                _genericGameEventTracker = Signal
                    .LootSecured.With(
                        MetaDataType.TotalLootSecuredAmount,
                        secured,
                        MetaDataComparison.GreaterThanOrEqual
                    )
                    .Tracker(),
            }
        );
        return rung.Require<NetworkObject>();
    }
}
