/*
 * Subscribes on the authority to the current phase of the match's PhaseManager, counts how often
 * it becomes Engaging, and sets off the TriggerBehaviour when the count reaches _number. The
 * subscription lasts until despawn.
 */
using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Fires on the authority, in a level, when the police attack for the so-manieth time.</summary>
public sealed class TriggerOnAssault : SimulationBehaviour
{
    [AutoGet]
    internal TriggerBehaviour _triggerBehaviour = null!;

    /// <summary>From 1.</summary>
    [Serialized]
    internal int _number = 1;

    [Inject]
    private Locator<MatchMode> _matchModeLocator = null!;

    private IDisposable? _binding;
    private int _assaults;

    protected override void Spawned()
    {
        if (HasStateAuthority)
        {
            FollowAsync().Forget();
        }
    }

    protected override void Despawned() => _binding?.Dispose();

    private async Task FollowAsync()
    {
        var mode = await _matchModeLocator.ToTask();
        // The object may have gone during the wait; a subscription made then would outlive
        // Despawned and not be disposed.
        if (this.HasValidObject())
        {
            _binding = mode.SceneObject.Get<PhaseManager>()?.GetModel().CurrentPhase.Subscribe(Count);
        }
    }

    /// <summary>
    /// Other phases stop at the first test and leave the count alone. With _number 2, the first
    /// Engaging only counts, the second triggers, and later ones run past the number.
    /// </summary>
    private void Count(PhaseManager.Phase phase)
    {
        if (phase == PhaseManager.Phase.Engaging && ++_assaults == _number)
        {
            _triggerBehaviour.Trigger();
        }
    }
}
