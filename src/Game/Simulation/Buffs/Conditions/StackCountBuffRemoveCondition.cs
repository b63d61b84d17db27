using Engine.Content;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

public sealed class StackCountBuffRemoveCondition : BuffComponent, IBuffRemoveCondition
{
    [Serialized]
    internal int _stackCountThreshold;

    [Serialized]
    internal BuffValueComparisonType _thresholdComparison;

    public bool ShouldBeRemoved() =>
        _thresholdComparison switch
        {
            BuffValueComparisonType.Equal => _buff.StackCount == _stackCountThreshold,
            BuffValueComparisonType.GreaterThan => _buff.StackCount > _stackCountThreshold,
            BuffValueComparisonType.LessThan => _buff.StackCount < _stackCountThreshold,
            BuffValueComparisonType.EqualOrGreaterThan => _buff.StackCount >= _stackCountThreshold,
            BuffValueComparisonType.EqualOrLessThan => _buff.StackCount <= _stackCountThreshold,
            _ => false,
        };
}
