/*
 * Sets up a launched match whose mode, set pieces and spawn points come from the test and not from
 * the shipped heist. Templates must be filled before Open, which builds the mode's template,
 * rewrites the configuration, launches, lays the floor and waits until heroes may move. PlaceOf
 * ties both ends together: it tells the configuration where to put each spawn point, and Open uses
 * it again to find the points that were spawned. Stepping, waiting and disposal go straight to the
 * wrapped TestMatch.
 */
using Engine.Content;
using Engine.Net;
using Engine.Scenes;
using Game.Tests.Launch;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Shared.Match;

namespace Game.Tests.Teams;

/// <summary>A real match on a bare floor, with the test's own rules, templates and spawn points.</summary>
/// <param name="mode">A server has no hero of its own.</param>
/// <param name="rules">Components of the match mode.</param>
internal sealed class Proving(GameMode mode = GameMode.Server, params Component[] rules) : IDisposable
{
    /// <summary>
    /// Names both the heist that is gathered and the configuration that Open rewrites; the two must
    /// agree, or the changes would miss the match that is launched.
    /// </summary>
    private const string Config = "OrionDeathMatch";

    private readonly TestMatch _match = TestMatch.Gather(Config);

    public MatchPlayer Host => _match.Host;

    /// <summary>What can be spawned besides the game's own templates.</summary>
    public List<Component> Templates { get; } = [];

    /// <summary>Launches it, with one group of spawn points for each entry: its team, and how many.</summary>
    public List<SpawnPoint[]> Open(params (int Team, int Points)[] groups)
    {
        // The test's rules join the three standard components on one object, and a countdown of 0
        // keeps the wait for movement short.
        var matchMode = Networked
            .Template(
                "Match",
                new MatchMode { _matchModeCategory = MatchModeCategory.Heist, _countdownSeconds = 0 },
                [new MatchTimer(), new GlobalHeistAlertness(), new PhaseManager(), .. rules]
            )
            .SceneObject.FinishEditing()
            .Require<NetworkObject>();
        // The list is read here, so a template added after Open is not offered to the host.
        Host.AddTemplates([matchMode, .. Templates]);
        // Only the mode, its category, the level asset and the set pieces are replaced, and the
        // level asset keeps its level configurations; all of this has to happen before
        // BeginLaunch.
        Host.ChangeConfig(
            Config,
            config =>
                config with
                {
                    MatchModeTemplate = new(matchMode.Guid.ToString()),
                    MatchModeCategory = MatchModeCategory.Heist,
                    LevelConfigAsset = new()
                    {
                        LevelConfigs = config.LevelConfigAsset.LevelConfigs,
                        PhaseMusicConfig = Content.Matches.Assaults.MusicOf(""),
                    },
                    SetPieceConfigJson = new(SetPiecesOf(groups).ToJson()),
                }
        );
        Host.Input = Host.Input.Unlisted(mode, "Proving", seats: 4);
        Host.BeginLaunch();
        Until(() => Host.IsLaunched);
        // The level exists only after the launch, so its first root is switched off here and the
        // bare floor laid in its stead, before anybody is allowed to move.
        Host.Application.Scenes.Active.Roots[0].IsActive = false;
        Blockout.Block(-100, -1, -100, 100, 0, 100);
        Until(() => Host.Mode.MatchStatePermitsMovement);

        // Points are matched by place, so the order in which All lists them does not matter.
        // Single fails if a place has no point or two. The result follows the arguments: entry
        // [1][0] is the first point of the second group.
        var points = Host.All<SpawnPoint>();
        return
        [
            .. groups.Select(
                (group, row) =>
                    Enumerable
                        .Range(0, group.Points)
                        .Select(column =>
                            points.Single(point =>
                                Vector3.Distance(point.Transform.Position, PlaceOf(row, column)) < 0.1f
                            )
                        )
                        .ToArray()
            ),
        ];
    }

    /// <summary>
    /// The bot appears at the origin, whatever its team, and is given its loadout and team only
    /// after the spawn. The blueprint is taken from the task at once, without stepping the match.
    /// </summary>
    public Loadout SpawnBot(int team)
    {
        var template = Host.Application.Content.Load<Loadout>("Characters/Hero").Value;
        var hero = Host.Runner.Spawn(template, Vector3.Zero)!;
        hero.SetLoadoutBlueprint(
            Host.Scope.Resolve<ILoadoutBlueprintProvider>().GetRandomLoadoutBlueprint(isPvP: false).Result
        );
        hero.SceneObject.Require<TeamOwner>().Team = new(team);
        return hero;
    }

    public void Step(int ticks = 1) => _match.Step(ticks);

    public void Pass(float seconds) => _match.Pass(seconds);

    public void Until(Func<bool> condition) => _match.Until(condition);

    public void Dispose() => _match.Dispose();

    /// <summary>
    /// Groups lie 10 apart along Z and their points 3 apart along X: row 1, column 2 gives X = 5 +
    /// 6 = 11 and Z = 10 + 10 = 20.
    /// </summary>
    private static Vector3 PlaceOf(int row, int column) =>
        new(5 + 3 * column, SpawnPoint.GroundClearance, 10 + 10 * row);

    /// <summary>
    /// Each group becomes one set piece and one parent entry, joined by the row number. Open((3,
    /// 2), (1, 1)) gives set piece 0 with two points for team 3, and set piece 1 with one point for
    /// team 1.
    /// </summary>
    private static SetPieceConfigData SetPiecesOf((int Team, int Points)[] groups) =>
        new()
        {
            SetPieceConfigs =
            [
                .. groups.Select(
                    (group, row) =>
                        new SetPieceConfig
                        {
                            Index = row,
                            TemplatePlacements =
                            [
                                .. Enumerable
                                    .Range(0, group.Points)
                                    .Select(column => new TemplateProxyDetails
                                    {
                                        AssetReference = Content.Simulation.Teams.SpawnPoint.Reference,
                                        Position = PlaceOf(row, column),
                                        NetworkObject = true,
                                    }),
                            ],
                        }
                ),
            ],
            SpawnPointParentConfigs =
            [
                .. groups.Select(
                    (group, row) =>
                        new SetPieceSpawnParentConfig
                        {
                            TeamId = group.Team,
                            SetPieceIndices = [row],
                            MatchModeCategories = [MatchModeCategory.Heist],
                        }
                ),
            ],
        };
}
