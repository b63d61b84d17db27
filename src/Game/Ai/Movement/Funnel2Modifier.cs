using Engine.Content;
using Engine.Injection;
using Engine.Navigation;
using RadazUvodarIderezi.Scripts.Simulation;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Has each agent keep another distance from corners, so that a squad does not run in single file.</summary>
public sealed class Funnel2Modifier : FunnelModifier, IAiComponent
{
    [Serialized]
    internal float _shrinkStep = 0.5f;

    [Inject]
    private FunnelManager _funnelManager = null!;

    public int Index { get; set; }

    public override float GetShrinkAmount() => _shrinkStep * (Index % 4);

    public void EnableAI() => _funnelManager.RegisterFunnelModifier(this);

    public void DisableAI() => _funnelManager.UnregisterFunnelModifier(this);
}

/// <summary>Numbers the agents of a match.</summary>
public sealed class FunnelManager
{
    private readonly List<Funnel2Modifier> _funnels = new(10);

    public void RegisterFunnelModifier(Funnel2Modifier modifier)
    {
        _funnels.Add(modifier);
        UpdateIndices();
    }

    public void UnregisterFunnelModifier(Funnel2Modifier modifier)
    {
        _funnels.Remove(modifier);
        UpdateIndices();
    }

    private void UpdateIndices()
    {
        for (var index = 0; index < _funnels.Count; index++)
        {
            _funnels[index].Index = index;
        }
    }
}
