using Content.Baking;
using Content.Levels;
using Content.Props;
using Engine.Net;
using Engine.Scenes;

namespace Game.Tests.Examples;

/// <summary>The smallest heist: how networked templates and a level with a networked object are authored.</summary>
internal static class VaultExample
{
    // A class in src/Content says this once, by [Package("Example")].
    private const string Package = "Example";

    public static Entry<ExampleHeister> Heister { get; } = new(BuildHeister) { Package = Package };

    public static Entry<ExampleDrill> Drill { get; } = new(BuildDrill) { Package = Package };

    public static Entry<SceneObject> Level { get; } = new(BuildLevel) { Package = Package };

    /// <summary>Lists what can be spawned. The level's own objects need no entry.</summary>
    public static Entry<NetworkConfig> Config { get; } =
        new(() =>
            new NetworkConfig
            {
                Templates = [PackagedTemplate.Of(Heister.Reference), PackagedTemplate.Of(Drill.Reference)],
            }
        )
        {
            Package = Package,
        };

    private static ExampleHeister BuildHeister()
    {
        var heister = new SceneObject("Heister");
        heister.Transform.Position = new Vector3(0.8f, 0, 0);
        heister.Add<NetworkObject>();
        heister.Add<NetworkTransform>();
        return heister.Add<ExampleHeister>();
    }

    private static ExampleDrill BuildDrill()
    {
        var drill = Devices.Drill.Value.Clone();
        drill.Add<NetworkObject>();
        drill.Add<HitboxRoot>();
        drill.Add(Hitbox.Sphere(0.35f, center: new(0, 0, -0.25f)));
        return drill.Add(
            new ExampleDrill
            {
                _bit = drill.Find("Bit")!.Transform,
                _jamsWithSecondsLeft = 5,
                SecondsLeft = 10,
            }
        );
    }

    private static SceneObject BuildLevel()
    {
        var level = new SceneObject("Vault");
        var door = level.AddChild("Door");
        door.Transform.Position = new Vector3(-1.58f, 0, 5);
        door.Add<NetworkObject>();
        door.Add<HitboxRoot>();

        var leaf = door.AddChild(LevelBuilder.Movable("Leaf", builder => builder.VaultDoor()));
        leaf.Add(Hitbox.Box(new(2.6f, 2.6f, 0.5f), center: new(1.58f, 1.3f, 0.25f)));
        var mount = leaf.AddChild("DrillMount");
        mount.Transform.LocalPosition = new Vector3(2.4f, 1.4f, -0.03f);

        door.Add(
            new ExampleVaultDoor
            {
                _drillTemplate = Drill.Value,
                _drillMount = mount.Transform,
                _leaf = leaf.Transform,
            }
        );
        return level;
    }
}
