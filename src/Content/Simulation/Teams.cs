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

    private static SceneObject Networked(string name) => new SceneObject(name).Add<NetworkObject>().SceneObject;
}
