/*
 * Wants in each tick, with an amount of 1, for behaviours that need no condition.
 */
namespace Legacy.Brains.Nodes;

public sealed class DesireTrue : Desire01
{
    protected override bool WantToRun() => true;
}
