/*
 * Joins desires under one behaviour: calls from above go to all of them, and a deriving class
 * decides in Choose which may run.
 */
namespace Legacy.Brains.Nodes;

/// <summary>Lets all its desires measure, chooses among them, and then ticks what they stand for.</summary>
public abstract class BehaviorWithDesires(IEnumerable<DesireInternal> inDesires) : BehaviorBase
{
    /// <summary>
    /// A copy, so its order can be changed here, as BehaviorSelector does.
    /// </summary>
    protected List<DesireInternal> m_Desires { get; } = [.. inDesires];

    public override void OnCreate() => m_Desires.ForEach(desire => desire.OnCreate());

    public override void OnDestroy() => m_Desires.ForEach(desire => desire.OnDestroy());

    protected override void HandleActivate() => m_Desires.ForEach(desire => desire.OnActivate());

    protected override void HandleDeactivate() => m_Desires.ForEach(desire => desire.OnDeactivate());

    protected override void HandleTick(float inBrainDeltaTime)
    {
        // Choose needs fresh amounts, and the behaviours tick last, so one whose desire rises from
        // 0 to 1 is activated and ticked within the same tick.
        m_Desires.ForEach(desire => desire.OnTick(inBrainDeltaTime));
        Choose();
        m_Desires.ForEach(desire => desire.OnTickBehavior(inBrainDeltaTime));
    }

    protected abstract void Choose();
}
