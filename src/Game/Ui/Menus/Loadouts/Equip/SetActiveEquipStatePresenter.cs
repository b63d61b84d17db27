/*
 * Activates the object of the current state and deactivates the other two whenever the base class
 * reports a state; an object that is not set is skipped.
 */
using Engine.Content;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>Shows one object for each state.</summary>
public abstract class SetActiveEquipStatePresenter : EquipStatePresenter
{
    [Serialized]
    internal SceneObject? _lockedParent;

    [Serialized]
    internal SceneObject? _unequippedParent;

    [Serialized]
    internal SceneObject? _equippedParent;

    protected override void SetState(State state)
    {
        // Locked wins over Equipped in the base class, so a worn but locked item shows only this
        // object.
        _lockedParent?.IsActive = state == State.Locked;
        _unequippedParent?.IsActive = state == State.Unequipped;
        _equippedParent?.IsActive = state == State.Equipped;
    }
}
