using Content.Baking;
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Scenes;

namespace Game.Tests.Examples;

public sealed class VaultExampleTests : IDisposable
{
    private readonly TemporaryFolder _packages = new();
    private readonly Dictionary<TestPeer, ExampleAlerts> _alerts = [];

    public VaultExampleTests() =>
        Baker.Bake([VaultExample.Config, VaultExample.Level, VaultExample.Heister, VaultExample.Drill], _packages.Path);

    public void Dispose() => _packages.Dispose();

    [Fact]
    public void One_player_places_the_drill_another_fixes_it_and_the_vault_opens_for_all()
    {
        using var session = TestSession.Start(
            new()
            {
                Clients = 2,
                Conditions = TestSessionOptions.PoorLine,
                Prepare = LoadTheVault,
            }
        );
        var (host, ada, bo) = (session.Host, session.Client(1), session.Client(2));
        var heister = host.Application.Content.Load<ExampleHeister>(VaultExample.Heister.Reference).Value;
        host.Runner.Spawn(heister, inputAuthority: ada.Player);
        host.Runner.Spawn(heister, inputAuthority: bo.Player);

        WalkUpAndUse(session, ada);
        bo.Only<ExampleVaultDoor>().Drill.ShouldBe(bo.Only<ExampleDrill>());

        session.Pass(20);
        bo.Only<ExampleDrill>().IsJammed.ShouldBeTrue();
        bo.Only<ExampleDrill>().SecondsLeft.ShouldBe(5, tolerance: 0.02f);

        WalkUpAndUse(session, bo);
        session.Pass(9);
        var late = session.Join();
        session.Pass(0.2f);

        _alerts[host].Shown.ShouldBe(["The drill is jammed", "The drill runs again", "The vault is open"]);
        _alerts[ada].Shown.ShouldBe(_alerts[host].Shown);
        _alerts[bo]
            .Shown.ShouldBe([
                "The drill is jammed",
                "You fixed the drill",
                "The drill runs again",
                "The vault is open",
            ]);
        _alerts[late].Shown.ShouldBe(["The vault is open"]);
        foreach (var peer in session.Peers)
        {
            peer.All<ExampleDrill>().ShouldBeEmpty();
            peer.Only<ExampleVaultDoor>()._leaf.Forward.X.ShouldBeGreaterThan(0.95f);
        }
    }

    private static void WalkUpAndUse(TestSession session, TestPeer player)
    {
        player.Hold(new ExampleInput(Walk: Vector3.UnitZ, Look: Vector3.UnitZ, IsUsing: false));
        session.Pass(1);
        player.Hold(new ExampleInput(Walk: Vector3.Zero, Look: Vector3.UnitZ, IsUsing: true));
        session.Pass(0.5f);
        player.Hold(default(ExampleInput));
    }

    /// <summary>What every peer does for itself: a scope for the match, and the level from the packages.</summary>
    private SessionArgs LoadTheVault(TestPeer peer, SessionArgs args)
    {
        var content = peer.Application.Content;
        content.Local = new FolderSource(_packages.Path);
        var match = Scope
            .Build("Match", scope => scope.RegisterInstance(_alerts[peer] = new ExampleAlerts()))
            .AddTo(peer.Runner);
        var level = match.Instantiate(content.Load<SceneObject>(VaultExample.Level.Reference).Value);
        peer.Runner.RegisterSceneObjects(level.GetAllInChildren<NetworkObject>());
        return args with
        {
            Config = content.Load<NetworkConfig>(VaultExample.Config.Reference).Value,
            ObjectProvider = new InstantiatingProvider(match),
        };
    }
}
