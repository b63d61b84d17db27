using Engine.Content;
using Engine.Net;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>Gives its caster a buff, and works for as long as that lasts.</summary>
public sealed partial class CharacterBuffAbility : NetworkBehaviour, IAbility, IApplyLevelModifiers, IBuffSource
{
    [Serialized]
    internal Buff _buffTemplate = null!;

    private Buff? _buff;
    private int _level;

    [Networked]
    public partial float BuffProgress { get; private set; }

    [Networked]
    public partial bool IsBuffActive { get; private set; }

    public AbilityCaster AbilityCaster { get; set; } = null!;

    public void ApplyLevelModifiers(int level) => _level = level;

    public NetworkId GetSourceId() => Object.Id;

    public NetworkId GetSourceOwnerId() => AbilityCaster.Object.Id;

    public void OnBuffRemoved(Buff buff)
    {
        // The pool may have given this object to another cast since.
        if (buff == _buff)
        {
            _buff = null;
        }
    }

    public void ExitState(AbilityState abilityState)
    {
        if (abilityState == AbilityState.Casting)
        {
            _buff = AbilityCaster.BuffReceiver.UpdateOrAddBuff(_buffTemplate, _level, this, null);
            UpdateProgress();
        }
    }

    public bool TryGetProgress(out float progress)
    {
        var isActive = this.HasValidObject() && IsBuffActive;
        progress = isActive ? BuffProgress : 0;
        return isActive;
    }

    protected override void Spawned() => _buff = null;

    protected override void Tick()
    {
        if (HasStateAuthority)
        {
            UpdateProgress();
        }
    }

    private void UpdateProgress() => (BuffProgress, IsBuffActive) = (_buff?.GetProgress() ?? 0, _buff is not null);
}
