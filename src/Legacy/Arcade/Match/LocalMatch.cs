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
        var eyes = root.AddChild("Eyes");
        eyes.Add(new Camera { FieldOfView = 70 });
        eyes.Add<ArcadeEyes>();
        eyes.AddBox("Gun", new(0.2f, -0.17f, 0.48f), new(0.045f, 0.08f, 0.34f), 0x1A1C22);
        eyes.AddBox("Sight", new(0.2f, -0.12f, 0.62f), new(0.01f, 0.02f, 0.02f), 0x40E0FF, glow: 8);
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
