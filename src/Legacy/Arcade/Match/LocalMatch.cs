using System.Net;
using Engine;
using Engine.Net;
using Engine.Rendering;
using Engine.Scenes;

namespace Legacy.Arcade.Match;

/// <summary>
/// A match within one program: its server and a rival have applications of their own, which go along with this one.
/// A brain plays for the player, too, until they touch a key.
/// </summary>
public sealed class LocalMatch : Component
{
    private readonly MemoryNetwork _network = new();
    private readonly List<Application> _others = [];

    /// <summary>To be added to the scene that persists. What is seen comes from the child "Eyes".</summary>
    public static SceneObject Build()
    {
        var root = new SceneObject("LocalMatch");
        root.Add<LocalMatch>();
        root.Add<ArcadeQuality>();
        var eyes = root.AddChild("Eyes");
        eyes.Add(new Camera { FieldOfView = 70 });
        eyes.Add<ArcadeEyes>();
        eyes.AddBox("Arm", new(0.2f, -0.26f, 0.28f), new(0.09f, 0.1f, 0.3f), 0xA85018);
        eyes.AddBox("Hand", new(0.2f, -0.22f, 0.46f), new(0.06f, 0.08f, 0.08f), 0xD8B090);
        eyes.AddBox("Slide", new(0.2f, -0.155f, 0.54f), new(0.036f, 0.05f, 0.26f), 0x4A525C);
        eyes.AddBox("Barrel", new(0.2f, -0.185f, 0.56f), new(0.03f, 0.03f, 0.2f), 0x1A1C22);
        eyes.AddBox("Sight", new(0.2f, -0.125f, 0.65f), new(0.008f, 0.012f, 0.012f), 0x40E0FF, glow: 8);
        return root;
    }

    protected override void Start()
    {
        IPEndPoint server = null!;
        Visit(() => server = ArcadeSession.Open(_network.AddLine()));
        var player = ArcadeSession.Join(_network.AddLine(), server, "you", "guest");
        player.SceneObject.Add<ArcadeRival>();
        SceneObject.GetInChildren<ArcadeEyes>()!.Guest = player;
        Visit(() => ArcadeSession.Join(_network.AddLine(), server, "rival", "guest").SceneObject.Add<ArcadeRival>());
    }

    protected override void Update()
    {
        _network.Advance(Clock.DeltaTime);
        _others.ForEach(other => other.Step(Clock.DeltaTime));
    }

    protected override void OnDestroy() => _others.ForEach(other => other.Dispose());

    private void Visit(Action start)
    {
        var application = new Application(new ApplicationOptions { Log = Application.Log });
        _others.Add(application);
        using var visit = application.Enter();
        start();
    }
}
