using Engine.Net;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Match.Events;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>Casts what a heister alone can do. He has to wait for a while once its effect is over.</summary>
public sealed partial class ClassAbilityCaster : AbilityCaster, IProvideModelOutput<AbilityCaster.Model>
{
    private ClassAbilityStats? _evaluatedStats;
    private RenderOutput _renderOutput;

    [Networked]
    public partial float CooldownEndTime { get; internal set; }

    /// <summary>It has been cast, and the wait has not begun yet.</summary>
    [Networked]
    public partial bool HasCast { get; private set; }

    public override bool IsClassAbility => true;

    public Model GetModel() => BaseModel;

    public RenderOutput GetRenderOutput() => _renderOutput;

    public override void OnCharacterResolved(CharacterAssets character) => AbilityConfig = character.AbilityConfig;

    public override bool IsAbilityDisabled() =>
        AbilityConfig is null || Runner.SimulationTime < CooldownEndTime || TryGetAbilityProgress(out _) || !CanBeCast;

    public void StartCoolDown()
    {
        if (_evaluatedStats is { } stats)
        {
            CooldownEndTime = Runner.SimulationTime + stats.CoolDownDuration;
        }
    }

    protected override bool DesiresCast(in NetworkCharacterInput input) => input.DesiresCastClassAbility;

    protected override void OnCastCallBack()
    {
        HasCast = true;
        _characterEventPublisher?.PublishEvent(new ClassAbilityCastEvent());
    }

    protected override void OnLevelChangedCallBack(AbilityConfig config, int level)
    {
        var holder = _statRegistry.GetHolder<ClassAbilityStats>();
        holder.Clear();
        holder.SetBaseStats(config.ClassAbilityStats);
        config.ApplyLevelStatModifiers(holder, level);
        _evaluatedStats = holder.TryGetStats(out var stats) ? stats : null;
    }

    protected override void Spawned()
    {
        base.Spawned();
        (_evaluatedStats, _renderOutput) = (null, default);
    }

    protected override void Tick()
    {
        if (HasStateAuthority && HasCast && !TryGetAbilityProgress(out _))
        {
            StartCoolDown();
            HasCast = false;
        }

        base.Tick();
    }

    protected override void PublishOutputs()
    {
        if (_evaluatedStats is { } stats)
        {
            var isActive = TryGetAbilityProgress(out var progress);
            var left = (CooldownEndTime - Runner.SimulationTime) / stats.CoolDownDuration;
            _renderOutput = new(isActive ? progress : 1 - left, isActive);
        }
    }

    private bool TryGetAbilityProgress(out float progress)
    {
        var isActive = false;
        progress = 1;
        for (var index = 0; index < Abilities.Count; index++)
        {
            if (Abilities[index].TryGetProgress(out var one))
            {
                (isActive, progress) = (true, Math.Min(progress, one));
            }
        }

        return isActive;
    }

    /// <param name="ProgressFraction">Of the running ability, or of the wait; above 1 once that is over.</param>
    public readonly record struct RenderOutput(float ProgressFraction, bool IsActive);
}
