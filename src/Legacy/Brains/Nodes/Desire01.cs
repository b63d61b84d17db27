/*
 * Turns the answer of WantToRun into 1 or 0, so those that want compete as equals.
 */
namespace Legacy.Brains.Nodes;

/// <summary>Wants it or not.</summary>
public abstract class Desire01 : DesireBase
{
    public override void OnTick(float inBrainDeltaTime) => m_ActualDesirability = WantToRun() ? 1 : 0;

    protected abstract bool WantToRun();
}
