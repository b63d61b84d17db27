/*
 * Follows networked objects from spawn to despawn on the host and its clients, through pooling,
 * late joining, missing templates and pauses. Each test starts its own session and often uses
 * Prepare to change the arguments of each peer before it starts, for instance to give it another
 * object provider or scene manager. The tests then act on the host, let enough frames pass for the
 * clients to hear of it, and compare the clients' twins with the host's objects. The nested
 * classes record an object's stages, reuse a single instance, or delay the loading of a level.
 */
using System.Diagnostics.CodeAnalysis;
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Scenes;

namespace Engine.Tests.Net;

public sealed partial class LifeTests
{
    [Fact]
    public void An_object_lives_through_the_same_stages_on_every_peer_and_first_ticks_after_the_tick_of_its_birth()
    {
        var template = Networked.Template("Mayfly", new Mayfly { Age = 1 });
        template.SceneObject.FinishEditing();
        using var session = TestSession.Start(
            new()
            {
                Clients = 1,
                Templates = [template],
                Prepare = (peer, args) =>
                    args with
                    {
                        ObjectProvider = new InstantiatingProvider(Scope.Build("Match", _ => { }).AddTo(peer.Runner)),
                    },
            }
        );
        var (script, host) = (session.Host.Game.Create().Add<Scripted>(), session.Host.Runner);
        Mayfly? born = null;
        // The spawn happens inside a tick, and ??= limits it to the first one. Age becomes 2
        // before Spawned runs, while the template still says 1, which is why the stages read
        // "spawned at 2" and "aged from 1".
        script.OnTick = () =>
            born ??= host.Spawn(template, new Vector3(1, 2, 3), beforeSpawned: mayfly => mayfly.Age = 2);

        session.Step();
        // The tick in which it was born has ended, and it must not have taken part in it.
        born!.Stages.ShouldNotContain("tick");
        session.Pass(0.2f);
        var twin = session.Client().Twin(born);
        twin.Transform.Position.ShouldBe(new Vector3(1, 2, 3));
        host.Despawn(born.Object);
        session.Pass(0.2f);

        // The order is that of first occurrence, since Note drops repeats. Age can still be read
        // in Despawned, but no longer after it, as the last check shows.
        twin.Stages.ShouldBe(["awake", "injected", "spawned at 2", "aged from 1", "start", "tick", "despawned at 2"]);
        born.Stages.ShouldBe(twin.Stages);
        (born.IsAlive(), twin.IsAlive()).ShouldBe((false, false));
        Should.Throw<InvalidOperationException>(() => twin.Age);
    }

    [Fact]
    public void A_pooled_object_and_its_nested_one_come_back_as_the_template_has_them()
    {
        var template = Strongbox.Template();
        // Only the outer box gets a code; the nested drawer keeps 0, so the two can be told apart
        // when they come back.
        template.Code = 7;
        template.SceneObject.AddChild(Strongbox.Template("Drawer").SceneObject);
        using var session = TestSession.Start(
            new()
            {
                Clients = 1,
                Templates = [template],
                Prepare = (_, args) => args with { ObjectProvider = new OneSlotPool() },
            }
        );
        var first = session.Host.Runner.Spawn(template)!;
        // Both boxes move away from the template's values, so that leftovers in the reused
        // instances would be noticed.
        session.Host.All<Strongbox>().ForEach(box => box.Code = 99);
        session.Pass(0.2f);
        var instances = session.Client().All<Strongbox>();
        instances.Select(box => box.Code).ShouldBe([99u, 99u]);

        session.Host.Runner.Despawn(first.Object);
        session.Pass(0.2f);
        // The client's instances outlive the despawn because its pool only deactivates them; they
        // must merely have lost their ids.
        instances.ShouldAllBe(box => box.Object.Id == NetworkId.None);
        session.Host.Runner.Spawn(template).ShouldBeSameAs(first);
        session.Pass(0.2f);

        session.Client().All<Strongbox>().ShouldBe(instances);
        // 7 and 0 are the template's codes for box and drawer, so nothing of the 99 has survived
        // in either.
        instances.Select(box => (box.Object.Id.Raw, box.Code)).ShouldBe([(3u, 7u), (4u, 0u)]);
    }

    [Fact]
    public void A_client_that_loads_slowly_gets_the_level_as_it_is_by_then()
    {
        // All twelve boxes have the same name, so a peer cannot match them with the host's by
        // name.
        var level = new SceneObject("Bank");
        for (var namesake = 0; namesake < 12; namesake++)
        {
            level.AddChild(Strongbox.Template().SceneObject);
        }

        // Only the host names scene 77. A client starts with 0 and has to learn the scene from the
        // host before its loader begins to count.
        using var session = TestSession.Start(
            new()
            {
                Prepare = (peer, args) =>
                    args with
                    {
                        Scene = new SceneRef(args.Mode == GameMode.Host ? 77u : 0),
                        SceneManager = new SlowLoader(level),
                    },
            }
        );
        session.StepUntil(() => session.Host.All<Strongbox>().Count > 0);
        var boxes = session.Host.All<Strongbox>();
        // Random serials make every box different from the level as loaded and from its
        // neighbours, so a mix-up would show in the comparison.
        foreach (var serials in boxes.Select(box => box.Serials))
        {
            Enumerable
                .Range(0, serials.Length)
                .ToList()
                .ForEach(index => serials[index] = session.Host.Application.Random.Range(0, int.MaxValue));
        }

        // One box goes through the runner and one by destroying its scene object; both ways must
        // reach a client that joins afterwards and loads a level with all twelve.
        session.Host.Runner.Despawn(boxes[0].Object);
        boxes[1].SceneObject.Destroy();
        session.Pass(3);
        var late = session.Join(TestSessionOptions.PoorLine);
        session.Step();

        late.Runner.CurrentScene.ShouldBe(new SceneRef(77));
        // Inactive boxes are counted as well, so the two removed ones may not linger hidden. The
        // other ten must come in the host's order with the host's serials.
        late.Application.Scenes.FindAll<Strongbox>(includeInactive: true)
            .Select(box => box.Serials.ToArray())
            .ShouldBe(boxes[2..].Select(box => box.Serials.ToArray()));
    }

    [Fact]
    public void A_template_that_a_peer_lacks_gives_one_error_and_spoils_nothing_else()
    {
        var (known, unknown) = (Strongbox.Template(), Walker.Template());
        using var session = TestSession.Start(0, default, known, unknown);
        // The client is given only the first template, the strongbox, and so lacks the walker's.
        var client = session.Join(adjust: args =>
            args with
            {
                Config = new() { Templates = [args.Config.Templates[0]] },
            }
        );
        session.Host.Hold(new Steering(Vector3.One));

        session.Host.Runner.Spawn(unknown, inputAuthority: session.Host.Player);
        session.Host.Runner.Spawn(known)!.Code = 5;
        // On the host an unregistered template is refused at once by an exception, whereas the
        // client below only reports an error and carries on.
        Should
            .Throw<InvalidOperationException>(() => session.Host.Runner.Spawn(Strongbox.Template("Stranger")))
            .Message.ShouldContain("Stranger");
        session.Pass(1);

        client.Game.TakeErrors().ShouldHaveSingleItem().ShouldContain("knows no template");
        client.Only<NetworkBehaviour>().ShouldBeOfType<Strongbox>().Code.ShouldBe(5u);
    }

    [Fact]
    public void Alone_there_is_no_socket_and_a_pause_stops_the_ticks()
    {
        // Without a network or a directory, any attempt to use one in single mode would fail the
        // test.
        using var session = TestSession.Start(
            new() { Mode = GameMode.Single, Prepare = (_, args) => args with { Network = null!, Directory = null } }
        );
        var (ticks, runner) = (0, session.Host.Runner);
        session.Host.Game.Create().Add<Scripted>().OnTick = () => ticks++;

        session.Pass(1);
        runner.IsPaused = true;
        session.Pass(1);
        runner.IsPaused = false;
        // One frame of half a second has to run 30 ticks. With 60 from the first second and none
        // from the paused one that makes 90, so the pause is not made up for.
        session.Host.Application.Step(0.5f);

        ticks.ShouldBe(90);
    }

    [Fact]
    public void A_host_pauses_only_as_long_as_nobody_joins()
    {
        using var session = TestSession.Start(new());
        var runner = session.Host.Runner;
        runner.IsPaused = true;
        var pausedAt = runner.Tick;
        session.Pass(1);
        runner.Tick.ShouldBe(pausedAt);

        var client = session.Join();
        session.Pass(1);
        client.Runner.IsRunning.ShouldBeTrue();
        runner.Tick.ShouldBeGreaterThan(pausedAt);

        client.Runner.ShutdownAsync();
        session.Pass(1);
        // The test sets the pause only once, so it has to outlast the guest's visit: ticks run
        // while he is there and stop when he has left.
        runner.IsPaused.ShouldBeTrue();
    }

    private sealed partial class Mayfly : NetworkBehaviour, IPostInject
    {
        public List<string> Stages { get; } = [];

        [Networked(nameof(OnAged))]
        public partial int Age { get; set; }

        public void PostInject() => Note("injected");

        protected override void Awake() => Note("awake");

        protected override void Spawned() => Note($"spawned at {Age}");

        protected override void Start() => Note("start");

        protected override void Tick() => Note("tick");

        protected override void Despawned() => Note($"despawned at {Age}");

        private void OnAged(int previous) => Note($"aged from {previous}");

        /// <summary>
        /// Adds a stage only the first time, so many ticks leave one "tick" and the lists of two
        /// peers can be compared.
        /// </summary>
        private void Note(string stage) => Stages.AddRange(Stages.Contains(stage) ? [] : [stage]);
    }

    /// <summary>
    /// Hands out the same instance every time and ignores what is asked for after the first call,
    /// so only one object may be alive per pool. Each peer needs a pool of its own.
    /// </summary>
    private sealed class OneSlotPool : INetworkObjectProvider
    {
        private NetworkObject? _instance;

        public NetworkObject? Acquire(NetworkRunner runner, in SpawnInfo info)
        {
            _instance ??= new InstantiatingProvider().Acquire(runner, info)!;
            _instance.SceneObject.IsActive = true;
            return _instance;
        }

        public void Release(NetworkRunner runner, NetworkObject instance, bool isSceneObject) =>
            instance.SceneObject.IsActive = false;
    }

    /// <summary>Has the level a second after it has learnt which.</summary>
    private sealed class SlowLoader(SceneObject level) : INetworkSceneManager
    {
        /// <summary>
        /// Null until the level is there and again after Shutdown; IsReady reports just that.
        /// </summary>
        private Dictionary<Guid, NetworkObject>? _objects;
        private int _frames;

        public void Initialize(NetworkRunner runner) =>
            runner.Application.Loop.On(
                Time.FramePhase.Update,
                () =>
                {
                    // Frames count only once the scene is known, as && skips the increment before.
                    // The counter runs on past 60, so the level is loaded a single time.
                    if (runner.CurrentScene.IsValid && ++_frames == 60)
                    {
                        // Every peer gets its own copy of the shared level, keyed by the Guid
                        // under which its objects are looked up.
                        _objects = level
                            .Instantiate()
                            .GetAllInChildren<NetworkObject>()
                            .ToDictionary(found => found.Guid);
                        runner.RegisterSceneObjects(_objects.Values);
                    }
                }
            );

        public void Shutdown(NetworkRunner runner) => _objects = null;

        public bool IsReady(NetworkRunner runner) => _objects is not null;

        /// <summary>
        /// May be called only while IsReady is true, since there is no dictionary before that.
        /// </summary>
        public bool TryResolveSceneObject(
            NetworkRunner runner,
            Guid guid,
            [NotNullWhen(true)] out NetworkObject? instance
        ) => _objects!.TryGetValue(guid, out instance);
    }
}
