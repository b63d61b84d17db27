/*
 * Carries the steps of a warp from LevelLoader to its listeners, which run within the raising
 * call, so one that throws ends the warp. The loader's state holds the instance beyond a single
 * scene, so a listener that goes with its scene has to unsubscribe, as LoadingBar does.
 */
using static Legacy.Scenes.LevelLoaderData;

namespace Legacy.Scenes;

/// <summary>What <see cref="LevelLoader"/> tells on its way, in this order. The progress comes before a level is there.</summary>
public sealed class LevelLoaderEvents
{
    public event Action<Levels>? OnLevelLoadingStarted;
    public event Action<Levels>? OnBeforeStartEngineLevelLoad;
    /// <summary>
    /// An instant warp raises none of these.
    /// </summary>
    public event Action<Levels, float>? OnLevelLoadingProgresChanged;
    public event Action<Levels>? OnAfterFinishedEngineLevelLoad;
    public event Action<Levels>? OnLevelLoadingFinished;

    internal void RaiseStarted(Levels level) => OnLevelLoadingStarted?.Invoke(level);

    internal void RaiseBeforeLoad(Levels level) => OnBeforeStartEngineLevelLoad?.Invoke(level);

    internal void RaiseProgress(Levels level, float progress) => OnLevelLoadingProgresChanged?.Invoke(level, progress);

    internal void RaiseAfterLoad(Levels level) => OnAfterFinishedEngineLevelLoad?.Invoke(level);

    internal void RaiseFinished(Levels level) => OnLevelLoadingFinished?.Invoke(level);
}
