/*
 * Gives the tests of perception a small arena in which guards and targets can be placed, sounds
 * made and time passed. The arena runs the session, and the watched place, built in the host's
 * scope, holds those who perceive and are perceived. Awareness is read from the entry that a guard
 * keeps on a target, and it changes only while time passes. Disposing the room disposes the arena.
 */
using Engine.Mathematics;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Heist;

namespace Game.Tests.Ai;

/// <summary>A quiet house for guards who look along z.</summary>
internal sealed class SensesRoom : IDisposable
{
    private readonly Arena _arena = new();
    private readonly WatchedPlace _place;

    public SensesRoom()
    {
        _place = new(_arena.ScopeOf(_arena.Session.Host));
        _arena.Session.Step(2);
    }

    public GlobalHeistAlertness Alertness => _arena.Match.SceneObject.Require<GlobalHeistAlertness>();

    private float Now => _arena.Session.Host.Runner.SimulationTime;

    public Perceiver AddGuard(Vector3 place = default) => _place.AddGuard(new Pose(place));

    public Perceived AddTarget(Vector3 place) => _place.AddTarget(new Pose(place));

    public PerceptionEntry EntryOf(Perceiver guard, Perceived target) => _place.EntryOf(guard, target);

    public float AwarenessOf(Perceiver guard, Perceived target) => EntryOf(guard, target).Awareness;

    /// <inheritdoc cref="WatchedPlace.Make"/>
    public void Make(Perceived source, AudioStimulus sound) => _place.Make(source, sound);

    public void Pass(float seconds) => _arena.Session.Pass(seconds);

    /// <summary>As on a machine that is too slow for the game.</summary>
    public void PassSlowly(float seconds, int framesPerSecond)
    {
        // Each frame is one long step of the host's application. Four seconds at 3 frames a second
        // make 12 steps of a third of a second.
        for (var frame = 0; frame < seconds * framesPerSecond; frame++)
        {
            _arena.Session.Host.Application.Step(1f / framesPerSecond);
        }
    }

    /// <summary>How long it takes until he is more aware than that.</summary>
    public float SecondsUntil(Perceiver guard, Perceived target, float awareness, float atMost = 30)
    {
        // Time counts from this call and not from when the target appeared, so a second call
        // measures only what is added. An awareness already above the limit gives 0, and one that
        // stays below gives about atMost, without an error.
        var start = Now;
        while (AwarenessOf(guard, target) <= awareness && Now - start < atMost)
        {
            _arena.Session.Step();
        }

        return Now - start;
    }

    public void Dispose() => _arena.Dispose();
}
