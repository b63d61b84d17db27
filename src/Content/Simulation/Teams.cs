using Content.Animations;
using Content.Baking;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace Content.Simulation;

[Package("Characters")]
internal static class Teams
{
    public static Entry<TeamRoster> Roster { get; } =
        new(() =>
        {
            var roster = Networked(nameof(TeamRoster));
            roster.Add<TeamOwner>();
            roster.Add<TeamStats>();
            return roster.Add<TeamRoster>();
        });

    /// <summary>Small enough for a crew that stands a stride apart.</summary>
    public static Entry<SpawnPoint> SpawnPoint { get; } =
        new(() => Networked(nameof(SpawnPoint)).Add(new SpawnPoint { _checkRadius = 0.5f }));

    /// <summary>Free only while nobody stands right there, friends too: whoever has come to wait for them meets nobody.</summary>
    public static Entry<SpawnPoint> GuardedSpawnPoint { get; } =
        new(() => Networked(nameof(GuardedSpawnPoint)).Add(new SpawnPoint { _checkRadius = 4 }));

    /// <summary>Free only while nobody is near: where all fight all, nobody appears before an enemy's barrel.</summary>
    public static Entry<SpawnPoint> LoneSpawnPoint { get; } =
        new(() => Networked(nameof(LoneSpawnPoint)).Add(new SpawnPoint { _checkRadius = 12 }));

    /// <summary>They get out of a car, which is heard but not seen.</summary>
    public static Entry<SpawnPoint> PoliceSpawnPoint { get; } =
        new(() =>
            Networked(nameof(PoliceSpawnPoint))
                .Add(new SpawnPoint { _checkRadius = 0.5f, SpawnAnimationOverrideAssets = Entrances.GettingOut.Value })
        );

    private static SceneObject Networked(string name) => new SceneObject(name).Add<NetworkObject>().SceneObject;
}
