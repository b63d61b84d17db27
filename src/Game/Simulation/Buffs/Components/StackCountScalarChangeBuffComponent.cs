using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>Changes the buff's own stacks by a share of them.</summary>
public sealed class StackCountScalarChangeBuffComponent : ValueChangeBuffBase
{
    [Serialized]
    internal bool _triggerOnChange = true;

    protected override void Act(int eventValue) =>
        _buff.ChangeStackCountScalar(DesiredChangeAmount(eventValue), _changeType, _triggerOnChange);
}
