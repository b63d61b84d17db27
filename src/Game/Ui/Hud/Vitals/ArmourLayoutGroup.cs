/*
 * Splits the maximum armour into adjoining ranges, one for each pooled DamageBar, and sends the
 * current armour to every bar, which clamps it to its own range. SetMaxArmour acquires or releases
 * only the difference in number, then sets all ranges anew. The pool has to be injected before
 * that.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Armour as a row of equal segments, which a layout group on its object arranges.</summary>
public sealed class ArmourLayoutGroup : Component
{
    /// <summary>More could not be told apart.</summary>
    private const int MostSegments = 40;

    /// <summary>
    /// Lowest range first.
    /// </summary>
    private readonly List<TemplateInstancePool<DamageBar>.Releaser> _armourSegmentInstances = [];

    [Serialized]
    internal DamageBar _armourSegmentTemplate = null!;

    /// <summary>About how many points one segment stands for.</summary>
    [Serialized]
    internal int _armourPerSegmentBaseline = 25;

    private TemplateInstancePool<DamageBar> _armourSegmentPool = null!;
    private int _armour;

    public void SetMaxArmour(int maxArmour)
    {
        // At 25 points a segment, 110 gives 4.4 and so 4 segments; a maximum of 0 still gives one.
        var count = Math.Clamp((int)MathF.Round((float)maxArmour / _armourPerSegmentBaseline), 1, MostSegments);
        while (_armourSegmentInstances.Count > count)
        {
            _armourSegmentInstances[^1].Release();
            _armourSegmentInstances.RemoveAt(_armourSegmentInstances.Count - 1);
        }

        while (_armourSegmentInstances.Count < count)
        {
            _armourSegmentInstances.Add(_armourSegmentPool.Acquire());
            _armourSegmentInstances[^1].Instance.Transform.SetParentWithLocalIdentity(Transform);
        }

        for (var index = 0; index < count; index++)
        {
            // Multiplying before dividing makes the ranges meet and the last end exactly at the
            // maximum: 0-27, 27-55, 55-82 and 82-110 for 110.
            var bar = _armourSegmentInstances[index].Instance;
            (bar.MinValue, bar.MaxValue) = (maxArmour * index / count, maxArmour * (index + 1) / count);
            // Null for the last one, which after shrinking may still point to a released bar.
            bar.NextBar = index + 1 < count ? _armourSegmentInstances[index + 1].Instance : null;
            // Has to follow the range, which SetValue clamps to.
            bar.SetValue(_armour);
        }
    }

    public void SetArmour(int newArmour)
    {
        _armour = newArmour;
        foreach (var segment in _armourSegmentInstances)
        {
            segment.Instance.SetValue(newArmour);
        }
    }

    [Inject]
    private void Inject(ObjectPoolRoot objectPoolRoot) =>
        _armourSegmentPool = objectPoolRoot.GetPool(_armourSegmentTemplate, inject: false);
}
