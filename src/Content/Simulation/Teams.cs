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

    /// <summary>Free only while nobody is near: where all fight all, nobody appears beside an enemy.</summary>
    public static Entry<SpawnPoint> LoneSpawnPoint { get; } =
        new(() => Networked(nameof(LoneSpawnPoint)).Add(new SpawnPoint { _checkRadius = 5 }));

    private static SceneObject Networked(string name) => new SceneObject(name).Add<NetworkObject>().SceneObject;
}
