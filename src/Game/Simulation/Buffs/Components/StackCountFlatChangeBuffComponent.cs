using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>Changes the buff's own stacks, by one at least.</summary>
public sealed class StackCountFlatChangeBuffComponent : ValueChangeBuffBase
{
    [Serialized]
    internal bool _triggerOnChange = true;

    protected override void Act(int eventValue) =>
        _buff.ChangeStackCountFlat(Math.Max(1, (int)DesiredChangeAmount(eventValue)), _changeType, _triggerOnChange);
}
