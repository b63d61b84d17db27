/*
 * Limits a throwable ability to a number of uses and publishes what is left through its model.
 * OnThrowableResolved brings the config and the level, OnLevelChangedCallBack turns them into
 * Quantity, and each cast raises NumberOfTimesUsed until IsAbilityDisabled holds. CountUses is the
 * callback of both networked counts, since the uses left depend on either.
 */
using Engine.Net;
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Match.Events;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>Casts what the loadout brings to throw or to put down. There are so many of them in a life.</summary>
public sealed partial class ThrowableAbilityCaster
    : AbilityCaster,
        IRespawn,
        IProvideModelOutput<ThrowableAbilityCaster.Model>
{
    private readonly Model _throwableModel = new();

    [Networked(nameof(CountUses))]
    public partial int NumberOfTimesUsed { get; private set; }

    [Networked(nameof(CountUses))]
    public partial int Quantity { get; private set; }

    public override bool IsClassAbility => false;

    /// <summary>
    /// With a Quantity of 3 and 2 uses this is 1; the third cast makes it 0 and IsAbilityDisabled
    /// true.
    /// </summary>
    public int UsesLeft => Quantity - NumberOfTimesUsed;

    public Model GetModel()
    {
        _throwableModel.BaseModel = BaseModel;
        return _throwableModel;
    }

    public override void OnThrowableResolved(AbilityConfig throwable, int level)
    {
        AbilityConfig = throwable;
        if (HasStateAuthority)
        {
            Level = level;
        }
    }

    public override bool IsAbilityDisabled() => AbilityConfig is null || UsesLeft < 1;

    public void Respawn()
    {
        if (HasStateAuthority)
        {
            // Quantity stays as it is, so the full number is available again.
            NumberOfTimesUsed = 0;
        }
    }

    protected override bool DesiresCast(in NetworkCharacterInput input) => input.DesiresCastThrowableAbility;

    protected override void OnCastCallBack()
    {
        NumberOfTimesUsed++;
        _characterEventPublisher?.PublishEvent(new ThrowableAbilityCastEvent());
    }

    protected override void OnLevelChangedCallBack(AbilityConfig config, int level)
    {
        var holder = _statRegistry.GetHolder<ThrowableStats>();
        // Emptied first, so that modifiers of the former level do not add to the new ones.
        holder.Clear();
        holder.SetBaseStats(config.ThrowableStats);
        config.ApplyLevelStatModifiers(holder, level);
        if (HasStateAuthority)
        {
            // Without stats it becomes -1, so UsesLeft is below 1 and the ability is disabled.
            Quantity = holder.TryGetStats(out var stats) ? stats.Quantity : -1;
        }
    }

    private void CountUses() => _throwableModel.UsesRemaining.Value = UsesLeft;

    public new sealed class Model
    {
        public ReactiveProperty<int> UsesRemaining { get; } = new();
        public AbilityCaster.Model BaseModel { get; internal set; } = null!;
    }
}
