/*
 * Swaps scenes in a routine that fades to black, loads and tells listeners of each step. Warp2 and
 * WarpInstant2 pass a request to Start, which makes the component if needed and runs Warp on it.
 * The flags, the events and the waiting request sit in a State that the static members reach
 * through the application. While a warp runs, a new request is only stored, and it starts once
 * that warp has ended. LoadLevel stands apart: it swaps or adds a scene without fade, flags or
 * events.
 */
using Engine.Async;
using Engine.Content;
using Engine.Scenes;
using static Legacy.Scenes.LevelLoaderData;

namespace Legacy.Scenes;

/// <summary>
/// Takes the player from one scene to another through black. Of the wishes that come meanwhile, the last one follows.
/// </summary>
public sealed class LevelLoader : Component
{
    private const float FADE_OUT_TIMER_PHASE1 = 0.5f;
    private const float FADE_IN_TIMER_PHASE1 = 0.5f;

    public static LevelLoaderEvents Events => Current.Events;

    /// <summary>True until the new scene has had half a second to settle.</summary>
    public static bool IsLoadingOrWarping => Current.m_IsWarping || Current.m_IsLoading;

    private static State Current => Engine.Application.Current.Facility<State>();

    /// <summary>Goes by the small scene <see cref="Levels.LevelLoader"/>, which shows the progress.</summary>
    public static void Warp2(Levels inLevel) => Start(new(inLevel, IsInstant: false, ClearResources: true));

    /// <summary>Goes there directly.</summary>
    public static void WarpInstant2(Levels inLevel, bool inClearResources) =>
        Start(new(inLevel, IsInstant: true, inClearResources));

    /// <summary>Puts a scene in the place of all others, or beside them, at once.</summary>
    public static bool LoadLevel(Levels inLevel, bool inAdditive = false)
    {
        OlderScenes.Load($"{inLevel}", inAdditive ? SceneLoadMode.Additive : SceneLoadMode.Single);
        return true;
    }

    /// <summary>
    /// LoadInPieces reports here as the pieces wake: with four of them the values are 0, 0.25, 0.5,
    /// 0.75 and at last 1.
    /// </summary>
    public static void SetProgressBar(Levels inLevel, float inProgress) => Events.RaiseProgress(inLevel, inProgress);

    private static void Start(Request request)
    {
        var state = Current;
        if (!state.m_THIS.IsAlive())
        {
            state.m_THIS = new SceneObject("!LevelLoader").Add<LevelLoader>();
            // The routine goes on while other scenes are unloaded, so its object belongs to the
            // persistent scene and not to the active one.
            Engine.Application.Current.Scenes.Persistent.Add(state.m_THIS.SceneObject);
        }

        state.m_THIS.StartRoutine(Warp(state, request));
    }

    private static IEnumerable<Wait> Warp(State state, Request request)
    {
        // A warp that begins clears the stored request, so that it does not run twice; one that
        // finds another running puts its own there instead.
        state.m_Next = null;
        if (state.m_IsWarping)
        {
            state.m_Next = request;
            yield break;
        }

        var level = request.Level;
        (state.m_IsWarping, state.m_IsLoading) = (true, !request.IsInstant);
        try
        {
            state.Events.RaiseStarted(level);
            ScreenFader.FadeToBlack(FADE_OUT_TIMER_PHASE1);
            yield return WaitFor(FADE_OUT_TIMER_PHASE1);
            state.Events.RaiseBeforeLoad(level);
            yield return Wait.NextFrame;
            if (request.ClearResources)
            {
                GC.Collect();
                yield return Wait.NextFrame;
            }

            // Asked before anything is unloaded, as loading the progress scene would already
            // remove the old one.
            if (OlderScenes.Find($"{level}") is null)
            {
                // The old scene stays, and with it what covers it.
                ScreenFader.FadeIn(FADE_IN_TIMER_PHASE1);
            }
            else if (request.IsInstant)
            {
                LoadLevel(level);
                yield return Wait.Frames(4);
            }
            else
            {
                LoadLevel(Levels.LevelLoader);
                yield return Wait.NextFrame;
                // Zero seconds clears the cover at once, so that the progress can be seen.
                ScreenFader.FadeIn(0);
                yield return Wait.Frames(2);
                yield return Wait.For(
                    state.m_THIS!.StartRoutine(
                        OlderScenes.LoadInPieces($"{level}", progress => SetProgressBar(level, progress))
                    )
                );
                state.m_IsLoading = false;
                yield return Wait.NextFrame;
            }

            GC.Collect();
            yield return Wait.NextFrame;
            state.Events.RaiseAfterLoad(level);
            if (!request.IsInstant)
            {
                yield return Wait.Frames(3);
            }

            state.Events.RaiseFinished(level);
            yield return WaitFor(FADE_IN_TIMER_PHASE1);
        }
        finally
        {
            // Runs also when a step or a listener throws; otherwise the flag would stay set and
            // later requests would only be stored.
            state.m_IsWarping = state.m_IsLoading = false;
        }

        if (state.m_Next is { } next)
        {
            // The follower takes the kind of the warp just ended but keeps its own ClearResources:
            // after Warp2, a stored WarpInstant2 also goes by the progress scene.
            Start(next with { IsInstant = request.IsInstant });
        }
    }

    /// <summary>In real time, as the game may stand still.</summary>
    private static Wait WaitFor(float seconds)
    {
        var clock = Engine.Application.Current.Clock;
        // Fixed once, when the wait is made: half a second from 12.0 ends at the first check at or
        // past 12.5.
        var end = clock.UnscaledTime + seconds;
        return Wait.While(() => clock.UnscaledTime < end);
    }

    private sealed record Request(Levels Level, bool IsInstant, bool ClearResources);

    private sealed class State
    {
        public LevelLoaderEvents Events { get; } = new();
        public LevelLoader? m_THIS;
        public bool m_IsWarping;
        public bool m_IsLoading;
        public Request? m_Next;
    }
}
