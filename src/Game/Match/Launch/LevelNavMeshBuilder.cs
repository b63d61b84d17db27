using System.Diagnostics;
using Engine;
using Engine.Navigation;
using RadazUvodarIderezi.Scripts.Ai;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Connects the level's navigation links anew, once its set pieces stand where they will stay.</summary>
public sealed class LevelNavMeshBuilder
{
    private readonly Application _application = Application.Current;

    /// <summary>Whether the level's paths are ready. Never true on a client.</summary>
    public bool ScansAreDone { get; private set; }

    public Task BuildNavMesh()
    {
        var start = Stopwatch.GetTimestamp();
        _application.Scenes.FindAll<DoorLinkInitializer>().ForEach(static doorway => doorway.Initialize());
        _application.Scenes.FindAll<AnimPlayerLinkInitializer>().ForEach(static links => links.Initialize());
        foreach (var link in _application.Scenes.FindAll<NavigationLink>())
        {
            link.SceneObject.IsActive = false;
            link.SceneObject.IsActive = true;
        }

        _application.Log.Info($"Time to initialize navmesh: {Stopwatch.GetElapsedTime(start).TotalSeconds}");
        ScansAreDone = true;
        return Task.CompletedTask;
    }
}
