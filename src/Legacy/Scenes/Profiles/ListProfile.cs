/*
 * Turns the changes of a profile into on and off for two lists, while subclasses say in Switch
 * what that means. Starting and resuming put the first list on and the second off; stopping and
 * suspending do the reverse.
 */
using Engine.Async;

namespace Legacy.Scenes.Profiles;

/// <summary>Has some things on while it runs, and others while it does not.</summary>
public abstract class ListProfile<T>(List<T> inBehaviorsOn, List<T> inBehaviorsOff, int inPriority, string inName)
    : IProfile(inPriority, inName)
{
    public override bool IsSuspendable => true;

    protected abstract void Switch(T thing, bool isOn);

    protected override Routine? Handle(State passing)
    {
        var isOn = passing is State.Enabling or State.Resuming;
        inBehaviorsOn.ForEach(thing => Switch(thing, isOn));
        inBehaviorsOff.ForEach(thing => Switch(thing, !isOn));
        // Nothing to wait for, so Change goes straight to the final state.
        return null;
    }

    /// <summary>
    /// Leaves the second list as it is, unlike a stop, which turns it on.
    /// </summary>
    protected override void HandleCancel() => inBehaviorsOn.ForEach(thing => Switch(thing, false));
}
