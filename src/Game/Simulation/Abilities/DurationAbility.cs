using Engine.Content;
using Engine.Mathematics;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>An ability that works for a fixed time after the cast.</summary>
public abstract partial class DurationAbility : NetworkBehaviour, IAbility
{
    private const float Inactive = -1;

    /// <summary>Seconds.</summary>
    [Serialized]
    internal float _duration;

    protected DurationAbility() => EndTime = Inactive;

    [Networked]
    public partial float EndTime { get; protected set; }

    public AbilityCaster AbilityCaster { get; set; } = null!;

    public virtual void EnterState(AbilityState abilityState) { }

    public void ExitState(AbilityState abilityState)
    {
        if (abilityState == AbilityState.Casting && Activate())
        {
            EndTime = Runner.SimulationTime + _duration;
        }
    }

    public bool TryGetProgress(out float progress)
    {
        var isActive = this.HasValidObject() && EndTime >= 0;
        progress = isActive ? Scalars.InverseLerp(EndTime - _duration, EndTime, Runner.SimulationTime) : 0;
        return isActive;
    }

    /// <summary>On the authority; false if nothing comes of it.</summary>
    protected abstract bool Activate();

    protected abstract void Deactivate();

    protected void End()
    {
        if (EndTime > Inactive)
        {
            Deactivate();
            EndTime = Inactive;
        }
    }

    protected override void Tick()
    {
        if (HasStateAuthority && Runner.SimulationTime > EndTime)
        {
            End();
        }
    }
}
