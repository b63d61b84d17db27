using Engine.Content;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace RadazUvodarIderezi.Scripts.Simulation.Firearm;

/// <summary>Can be marked for a while, which everybody then sees, unless something hides it.</summary>
public sealed partial class Spottable : NetworkBehaviour, IRespawn, IOutlineSource
{
    [AutoGet]
    internal StatRegistry? _statRegistry;

    [AutoGet]
    internal CharacterStateMachine? _characterStateMachine;

    /// <summary>Until when it is marked, in simulation time.</summary>
    [Networked]
    public partial float SpotEndTime { get; private set; }

    /// <summary>How many things hide it from being marked at the moment.</summary>
    [Networked]
    public partial int UnspottableStackCount { get; private set; }

    public bool IsSpottable => UnspottableStackCount == 0;

    public bool Spotted =>
        IsSpottable
        && Runner.SimulationTime < SpotEndTime
        && _characterStateMachine is not { CurrentState: CharacterState.Dead };

    OutlineFacts IOutlineSource.OutlineFacts =>
        this.HasValidObject() && Spotted ? OutlineFacts.Spotted : OutlineFacts.None;

    /// <summary>Marks it for so many seconds; for the authority to call.</summary>
    /// <param name="duration">Seconds from now.</param>
    public void Spot(float duration)
    {
        if (IsSpottable)
        {
            SpotEndTime = Runner.SimulationTime + duration;
        }
    }

    public void IncrementUnspottable() => UnspottableStackCount++;

    public void DecrementUnspottable() => UnspottableStackCount = Math.Max(0, UnspottableStackCount - 1);

    /// <summary>Scales the time for which one has to look at it before it is marked.</summary>
    public float GetTimeToSpotMultiplier() =>
        _statRegistry is not null && _statRegistry.TryGetCharacterStats(out var stats) ? stats.TimeToSpotMultiplier : 1;

    public void Respawn()
    {
        if (HasStateAuthority)
        {
            SpotEndTime = 0;
        }
    }
}
