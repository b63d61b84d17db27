/*
 * Plays the example vault in a real session on the gallery's stage. A match scope instantiates the
 * level, the runner learns its network objects and starts, and the door is then used in the local
 * player's name, which brings out the drill.
 */
using Content.Examples;
using Engine.Injection;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Examples;

namespace Gallery.World;

internal static class VaultExampleEntry
{
    /// <summary>The example's door in a single-player session, with its drill at work until it jams.</summary>
    [GalleryEntry(At = 1)]
    public static async Task ExampleVault(Stage stage)
    {
        var match = Scope.Build("Match", scope => scope.Register<ExampleAlerts>());
        var level = match.Instantiate(VaultExample.Level.Value);
        var studio = stage.ShowInStudio(level, yaw: -35).SceneObject.Root;

        var runner = stage.Create("Session").Add<NetworkRunner>();
        runner.RegisterSceneObjects(level.GetAllInChildren<NetworkObject>());
        var drill = ResidentTemplate.Of(VaultExample.Drill.Value.SceneObject.Require<NetworkObject>());
        await runner.StartAsync(
            new SessionArgs
            {
                Config = new() { Templates = [drill] },
                ObjectProvider = new InstantiatingProvider(match),
            }
        );

        // Must wait for the start above, as it needs the session's local player; the drill fetched
        // below is expected to exist once this call returns.
        level.GetInChildren<ExampleVaultDoor>()!.Use(runner.LocalPlayer);

        // The studio shows only what is below it.
        runner.GetAllBehaviours(new List<ExampleDrill>())[0].SceneObject.SetParent(studio);
    }
}
