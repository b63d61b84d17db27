/*
 * Hands calls on to the wrapped behaviour, with the state check of BehaviorBase in front, so that
 * a second activation in a row or a tick while disabled does not reach it.
 */
namespace Legacy.Brains.Nodes;

/// <summary>A leaf: the game's own behaviour.</summary>
public sealed class BehaviorClientInternal(IBehavior inBehavior) : BehaviorBase
{
    public override void OnCreate() => inBehavior.OnCreate();

    public override void OnDestroy() => inBehavior.OnDestroy();

    protected override void HandleActivate() => inBehavior.OnActivate();

    protected override void HandleDeactivate() => inBehavior.OnDeactivate();

    protected override void HandleTick(float inBrainDeltaTime) => inBehavior.OnTick(inBrainDeltaTime);
}
