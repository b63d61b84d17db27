using Engine.Async;
using Engine.Scenes;

namespace Legacy.Scenes.Profiles;

/// <summary>Changes by routines of its owner, which has to be active then.</summary>
/// <param name="inOwner">Runs them.</param>
/// <param name="inStartAction">Makes the routine of a start, as the next ones do of the other changes.</param>
/// <param name="inStopAction">Ends what was started.</param>
/// <param name="inResumeAction">Takes up what was suspended.</param>
/// <param name="inSuspendAction">Without it, the profile cannot be suspended.</param>
/// <param name="inCancelAction">Ends everything at once.</param>
/// <param name="inPriority">Compares profiles.</param>
/// <param name="inName">For people.</param>
public sealed class ActionProfile<T>(
    T inOwner,
    Func<IEnumerable<Wait>> inStartAction,
    Func<IEnumerable<Wait>> inStopAction,
    Func<IEnumerable<Wait>> inResumeAction,
    Func<IEnumerable<Wait>>? inSuspendAction,
    Action inCancelAction,
    int inPriority,
    string inName
) : IProfile(inPriority, inName)
    where T : Component
{
    public T Owner => inOwner;
    public override bool IsSuspendable => inSuspendAction is not null;

    protected override Routine Handle(State passing) =>
        inOwner.StartRoutine(
            passing switch
            {
                State.Enabling => inStartAction(),
                State.Disabling => inStopAction(),
                State.Resuming => inResumeAction(),
                _ => inSuspendAction!(),
            }
        );

    protected override void HandleCancel() => inCancelAction();
}
