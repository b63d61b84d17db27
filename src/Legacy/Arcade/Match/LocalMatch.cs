using System.Net;
using Engine;
using Engine.Async;
using Engine.Device;
using Engine.Net;
using Engine.Scenes;
using Legacy.Ui;

namespace Legacy.Arcade.Match;

/// <summary>
/// A match within one program: its server and three others have applications of their own, which go along with this
/// one. A brain plays for the player, too, until they touch a key.
/// </summary>
public sealed class LocalMatch : Component
{
    private const float SecondsToDecide = 5;

    private static readonly string[] Others = ["Mo", "Kit"];
    private const string Latecomer = "Fern";
    private const float SecondsOfLatecomer = 45;

    private readonly MemoryNetwork _network = new();
    private readonly List<Application> _others = [];

    /// <summary>Over which players talk to the server, the person first.</summary>
    internal List<MemoryLine> Lines { get; } = [];

    /// <summary>The server's round, for whoever wants a shorter one.</summary>
    internal Round Server { get; private set; } = null!;

    /// <summary>It stays across scenes. What is seen comes from the child "Eyes".</summary>
    public static SceneObject Build()
    {
        var root = new SceneObject("LocalMatch");
        root.Add<AppPauseWatcher>();
        root.Add<LocalMatch>();
        root.Add<ArcadeQuality>();
        root.AddChild(ArcadeEyes.Build());
        return root;
    }

    protected override void Start()
    {
        IPEndPoint server = null!;
        Visit(
            () =>
            {
                server = ArcadeSession.Open(_network.AddLine());
                Server = Application.Current.Scenes.FindFirst<Round>()!;
            },
            Application.Device
        );
        var player = ArcadeSession.Join(AddLine(), server, "Visitor", "guest");
        player.SceneObject.Add(new ArcadeRival { Patience = SecondsToDecide });
        MatchView.Open(SceneObject, player);
        foreach (var name in Others)
        {
            Visit(() => Join(name));
        }

        StartRoutine(ComeLate());

        void Join(string name) => ArcadeSession.Join(AddLine(), server, name, "guest").SceneObject.Add<ArcadeRival>();

        IEnumerable<Wait> ComeLate()
        {
            yield return Wait.Seconds(SecondsOfLatecomer);
            Visit(() => Join(Latecomer));
        }
    }

    protected override void Update()
    {
        _network.Advance(Clock.DeltaTime);
        _others.ForEach(other => other.Step(Clock.DeltaTime));
    }

    protected override void OnDestroy() => _others.ForEach(other => other.Dispose());

    private MemoryLine AddLine()
    {
        Lines.Add(_network.AddLine());
        return Lines[^1];
    }

    /// <param name="start">What is to run in an application of its own.</param>
    /// <param name="device">The player's, for whom the files in the player's folder count, too.</param>
    private void Visit(Action start, DeviceInfo? device = null)
    {
        var application = new Application(
            new ApplicationOptions
            {
                Log = Application.Log,
                Device = device ?? new(),
                RandomSeed = Application.Random.Range(1, 1 << 20),
            }
        );
        _others.Add(application);
        using var visit = application.Enter();
        start();
    }
}
