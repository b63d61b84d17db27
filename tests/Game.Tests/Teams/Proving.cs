using System.Net;
using System.Reactive.Linq;
using Engine.Async;
using Engine.Content;
using Engine.Net;
using Engine.Scenes;
using Engine.Time;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Shared.Match;

namespace Game.Tests.Teams;

/// <summary>
/// Whole games, signed in to one set of services, that meet in the real match scope over a network with a clock of its own.
/// The host gives every player who comes a hero, as the authority of a match does.
/// </summary>
internal sealed class Proving : IDisposable
{
    private readonly Stack<IDisposable> _belongings = [];
    private readonly List<Machine> _machines = [];
    private readonly MatchMode _mode;

    /// <param name="mode">The first machine's.</param>
    /// <param name="rules">Components of the match mode.</param>
    public Proving(GameMode mode = GameMode.Single, params Component[] rules)
    {
        Services = Own(new TestServices(options => options with { Encrypts = mode != GameMode.Single }));
        _mode = Networked.Template(
            "Match",
            new MatchMode { _matchModeCategory = MatchModeCategory.Heist, CurrentState = MatchMode.State.InProgress },
            rules
        );
        _mode.SceneObject.FinishEditing();
        Host = Boot();
        Mode = mode;
    }

    public TestServices Services { get; }
    public MemoryNetwork Network { get; } = new();
    public Machine Host { get; }
    public GameMode Mode { get; }

    /// <summary>Where the wires lead, whatever address is dialled.</summary>
    public IPEndPoint? HostAddress { get; set; }

    /// <summary>What can be spawned besides the game's own templates.</summary>
    public List<Component> Templates { get; } = [];

    /// <summary>One more game, standing in its menus. The same folder is the same machine after a restart.</summary>
    public Machine Boot(string? folder = null)
    {
        folder ??= Own(new TemporaryFolder()).Path;
        var machine = new Machine(this, Own(new TestGame(new() { Services = Services, DataFolder = folder })));
        _machines.Add(machine);
        Own(_machines[0].Application.Enter());
        return machine;
    }

    /// <summary>Opens the session, with one group of spawn points for each entry: its team, and how many.</summary>
    public List<SpawnPoint[]> Open(params (int Team, int Points)[] groups)
    {
        Enter(Host, Mode).Ok.ShouldBeTrue();
        Host.Runner.Spawn(_mode);
        var parents = Host.Scope.Resolve<SpawnPointParentManager>();
        parents.InitializeSpawnPointParentsFromConfigs(
            groups.Select(
                (group, index) =>
                    new SpawnPointParentConfig
                    {
                        TeamId = group.Team,
                        SetPieceIndices = [2 * index, 2 * index + 1],
                        MatchModeCategories = [MatchModeCategory.Heist],
                    }
            ),
            MatchModeCategory.Heist
        );
        var template = Host.Template<SpawnPoint>("SpawnPoint");
        var points = groups
            .Select((group, row) => Enumerable.Range(0, group.Points).Select(column => Point(row, column)).ToArray())
            .ToList();
        parents.PostSetPiecesSpawnedCleanup();
        Await(Host.Progress(step => Host.Scope.Resolve<IRequirePostLaunchInit>().PostLaunchInitAsync(step, default)));
        return points;

        SpawnPoint Point(int row, int column)
        {
            var point = Host.Runner.Spawn(
                template,
                new Vector3(5 + 3 * column, SpawnPoint.GroundClearance, 10 + 10 * row)
            )!;
            parents.AfterSpawnPointSpawned(2 * row + column % 2, point);
            return point;
        }
    }

    public StartResult Enter(Machine machine, GameMode mode = GameMode.Client)
    {
        var started = machine.Launch(mode, [_mode, .. Templates]);
        Await(started);
        Until(() => !machine.Runner.Templates.IsLoading);
        return started.Result;
    }

    /// <summary>The host spawns a hero for that machine's player, in what his account has equipped.</summary>
    public Loadout SpawnHero(Machine player, NetworkTeamId? team = null)
    {
        var blueprint = Host.Scope.Resolve<ILoadoutBlueprintProvider>().GetLoadoutBlueprint(player.Entity);
        Await(blueprint);
        return Spawn(blueprint.Result, team ?? NetworkTeamId.Heisters, player.Runner.LocalPlayer);
    }

    public Loadout SpawnBot(int team)
    {
        var blueprint = Host.Scope.Resolve<ILoadoutBlueprintProvider>().GetRandomLoadoutBlueprint(isPvP: false);
        return Spawn(blueprint.Result, new(team), PlayerRef.None);
    }

    public void Pass(float seconds) => Step((int)MathF.Round(seconds * TickLoop.Rate));

    public void Step(int ticks = 1)
    {
        for (var tick = 0; tick < ticks; tick++)
        {
            Advance(TickLoop.Seconds);
        }
    }

    /// <summary>The game's time nearly stands while the backend or the disk is waited for.</summary>
    public void Until(Func<bool> condition)
    {
        for (var patience = DateTime.UtcNow.AddMinutes(1); !condition(); )
        {
            DateTime.UtcNow.ShouldBeLessThan(patience, "the match is still waiting");
            var isWaiting = _machines.Exists(machine => machine.IsWaiting);
            Thread.Sleep(isWaiting ? 1 : 0);
            Advance(isWaiting ? 0.001f : TickLoop.Seconds);
        }
    }

    public void Await(Task task)
    {
        Until(() => task.IsCompleted);
        task.GetAwaiter().GetResult();
    }

    /// <summary>It stops dead, without a word to anybody.</summary>
    public void PullThePlug(Machine machine)
    {
        _machines.Remove(machine);
        foreach (var cut in machine == Host ? _machines.Where(other => other.IsInSession) : [machine])
        {
            cut.Line.Cut();
        }
    }

    public T Own<T>(T belonging)
        where T : IDisposable
    {
        _belongings.Push(belonging);
        return belonging;
    }

    public void Dispose()
    {
        if (_belongings.TryPop(out var last))
        {
            using var rest = this;
            last.Dispose();
        }
    }

    private Loadout Spawn(LoadoutBlueprint blueprint, NetworkTeamId team, PlayerRef player)
    {
        var hero = Host.Runner.Spawn(Host.Template<Loadout>("Hero"), Vector3.Zero, inputAuthority: player)!;
        hero.SetLoadoutBlueprint(blueprint);
        hero.SceneObject.Require<TeamOwner>().Team = team;
        return hero;
    }

    private void Advance(float seconds)
    {
        Network.Advance(seconds);
        _machines.ForEach(machine => machine.Application.Step(seconds));
    }
}
