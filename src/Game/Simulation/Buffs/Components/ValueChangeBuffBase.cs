using Engine.Content;
using RadazUvodarIderezi.Scripts.Loadouts;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

/// <summary>Adds to a value of its bearer or of its buff, or takes from it.</summary>
public abstract class ValueChangeBuffBase : ActingBuffComponent, IBuffSimplifiedStatProvider
{
    /// <summary>Levels beyond the table have its last amount.</summary>
    [Serialized]
    internal float[] _perLevelChangeAmounts = [];

    [Serialized]
    internal BuffValueChangeType _changeType;

    /// <summary>The key of the row that shows it; empty for none.</summary>
    protected virtual string GetNameKey() => "";

    public float BaseChangeAmount(int level) => BuffUtils.AtLevel(_perLevelChangeAmounts, level);

    public void PopulateSimplifiedStats(List<StatModel> outStats, int level)
    {
        if (GetNameKey() is { Length: > 0 } key)
        {
            outStats.Add(StatModel.Of(key, BaseChangeAmount(level)));
        }
    }

    protected float DesiredChangeAmount(int eventValue) =>
        BuffUtils.DetermineBuffFloatValue(BaseChangeAmount(_buff.Level), _valueScalingType, _buff, eventValue);
}
