using Content.Heist;
using Content.Ui;
using Engine.Content;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Shared.Progression;

namespace Game.Tests.Heist;

/// <summary>Two levers and a wait, wired with the words that levels use.</summary>
public sealed class ObjectiveChainTests : IDisposable
{
    private readonly Dictionary<TestPeer, Peer> _peers = [];
    private readonly MatchConfig _config;
    private readonly TestSession _session;
    private readonly NetworkObject _level;

    public ObjectiveChainTests()
    {
        var chain = new ObjectiveChain(
            "Test",
            new("First", "FIRST", Icons.Key, Signal.DoorOpened(1)),
            new("Second", "SECOND", Icons.Key, Signal.DoorOpened(2)),
            new("Wait", "WAIT", Icons.Clock, Signal: null, Amount: 5)
        ).Configs;
        _config = new()
        {
            LevelConfigAsset = new()
            {
                LevelConfigs = [new() { Difficulty = Difficulty.Normal, LevelObjectives = chain }],
            },
        };
        var (level, mode) = (BuildLevel(), CharacterTemplates.RunningMatch());
        _session = TestSession.Start(
            new()
            {
                Clients = 1,
                Conditions = TestSessionOptions.PoorLine,
                Templates = [level, mode, .. chain.Select(each => each.LevelObjective)],
                Prepare = Prepare,
            }
        );
        _session.Host.Runner.Spawn(mode);
        _level = _session.Host.Runner.Spawn(level)!;
        Host.Director.SpawnObjectivesForMatch(_config, Difficulty.Normal);
        _session.Pass(1);
        Host.Director.SetFirstObjectiveActive();
    }

    private Peer Host => _peers[_session.Host];

    public void Dispose() => _session.Dispose();

    [Fact]
    public void Host_client_and_latecomer_go_through_the_chain_together_and_keep_what_was_done_ahead()
    {
        Pull("Lever 2");
        AllShouldBeAt("FIRST", done: 0);
        _session.Peers.ShouldAllBe(peer => !LampOf(peer).IsActive);

        Pull("Lever 1");
        var late = _peers[_session.Join()];
        _session.Pass(1);
        AllShouldBeAt("WAIT", done: 2);
        _session.Peers.ShouldAllBe(peer => LampOf(peer).IsActive);
        _peers.Values.ShouldAllBe(peer => peer.Director.OnLastObjective && !peer.Director.CheckObjectivesComplete());

        _session.Pass(6);
        AllShouldBeAt("WAIT", done: 2);
        _peers.Values.ShouldAllBe(peer => peer.Director.CheckObjectivesComplete());
        _peers.Values.ShouldAllBe(peer =>
            peer.Director.GetModel().CurrentLevelObjective.Value!.CurrentAmount.Value == 5
        );
        _peers[_session.Client()].Banners.ShouldBe(["FIRST", "WAIT"]);
        late.Banners.ShouldBe(["WAIT"]);
    }

    private static NetworkObject BuildLevel()
    {
        var level = new SceneObject("Level");
        foreach (var number in (int[])[1, 2])
        {
            level
                .AddChild($"Lever {number}")
                .Add<TriggerBehaviour>()
                .SceneObject.PublishesOnTrigger(Signal.DoorOpened(number));
        }

        new Reaction(level.AddChild("When"), Signal.DoorOpened(1)).Show(level.AddChild("Lamp"));
        level.Add<NetworkObject>();
        return level.FinishEditing().Require<NetworkObject>();
    }

    private void Pull(string lever)
    {
        _level.SceneObject.Find(lever)!.Require<TriggerBehaviour>().Trigger();
        _session.Pass(1);
    }

    private SceneObject LampOf(TestPeer peer) => peer.Runner.FindObject(_level.Id)!.SceneObject.Find("Lamp")!;

    private void AllShouldBeAt(string objective, int done)
    {
        foreach (var model in _peers.Values.Select(peer => peer.Director.GetModel()))
        {
            (model.CurrentLevelObjective.Value!.Description.Value, model.CompleteObjectiveCount.Value).ShouldBe(
                (objective, done)
            );
        }
    }

    private SessionArgs Prepare(TestPeer peer, SessionArgs args)
    {
        var scope = CharacterScope.Build(peer.Runner);
        var director = new SceneObject("Director").Add<LevelObjectiveDirector>();
        director.SceneObject.FinishEditing();
        scope = scope.BuildChild(
            "Objectives",
            builder =>
            {
                builder.Register<ObjectPoolRoot>();
                builder.Register<NetworkObjectPool>();
                builder.RegisterInstance(new TeamManager());
                builder.RegisterInstance(new MetaDataConstraintsFactory(new AssetLookup()));
                builder.Register(each => each.Instantiate(director));
                builder.Register<Locator<MatchConfig>>();
                builder.Register<Locator<MatchInstanceData>>();
                builder.Register<Locator<IObjectiveBanner>>();
            }
        );
        scope.Resolve<Locator<MatchConfig>>().SetInstance(_config);
        scope.Resolve<Locator<MatchInstanceData>>().SetInstance(new(0, Difficulty.Normal));
        _peers[peer] = new(scope.Resolve<LevelObjectiveDirector>());

        // The host has no HUD, which must not hold the chain up.
        if (_peers.Count > 1)
        {
            scope.Resolve<Locator<IObjectiveBanner>>().SetInstance(_peers[peer]);
        }

        return args with
        {
            ObjectProvider = scope.Resolve<NetworkObjectPool>(),
        };
    }

    private sealed record Peer(LevelObjectiveDirector Director) : IObjectiveBanner
    {
        public List<string> Banners { get; } = [];

        public void ShowObjectiveActivated(LocalisationKey description) => Banners.Add(description.Value);
    }
}
