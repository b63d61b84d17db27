/*
 * Calls IntervalUpdate on the IBuffUpdatable components of its own scene object each time the
 * throttler lets a tick through. It runs on the authority from the buff's application until its
 * removal.
 */
using Engine.Content;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>Sets off the components beside it again and again.</summary>
public sealed class TimedIntervalBuffComponent : BuffComponent, IValidated
{
    /// <summary>
    /// Itself refused: the interval has to be longer.
    /// </summary>
    private const float LeastInterval = 0.01f;

    /// <summary>Seconds.</summary>
    [Serialized]
    internal float _intervalDuration = 1;

    [Serialized]
    internal bool _restartTimerOnRefresh;

    private List<IBuffUpdatable> _updatables = [];
    private Throttler _throttler;
    private bool _isRunning;

    /// <summary>
    /// A new throttler each time, so that nothing is left of an earlier run.
    /// </summary>
    public override void OnBuffApplied() => (_throttler, _isRunning) = (new(_intervalDuration), true);

    public override void OnBuffRefreshed()
    {
        if (_restartTimerOnRefresh)
        {
            _throttler.Reset();
        }
    }

    /// <summary>
    /// Stops the ticks from the moment of removal, whenever the object itself goes.
    /// </summary>
    public override void OnBuffRemoved() => _isRunning = false;

    public void OnValidate()
    {
        if (_intervalDuration <= LeastInterval)
        {
            throw new ContentException(
                $"{nameof(TimedIntervalBuffComponent)}: {SceneObject.Name} cannot have an intervalDuration that is less than 0.01"
            );
        }

        if (SceneObject.Get<IBuffUpdatable>() is null)
        {
            throw new ContentException(
                $"{nameof(TimedIntervalBuffComponent)}: {SceneObject.Name} has no components that implement the IBuffUpdatable interface."
            );
        }
    }

    protected override void Awake() => _updatables = SceneObject.GetAll<IBuffUpdatable>();

    protected override void Tick()
    {
        // The throttler comes last, so it gets no time while the buff is not running or on peers
        // without authority.
        if (HasStateAuthority && _isRunning && _throttler.TryTick(Runner.DeltaTime))
        {
            _updatables.ForEach(static component => component.IntervalUpdate());
        }
    }
}
