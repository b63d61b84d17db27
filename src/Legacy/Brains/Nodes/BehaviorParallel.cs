/*
 * Judges each desire by itself in every tick, so several can run side by side.
 */
namespace Legacy.Brains.Nodes;

/// <summary>Runs all that is wanted.</summary>
public sealed class BehaviorParallel(IEnumerable<DesireInternal> inDesires) : BehaviorWithDesires(inDesires)
{
    protected override void Choose()
    {
        foreach (var desire in m_Desires)
        {
            // Telling a desire the same result again does nothing, since DesireInternal looks at
            // its state first.
            if (desire.Amount > 0)
            {
                desire.OnDesireWin();
            }
            else
            {
                desire.OnDesireLost();
            }
        }
    }
}
